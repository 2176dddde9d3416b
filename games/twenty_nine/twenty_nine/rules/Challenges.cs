namespace VavavuZido;

/// <summary>What a game is played for, beyond its bid.</summary>
public struct Challenges
{
    public bool calldouble, callredouble, callset, playSingleHand;
    public int singleHandPlayerIndex;

    /// <summary>The bidder, when the trump is the seventh card.</summary>
    public int seventhCardPlayerIndex;

    public static Challenges None => new() { singleHandPlayerIndex = Seats.Nobody, seventhCardPlayerIndex = Seats.Nobody };

    /// <summary>The game points that the bidder's team wins or loses.</summary>
    public readonly int Stake => playSingleHand ? 3 : callset ? 6 : callredouble ? 4 : calldouble ? 2 : 1;

    public readonly bool SitsOut(int seat) => playSingleHand && seat == Seats.PartnerOf(singleHandPlayerIndex);
}

namespace PokerCardGame;

// Who is still in the hand, and who comes next.
public sealed partial class PokerGame
{
    public PokerPlayer PlayerOn(PokerSeat seat) => users[seat.Index];

    /// <summary>How many seats have not folded.</summary>
    public int GetActivePlayer() => Betting.InHand.Count;

    public int AllInPlayerCount() => GetActivePlayer() - CurrentHandPlayerCount();

    public int CurrentHandPlayerCount() => Betting.CurrentHandPlayerCount();

    public int GetNextUserIndex(int value) => HelperMethods.GetNextIndex(value);

    public int GetNextPlayer(int value) => Betting.GetNextPlayer(value);

    /// <summary>Makes the seat after this one the one that is due.</summary>
    public PokerPlayer NextPlayer(int index) => PlayerOn(Betting.NextPlayer(index));

    /// <summary>The acting order follows the button.</summary>
    public void SuffleCurrentPlayersBasedOnDealerChange(int value) => Betting.DealerIndex = value;

    public void CalculateAfterA_Fold() => m_PokerRound.Follow(Betting.CalculateAfterA_Fold());
}

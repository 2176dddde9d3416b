namespace VavavuZido;

public readonly record struct CallData(int playerIndex, int call);

/// <summary>
/// The bidding: a duel between the holder of the bid and one challenger at a time.
/// A challenger must go higher, a holder who was topped may equal, and a pass is final.
/// </summary>
public sealed class Auction(int opener)
{
    public const int NotAsked = -1;
    public const int Pass = 0;

    readonly int[] calls = [NotAsked, NotAsked, NotAsked, NotAsked];
    bool mustCallHeigher;

    public int currentCallingPlayerIndex { get; private set; } = opener % Seats.Count;

    /// <summary>The standing bid.</summary>
    public CallData largestCallData { get; private set; } = new(Seats.Nobody, 0);

    /// <summary>The least that the seat in turn is asked for. Until somebody has opened, it may lie below the lowest bid.</summary>
    public int MinCall { get; private set; } = VavavuZidoRules.LowestBid;

    public bool IsOver => calls[currentCallingPlayerIndex] == Pass || currentCallingPlayerIndex == largestCallData.playerIndex;

    /// <summary>Takes the answer of the seat in turn and returns what is recorded for it: a bid or <see cref="Pass"/>.</summary>
    /// <param name="isLimit">The answer is only how far the seat would go; it bids the least that it may.</param>
    public int Answer(int answer, bool isLimit)
    {
        var (seat, holder) = (currentCallingPlayerIndex, largestCallData.playerIndex);
        var least = Math.Max(MinCall, VavavuZidoRules.LowestBid);
        if (answer >= least)
        {
            calls[seat] = isLimit ? least : answer;
            largestCallData = new(seat, calls[seat]);
            Offer(holder == Seats.Nobody ? Seats.After(seat) : holder);
        }
        else
        {
            calls[seat] = Pass;
            Offer(Seats.After(calls[Seats.After(seat)] == NotAsked ? seat : holder));
        }
        return calls[seat];
    }

    void Offer(int seat)
    {
        var wasTopped = mustCallHeigher && calls[seat] >= VavavuZidoRules.LowestBid && calls[seat] < largestCallData.call;
        currentCallingPlayerIndex = seat;
        mustCallHeigher = !wasTopped;
        MinCall = largestCallData.call + (mustCallHeigher ? 1 : 0);
    }
}

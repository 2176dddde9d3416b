namespace Spades;

/// <summary>What a seat has bid in one game, and what it has taken.</summary>
public sealed class SpadesTally
{
    public int Call;
    public int winCount;
    public bool BlindNilBid;

    public bool IsNil => Call == SpadesRules.Nil;
}

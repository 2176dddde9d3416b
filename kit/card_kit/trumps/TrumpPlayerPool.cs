namespace VELTO_KIT;

/// <summary>The person at the bottom, then bots at the right, the top and the left.</summary>
public abstract class TrumpPlayerPool : PlayerPool
{
    public required IReadOnlyList<CardPool> cardPools;

    public override void InitAllPlayers() => AddPlayers(cardPools, NewSeat);

    protected abstract TrumpPlayer NewSeat();
}

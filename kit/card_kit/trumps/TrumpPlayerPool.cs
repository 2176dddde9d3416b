namespace VELTO_KIT;

/// <summary>The person at the bottom, then bots at the right, the top and the left.</summary>
public abstract class TrumpPlayerPool : PlayerPool
{
    public required IReadOnlyList<CardPool> cardPools;

    public override void InitAllPlayers()
    {
        foreach (var (seat, cardPool) in cardPools.Index())
            AddPlayer(NewSeat(), seat == 0 ? PlayerType.CLIENT : PlayerType.AI, cardPool);
    }

    protected abstract TrumpPlayer NewSeat();
}

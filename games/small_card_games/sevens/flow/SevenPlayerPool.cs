using VELTO_KIT;

namespace Sevens;

/// <summary>The person at the bottom, then bots at the right, the top and the left.</summary>
public sealed class SevenPlayerPool : PlayerPool
{
    public required IReadOnlyList<SevenCardPool> cardPools;
    public required SevenUIManager uiManager;
    public required SevenDB tableState;

    public override void InitAllPlayers() => AddPlayers(cardPools, () => new SevenPlayer(tableState, uiManager));
}

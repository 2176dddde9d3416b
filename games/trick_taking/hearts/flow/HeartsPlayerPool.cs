using VELTO_KIT;

namespace Hearts;

/// <summary>The person at the bottom, then bots at the right, the top and the left.</summary>
public sealed class HeartsPlayerPool : PlayerPool
{
    public required IReadOnlyList<HeartsCardPool> allCardPools;
    public required HeartsGame game;
    public required HeartsUIManager uiManager;

    public override void InitAllPlayers() => AddPlayers(allCardPools, () => new HeartsPlayer(game, uiManager));
}

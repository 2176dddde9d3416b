using VELTO_KIT;

namespace Hearts;

/// <summary>The person at the bottom, then bots at the right, the top and the left.</summary>
public sealed class HeartsPlayerPool : PlayerPool
{
    public required IReadOnlyList<HeartsCardPool> allCardPools;
    public required HeartsGame game;
    public required HeartsUIManager uiManager;

    public override void InitAllPlayers()
    {
        foreach (var (seat, cardPool) in allCardPools.Index())
            AddPlayer(new HeartsPlayer(game, uiManager), seat == 0 ? PlayerType.CLIENT : PlayerType.AI, cardPool);
    }
}

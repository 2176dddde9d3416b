using VELTO_KIT;

namespace TeenPattie;

/// <summary>The person, then two bots on the right and two on the left.</summary>
public sealed class TeenPattiePlayerPool : PlayerPool
{
    public required IReadOnlyList<TeenPattieCardPool> cardPools;
    public required TeenPattieGame teenPattieGame;
    public required TeenPattieUIManager uiManager;

    public override void InitAllPlayers()
    {
        foreach (var (seat, cardPool) in cardPools.Index())
            AddPlayer(new TeenPattiePlayer(teenPattieGame, uiManager), seat == 0 ? PlayerType.CLIENT : PlayerType.AI, cardPool);
    }
}

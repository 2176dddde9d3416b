using VELTO_KIT;

namespace TeenPattie;

/// <summary>The person, then two bots on the right and two on the left.</summary>
public sealed class TeenPattiePlayerPool : PlayerPool
{
    public required IReadOnlyList<TeenPattieCardPool> cardPools;
    public required TeenPattieGame teenPattieGame;
    public required TeenPattieUIManager uiManager;

    public override void InitAllPlayers() => AddPlayers(cardPools, () => new TeenPattiePlayer(teenPattieGame, uiManager));
}

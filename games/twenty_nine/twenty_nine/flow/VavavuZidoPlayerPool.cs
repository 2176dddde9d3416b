using VELTO_KIT;

namespace VavavuZido;

public sealed class VavavuZidoPlayerPool : PlayerPool
{
    public required IReadOnlyList<CardPool> cardPools;
    public required VavavuZidoGame game;
    public required VavavuZidoUIManager uiManager;

    public override void InitAllPlayers()
    {
        foreach (var (seat, pool) in cardPools.Index())
            AddPlayer(new VavavuZidoPlayer(game, uiManager), seat == Seats.Person ? PlayerType.CLIENT : PlayerType.AI, pool);
    }
}

/*
 * Fills the table with VavavuZidoPlayer seats that share one game and one UI manager.
 */
using VELTO_KIT;

namespace VavavuZido;

public sealed class VavavuZidoPlayerPool : PlayerPool
{
    public required IReadOnlyList<CardPool> cardPools;
    public required VavavuZidoGame game;
    public required VavavuZidoUIManager uiManager;

    public override void InitAllPlayers() => AddPlayers(cardPools, () => new VavavuZidoPlayer(game, uiManager));
}

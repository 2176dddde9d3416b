using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>The last tile of the grid of all games, which leads to another app's store page.</summary>
public sealed class CrossPromotionTile : GameButton
{
    public CrossPromotionTile() : base(LiteGameButton.TileSize)
    {
        (Ramp, MenuType) = (Ramp.Orange, MenuType.CROSS_PROMO_KESTREL);
        (Icon, DisplayName) = (Signs.Download, "Get Kestrel");
    }
}

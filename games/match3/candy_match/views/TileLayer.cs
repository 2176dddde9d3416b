/*
 * Draws the floor tiles that lie over the sweets, then the markers for portals and ways out in a
 * second pass, so that no tile covers a marker. When the board reports that chocolate has spread,
 * Spread remembers the tile and animates its scale, which Draw applies to that tile alone.
 * SweetBox borrows DrawTile for the jelly.
 */
namespace CandyMatch;

/// <summary>What lies in front of the sweets: blocks, locks, portals and the ways out.</summary>
sealed class TileLayer : Node
{
    const float SpreadSeconds = .35f, WayOutSize = 44, WayOutBob = 3, PortalOnRim = 16;

    readonly Board board;
    readonly BoardView view;
    Tile? spreading;
    float spread = 1;

    public TileLayer(Board board, BoardView view)
    {
        (this.board, this.view, FillsParent) = (board, view, true);
        board.Events.ChocolateSpread += Spread;
    }

    public static void DrawTile(Painter painter, Tile tile, BoardView view, float scale = 1)
    {
        // A type without a sprite, such as a plain cell might have, draws nothing.
        if (CandyArt.GetSprite(tile.m_Type) is not { } sprite)
            return;

        using var placed = painter.At(view.PointOf(tile), scale);
        painter.Fade(tile.Opacity);
        painter.Draw(sprite, Vector2.Zero, view.Cell);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var floor in board.AllBackgroundTile)
        {
            if (floor.Tile.m_Type != TileType.JELLY)
                DrawTile(painter, floor.Tile, view, floor.Tile == spreading ? spread : 1);
        }

        foreach (var floor in board.AllBackgroundTile)
            DrawMarker(painter, floor.m_BackgroundTileType, view.PointOf(floor.Tile));
    }

    void DrawMarker(Painter painter, BackgroundTileType marker, Vector2 middle)
    {
        // The sign hangs 10 below the cell's lower edge and bobs 3 up and down, about once in 1.6
        // seconds (2π / 4).
        if (marker == BackgroundTileType.DOWN_POSITION)
            painter.Draw(CandyArt.WayOut, middle + new Vector2(0, view.Cell / 2 + 10 + WayOutBob * MathF.Sin(Clock.Time * 4)), WayOutSize);
        else if (marker == BackgroundTileType.PORTAL_END)
            painter.Draw(CandyArt.PortalIn, middle + new Vector2(0, PortalOnRim), view.Cell);
        else if (marker == BackgroundTileType.PORTAL_HEAD)
            painter.Draw(CandyArt.PortalOut, middle - new Vector2(0, PortalOnRim), view.Cell);
    }

    void Spread(Tile tile)
    {
        (spreading, spread) = (tile, 0);
        // OutBack overshoots, so the tile swells past its full size for a moment before it settles
        // at 1.
        this.Animate(SpreadSeconds, share => spread = share).SetEase(Ease.OutBack);
    }
}

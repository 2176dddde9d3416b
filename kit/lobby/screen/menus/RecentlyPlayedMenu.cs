/*
 * Shows a scrolling row of low tiles under a heading. Its height is fixed from the start;
 * UpdateSize sets the tiles' width from their number and hides the menu when there are none.
 */
namespace TavoLobbyV2;

/// <summary>The games opened last, the newest first. A few share the width; more scroll.</summary>
public sealed class RecentlyPlayedMenu : GameMenu
{
    static readonly Vector2 RowTileSize = new(252, RecentlyPlayedGameButton.Height);

    public RecentlyPlayedMenu() : base(MenuType.RECENTLY_PLAYED)
    {
        Active = false;
        Size = new(Width, HeadingRoom + RowTileSize.Y + TileGrid.ShadowRoom + 2);
        AddStrip();
        Add(new SectionHeading("Recently played"));
    }

    public void UpdateSize()
    {
        int count = GetGameButtonList().Count;
        // An empty list counts as one tile, so that no cell of zero columns is asked for.
        float shared = TileGrid.Cell(Area, 0, Math.Max(1, count)).Width;
        Content.LayOutRow(HeadingRoom, count > TileGrid.Columns ? RowTileSize : RowTileSize with { X = shared }, Size.Y);
        Active = count > 0;
    }
}

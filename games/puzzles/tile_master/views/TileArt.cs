/*
 * Holds the pictures that tiles and the tray are made of. Face combines an icon with the tile's
 * body, and with Shade when covered, while Tile lays Shade and Rim over it as its state demands.
 * TileHeap and TrayView warm these sprites at the sizes they are about to show.
 */
using Tavo.Kit;

namespace TileMaster;

/// <summary>Tiles are drawn 96 square, with the lip inside.</summary>
static class TileArt
{
    const string Folder = "games/puzzles/tile_master/art";

    /// <summary>
    /// Static initialisers run in the order they are written, so these fields must stay above the
    /// properties that use them; TileIcons would otherwise find IconNames null.
    /// </summary>
    static readonly Vector2 TileSize = new(96);
    static readonly Rect Contour = new(0, 0, 96, 98);

    /// <summary>
    /// The order is part of the level format: type 1, written "a", is the cherries and type 14,
    /// "n", the aubergine. Inserting a name anywhere but at the end changes the look of existing
    /// levels.
    /// </summary>
    static readonly string[] IconNames =
    [
        "cherries", "banana", "grapes", "melon", "orange", "pear", "strawberry",
        "pineapple", "carrot", "berries", "lotus", "mushroom", "butterfly", "aubergine",
    ];

    public static IReadOnlyList<Sprite> TileIcons { get; } = [.. IconNames.Select(name => Sprite.Load($"{Folder}/pictures.svg#{name}"))];

    public static Sprite Lake { get; } = Sprite.Load($"{Folder}/lake.svg");

    /// <summary>Lies over a covered tile.</summary>
    public static Sprite Shade { get; } =
        Sprite.Drawn(TileSize, painter => painter.Fill(Contour, 18, Colour.Hex(0x0B3A5C, .47f)), bleed: 3);

    /// <summary>Round the tile under the pointer.</summary>
    public static Sprite Rim { get; } =
        Sprite.Drawn(TileSize, painter => painter.Stroke(Contour.Grown(-2), 16, Ramp.Gold.Light, 5), bleed: 4);

    /// <summary>Lies in the tray's last hollow when no other is left.</summary>
    public static Sprite LastPlace { get; } = Sprite.Drawn(new Vector2(72, 78), painter =>
    {
        var hollow = new Rect(0, 1, 72, 78);
        painter.Stroke(hollow, 14, Ramp.Red.Light.WithAlpha(.35f), 12);
        painter.Fill(hollow, 14, Brush.Vertical(Ramp.Red.Deep, Ramp.Red.Shade));
        painter.Stroke(hollow, 14, Ramp.Red.Light, 4);
        painter.Text("!", hollow.Centre, TextStyle.Outlined(46, Ramp.Red));
    }, bleed: 8);

    /// <summary>None for type 0; types beyond the last icon begin again with the first.</summary>
    public static Sprite? IconOf(int typeId) => typeId > 0 ? TileIcons[(typeId - 1) % TileIcons.Count] : null;

    /// <summary>
    /// The pair is all that PaintFace gets to know, so anything else that should alter a face has
    /// to join it.
    /// </summary>
    public static Sprite Face(Sprite? icon, bool covered = false) => Sprite.Drawn((icon, covered), TileSize, PaintFace, bleed: 12);

    static void PaintFace(Painter painter, (Sprite? Icon, bool Covered) tile)
    {
        var teal = Ramp.Teal;
        // Painted from back to front. The shadow reaches down to 8 + 99 = 107, 11 past the tile's
        // 96, which the bleed of 12 has to cover.
        painter.Fill(new Rect(1, 8, 99, 99), 20, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(Contour, 18, teal.Deep);
        painter.Fill(new Rect(3, 3, 90, 92), 15, Brush.Vertical((0, teal.Base), (.85f, teal.Base), (1, teal.Shade)));
        // Ends at 85 and the light face above it at 82, which leaves a darker edge 3 high along
        // the bottom.
        painter.Fill(new Rect(3, 3, 90, 82), 15, Ramp.Cream.Shade);
        painter.Fill(new Rect(3, 3, 90, 79), 15, Brush.Vertical(Colour.White, Colour.Hex(0xFFF3DC)));
        // Centred on the light face, not on the whole tile: 3 + 79 / 2 is about 43.
        if (tile.Icon != null)
            painter.Draw(tile.Icon, new Vector2(48, 43), 71);
        if (tile.Covered)
            painter.Draw(Shade);
    }

    /// <summary>The wooden tray with a hollow for each place.</summary>
    public static void PaintTray(Painter painter, Rect box)
    {
        var floor = box.Grown(2) with { Y = -10, Height = box.Height + 22 };
        Grounds.PaintFrame(painter, floor, radius: 16, rim: 14);
        painter.Fill(floor, 16, Brush.Vertical(Colour.Hex(0x0A3550), Colour.Hex(0x082A44)));

        // With the tray's 640 by 78 a step is 80, and a hollow 72 wide with 4 free on either side.
        // LastPlace is drawn to that same size, so changing the tray or its capacity means
        // changing it too.
        float step = box.Width / TileTray.Capacity;
        for (int place = 0; place < TileTray.Capacity; place++)
        {
            var hollow = new Rect(place * step + 4, 1, step - 8, box.Height);
            painter.Fill(hollow.Moved(0, 2), 14, Colour.Hex(0x2A7C96, .5f));
            painter.Fill(hollow, 14, Colour.Hex(0x051E34));
            // Starts 6 lower than the hollow but ends level with it, so a dark strip remains along
            // the top as depth.
            painter.Fill(hollow with { Y = 7, Height = hollow.Height - 6 }, 13, Colour.Hex(0x145876));
        }
    }
}

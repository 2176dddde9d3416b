/*
 * Makes the sprites for the floor, boxes, lines, dots and pointers from a few shared sizes and
 * colour ramps. Each is layered from back to front, mostly a dark wide shape below and lighter,
 * narrower ones above, so the order of the painter calls matters. The static lambdas capture
 * nothing: the size, ramp or player they need is handed to Sprite.Drawn and comes back as an
 * argument.
 */
using Tavo.Kit;

namespace BoxLine;

/// <summary>The pieces of the board, drawn for a cell of 100 and scaled to the board's.</summary>
static class BLArt
{
    public static readonly Ramp Ivory = Tile(0xFFFDF6, 0xFFF6E2), Sand = Tile(0xFBEBCB, 0xF7E2B8);

    /// <summary>A dot at rest.</summary>
    public static readonly Ramp Pearl = Ramp.Cream with { Base = Colour.Hex(0xF2D9AE), Deep = Colour.Hex(0x6B4020) };

    const float TileCorner = 13, LineWidth = 16.5f;

    /// <summary>
    /// A tile of 82 in a cell of 100 leaves a gap of 18 between neighbours for the line.
    /// </summary>
    static readonly Vector2 TileSize = new(82), LineSize = new(105, 25), StudSize = new(27);
    /// <summary>
    /// 100 apart, the length of a cell, and at half the height of LineSize.
    /// </summary>
    static readonly Vector2 LineStart = new(2.5f, 12.5f), LineEnd = new(102.5f, 12.5f);

    /// <summary>Points up.</summary>
    public static Sprite Arrow { get; } = Sprite.Drawn(new Vector2(30), painter =>
    {
        var arrow = Shape.Parse("M7 19L15 11L23 19");
        // The wider dark stroke comes first and stays visible as a contour of (12 - 6.6) / 2 = 2.7
        // on each side.
        painter.Stroke(arrow, Ramp.Gold.Deep, 12);
        painter.Stroke(arrow, Ramp.Gold.Light, 6.6f);
    });

    /// <summary>White, to be tinted.</summary>
    public static Sprite Pulse { get; } = Sprite.Drawn(new Vector2(40), painter =>
    {
        painter.Circle(20, 20, 18, Colour.White.WithAlpha(.45f));
        // Half the stroke lies outside the radius: 18 + 1.75 = 19.75, just within the 20
        // available.
        painter.Ring(20, 20, 18, Colour.White, 3.5f);
    });

    /// <summary>The wooden frame lies outside <paramref name="size"/>.</summary>
    public static Sprite Floor(Vector2 size) => Sprite.Drawn(size, size, static (painter, size) =>
    {
        const float Corner = 14;
        var floor = new Rect(size);
        Grounds.PaintFrame(painter, floor, Corner);
        painter.Fill(floor, Corner, Brush.Vertical(Colour.Hex(0xE9CC98), Colour.Hex(0xE2BF86)));
        // A shadow six deep along the top edge, centred at 3; it begins and ends a corner's radius
        // in, clear of the rounding.
        painter.Line(Corner, 3, floor.Width - Corner, 3, Ramp.Wood.Base.WithAlpha(.3f), 6);
    }, bleed: 36);

    public static Sprite EmptyBox(Ramp shade) => Sprite.Drawn(shade, TileSize, PaintTile);

    public static Sprite OwnedBox(PlayerColour owner) => Sprite.Drawn(owner, TileSize, static (painter, owner) =>
    {
        var ramp = Pieces.RampOf(owner);
        PaintTile(painter, ramp);
        painter.Line(TileCorner, 2, TileSize.X - TileCorner, 2, ramp.Glow.WithAlpha(.75f), 2.4f);
        // The face of the tile is 82 - 4 = 78 high, so its middle is at 39, two above that of the
        // whole tile.
        painter.Sign(Pieces.Mark(owner), TileSize / 2 - new Vector2(0, 2), size: 40, drop: ramp.Shade);
    });

    /// <summary>An owned box with a contour of its own, for use away from the board.</summary>
    public static Sprite Token(PlayerColour owner) => Sprite.Drawn(owner, TileSize + new Vector2(12), static (painter, owner) =>
    {
        painter.Translate(6, 6);
        // The corner grows by the same 6 as the tile, which keeps the contour even round the
        // bends.
        painter.Fill(new Rect(TileSize).Grown(6), TileCorner + 6, Pieces.RampOf(owner).Deep);
        painter.Draw(OwnedBox(owner));
    });

    public static Sprite NewestLine(PlayerColour player) => Sprite.Drawn(Pieces.RampOf(player), LineSize, static (painter, ramp) =>
    {
        // The glow is 16.5 * 2.2 = 36.3 wide on a sprite 25 high, so it needs the bleed to show
        // whole.
        painter.Line(LineStart, LineEnd, ramp.Light.WithAlpha(.45f), LineWidth * 2.2f);
        painter.Line(LineStart, LineEnd, ramp.Deep, LineWidth + 6);
        painter.Line(LineStart, LineEnd, ramp.Base, LineWidth);
        painter.Line(LineStart, LineEnd, ramp.Light, LineWidth * .55f);
        painter.Line(LineStart, LineEnd, Colour.White.WithAlpha(.9f), LineWidth * .2f);
    }, bleed: 17);

    public static Sprite OlderLine(PlayerColour player) => Sprite.Drawn(Pieces.RampOf(player), LineSize, static (painter, ramp) =>
    {
        // Narrower than the newest line and without its glow and white core, so that the last move
        // stands out.
        painter.Line(LineStart, LineEnd, ramp.Deep, LineWidth + 4.4f);
        painter.Line(LineStart, LineEnd, ramp.Shade, LineWidth - 1);
        painter.Line(LineStart, LineEnd, ramp.Base.WithAlpha(.8f), LineWidth * .45f);
    }, bleed: 9);

    /// <summary>The line that a click would draw.</summary>
    public static Sprite GhostLine(PlayerColour player) => Sprite.Drawn(Pieces.RampOf(player), LineSize, static (painter, ramp) =>
    {
        painter.Line(LineStart, LineEnd, ramp.Light.WithAlpha(.6f), LineWidth + 2);
        painter.Line(LineStart, LineEnd, Colour.White, 4, dash: 6, gap: 10);
    }, bleed: 9);

    public static Sprite Stud(Ramp ramp) => Sprite.Drawn(ramp, StudSize, static (painter, ramp) =>
    {
        const float Radius = 12.2f, Contour = 3.5f;
        var centre = StudSize / 2;
        // The shadow reaches down to 13.5 + 2.6 + 13.95 = 30.05, about 3 below the sprite's 27;
        // the bleed of 4 makes room for it.
        painter.Circle(centre + new Vector2(0, 2.6f), Radius + Contour / 2, ramp.Deep);
        painter.Circle(centre, Radius, Brush.Vertical(ramp.Glow, ramp.Base));
        painter.Ring(centre, Radius, ramp.Deep, Contour);
        painter.Ellipse(centre.X - 3.7f, centre.Y - 4.9f, 3.4f, 2.2f, Colour.White);
    }, bleed: 4);

    /// <summary>
    /// Sets only the three colours that PaintTile uses; the others stay those of Ramp.Cream.
    /// </summary>
    static Ramp Tile(int top, int bottom) =>
        Ramp.Cream with { Light = Colour.Hex(top), Base = Colour.Hex(bottom), Shade = Colour.Hex(0xCFA468) };

    static void PaintTile(Painter painter, Ramp ramp)
    {
        const float Lip = 4;
        var tile = new Rect(TileSize);
        painter.Fill(tile, TileCorner, ramp.Shade);
        // Shorter than the tile below it by Lip, so a strip of shade remains at the bottom and the
        // tile looks raised.
        painter.Fill(tile with { Height = tile.Height - Lip }, TileCorner, Brush.Vertical(ramp.Light, ramp.Base));
    }
}

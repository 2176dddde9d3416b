/*
 * Holds the board's measures and draws its sprites in code. Board paints the shadow and rim and
 * then calls PaintTop, which lays the face, the home rows, the sprigs and the grooves over one
 * another, so the order of calls decides what covers what. The painting works round the board's
 * middle with y down, while Point places itself with y up; both take their spacing from Step.
 */
using Tavo.Kit;

namespace ThreeBeads;

/// <summary>The round board and all that lies on it.</summary>
public static class TBArt
{
    /// <summary>
    /// A corner point lies 174 times the root of 2, about 246, from the middle, so a bead of radius
    /// 54 reaches 300 and stays within the Radius.
    /// </summary>
    public const float Radius = 336, Step = 174, BeadSize = 108, TargetSize = 82;
    public const float MarkScale = 104 / BeadMarks.BeadSize;

    public static readonly Sprite Board = Sprite.Drawn(new Vector2(2 * Radius), painter =>
    {
        // Moves the origin from the sprite's corner to its middle, where PaintTop expects it. The
        // shadow reaches 26 + 339 = 365 downwards, 29 past the edge at 336, which the bleed of 32
        // takes in.
        painter.Translate(Radius, Radius);
        painter.Circle(0, 26, Radius + 3, Palette.Shadow.WithAlpha(.38f));
        painter.Circle(0, 14, Radius + 3.5f, Wood.Deep);
        painter.Circle(0, 0, Radius + 3.5f, Wood.Deep);
        painter.Circle(0, 14, Radius, Wood.Shade);
        PaintTop(painter);
    }, bleed: 32);

    /// <summary>Under the chosen bead.</summary>
    public static readonly Sprite Flower = Sprite.Drawn(new Vector2(164), painter =>
        painter.Fill(Shape.Flower(82, 82, 78, 12, .09f), Brush.Vertical(Gold.Glow, Gold.Light, Gold.Base), Gold.Deep, 4), bleed: 4);

    public static readonly Sprite Ring = Sprite.Drawn(new Vector2(172), painter => painter.Ring(86, 86, 82, Gold.Base, 6));

    static Ramp Wood => Ramp.Wood;

    static Ramp Gold => Ramp.Gold;

    public static Sprite Bead(TBPlayerType side) => Pieces.Ball(ColourOf(side));

    /// <summary>From the middle of the board, y down.</summary>
    public static Vector2 PaintedAt(int point) => new Vector2(point % TBGrid.Side - 1, point / TBGrid.Side - 1) * Step;

    /// <summary>Paints round the origin.</summary>
    public static void PaintTop(Painter painter)
    {
        painter.Circle(0, 0, Radius, Brush.Vertical(Wood.Light, Wood.Base));
        painter.Ring(0, 0, Radius - 3, Wood.Glow.WithAlpha(.6f), 2.5f);
        painter.Circle(0, 0, Radius - 17, Wood.Deep);
        painter.Circle(0, 0, Radius - 21, Brush.Vertical(Colour.Hex(0xF3D7A4), Colour.Hex(0xEBC88C)));
        painter.Fill(Shape.Flower(0, 3, Radius - 25, 32, .045f), Colour.Hex(0xC9995E, .6f));
        painter.Fill(Shape.Flower(0, 0, Radius - 26, 32, .045f), Brush.Vertical(Colour.Hex(0xFFFBF0), Colour.Hex(0xFFEBC8)));
        // The scope keeps the tint to this one drawing; without it the home rows and grooves would
        // be tinted too.
        using (painter.Save())
        {
            painter.Tint(Colour.Hex(0xD9A866, .2f));
            painter.Draw(Grounds.Rangoli, Vector2.Zero, 1.72f * Step);
        }

        // Home rows go before the grooves, which would otherwise lie under their colour.
        PaintHome(painter, TBPlayerType.Enemy);
        PaintHome(painter, TBPlayerType.Player);
        PaintSprig(painter, degrees: 90, Wood.Light.WithAlpha(.6f), mark: null);
        PaintSprig(painter, degrees: 270, Wood.Light.WithAlpha(.6f), mark: null);
        PaintGrooves(painter);
    }

    static PlayerColour ColourOf(TBPlayerType side) => side == TBPlayerType.Player ? PlayerColour.Red : PlayerColour.Blue;

    static void PaintHome(Painter painter, TBPlayerType side)
    {
        var ramp = Pieces.RampOf(ColourOf(side));
        // HomeRow is 2 for the player and 0 for the enemy, so the middle falls at 174 or -174,
        // below or above the centre.
        var middle = new Vector2(0, (TBGrid.HomeRow(side) - 1) * Step);
        // The band is 2 * 174 + 96 = 444 long, so it runs 48 past the middle of each end point,
        // and the corner radius of 48 makes its ends round.
        painter.Fill(Rect.Around(middle, new(2 * Step + 96, 96)), 48, ramp.Light.WithAlpha(.24f));
        PaintSprig(painter, side == TBPlayerType.Player ? 180 : 0, ramp.Base.WithAlpha(.9f), Pieces.Mark(ColourOf(side)));
    }

    /// <summary>A flower between leaves, near the rim.</summary>
    static void PaintSprig(Painter painter, float degrees, Colour colour, Sprite? mark)
    {
        var leaf = Shape.Parse("M0 0C-9 -12 -8 -26 0 -34C8 -26 9 -12 0 0Z");
        // Lasts to the end of the method, so leaves, flower and mark are all drawn as if at the
        // top and turned together to their place.
        using var turned = painter.At(0, 0, degrees: degrees);
        // The sign mirrors both the offset and the angle, giving two leaves on each side of the
        // flower.
        foreach (int side in new[] { -1, 1 })
        {
            using (painter.At(side * 30, -262, scale: 1.15f, degrees: side * 84))
                painter.Fill(leaf, colour);
            using (painter.At(side * 74, -256, scale: .9f, degrees: side * 100))
                painter.Fill(leaf, colour);
        }

        painter.Fill(Shape.Flower(0, -264, 23, 9, .16f), colour);
        if (mark == null)
            painter.Circle(0, -264, 8, Colour.Hex(0xFFF6E2));
        else
            painter.Draw(mark, new Vector2(0, -264), 24);
    }

    static void PaintGrooves(Painter painter)
    {
        var edge = Colour.Hex(0x8A5A2A);
        // In units of one Step: the square's outline, the two middle lines and the two diagonals.
        // These are the lines in TBGrid, so a change to one must be made in the other.
        var lines = Shape.Parse("M-1 -1H1V1H-1ZM0 -1V1M-1 0H1M-1 -1L1 1M1 -1L-1 1").Scaled(Step);
        // White lies 4 lower and shows as a lit lower edge; the dark stroke covers the rest, and
        // the narrower one leaves it visible as a border.
        painter.Stroke(lines.Moved(0, 4), Colour.White, 12);
        painter.Stroke(lines, edge, 12);
        painter.Stroke(lines.Moved(0, 1.5f), Colour.Hex(0xC08E52), 7);
        // Point 5, for example, is column 2 of row 1 and comes out at (174, 0).
        foreach (var place in Enumerable.Range(0, TBGrid.Side * TBGrid.Side).Select(PaintedAt))
        {
            painter.Circle(place.X, place.Y + 4, 26, Colour.White);
            painter.Fill(Shape.Circle(place.X, place.Y, 26), Colour.Hex(0xB5834A), edge, 3);
            painter.Circle(place.X, place.Y + 1, 17, Brush.Vertical(Colour.Hex(0x6B4020), Colour.Hex(0xA06E38)));
        }
    }
}

/*
 * Paints the board round an origin in its middle, layer upon layer, so the order of the calls
 * matters. PaintFramed paints the frame and moves the origin there; PaintSquares needs the origin
 * already in place, which lets the menu paint the same board through a transform of its own.
 * Places come from LudoLayout with y up, and Painted turns them over for the painter. A colour's
 * enum value serves as its seat number, which picks its squares, its yard and the turn of its
 * goal.
 */
using Tavo.Kit;
using TavoUI;
using static Ludo.LudoLayout;

namespace Ludo;

/// <summary>Paints the classic board in a theme.</summary>
static class LudoBoardArt
{
    const float Side = RaceTable.BoardSide;

    /// <summary>
    /// Grows 100 units up from the origin, so PaintPetals gets its scale from radius / 100.
    /// </summary>
    static readonly Shape Petal = Shape.Parse("M0 0C-20 -35 -18 -80 0 -100C18 -80 20 -35 0 0Z");
    static readonly Shape Swirl = Shape.Parse("M0 0Q160 -50 230 130L262 20Q140 -110 0 0Z");

    public static void PaintFramed(Painter painter, ThemeLook look)
    {
        Grounds.PaintFrame(painter, new Rect(0, 0, Side, Side), radius: 8, ramp: look.Frame);
        painter.Translate(Side / 2, Side / 2);
        PaintSquares(painter, look);
    }

    /// <summary>Round the origin.</summary>
    public static void PaintSquares(Painter painter, ThemeLook look)
    {
        // This slab shows through as the joints, because each square is painted 2.4 smaller than
        // its pitch.
        painter.Fill(Rect.Around(default, new Vector2(Side)), 8, Colour.Hex(look.Joints));
        for (int index = 0; index < LudoBoard.lastPointIndex; index++)
            PaintSquare(painter, index, look.SquareFace, look);

        foreach (var colour in Enum.GetValues<PlayerColour>())
        {
            var (seat, ramp) = ((int)colour, Pieces.RampOf(colour));
            // The last square of the home column is left out: LudoLayout puts it at (0, -1),
            // inside the middle three by three that the goals fill. The start square, painted
            // plain above, is painted over in the seat's colour.
            int start = seat * LudoBoard.Quarter, home = LudoBoard.lastPointIndex + seat * LudoBoard.HomeColumn;
            foreach (int index in Enumerable.Range(home, LudoBoard.HomeColumn - 1).Append(start))
                PaintSquare(painter, index, Brush.Vertical(ramp.Light, ramp.Base), look);
            painter.Draw(Pieces.Mark(colour), Point(start).Painted(), Square * .62f);
            PaintStar(painter, Point(start + LudoBoard.SecondStar).Painted(), Square, look.Style == ThemeStyle.Festival);
            PaintGoal(painter, seat, ramp);
            PaintYard(painter, colour, look);
        }

        // Comes last, to cover the point where the tips of the four goals meet.
        painter.Fill(Shape.Flower(0, 0, Square * .72f, 8, .16f), Ramp.Gold.Light, Ramp.Gold.Deep, 2.5f);
        painter.Fill(Shape.Star(0, 1, Square * .42f, inner: .5f), Colour.White, Ramp.Gold.Shade, 2);
    }

    /// <summary>The sign of a safe square: pressed into cream, or gold.</summary>
    public static void PaintStar(Painter painter, Vector2 middle, float square, bool isPale)
    {
        var (face, contour) = isPale ? (Colour.Hex(0xE6CB95), Colour.Hex(0xB99660)) : (Ramp.Gold.Base, Ramp.Gold.Shade);
        painter.Fill(Shape.Star(middle.X, middle.Y + 1, square * .34f, inner: .5f), face, contour, 1.8f);
    }

    public static void PaintPetals(Painter painter, float radius, int count, Colour colour) =>
        PaintRound(painter, Petal, radius / 100, count, colour);

    static void PaintSquare(Painter painter, int index, Brush face, ThemeLook look) => painter.Fill(
        Rect.Around(Point(index).Painted(), new Vector2(Square - 2.4f)), Square * (look.Style == ThemeStyle.Sweets ? .45f : .13f), face);

    static void PaintGoal(Painter painter, int seat, Ramp ramp)
    {
        // Half of three squares, less half the 2.4 gap, so that the goal's edge lines up with the
        // squares' edges. The triangle is drawn for seat 0, below the middle, and turned by 90
        // degrees for each further seat.
        const float Reach = 1.5f * Square - 1.2f;
        using var turned = painter.At(0, 0, degrees: 90 * seat);
        painter.Fill(Shape.Polygon(new(-Reach, Reach), new(Reach, Reach), default), ramp.Base, Ramp.Cream.Light, 2);
    }

    static void PaintYard(Painter painter, PlayerColour colour, ThemeLook look)
    {
        var ramp = Pieces.RampOf(colour);
        var slab = Rect.Around(default, new Vector2(6 * Square - 4));
        using var placed = painter.At(Yard((int)colour).Painted());
        painter.Fill(slab, Square * .42f, ramp.Shade);
        // Four units shorter than the slab beneath, which leaves a darker rim along the lower
        // edge.
        painter.Fill(slab with { Height = slab.Height - 4 }, Square * .42f, Brush.Vertical(ramp.Light, ramp.Base));
        // Matches the 4 units by which LudoLayout.YardSpot raises the pawns; change both together,
        // or the pawns miss their hollows.
        painter.Translate(0, -4);
        PaintYardShape(painter, ramp, look);
        painter.Tinted(Pieces.Mark(colour), default, Square * .66f, look.Style == ThemeStyle.Sweets ? ramp.Base : ramp.Light);

        // The pawns' feet stand in these hollows.
        foreach (var spot in new Vector2[] { new(-1, -1), new(1, -1), new(-1, 1), new(1, 1) })
        {
            painter.Circle(spot * SpotStep, Square * .56f, ramp.Shade.WithAlpha(look.Style == ThemeStyle.Festival ? .28f : .7f));
            painter.Circle(spot * SpotStep + new Vector2(0, 2), Square * .5f, ramp.Base.WithAlpha(.35f));
        }
    }

    /// <summary>
    /// Paints only the ground inside the slab; the mark and the hollows are laid over it, so it
    /// must come before them.
    /// </summary>
    static void PaintYardShape(Painter painter, Ramp ramp, ThemeLook look)
    {
        switch (look.Style)
        {
            case ThemeStyle.Festival:
                painter.Doily(default, Square * 2.46f, ramp);
                break;
            case ThemeStyle.Garden:
                PaintPetals(painter, Square * 2.85f, count: 16, ramp.Glow.WithAlpha(.85f));
                // Covers the inner part of the petals, so that only their outer ends show round
                // the disc.
                painter.Circle(0, 0, Square * 2.1f, look.SquareFace);
                break;
            case ThemeStyle.Palace:
                painter.Fill(Shape.Star(0, 0, Square * 2.7f, 8, .79f), look.SquareFace, Ramp.Gold.Light, Square * .2f);
                break;
            case ThemeStyle.Seaside:
                painter.Circle(0, 0, Square * 2.65f, Colour.White);
                // Sectors of 45 degrees from 22.5, 112.5, 202.5 and 292.5 leave equal white gaps;
                // the disc that follows turns them into a ring .55 of a square wide.
                for (int band = 0; band < 4; band++)
                    painter.Sector(default, Square * 2.65f, 22.5f + 90 * band, 45, ramp.Shade);
                painter.Circle(0, 0, Square * 2.1f, look.SquareFace);
                break;
            case ThemeStyle.Midnight:
                painter.Fill(Rect.Around(new Vector2(0, 2), new Vector2(Square * 5.1f)), Square * .7f, Ramp.Ink.Shade);
                painter.Stroke(Shape.Flower(0, 2, Square * 2.3f, 12, .08f), ramp.Light, Square * .14f);
                break;
            case ThemeStyle.Sweets:
                painter.Circle(0, 0, Square * 2.65f, Colour.White);
                // The swirl reaches about 263 units out, so this scale brings it to 2.63 squares,
                // just within the white disc of 2.65.
                PaintRound(painter, Swirl, Square / 100, count: 6, ramp.Light.WithAlpha(.8f));
                break;
        }
    }

    static void PaintRound(Painter painter, Shape shape, float scale, int count, Colour colour)
    {
        // Each turn is undone at the end of its pass, so the angle counts from zero and not from
        // the last copy. The float keeps fractions: 16 petals stand 22.5 degrees apart.
        for (int index = 0; index < count; index++)
        {
            using var turned = painter.At(0, 0, scale, 360f * index / count);
            painter.Fill(shape, colour);
        }
    }
}

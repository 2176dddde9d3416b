/*
 * Supplies the pieces of board games: pawns, balls and discs are painted in code, while marks and
 * ornaments come from sheets. The overloads for a player turn the colour into a ramp and a mark,
 * then call the overloads for a ramp. Those pass all their inputs to Sprite.Drawn as one value, so
 * that the static painters capture nothing. Within each painter, later shapes cover earlier ones,
 * so the order of calls is part of the picture.
 */
namespace Tavo.Kit;

/// <summary>The four players of a board, clockwise from its lower left corner.</summary>
public enum PlayerColour { Red, Green, Yellow, Blue }

/// <summary>The toys that boards and tables share. Round ones are 100 across; their shadows reach a little beyond.</summary>
public static partial class Pieces
{
    public static readonly Vector2 PawnSize = new(84, 108);

    /// <summary>The middle of a pawn's base, as a node's pivot.</summary>
    public static readonly Vector2 PawnPivot = new(.5f, .15f);

    static readonly Vector2 Round = new(100);
    static readonly Colour Highlight = Colour.White.WithAlpha(.9f);
    /// <summary>
    /// Indexed by the number of the PlayerColour, as marks is, so all three must keep one order:
    /// Yellow is 2 and gets Gold, Blue is 3 and gets Navy.
    /// </summary>
    static readonly Ramp[] playerRamps = [Ramp.Red, Ramp.Green, Ramp.Gold, Ramp.Navy];
    static readonly Sprite[] marks = Sheet.Emblems.All("mark-flower", "mark-leaf", "mark-star", "mark-diamond");

    public static Sprite Star => Signs.GoldStar;
    public static Sprite Trophy => Sheet.Emblems["trophy"];

    /// <summary>White, to be tinted.</summary>
    public static Sprite Petal => Petals.Petal;

    /// <summary>White, to be tinted.</summary>
    public static Sprite Sparkle => Sheet.Emblems["sparkle"];

    public static Ramp RampOf(PlayerColour player) => playerRamps[(int)player];

    /// <summary>The white shape that tells a player apart without colour: flower, leaf, star, diamond.</summary>
    public static Sprite Mark(PlayerColour player) => marks[(int)player];

    public static Sprite Pawn(PlayerColour player) => Pawn(RampOf(player), Mark(player));

    public static Sprite Pawn(Ramp ramp, Sprite? mark = null) =>
        Sprite.Drawn((Ramp: ramp, Mark: mark), PawnSize,
            static (painter, pawn) => PaintPawn(painter, pawn.Ramp, pawn.Mark), bleed: 12);

    public static Sprite Ball(PlayerColour player) => Ball(RampOf(player), Mark(player));

    /// <summary>A ball, bubble or bead.</summary>
    public static Sprite Ball(Ramp ramp, Sprite? mark = null) =>
        Sprite.Drawn((Ramp: ramp, Mark: mark), Round, static (painter, ball) => PaintBall(painter, ball.Ramp, ball.Mark));

    public static Sprite Disc(PlayerColour player) => Disc(RampOf(player), Mark(player));

    /// <summary>A flat piece seen from above.</summary>
    public static Sprite Disc(Ramp ramp, Sprite? mark = null) =>
        Sprite.Drawn((Ramp: ramp, Mark: mark), Round, static (painter, disc) => PaintDisc(painter, disc.Ramp, disc.Mark), bleed: 8);

    static void PaintPawn(Painter painter, Ramp ramp, Sprite? mark)
    {
        // Moves the origin to (42, 101), so that x counts from the pawn's middle and height is
        // negative y. The head's circle then tops out at 101 - 72 - 25.5 = 3.5, which leaves room
        // for its ring.
        painter.Translate(PawnSize.X / 2, 101);
        // Reaches x = 42 + 7 + 45 = 94 on a sprite 84 wide, which is why a pawn needs its bleed.
        painter.Ellipse(7, -1, 45, 14, Palette.Shadow.WithAlpha(.32f));

        var foot = Shape.Parse("M-38 -17V-9A38 13 0 0 0 38 -9V-17A38 13 0 0 0 -38 -17Z");
        painter.Fill(foot, Brush.Horizontal(ramp.Shade, ramp.Base, ramp.Shade), ramp.Deep, 6);
        painter.Ellipse(0, -17, 36, 11, Brush.Horizontal(ramp.Light, ramp.Base));

        var cone = Shape.Parse("M-27 -19C-17 -29 -13 -40 -12 -52H12C13 -40 17 -29 27 -19A27 8.5 0 0 1 -27 -19Z");
        var sides = Brush.Horizontal((0, ramp.Base), (.3f, ramp.Light), (.62f, ramp.Base), (1, ramp.Shade));
        painter.Fill(cone, sides, ramp.Deep, 4.8f);
        // A collar over the cone's flat top at -52. It spans -56.5 to -43.5, and the head, painted
        // next, ends at -46.5 and so sits in it.
        painter.Fill(Shape.Ellipse(new Rect(-19, -56.5f, 38, 13)), sides, ramp.Deep, 4.8f);

        var head = new Vector2(0, -72);
        painter.Circle(head, 25.5f, Sphere(ramp));
        painter.Ring(head, 25.5f, ramp.Deep, 6);
        PaintShine(painter, head, 18.5f, 4);
        if (mark != null)
            painter.Draw(mark, head + new Vector2(1.5f, 2), 28);
    }

    static void PaintBall(Painter painter, Ramp ramp, Sprite? mark)
    {
        var centre = Round / 2;
        painter.Circle(centre, 47, Sphere(ramp));
        // Half the pen lies outside the radius: 47 + 3 = 50 just fills the sprite, so a ball needs
        // no bleed.
        painter.Ring(centre, 47, ramp.Deep, 6);
        painter.Arc(centre, 35, 106, 80, ramp.Glow.WithAlpha(.55f), 4.7f);
        if (mark != null)
        {
            // A marked ball gets a thin shine near its rim, which leaves the middle to the mark;
            // the return skips the large highlights of a plain ball.
            PaintShine(painter, centre, 34, 7);
            painter.Draw(mark, centre + new Vector2(1, 3), 42);
            return;
        }

        painter.Circle(49, 21, 3.3f, Highlight);
        using (painter.At(34, 30, degrees: -35))
            painter.Ellipse(0, 0, 12, 8, Highlight);
    }

    static void PaintDisc(Painter painter, Ramp ramp, Sprite? mark)
    {
        var centre = Round / 2;
        // Ends at 57 + 49 = 106, beyond the sprite's 100, hence the bleed.
        painter.Circle(52, 57, 49, Palette.Shadow.WithAlpha(.32f));
        painter.Circle(centre, 50, ramp.Deep);
        painter.Circle(centre, 44.5f, ramp.Shade);
        // Flush with the shaded circle at the top (both begin at 5.5) but 5 shorter at the foot
        // (89.5 against 94.5); the strip left over shows the disc's thickness.
        painter.Ellipse(50, 47.5f, 44, 42, Brush.Vertical(ramp.Light, ramp.Base));
        // A groove, dark at the top, of which the next circle leaves 5 visible above and 2 below.
        painter.Circle(50, 48, 30, Brush.Vertical(ramp.Shade, Colour.Lerp(ramp.Shade, ramp.Base, .4f)));
        painter.Circle(50, 49.5f, 26.5f, Brush.Vertical(ramp.Base, ramp.Light));
        PaintShine(painter, new Vector2(50, 48.5f), 36.5f, 5);
        if (mark != null)
            painter.Draw(mark, centre, 38);
    }

    /// <summary>The dash and the dot, bent along the upper left of something round.</summary>
    static void PaintShine(Painter painter, Vector2 centre, float radius, float width)
    {
        // Degrees run clockwise from the top: the dash goes from -72 to -28, and the dot follows
        // at about -8, as wide as the dash is thick.
        painter.Arc(centre, radius, -72, 44, Highlight, width);
        painter.Circle(centre + new Vector2(-.14f, -.99f) * radius, width / 2, Highlight);
    }

    /// <summary>
    /// Centre and radius are shares of the painted shape, so one brush lights both a pawn's head
    /// and a ball from the upper left.
    /// </summary>
    static Brush Sphere(Ramp ramp) =>
        Brush.Radial(new Vector2(.36f, .3f), .78f, (0, ramp.Glow), (.28f, ramp.Light), (.7f, ramp.Base), (1, ramp.Shade));
}

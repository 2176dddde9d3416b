/*
 * Paints the lying board with five beads as one cached drawing, and the winning bead as a second
 * one, so that the bead can sway without the board being painted again. Both painters work in the
 * space of their own Box, so a change to a Box needs a matching change in its painter.
 */
using Tavo.Kit;
using static ThreeBeads.TBPlayerType;

namespace ThreeBeads;

/// <summary>The menu's picture: the board on a table, and a red bead that hovers over the point that would win.</summary>
sealed class TBMenuToy : Node
{
    const float BoardScale = .82f, BobSeconds = 1.1f;

    static readonly LyingBoard board = new(new(360, 668), Degrees: -24, Squash: .6f);

    /// <summary>From back to front.</summary>
    static readonly (int Point, TBPlayerType Side, float Radius)[] beads =
        [(5, Enemy, 44), (0, Player, 46), (3, Enemy, 46), (8, Player, 52), (6, Enemy, 52)];

    /// <summary>
    /// The bead's centre at (80, 148) in this box comes to (360, 478) in the toy, straight above
    /// the board's centre at (360, 668).
    /// </summary>
    readonly Drawing winner = new(PaintWinner) { Box = new(280, 330, 160, 228), Cached = true };

    public TBMenuToy()
    {
        FillsParent = true;
        Children =
        [
            new Drawing(Paint) { Box = new(60, 270, 600, 620), Cached = true },
            winner,
            new Twinkle(46) { Place = Place.At(200, 420) },
            new Twinkle(34) { Place = Place.At(536, 400) },
        ];
    }

    protected override void OnStarted() => winner.MoveBy(new(0, -22), BobSeconds).Sway();

    static void Paint(Painter painter)
    {
        const float radius = TBArt.Radius * BoardScale;
        // Undoes the corner of the Box, so that what follows can use the toy's own coordinates:
        // the board's centre at x 360 lands at 300, the middle of the 600 wide box.
        painter.Translate(-60, -270);
        painter.Glow(new(360, 520), 240, Colour.Hex(0xFFF3B8, .5f));
        board.Paint(painter, radius, radius, top =>
        {
            top.Scale(BoardScale);
            TBArt.PaintTop(top);
            top.Fill(Shape.Flower(0, 0, 54, 10, .12f), Ramp.Gold.Light, Ramp.Gold.Deep, 5);
        });

        foreach (var (point, side, size) in beads)
        {
            // Lifts the bead by .62 of its radius, about 32 for a radius of 52, so that it seems
            // to stand on its point and not to be sunk in it.
            var centre = board.PlaceOf(TBArt.PaintedAt(point) * BoardScale) - new Vector2(0, .62f * size);
            painter.Draw(BeadMarks.Shadow, centre + new Vector2(4, size / 2), 2.04f * size);
            painter.Draw(TBArt.Bead(side), centre, 2.1f * size);
        }
    }

    static void PaintWinner(Painter painter)
    {
        var speed = Colour.White.WithAlpha(.85f);
        painter.Line(40, 70, 40, 40, speed, 8);
        painter.Line(80, 50, 80, 4, speed, 8);
        painter.Line(120, 70, 120, 40, speed, 8);
        painter.Draw(TBArt.Bead(Player), new Vector2(80, 148), 152);
    }
}

/*
 * Shows the rush board: a fixed ring picture with score corners, start squares, the clock, the
 * beads and the capture effect as its children. The ring is painted once into a shared sprite,
 * while the colours of the seats lie on top in the corners and start squares. Turn therefore only
 * has to hand out the colours anew, and the constructor calls it once to give the first ones.
 */
using Tavo.Kit;
using TavoUI;
using static Ludo.LudoLayout;

namespace Ludo;

/// <summary>The ring round the clock, with a seat's score in each corner.</summary>
sealed class RushBoardView : Picture
{
    const float Side = RaceTable.BoardSide, BeadHeight = 65;

    static readonly Sprite ring = Sprite.Drawn(new Vector2(Side), PaintRing, bleed: 36);

    readonly Picture[] startSquares;
    readonly PawnLayer beads = new() { HasFlowers = true };
    /// <summary>
    /// A running total, taken modulo the seats wherever it is used.
    /// </summary>
    int quarterTurns;

    public RushBoardView() : base(ring)
    {
        var seats = Enumerable.Range(0, LudoBoard.Seats).ToList();
        ScoreBoard = [.. seats.Select(seat => new RushCorner(seat) { Position = RushYard(seat) })];
        startSquares = [.. seats.Select(seat => new Picture { Position = RushPoint(seat * RushMatch.Quarter) })];
        Children = [.. ScoreBoard, .. startSquares, Dial, beads, Soul];
        Turn(0);
    }

    public IReadOnlyList<RushCorner> ScoreBoard { get; }

    public RushDial Dial { get; } = new();

    public CaptureEffect Soul { get; } = new();

    /// <summary>
    /// The bead starts at scale zero on its square, so it stays invisible until the caller makes it
    /// grow.
    /// </summary>
    public BoardPawn AddBead(PlayerColour colour, int point) =>
        beads.Add(new BoardPawn(colour, BeadHeight, RushSquare) { Position = RushPoint(point), Scale = Vector2.Zero });

    /// <summary>The ring looks the same from all sides, so only the colours go round, and numbers and lips stay upright.</summary>
    public void Turn(float degrees)
    {
        // The turn is relative to the current one. Adding a full round of seats keeps the sum from
        // going negative: with four seats, a total of 4 and a turn of -90 give 4 + 4 - 1 = 7, and
        // seat 0 takes colour 7 % 4 = 3.
        quarterTurns += LudoBoard.Seats + (int)MathF.Round(degrees / 90);
        foreach (var (seat, corner) in ScoreBoard.Index())
        {
            corner.Colour = (PlayerColour)((seat + quarterTurns) % LudoBoard.Seats);
            startSquares[seat].Sprite = Sprite.Drawn(corner.Colour, new Vector2(RushSquare), PaintStartSquare);
        }
    }

    static void PaintStartSquare(Painter painter, PlayerColour colour)
    {
        var (ramp, middle) = (Pieces.RampOf(colour), new Vector2(RushSquare / 2));
        painter.Tile(middle, RushSquare, ramp.Light, ramp.Base, ramp.Shade);
        painter.Draw(Pieces.Mark(colour), middle - Vector2.UnitY, RushSquare * .62f);
    }

    /// <summary>
    /// Works from the back to the front: frame, paper, lanes, petals, squares. The frame and paper
    /// are measured from the corner, and what follows the Translate is measured from the centre.
    /// </summary>
    static void PaintRing(Painter painter)
    {
        Grounds.PaintFrame(painter, new Rect(0, 0, Side, Side));
        painter.Fill(new Rect(0, 0, Side, Side), 12, Colour.Hex(0xE9D2A6));
        painter.Translate(Side / 2, Side / 2);
        // The dark pass is inset by 1.5 and the lighter one by 5, so 3.5 of the dark colour stays
        // visible as a rim round the lanes.
        PaintLanes(painter, 1.5f, Colour.Hex(0x082A4E));
        PaintLanes(painter, 5, Brush.Radial(Colour.Hex(0x1F8DA3), Colour.Hex(0x0E4E71)).Over(Rect.Around(default, new Vector2(520))));
        // Paints one arm's petals and repeats them by quarter turns. The flowers shrink from
        // radius 19 to 10 as they move outwards, and leaving each using scope restores the painter
        // for the next one.
        for (int quarter = 0; quarter < LudoBoard.Seats; quarter++)
        {
            using var turned = painter.At(0, 0, degrees: 90 * quarter);
            foreach (var (squares, radius) in new[] { (2.1f, 19f), (2.8f, 16f), (3.42f, 13f), (3.94f, 10f) })
            {
                using var placed = painter.At(0, squares * RushSquare);
                LudoBoardArt.PaintPetals(painter, radius, count: 8, Palette.RimLine.WithAlpha(.5f));
            }
        }

        for (int index = 0; index < RushMatch.RingLength; index++)
            PaintSquare(painter, index);
    }

    /// <summary>
    /// A bar of 1 by 9 squares, one of 9 by 1 and a block of 3 by 3 overlap at the centre and form
    /// the cross inside the ring.
    /// </summary>
    static void PaintLanes(Painter painter, float inset, Brush brush)
    {
        foreach (var squares in new Vector2[] { new(1, 9), new(9, 1), new(3) })
            painter.Fill(Rect.Around(default, squares * RushSquare).Grown(-inset), 14, brush);
    }

    static void PaintSquare(Painter painter, int index)
    {
        var middle = RushPoint(index).Painted();
        painter.Tile(middle, RushSquare, Surfaces.PaperTop, Colour.Hex(0xFFF1D6), Colour.Hex(0xD9BA84));
        // One square in each quarter gets a pale star in place of the arrow.
        if (index % RushMatch.Quarter == RushMatch.SecondSafePoint)
        {
            LudoBoardArt.PaintStar(painter, middle - Vector2.UnitY, RushSquare, isPale: true);
            return;
        }

        // The arrow is drawn pointing right and then rotated towards the next square. The
        // remainder makes the last square point to square 0.
        var way = RushPoint((index + 1) % RushMatch.RingLength).Painted() - middle;
        using var pointing = painter.At(middle - Vector2.UnitY, degrees: way.Degrees());
        painter.Stroke(Shape.Parse("M-4 -9L5 0L-4 9"), Colour.Hex(0xE6CB95), 5);
    }
}

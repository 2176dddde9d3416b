/*
 * Draws the pictures for the sevens table in code: the ring on the felt, the seven for the
 * corners, the trays, the empty spots and the rim round a pile. Weave paints with the painter it
 * is given; the others are sprites, whose bleed leaves room for what is painted past their size.
 * The marks and the rim share one spot rectangle, so they fit the same card.
 */
using Tavo.Kit;

namespace Sevens;

/// <summary>The felt of sevens and what lies on it.</summary>
public static class SevensArt
{
    const int SignsInRing = 32;
    const float Corner = 11;

    static readonly Vector2 traySize = new(416, 168);
    static readonly Rect spot = new(0, 0, SuitSpot.CardWidth, SuitSpot.CardWidth * 1.4f);
    static readonly Colour lamp = Colour.Hex(0xFFE36A);

    public static Sprite Seven { get; } = Sprite.Drawn(new Vector2(30), PaintSeven, bleed: 4);

    public static Sprite Tray { get; } = Sprite.Drawn(traySize, PaintTray, bleed: 28);

    /// <summary>Round the top card of a pile, with an arrow to the right.</summary>
    public static Sprite Rim { get; } = Sprite.Drawn(spot.Size, PaintRim, bleed: 22);

    /// <summary>An empty spot, with the card that it waits for.</summary>
    public static Sprite Mark(Suit suit, int rank, bool gold) => Sprite.Drawn((suit, rank, gold), spot.Size, PaintMark, bleed: 2);

    /// <summary>Sevens and suits in turn, round the trays.</summary>
    public static void Weave(Painter painter)
    {
        painter.Fade(.1f);
        for (var index = 0; index < SignsInRing; index++)
        {
            // The 32 signs stand 11.25 degrees apart on an ellipse round (800, 440): index 0 lands
            // at (1406, 440) and index 8 at (800, 758).
            var (sine, cosine) = MathF.SinCos(index * MathF.Tau / SignsInRing);
            var place = new Vector2(800 + 606 * cosine, 440 + 318 * sine);
            // Odd places get a seven. The even ones run through the suits, so 0, 2, 4 and 6 give
            // suits 0 to 3, and 8 starts again.
            if (index % 2 == 1)
                painter.Text("7", place, new TextStyle(50, Colour.White, FontWeight.ExtraBold));
            else
                painter.Draw(CardArt.Glyph((Suit)(index / 2 % 4)), place, 32);
        }
    }

    static void PaintSeven(Painter painter)
    {
        var seven = Shape.Parse("M4 2H27V8L17 29H8L17 9H4Z");
        painter.Stroke(seven, Ramp.Gold.Deep, 7);
        painter.Fill(seven, Brush.Vertical(Ramp.Red.Light, Ramp.Red.Shade), Ramp.Gold.Light, 2.4f);
    }

    static void PaintTray(Painter painter)
    {
        var middle = traySize.X / 2;
        painter.Draw(Grounds.Well(traySize, Colour.Hex(0x0C1B4D), Colour.Hex(0x16307A), radius: 18));
        painter.Leaf(middle - 8, -7, 26, 82);
        painter.Leaf(middle + 8, -7, 26, -82);
        painter.Marigold(middle, -4, 14);
    }

    static void PaintMark(Painter painter, (Suit Suit, int Rank, bool Gold) mark)
    {
        // Drawn in by 2 so that the gold stroke, 4 wide, ends just at the edge of the spot.
        var edge = spot.Grown(-2);
        painter.Fill(edge, Corner, Colour.White.WithAlpha(mark.Gold ? .12f : .06f));
        if (mark.Gold)
            painter.Stroke(edge, Corner, lamp, 4, dash: 10, gap: 14);
        else
            painter.Stroke(edge, Corner, Colour.White.WithAlpha(.2f), 3);

        painter.Tint(mark.Gold ? lamp : Colour.White.WithAlpha(.3f));
        painter.Text($"{mark.Rank}", spot.Centre - new Vector2(0, 28), new TextStyle(54, Colour.White, FontWeight.ExtraBold));
        painter.Draw(CardArt.Glyph(mark.Suit), spot.Centre + new Vector2(0, 32), 46);
    }

    static void PaintRim(Painter painter)
    {
        var gold = Ramp.Gold;
        painter.Stroke(spot.Grown(1), Corner, gold.Light, 6);
        // Moves the origin to the middle of the right edge, where the arrow's badge reaches 18 +
        // 1.5 = 19.5 past the spot, within the bleed of 22. SuitSpot mirrors the sprite for piles
        // that grow to the left.
        painter.Translate(spot.Right, spot.Centre.Y);
        painter.Circle(0, 3, 19, Palette.Shadow.WithAlpha(.35f));
        painter.Fill(Shape.Circle(0, 0, 18), Brush.Vertical(gold.Light, gold.Base), gold.Deep, 3);
        painter.Stroke(Shape.Parse("M-3 -8l8 8l-8 8"), gold.Deep, 4.5f);
    }
}

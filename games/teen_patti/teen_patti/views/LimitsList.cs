/*
 * Lays out a picture of three fanned aces with chips on the left and three captioned amounts on
 * the right. The constructor builds it all once, and the amount labels stay empty until the owner
 * of the list writes to them.
 */
using Tavo.Kit;

namespace TeenPattie;

/// <summary>The table's three limits in rows, beside the best hand that there is.</summary>
public sealed class LimitsList : Node
{
    public const float Width = 800, Height = 264;

    /// <summary>
    /// Three rows fill the height exactly: two steps of 92 and a last row of 80 make 264, with gaps
    /// of 12.
    /// </summary>
    const float PictureWidth = 316, RowStep = 92, RowHeight = 80;

    public readonly Label BootAmount, ChaalLimit, PotLimit;

    public LimitsList()
    {
        Size = new(Width, Height);
        Place = Place.Top.Down(Stall.ContentTop + 4 + Height / 2);
        Add(new Plate
        {
            Bright = true,
            Box = new(0, 0, PictureWidth, Height),
            ClipsChildren = true,
            ClipRadius = 24,
            Children = [new Rays(230), new Drawing(PaintTrail) { Size = new(PictureWidth, Height), Cached = true }],
        });
        BootAmount = AddRow(0, "Boot amount", Ramp.Blue);
        ChaalLimit = AddRow(1, "Chaal limit", Ramp.Red);
        PotLimit = AddRow(2, "Pot limit", Ramp.Gold);
    }

    static void PaintTrail(Painter painter)
    {
        // The card lies 190 above the origin, so turning the painter swings it round a point below
        // it, like cards held in a hand. The turns are -19, 0 and 19 degrees.
        var card = Rect.Around(new Vector2(0, -190), new Vector2(116, 162.4f));
        foreach (var (index, suit) in new[] { Suit.Club, Suit.Heart, Suit.Spade }.Index())
        {
            using var fanned = painter.At(PictureWidth / 2, 304, degrees: 19 * (index - 1));
            painter.Draw(CardArt.Shadow, card);
            painter.Draw(CardArt.Face(suit, CardArt.Ace), card);
        }
        // Painted after the cards, so the chips cover their lower part.
        painter.ChipStack(new(102, 222), 64, Ramp.Blue, Ramp.Blue, Ramp.Purple);
        painter.ChipStack(new(216, 222), 64, Ramp.Green, Ramp.Red);
        painter.ChipStack(new(160, 232), 64, Ramp.Gold, Ramp.Red, Ramp.Gold, Ramp.Gold);
    }

    Label AddRow(int row, string name, Ramp chip)
    {
        // Left is 336 and RowWidth 464. The amount's box runs from 290 to 440 within the row,
        // clear of the name's box, which ends at 284.
        const float Left = PictureWidth + 20, RowWidth = Width - Left;
        var amount = new Label("", TextStyle.OnCream(31, FontWeight.ExtraBold))
        {
            Align = TextAlign.Right,
            Box = new(RowWidth - 174, 18, 150, 46),
        };
        Add(new PaperRow
        {
            Box = new(Left, row * RowStep, RowWidth, RowHeight),
            Children =
            [
                new Picture(Pieces.Chip(chip)) { Size = new(52), Place = Place.LeftEdge.Right(44) },
                new Label(name, TextStyle.Caption(27)) { Align = TextAlign.Left, Box = new(84, 18, 200, 46) },
                amount,
            ],
        });
        return amount;
    }
}

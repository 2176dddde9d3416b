/*
 * Builds the menu's picture from a still part and a moving part. Paint draws the glow, the tilted
 * board, the lying pucks and the striker into one cached Drawing, while the two flying pucks and
 * the twinkles are nodes of their own, so they can move without a repaint of the board. Both parts
 * use the same coordinates.
 */
using Tavo.Kit;
using static CARROM.PawnType;

namespace CARROM;

/// <summary>The menu's picture: the striker breaks the formation, and two pucks fly off the board.</summary>
sealed class CarromMenuToy : Node
{
    const float BoardScale = .66f;

    static readonly Rect Frame = new(50, 250, 620, 650);
    static readonly LyingBoard board = new(new(360, 610), Degrees: -17, Squash: .74f);

    /// <summary>
    /// Painted in this order, so a later puck covers an earlier one where they overlap.
    /// </summary>
    static readonly (PawnType Type, float X, float Y, float Radius)[] lying =
    [
        (BLACK, 300, 540, 27), (WHITE, 362, 512, 26), (WHITE, 478, 548, 28), (BLACK, 432, 500, 25), (BLACK, 462, 622, 30),
        (WHITE, 268, 606, 29), (RED, 384, 580, 32), (BLACK, 574, 800, 48), (WHITE, 486, 838, 44),
    ];

    readonly Picture red = new(CarromArt.Red) { Place = Place.At(548, 368), Size = new(100), Rotation = -14 };
    readonly Picture white = new(CarromArt.White) { Place = Place.At(164, 404), Size = new(84), Rotation = 12 };

    public CarromMenuToy()
    {
        FillsParent = true;
        Children =
        [
            new Drawing(Paint) { Box = Frame, Cached = true, Bleed = 32 },
            red,
            white,
            new Twinkle(40) { Place = Place.At(604, 308) },
            new Twinkle(34) { Place = Place.At(300, 346) },
        ];
    }

    protected override void OnStarted()
    {
        // Unequal times keep the two pucks from moving in step.
        Bob(red, seconds: 1.3f);
        Bob(white, seconds: 1.7f);

        static void Bob(Node puck, float seconds) => puck.MoveBy(new(0, 14), seconds).Sway();
    }

    static void Paint(Painter painter)
    {
        // Takes off the frame's corner, so that the numbers below match the places given to the
        // nodes.
        painter.Translate(-Frame.Min);
        painter.Glow(new(360, 480), 260, Colour.Hex(0xFFF3B8, .4f));
        board.Paint(painter, Measures.BoardSize / 2 * BoardScale, 32, top =>
        {
            top.Scale(BoardScale);
            BoardArt.PaintTop(top);
        });

        foreach (var (type, x, y, radius) in lying)
        {
            // Lower than wide, to suit the tilted board: a radius of 25 gives a box of 50 by 43.
            var box = Rect.Around(new(x, y), new Vector2(2, 1.72f) * radius);
            painter.Draw(CarromArt.Shadow, box);
            painter.Draw(CarromArt.Of(type), box);
        }
        painter.Fill(Shape.Star(358, 640, 46, points: 7, inner: .42f), Colour.White, Ramp.Gold.Shade, 4);
        painter.Draw(CarromArt.StrikerOnBoard, Rect.Around(new(316, 712), new(148, 133)));
    }
}

/*
 * Composes the menu's picture from a cached drawing of ladder, snake body and pawns, with a live
 * head laid over the body's first point. The curve is in the stage's own coordinates with y down
 * and serves both, so moving its first point moves head and body together.
 */
using Tavo.Kit;
using TavoUI;

namespace SnakeLudo;

/// <summary>The upper part of the menu: a great snake winds round a ladder.</summary>
sealed class SnakeMenuStage : Node
{
    const float SnakeWidth = 76, StirSeconds = 3.4f;

    static readonly Rect ToyBox = new(60, 280, 600, 620);

    static readonly Vector2[] curve =
    [
        new(462, 420), new(500, 520), new(432, 596), new(300, 590), new(240, 660), new(310, 742),
        new(452, 726), new(556, 742), new(560, 812), new(470, 836), new(404, 816),
    ];

    readonly SnakeHead head = new(Ramp.Green, SnakeWidth * 1.95f, looksLeft: false) { Place = Place.At(curve[0]) };

    public SnakeMenuStage() => Children =
    [
        new FlowerStand(Ramp.Red, 282) { Place = Place.At(360, 566) },
        new Glow(240, Colour.Hex(0xFFF3B8, .45f)) { Place = Place.At(360, 540) },
        new Drawing(PaintToy) { Cached = true, Box = ToyBox },
        head,
        RaceArt.FloatingDie(5, 88, Place.At(580, 618), degrees: -22),
        new Lettering("Snakes", Ramp.Red, 88) { Place = Place.At(360, 104), Arch = 12, DropsIn = true },
        new Lettering("and Ladders", Ramp.Red, 76) { Place = Place.At(360, 196), Arch = 14, DropsIn = true },
    ];

    protected override void OnStarted()
    {
        Every(StirSeconds, head.Blink);
        // Starts half a period late, so blinks and flicks alternate every 1.7 seconds.
        Every(StirSeconds, head.Flick, firstAfter: StirSeconds / 2);
    }

    static void PaintToy(Painter painter)
    {
        // Lets the painting use the stage's coordinates inside its box: (300, 350) lands at (240,
        // 70).
        painter.Translate(-ToyBox.Min);
        SnakeArt.PaintLadder(painter, new(226, 790), new(300, 350), width: 104);
        SnakeArt.PaintBody(painter, curve, SnakeWidth, Ramp.Green, SnakeSkin.Spots);
        painter.Pawn(Pieces.Pawn(PlayerColour.Yellow), 134, 822, 150);
        painter.Pawn(Pieces.Pawn(PlayerColour.Blue), 280, 490, 128);
        painter.Draw(Pieces.Sparkle, new(170, 480), 42);
        painter.Draw(Pieces.Sparkle, new(392, 338), 30);
    }
}

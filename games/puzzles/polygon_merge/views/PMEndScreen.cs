/*
 * Builds the end screen once, hidden, and fills it with figures when Show is called. The
 * constructor stacks rays, glow, star, ornaments, shield and text round one middle node, with the
 * confetti, the title and the paper with the buttons beside it. Show makes the screen active,
 * counts the score up and starts the endless movements.
 */
using Tavo.Kit;

namespace PolygonMarge;

/// <summary>The score on its shield before a turning star; below it the best score and the ways on.</summary>
sealed class PMEndScreen : Node
{
    const float TurnSeconds = 5, BeatSeconds = .8f, CountSeconds = 1.2f;

    /// <summary>
    /// While it pulses to 1.1 it grows by about 16 on each side, to 382 at the right, which stays
    /// clear of the menu button at 400.
    /// </summary>
    public readonly Button RetryButton = new("Retry", Ramp.Green, Signs.Restart)
    {
        Box = new(50, 152, 316, 112),
        TextSize = 40,
        RestartsGame = true,
    };

    public readonly Button MenuButton = new("Menu", Ramp.Blue) { Box = new(400, 152, 160, 112), TextSize = 32, LeavesGame = true };

    readonly Picture StarEffect = new(PMArt.Star);
    /// <summary>
    /// 360 / 5 gives 72 degrees a second, so the rays take as long for a turn as the star does in
    /// Show.
    /// </summary>
    readonly Rays GlowEffect = new(520) { DegreesPerSecond = 360 / TurnSeconds };
    readonly Label EndScreenScoreText = new("", TextStyle.Lettered(88, Ramp.Purple)) { Size = new(270, 124), Position = new(0, -12) };
    readonly Confetti confetti = new() { Active = false };
    readonly FigureRow best = new(Pieces.Trophy, "Highscore") { Box = new(40, 36, 520, 84) };

    public PMEndScreen()
    {
        (FillsParent, Active) = (true, false);
        (float X, float Y, float Size)[] sparks = [(-274, 208, 32), (304, 110, 36), (230, -256, 28), (-270, -220, 38), (-30, 268, 24)];
        // Later children cover earlier ones: the shield hides the inner parts of the star and the
        // ornaments, and the score has to come after the shield.
        var middle = new Node("Middle")
        {
            Place = Place.At(360, 580),
            Children =
            [
                GlowEffect,
                new Glow(330, Colour.Hex(0xFFE27A, .8f)) { Core = .4f },
                StarEffect,
                PMTitle.Ornament(4, new(-121, 248), scale: .74f, degrees: 17),
                PMTitle.Ornament(5, new(229, 179), scale: .7f, degrees: 5),
                PMTitle.Ornament(6, new(251, -157), scale: .74f, degrees: -5),
                PMTitle.Ornament(7, new(-275, -19), scale: .8f, degrees: -25),
                new Picture(PMArt.Shield),
                new Label("Score", TextStyle.Outlined(32, Ramp.Purple)) { Position = new(0, 70) },
                EndScreenScoreText,
                .. sparks.Select(spark => new Picture(Pieces.Sparkle) { Size = new(spark.Size), Position = new(spark.X, spark.Y) }),
            ],
        };
        Children =
        [
            middle,
            confetti,
            new PMTitle { Place = Place.At(360, 140) },
            new Paper { Box = new(60, 892, 600, 316), Children = [best, RetryButton, MenuButton] },
        ];
    }

    public void Show(int score, int highScore, bool isRecord)
    {
        // The best score is written at once, while the score itself counts up from 0.
        best.Figure.Text = Numbers.Grouped(highScore);
        (Active, confetti.Active) = (true, isRecord);
        EndScreenScoreText.CountUp(0, score, CountSeconds);
        // The mark waits for the count to end, so that the record is not given away before the
        // score is read.
        if (isRecord)
            best.MarkAsNew(delay: CountSeconds);

        RetryButton.ScaleTo(1.1f, 2 * BeatSeconds).SetEase(Ease.InOutFlash, 2).SetLoops(Tween.Forever);
        StarEffect.FadeTo(0, BeatSeconds).Sway(Ease.Linear);
        StarEffect.RotateBy(-360, TurnSeconds).SetEase(Ease.Linear).SetLoops(Tween.Forever);
    }
}

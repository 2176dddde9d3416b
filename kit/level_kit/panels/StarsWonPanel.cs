/*
 * Builds the panel for a won level from a paper with the game's emblem and score, an arch of
 * stars, a ribbon with the level's name and a title. The constructor places the parts;
 * Open(levelName, stars, score) fills in the results and times the animations against OpenSeconds,
 * so that the score starts counting first and the stars drop in after it.
 */
namespace Tavo.Kit;

/// <summary>The end of a won level in a game with stars and a score.</summary>
public sealed class StarsWonPanel : Panel
{
    const float PaperTop = 506;

    readonly Ribbon level;

    /// <param name="toy">The game's emblem, up to 400 x 190; it stands on the middle of its lower edge.</param>
    public StarsWonPanel(Ramp ramp, Node toy, string scoreCaption = "Score", PanelClip clip = PanelClip.Pop) : base(clip, "Won")
    {
        (Silent, Veil.Darkness, IgnoresStrokes) = (true, .8f, true);
        (toy.Pivot, toy.Place) = (new(.5f, 0), Place.Top.Down(306));
        // Placed from PaperTop, 28 below the paper's upper edge, so it moves along when that
        // constant changes.
        level = new Ribbon("", ramp, 250, 72) { Place = Place.At(360, PaperTop + 28) };
        Score = new ScoreRow(scoreCaption, 116) { Place = Place.Top.Down(392) };
        Content =
        [
            new WinnerLight(440) { Place = Place.At(360, 400) },
            new Confetti(),
            new Paper
            {
                Box = new(60, PaperTop, 600, 626),
                Children =
                [
                    new Garland(568, swags: 4) { Place = Place.Top.Down(12), Sag = 30, FlowerRadius = 10.5f },
                    new Glow(150, Colour.Hex(0xFFD36B, .5f)) { Place = Place.Top.Down(216) },
                    toy,
                    Score,
                    Buttons,
                ],
            },
            Stars,
            level,
            Title,
            .. new[] { new Rect(236, 276, 40, 40), new Rect(453, 295, 26, 26), new Rect(82, 378, 28, 28) }
                .Select(box => new Picture(Pieces.Sparkle) { Box = box }),
        ];
    }

    public Lettering Title { get; } = new("Complete!", Ramp.Red, 96) { Place = Place.At(360, 180), DropsIn = true };

    public StarArch Stars { get; } = new(108) { Place = Place.At(360, 370) };

    public ScoreRow Score { get; }

    /// <summary>
    /// Like Title and Stars, it is made before the constructor body runs, which lists it in
    /// Content.
    /// </summary>
    public PanelButtons Buttons { get; } = new("Next", Signs.Play) { Place = Place.Top.Down(524) };

    public void Open(string levelName, int stars, int score)
    {
        level.Text = levelName;
        Open();
        // StarArch starts its stars .25 seconds apart and each falls for .22, so a third star
        // lands .72 seconds after this delay.
        Stars.DropIn(stars, delay: OpenSeconds * .6f + .2f);
        Score.CountUp(score, delay: OpenSeconds * .4f);
    }
}

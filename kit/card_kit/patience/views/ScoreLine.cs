/*
 * Lays out three captioned figures in equal columns and keeps them current. Show compares its
 * values with the last ones shown and rewrites the labels only on a change. ShowTimePenalty tints
 * the clock apart from that, so new text does not end the fade.
 */
namespace VELTO_KIT.Patience;

/// <summary>Score, time and moves on one night plate.</summary>
public sealed class ScoreLine : Plate
{
    const float PenaltySwellSeconds = .5f, PenaltyFadeSeconds = 2.5f;

    readonly Label score, clock, move;
    (int Score, int Seconds, int Moves)? shown;
    Tween? penalty;

    public ScoreLine(Rect box, float captionSize, float figureSize)
    {
        Box = box;
        score = AddFigure(0, "SCORE", TextStyle.Number(figureSize));
        clock = AddFigure(1, "TIME", TextStyle.Plain(figureSize, FontWeight.ExtraBold));
        move = AddFigure(2, "MOVE", clock.Style);

        Label AddFigure(int column, string caption, TextStyle style)
        {
            // The middle of the column: in a box 300 wide, column 1 gives 300 * 1.5 / 3 = 150.
            var x = box.Width * (column + .5f) / 3;
            Add(new Label(caption, TextStyle.Second(captionSize, FontWeight.Bold)) { Place = Place.At(x, box.Height * .29f) });
            return Add(new Label("", style) { Place = Place.At(x, box.Height * .67f) });
        }
    }

    public void Show(int points, int seconds, int moves)
    {
        if (shown == (points, seconds, moves))
            return;

        // Before the first call shown is null and the comparison is false, so the opening score
        // appears without a pop.
        if (points > shown?.Score)
            score.Pop(.22f);
        shown = (points, seconds, moves);
        (score.Text, clock.Text, move.Text) = ($"{points}", PatienceHud.GetTimeString(seconds), $"{moves}");
    }

    /// <summary>The clock swells in red, and slowly turns white again.</summary>
    public void ShowTimePenalty()
    {
        // An earlier fade would go on whitening the clock over the new red.
        penalty?.Kill();
        clock.Colour = Ramp.Red.Light;
        clock.PunchScale(.2f, PenaltySwellSeconds);
        penalty = clock.ColourTo(Colour.White, PenaltyFadeSeconds).SetDelay(PenaltySwellSeconds);
    }

    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        for (var line = 1; line < 3; line++)
            painter.Fill(new Rect(Size.X * line / 3 - 1.2f, 16, 2.4f, Size.Y - 32), Palette.RimLine.WithAlpha(.4f));
    }
}

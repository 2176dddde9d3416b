/*
 * Builds the panel for a lost level: a stall with a crying face between two hollow stars, a score
 * row and a retry button. Both public constructors pass their measures and a score row to the
 * private one, which builds the stall, and then add their own part to it, either a line of text or
 * a row of goals. Callers open it with Open(score).
 */
namespace Tavo.Kit;

/// <summary>The end of a lost level in a game with stars and a score.</summary>
public sealed class StarsLostPanel : Panel
{
    /// <param name="line">Why the level was lost.</param>
    public StarsLostPanel(string title, string line, string scoreCaption, PanelClip clip = PanelClip.Sink)
        : this(title, faceY: 216, faceRadius: 76, new ScoreRow(scoreCaption, 110) { Place = Place.Top.Down(421) }, clip) =>
        Stall.Add(new Label(line, TextStyle.OnCream(28, FontWeight.ExtraBold)) { Place = Place.Top.Down(328) });

    /// <param name="goals">What was reached and what was not, round its middle; up to 520 x 112.</param>
    public StarsLostPanel(string title, Node goals, string scoreCaption, PanelClip clip = PanelClip.Sink)
        : this(title, faceY: 198, faceRadius: 60, new ScoreRow(scoreCaption, 74) { Place = Place.Top.Down(441) }, clip) =>
        Stall.Add(new PaperRow { Box = new(40, 280, 520, 112), Children = [goals] });

    /// <summary>
    /// Star size and spacing follow the face: a radius of 76 gives stars of radius 57.76, set 167.2
    /// to either side and tilted 16 degrees in opposite directions.
    /// </summary>
    StarsLostPanel(string title, float faceY, float faceRadius, ScoreRow score, PanelClip clip) : base(clip, "Lost")
    {
        (Silent, IgnoresStrokes, Score) = (true, true, score);
        Stall = Body.Add(new Stall(title, Ramp.Purple)
        {
            Size = new(600, 640),
            Children =
            [
                .. new[] { -1, 1 }.Select(side => new LevelStar(faceRadius * .76f)
                {
                    OnPaper = true,
                    Place = Place.Top.Down(faceY + 10).Right(side * faceRadius * 2.2f),
                    Rotation = -16 * side,
                }),
                Face = new ReactionFace(faceRadius, ReactionFace.Cry) { Place = Place.Top.Down(faceY) },
                score,
                Buttons,
            ],
        });
    }

    public Stall Stall { get; }

    public ReactionFace Face { get; }

    public ScoreRow Score { get; }

    /// <summary>
    /// Made by an initializer, which runs before the constructor bodies, so it is ready when the
    /// stall's children are listed.
    /// </summary>
    public PanelButtons Buttons { get; } = new("Retry", Signs.Restart) { Place = Place.Top.Down(544) };

    public void Open(int score)
    {
        // The number is in place before the panel starts to open.
        Score.Score = score;
        Open();
    }
}

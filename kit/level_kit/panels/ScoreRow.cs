/*
 * Lays out a caption and a number once, from the height given to the constructor, and then shows
 * scores either at once through Score or counted up from zero through CountUp.
 */
namespace Tavo.Kit;

/// <summary>A caption and a number on paper: over each other in a tall row, side by side in a low one.</summary>
public sealed class ScoreRow : PaperRow
{
    const float TallFrom = 100, Margin = 30;

    readonly Label number;

    public ScoreRow(string caption, float height = 112)
    {
        Size = new(520, height);
        // A height of 100 or more stacks the two labels; 74, for example, puts them at the left
        // and right edges.
        bool isTall = height >= TallFrom;
        var title = Add(new Label(caption, TextStyle.Caption(isTall ? 23 : 26)) { Place = Place.Top.Down(height * .25f) });
        number = Add(new Label("0", TextStyle.OnCream(height * .48f, FontWeight.ExtraBold)) { Place = Place.Top.Down(height * .66f) });
        if (isTall)
            return;

        (title.Pivot, title.Place) = (new(0, .5f), Place.LeftEdge.Right(Margin));
        (number.Pivot, number.Place) = (new(1, .5f), Place.RightEdge.Left(Margin));
    }

    public int Score
    {
        get;
        set
        {
            // A count still running would go on overwriting the new text, so it is stopped first.
            number.KillTweens();
            field = value;
            number.Text = Numbers.Grouped(value);
        }
    }

    public void CountUp(int score, float delay = 0)
    {
        // Score holds the final value from the start; the setter also ends an earlier count before
        // the next begins.
        Score = score;
        number.CountUp(0, score).SetDelay(delay);
    }
}

/*
 * Shows a level's name and score above a star bar. Level and Score write straight to their labels,
 * while the bar's fill and stars are set by the caller through Bar.
 */
namespace Tavo.Kit;

/// <summary>The level's name and the score over a <see cref="StarBar"/>.</summary>
public sealed class StarPlate : LevelPlate
{
    const float Margin = 28, LineY = 31;

    readonly Label level = new("", TextStyle.Plain(25, FontWeight.ExtraBold))
    {
        Pivot = new(0, .5f),
        Place = Place.TopLeft.Right(Margin - 2).Down(LineY),
    };

    readonly Label score = new("0", TextStyle.Number(30)) { Pivot = new(1, .5f), Place = Place.TopRight.Left(Margin - 2).Down(LineY) };

    public StarPlate(float width = 492, float height = 122)
    {
        (Size, Radius) = (new(width, height), 28);
        Add(level);
        Add(score);
        // The bar keeps the margin at both ends: 492 - 2 * 28 gives 436.
        Bar = Add(new StarBar(width - 2 * Margin) { Place = Place.Top.Down(height * .67f) });
    }

    public StarBar Bar { get; }

    public string Level
    {
        get => level.Text;
        set => level.Text = value;
    }

    public int Score
    {
        get;
        set
        {
            // Compared before the field changes, so the number pops when the score rises, and not
            // when it is reset or set again.
            if (value > field)
                score.Pop(.15f);
            field = value;
            score.Text = Numbers.Grouped(value);
        }
    }
}

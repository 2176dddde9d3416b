using IdentityAndSocial;

namespace NewProfileMenu;

/// <summary>Plays, wins, losses and draws side by side, each over its word.</summary>
public sealed class TallyView(float numberSize) : Node
{
    const float Margin = 12;

    static readonly string[] captions = ["Played", "Won", "Lost", "Drawn"];

    public Tally Tally { get; set; }

    public bool HasDividers { get; init; }

    /// <summary>Most games can't be drawn: with this the last column shows only when it counts something.</summary>
    public bool HidesNoDraws { get; init; }

    protected override void Draw(Painter painter)
    {
        ReadOnlySpan<int> numbers = [Tally.Plays, Tally.Wins, Tally.Losses, Tally.Draws];
        int columns = HidesNoDraws && Tally.Draws == 0 ? numbers.Length - 1 : numbers.Length;
        float width = Size.X / columns;
        var caption = TextStyle.Second(numberSize > 30 ? 19 : 18, FontWeight.Bold);
        for (int column = 0; column < columns; column++)
        {
            float left = column * width;
            var number = TextStyle.Number(numberSize);
            painter.Text(Numbers.Grouped(numbers[column]), left + width / 2, Size.Y * .36f, number, maxWidth: width - 2 * Margin);
            painter.Text(captions[column], left + width / 2, Size.Y * .73f, caption);
            if (HasDividers && column > 0)
                painter.Fill(new Rect(left - 1.5f, Size.Y * .2f, 3, Size.Y * .6f), 1.5f, Palette.RimLine.WithAlpha(.35f));
        }
    }
}

/*
 * Shows an amount as a painted stack of chips with the figure on a pill above it. Show turns the
 * amount into chips and text, and Draw paints whatever chips it left; before the first Show there
 * is only the shadow.
 */
using Tavo.Kit;

namespace TAVO_BlackJack;

/// <summary>An amount as one stack of chips over a pill. The node stands on the lowest chip.</summary>
public sealed class BetStack : Node
{
    const float ChipWidth = 104;
    const int Tallest = 9;

    readonly Pill sum = new("", Ramp.Peacock) { Icon = Signs.Coin, Size = new(124, 52), Position = new(0, -72) };

    List<int> chips = [];

    public BetStack() => Add(sum);

    public int Amount { get; private set; }

    public void Show(int amount)
    {
        // Pops only when one bet replaces another, not on the first amount or a repeated one.
        if (amount != Amount && Amount > 0)
            this.Pop(.06f);
        (Amount, chips, sum.Text) = (amount, Pieces.ChipsFor(amount, Tallest), Numbers.Grouped(amount));
    }

    protected override void Draw(Painter painter)
    {
        var foot = Size / 2 + new Vector2(0, 8);
        painter.Ellipse(foot.X + 7, foot.Y + 15, ChipWidth * .53f, ChipWidth * .29f, Palette.Shadow.WithAlpha(.34f));
        // Painted from the lowest chip up, so that each chip overlaps the one beneath.
        for (var height = 0; height < chips.Count; height++)
            painter.Draw(Pieces.LyingChip(chips[height]), foot - new Vector2(0, height * ChipWidth * Pieces.ChipThickness), ChipWidth);
    }
}

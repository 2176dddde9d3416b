namespace Tavo.Kit;

public static partial class Pieces
{
    /// <summary>The step between the lying chips of a stack, as a share of their width.</summary>
    public const float ChipThickness = .11f;

    const float ChipRadius = 47;
    const float ChipSquash = .54f;

    static readonly Vector2 LyingChipSize = new(100, 68);
    static readonly Ramp[] chipRamps = [Ramp.Blue, Ramp.Red, Ramp.Green, Ramp.Purple, Ramp.Gold, Ramp.Pink, Ramp.Ink];
    static readonly string[] chipLabels = ["50", "100", "200", "500", "1K", "2K", "5K"];

    public static IReadOnlyList<int> ChipValues { get; } = [50, 100, 200, 500, 1000, 2000, 5000];

    /// <summary>
    /// An amount as indices into <see cref="ChipValues"/>, the largest first, for the eye only: it is changed into
    /// small chips, so that it looks like more, and cut off after <paramref name="most"/>.
    /// </summary>
    public static List<int> ChipsFor(int amount, int most)
    {
        var chips = new List<int>();
        while (amount > 0 && chips.Count < most)
        {
            chips.Add(Math.Max(0, ChipValues.Count(value => 2 * value <= amount) - 1));
            amount -= ChipValues[chips[^1]];
        }
        return chips;
    }

    /// <summary>The chip worth <see cref="ChipValues"/>[<paramref name="index"/>], from above.</summary>
    public static Sprite Chip(int index) => Chip(chipRamps[index], chipLabels[index]);

    /// <summary>A chip from above, for tables with values of their own.</summary>
    public static Sprite Chip(Ramp ramp, string label = "") =>
        Sprite.Drawn((Ramp: ramp, Label: label), Round, static (painter, chip) =>
        {
            painter.Translate(Round / 2);
            painter.Circle(0, 5, 50, Palette.Shadow.WithAlpha(.32f));
            PaintChipTop(painter, chip.Ramp);
            painter.Ring(0, 0, ChipRadius, chip.Ramp.Deep, 6);
            painter.Text(chip.Label, 0, 0, TextStyle.Outlined(chip.Label.Length > 2 ? 29 : 34, chip.Ramp), maxWidth: 62);
        }, bleed: 6);

    public static Sprite LyingChip(int index) => LyingChip(chipRamps[index]);

    /// <summary>A chip seen from the player's seat, for stacks and heaps.</summary>
    public static Sprite LyingChip(Ramp ramp) => Sprite.Drawn(ramp, LyingChipSize, PaintLyingChip);

    /// <summary>Paints lying chips one upon the other with their shadow, the lowest round <paramref name="foot"/>.</summary>
    public static void ChipStack(this Painter painter, Vector2 foot, float width, params ReadOnlySpan<Ramp> ramps)
    {
        painter.Ellipse(foot.X + width * .08f, foot.Y + width * .16f, width * .53f, width * .29f, Palette.Shadow.WithAlpha(.34f));
        var size = LyingChipSize * width / 100;
        for (int chip = 0; chip < ramps.Length; chip++)
            painter.Draw(LyingChip(ramps[chip]), Rect.Around(foot - new Vector2(0, chip * width * ChipThickness), size));
    }

    static void PaintLyingChip(Painter painter, Ramp ramp)
    {
        var side = Shape.Parse("M-47 0V11A47 25.4 0 0 0 47 11V0Z");
        painter.Translate(50, 28.4f);
        painter.Fill(side, ramp.Shade);
        using (painter.Save())
        {
            painter.Clip(side);
            painter.Fill(Shape.Parse("M-47 0h4v40h-4ZM-31 0h19v40h-19ZM12 0h19v40h-19ZM43 0h4v40h-4Z"), Ramp.Cream.Shade);
        }
        painter.Stroke(side, ramp.Deep, 5);
        using (painter.Save())
        {
            painter.Scale(1, ChipSquash);
            PaintChipTop(painter, ramp);
        }
        painter.Stroke(Shape.Ellipse(Rect.Around(Vector2.Zero, new Vector2(2, 2 * ChipSquash) * ChipRadius)), ramp.Deep, 4.4f);
    }

    static void PaintChipTop(Painter painter, Ramp ramp)
    {
        painter.Circle(0, 0, ChipRadius, ramp.Base);
        for (int wedge = 0; wedge < 6; wedge++)
            painter.Arc(Vector2.Zero, 40, wedge * 60 + 17, 26, Ramp.Cream.Light, 14, roundEnds: false);
        painter.Circle(0, 0, 31, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Ring(0, 0, 31, ramp.Glow, 3);
    }
}

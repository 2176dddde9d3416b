/*
 * Shows how many of a target's tricks are won, as a text with a row of beads on a pill. Show
 * stores the figures and a width to match, and Draw paints from them through the static
 * PaintBeads, which sees only the pair it is given.
 */
namespace ThreeTwoFive;

/// <summary>"3/5", and a bead for every trick of the target, green once it is won.</summary>
public sealed class TrickLabel : Node, IWorded
{
    const float TextRoom = 80, BeadStep = 19;

    int won;

    public int Target { get; private set; }

    public string Text { get; private set; } = "";

    public void Show(int tricksWon, int target)
    {
        // Pops only when the count rises, so a new round's 0 stays still. The old count must be
        // read before it is overwritten.
        if (tricksWon > won)
            this.Pop(.25f);
        (won, Target, Text, Active) = (tricksWon, target, $"{tricksWon}/{target}", true);
        // A target of 5 gives 80 + 5 * 19 = 175.
        Size = new(TextRoom + target * BeadStep, 42);
    }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, (won, Target), Surfaces.SlabBleed, PaintBeads);
        painter.Text(Text, 39, Size.Y / 2, new TextStyle(25, Palette.BlackSuit, FontWeight.ExtraBold), maxWidth: 56);
    }

    static void PaintBeads(Painter painter, Rect box, (int Won, int Target) tricks)
    {
        painter.Pill(box);
        for (var index = 0; index < tricks.Target; index++)
        {
            var bead = Shape.Circle(TextRoom - 2 + index * BeadStep, box.Centre.Y, 7.4f);
            if (index < tricks.Won)
                painter.Fill(bead, Brush.Vertical(Ramp.Green.Light, Ramp.Green.Base), Ramp.Green.Deep, 2);
            else
                painter.Fill(bead, Colour.Hex(0xE3BD85), Colour.Hex(0xB98550), 2);
        }
    }
}

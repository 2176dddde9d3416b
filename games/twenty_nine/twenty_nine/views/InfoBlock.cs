/*
 * Keeps three captioned lines whose values are written by line number. The block starts hidden and
 * pops in with the first value written; after that only a value that differs makes its label pop.
 */
namespace VavavuZido;

/// <summary>The slate in a wooden frame that keeps the bid and the card points of both teams.</summary>
public sealed class InfoBlock : Node
{
    const float Margin = 16, LineStep = 31;

    static readonly string[] captions = ["Highest Bidder :", "Your Team Points :", "Opponent's Points :"];

    /// <summary>
    /// Filled in caption order, so the index is the line that Write takes.
    /// </summary>
    public readonly List<Label> gameScoreList = [];

    public InfoBlock()
    {
        Size = new(304, 112);
        Active = false;
        foreach (var (line, caption) in captions.Index())
        {
            var top = 10 + line * LineStep;
            Add(new Label(caption, TextStyle.Plain(20, FontWeight.SemiBold)) { Align = TextAlign.Left, Box = new(Margin, top, 200, 30) });
            // The box ends at 174 + 114 = 288, which leaves the margin of 16 within the width of
            // 304.
            gameScoreList.Add(Add(new Label("", TextStyle.Number(22)) { Align = TextAlign.Right, Box = new(174, top, 130 - Margin, 30) }));
        }
    }

    public void Write(int line, string value)
    {
        // A line outside 0 to 2 is ignored.
        if (gameScoreList.ElementAtOrDefault(line) is not { } label)
            return;
        if (!Active)
            this.PopIn();
        else if (label.Text != value)
            label.Pop(.2f);
        // Set last, because the comparison above needs the old text.
        label.Text = value;
    }

    protected override void Draw(Painter painter) => painter.Kept(Area, Ramp.Wood, bleed: 22, static (painter, box, wood) =>
    {
        painter.Slab(box.Grown(8) with { Height = box.Height + 21 }, wood, 29, lip: 5);
        painter.Fill(box.Grown(2.5f), 24, wood.Deep);
        painter.Fill(box, 22, Brush.Vertical(Colour.Hex(0x3E1D63), Colour.Hex(0x28103F)));
    });
}

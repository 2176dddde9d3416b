/*
 * Draws a heading of a marigold with text to its right, in a box of fixed size at the grid's left
 * margin, and reports its text through IWorded.
 */
namespace TavoLobbyV2;

/// <summary>A marigold and a few words over a section's tiles.</summary>
sealed class SectionHeading : Node, IWorded
{
    public const float Middle = 36;

    static readonly Sprite Marigold = Sprite.Drawn(new Vector2(32), painter => painter.Marigold(16, 16, 15));
    static readonly TextStyle Style = TextStyle.Plain(28, FontWeight.ExtraBold) with { Puff = .02f };

    public SectionHeading(string text)
    {
        Text = text;
        // The box runs from 16 to 56, so 20 in Draw's own coordinates falls on Middle.
        Box = new(TileGrid.Margin, Middle - 20, 480, 40);
    }

    public string Text { get; set; }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        painter.Draw(Marigold, new Vector2(14, 20), 32);
        painter.Text(Text, 40, 20, Style, TextAlign.Left);
    }
}

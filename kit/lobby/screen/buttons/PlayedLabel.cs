/*
 * Draws a short text beside the profile sign on a rounded, half-transparent plate. Setting the
 * text also sets the size, so the label can be placed by its width at once.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>"4.3K Played", pressed into a game's slab. It is as wide as its text.</summary>
public sealed class PlayedLabel : Node, IWorded
{
    const float Height = 27, SignRoom = 27, EndRoom = 11;
    static readonly TextStyle Style = new(17, Colour.White);

    public string Text
    {
        get;
        set
        {
            field = value;
            // A text 60.2 wide gives 27 + 60.2 + 11 = 98.2, rounded up to 99.
            Size = new(MathF.Ceiling(SignRoom + TextBlock.Measure(value, Style) + EndRoom), Height);
        }
    } = "";

    public Ramp Ramp { get; set; } = Ramp.Blue;

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter) => painter.Kept(Area, (Text, Ramp), bleed: 0, static (painter, box, label) =>
    {
        painter.Fill(box, Height / 2, label.Ramp.Deep.WithAlpha(.55f));
        painter.Draw(Signs.Profile, new Vector2(16, 13), 14);
        painter.Text(label.Text, SignRoom, Height / 2, Style, TextAlign.Left);
    });
}

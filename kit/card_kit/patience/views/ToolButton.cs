/*
 * Paints its sign and word itself on a drawing that fills the face; the base button gets an empty
 * caption, and Name holds the word.
 */
namespace VELTO_KIT.Patience;

/// <summary>A button with its sign over its word.</summary>
public sealed class ToolButton : Button
{
    readonly Sprite sign;

    public ToolButton(string word, Ramp ramp, Sprite sign) : base("", ramp)
    {
        (Name, Radius, Lip) = (word, 26, 9);
        this.sign = sign;
        Face.Add(new Drawing(PaintFace) { FillsParent = true });
    }

    void PaintFace(Painter painter, Rect box)
    {
        // Picked at each painting, so sign and word turn slate together when the button stops
        // being interactable.
        var outline = Interactable ? Ramp.Deep : Ramp.Slate.Shade;
        painter.Sign(sign, new Vector2(box.Centre.X, box.Height * .35f), box.Height * .4f, outline);
        painter.Text(Name, box.Centre.X, box.Height * .71f, TextStyle.Outlined(22, outline));
    }
}

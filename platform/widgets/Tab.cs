/*
 * Draws a Toggle as a labelled plate: Draw hands Area and IsOn to the static DrawBody through
 * painter.Kept, then lays the hover tint and the text over it.
 */
namespace Tavo.Platform;

/// <summary>One worded choice of a <see cref="ToggleGroup"/>: a gold slab while chosen, a night plate otherwise.</summary>
public class Tab : Toggle
{
    const float Radius = 22;
    const float Lip = 7;

    public Tab(string text) : base(text)
    {
        Text = text;
        Size = new(328, 64);
        PressScale = .96f;
    }

    public string Text { get; set; }

    protected override void Draw(Painter painter)
    {
        PaleIfDisabled(painter);
        // The chosen slab has a lip at its foot, so tint and text keep to the upper 57 of the
        // default 64.
        var face = IsOn ? Area with { Height = Size.Y - Lip } : Area;
        painter.Kept(Area, IsOn, Surfaces.SlabBleed, DrawBody);
        if (HoverShare > 0)
            painter.Fill(face, Radius, Colour.White.WithAlpha(.1f * HoverShare));

        // 24 at the default height.
        float size = Size.Y * .375f;
        var style = IsOn ? TextStyle.Outlined(size, Ramp.Gold) : new TextStyle(size, Colour.Hex(0xD8FBF8));
        painter.Text(Text, face.Centre, style, maxWidth: Size.X - 24);
    }

    static void DrawBody(Painter painter, Rect box, bool chosen)
    {
        if (!chosen)
        {
            painter.NightPlate(box, Radius);
            return;
        }

        painter.Slab(box, Ramp.Gold, Radius, Lip);
        painter.Highlight(17, 11, 11, 6);
    }
}

namespace Huntsman2D;

/// <summary>The picture of an obstacle or a decoration. Its size is the ground that it covers.</summary>
sealed class PropView(PropLook look) : Node
{
    const float Lip = 20, Contour = 4, PlankWidth = 46;

    protected override void Draw(Painter painter)
    {
        painter.Scale(1 / Art.Unit);
        var box = new Rect(Size * Art.Unit);
        if (!painter.IsVisible(box.Grown(2 * Lip)))
            return;

        switch (look)
        {
            case PropLook.Wall:
                DrawWall(painter, box.Grown(-Contour / 2));
                break;
            case PropLook.Fountain:
                // The basin fills four fifths of its picture; the rest is shadow.
                painter.Draw(Art.Fountain, box.Centre, box.Width * 1.25f);
                break;
            default:
                painter.Put(Image, box.Centre);
                break;
        }
    }

    Sprite Image => look switch
    {
        PropLook.Crate => Art.Crate,
        PropLook.Stall => Art.Stall,
        PropLook.Plant => Art.Plant,
        PropLook.Rug => Art.Rug,
        PropLook.BlueRug => Art.BlueRug,
        _ => Art.Inlay,
    };

    /// <summary>Live, not kept: a side wall is thousands of pixels long, and its few plain fills cost less than such a picture.</summary>
    static void DrawWall(Painter painter, Rect box)
    {
        var top = box with { Height = box.Height - Lip };
        painter.Fill(box.Grown(Contour), 12, Colour.Hex(0x4A2A18));
        painter.Fill(box with { Y = top.Bottom - Lip, Height = 2 * Lip }, 9, Colour.Hex(0x9A6238));
        for (float x = box.X + PlankWidth / 2; x < box.Right - PlankWidth / 4; x += PlankWidth)
            painter.Fill(new Rect(x - 1.5f, top.Bottom + 2, 3, Lip - 3), Colour.Hex(0x6E4022, .5f));

        var (light, shade) = (Colour.Hex(0xFFEFCB), Colour.Hex(0xEFC98E));
        painter.Fill(top, 9, top.Height > 2 * Art.Unit ? Colour.Lerp(light, shade, .45f) : Brush.Vertical(light, shade));
        painter.Stroke(top.Grown(-6), 5, Colour.Hex(0xD9A865, .8f), 2.5f);
        painter.Fill(new Rect(top.X + 8, top.Y, top.Width - 16, 3), Colour.White.WithAlpha(.8f));
    }
}

namespace Tavo.Platform;

/// <summary>The bodies that toys are made of. They draw outlines: for use in every frame, keep them in a sprite.</summary>
public static class Surfaces
{
    /// <summary>How far a slab's or a pill's contour and shadow reach beyond its box.</summary>
    public const float SlabBleed = 9;

    public const float PaperBleed = 21;

    /// <summary>The share of its lip by which a pressed slab's face sinks.</summary>
    public const float PressedShare = .75f;

    public static readonly Colour PaperContour = Colour.Hex(0x7A4E22);
    public static readonly Colour PaperTop = Colour.Hex(0xFFFDF7);

    /// <summary>The tone of what is pressed into paper: rows, stripes, empty places.</summary>
    public static readonly Colour PaperHollow = Colour.Hex(0xFBE6C3);

    internal static readonly Colour PaperShadow = Colour.Hex(0x020E1F);

    /// <summary>Shadow, contour, lip, face and rim light. The lip lies inside the box; a full press is 1.</summary>
    public static void Slab(
        this Painter painter, Rect box, Ramp ramp, float radius = 22, float lip = 8, float pressed = 0, bool dull = false)
    {
        float sink = lip * PressedShare * pressed;
        var body = box with { Y = box.Y + sink, Height = box.Height - sink };
        var face = body with { Height = box.Height - lip };
        radius = MathF.Min(radius, MathF.Min(face.Width, face.Height) / 2);
        float flatness = Math.Clamp(pressed, 0, 1);

        painter.Fill(body.Grown(1).Moved(0, 7), radius + 2, Palette.Shadow.WithAlpha(.34f));
        painter.Fill(body.Grown(3), radius + 3, ramp.Deep);
        painter.Fill(body, radius, ramp.Shade);
        painter.Fill(face, radius, Brush.Vertical(Colour.Lerp(ramp.Light, ramp.Base, flatness), ramp.Base));
        painter.RimLight(face, radius, ramp.Glow.WithAlpha(dull ? .35f : float.Lerp(.8f, .35f, flatness)));
    }

    /// <summary>The line of light along the inside of a rounded top edge.</summary>
    public static void RimLight(this Painter painter, Rect box, float radius, Colour colour)
    {
        var line = box.Grown(-1.5f);
        float bend = radius - 1.5f;
        var shape = Shape.Parse(FormattableString.Invariant(
            $"M{line.X} {line.Y + bend}a{bend} {bend} 0 0 1 {bend} {-bend}H{line.Right - bend}a{bend} {bend} 0 0 1 {bend} {bend}"));
        painter.Stroke(shape, colour, 3);
    }

    /// <summary>A dash and a dot, from the dash's left end. Level on flat things, at -35 degrees on round ones.</summary>
    public static void Highlight(
        this Painter painter, float x, float y, float length = 13, float thickness = 7, float opacity = .85f, float degrees = 0)
    {
        var white = Colour.White.WithAlpha(opacity);
        using (painter.At(x, y, degrees: degrees))
        {
            painter.Fill(new Rect(0, -thickness / 2, length, thickness), thickness / 2, white);
            painter.Circle(length + thickness * .95f, 0, thickness * .48f, white);
        }
    }

    /// <summary>The cream sheet of a panel.</summary>
    public static void Paper(this Painter painter, Rect box, float radius = 36, float lip = 12, bool innerLine = true)
    {
        var face = box with { Height = box.Height - lip };
        painter.Fill(new Rect(box.X - 6, box.Y + 12, box.Width + 12, box.Height + lip - 4), radius + 6, PaperShadow.WithAlpha(.4f));
        painter.Fill(box.Grown(4), radius + 4, PaperContour);
        painter.Fill(box, radius, Colour.Hex(0xE3BD85));
        painter.Fill(face, radius, Brush.Vertical(PaperTop, Colour.Hex(0xFFF0D6)));
        if (innerLine)
            painter.Stroke(face.Grown(-12), radius - 12, Colour.Hex(0xF0D3A2), 3);
    }

    /// <summary>A row pressed into paper; a gold one stands out of it.</summary>
    public static void PaperRow(this Painter painter, Rect box, bool gold = false, float radius = 22)
    {
        if (gold)
        {
            painter.Fill(box, radius, Ramp.Gold.Shade);
            painter.Fill(box with { Height = box.Height - 5 }, radius, Brush.Vertical(Ramp.Gold.Light, Ramp.Gold.Base));
            painter.Line(box.X + radius, box.Y + 2, box.Right - radius, box.Y + 2, Ramp.Gold.Glow, 3);
            return;
        }

        painter.Fill(box, radius, Colour.Hex(0xE9C793));
        painter.Fill(box with { Y = box.Y + 3, Height = box.Height - 3 }, radius, PaperHollow);
    }

    /// <summary>The quiet plate under names and numbers; a bright one holds its own on felt.</summary>
    public static void NightPlate(this Painter painter, Rect box, float radius = 24, bool bright = false)
    {
        var (top, bottom, rim) = bright ? (0x1C7690, 0x0E4663, 0x67CDD2) : (0x1C6C87, 0x124B68, 0x4FA9BC);
        painter.Fill(box.Moved(0, 4), radius, Palette.Shadow.WithAlpha(bright ? .4f : .35f));
        painter.Fill(box, radius, Brush.Vertical(Colour.Hex(top), Colour.Hex(bottom)));
        painter.Stroke(box.Grown(-1.5f), radius - 1.5f, Colour.Hex(rim, .7f), bright ? 2.5f : 3);
    }

    /// <summary>A capsule: cream without a ramp, night in <see cref="Ramp.Peacock"/>, enamel in any other.</summary>
    public static void Pill(this Painter painter, Rect box, Ramp? ramp = null)
    {
        float radius = box.Height / 2;
        var (face, contour, width) =
            ramp == null ? (Brush.Vertical(PaperTop, Colour.Hex(0xFFE9C4)), Colour.Hex(0x8A5F2E), 2.5f)
            : ramp == Ramp.Peacock ? (Colour.Hex(0x08304D), Colour.Hex(0x67CDD2), 2.5f)
            : (Brush.Vertical(ramp.Light, ramp.Base), ramp.Deep, 3);

        painter.Fill(box.Moved(0, 4), radius, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(box, radius, face);
        painter.Stroke(box, radius, contour, width);
        if (ramp == Ramp.Gold)
            painter.Line(box.X + radius - 2, box.Y + 4, box.Right - radius + 2, box.Y + 4, ramp.Glow, 3);
    }

    /// <summary>A white sign over its drop.</summary>
    public static void Sign(this Painter painter, Sprite sign, Vector2 centre, float size, Colour drop, Colour? colour = null)
    {
        using (painter.Save())
        {
            painter.Tint(drop);
            painter.Draw(sign, centre + new Vector2(0, size * .09f), size);
        }

        using (painter.Save())
        {
            painter.Tint(colour ?? Colour.White);
            painter.Draw(sign, centre, size);
        }
    }

    /// <summary>Draws a part from its kept image. Parts of one kind with equal size and look share that image.</summary>
    public static void Kept<TLook>(this Painter painter, Rect box, TLook look, float bleed, Action<Painter, Rect, TLook> paint)
    {
        if (box is { Width: > 0, Height: > 0 })
            painter.Draw(KeptImage(box.Size, look, bleed, paint), box);
    }

    static Sprite KeptImage<TLook>(Vector2 size, TLook look, float bleed, Action<Painter, Rect, TLook> paint) =>
        Sprite.Drawn(
            (Size: size, Look: look, Paint: paint),
            size,
            static (painter, key) => key.Paint(painter, new Rect(key.Size), key.Look),
            bleed);
}

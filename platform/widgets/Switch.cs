/*
 * Draws a Toggle in fixed units of 104 by 52, scaled by height: the off track, the on track faded
 * in over it by OnShare, the hover tint, then the knob. Tracks and knob are static sprites, so
 * Draw only blends and places them.
 */
namespace Tavo.Platform;

/// <summary>Green with a tick or slate with a cross, under a cream knob. It reports only what a person does.</summary>
public class Switch : Toggle
{
    /// <summary>
    /// Must stay above the sprites: static fields are initialised in textual order, and the tracks
    /// would otherwise be given a zero size.
    /// </summary>
    static readonly Vector2 Natural = new(104, 52);
    static readonly Sprite OnTrack = Sprite.Drawn(Natural, painter => DrawTrack(painter, on: true), bleed: 4);
    static readonly Sprite OffTrack = Sprite.Drawn(Natural, painter => DrawTrack(painter, on: false), bleed: 4);
    static readonly Sprite Knob = Sprite.Drawn(new(52), DrawKnob, bleed: 4);

    public Switch(string? name = null) : base(name)
    {
        Size = Natural;
        TouchMargin = 8;
    }

    protected override float FocusRadius => Size.Y / 2;

    protected override void Draw(Painter painter)
    {
        PaleIfDisabled(painter);
        painter.Scale(Size.Y / Natural.Y);
        float share = Math.Clamp(OnShare, 0, 1);
        var track = new Rect(Natural);
        if (share < 1)
            painter.Draw(OffTrack, track);
        if (share > 0)
        {
            // Ends with this block, so that the fade does not reach the tint and the knob.
            using var blended = painter.Save();
            painter.Fade(share);
            painter.Draw(OnTrack, track);
        }
        if (HoverShare > 0)
            painter.Fill(track, 26, Colour.White.WithAlpha(.12f * HoverShare));

        // A held knob stretches towards where it will go.
        float stretch = 8 * PressDepth;
        // Fully on, the knob runs from 52 to 104; with PressDepth at 1 it is 60 wide and runs from
        // 44, still ending at 104.
        painter.Draw(Knob, new Rect((52 - stretch) * OnShare, 0, 52 + stretch, 52));
    }

    static void DrawTrack(Painter painter, bool on)
    {
        var ramp = on ? Ramp.Green : Ramp.Slate;
        var track = new Rect(Natural);
        painter.Fill(track.Grown(3), 29, ramp.Deep);
        painter.Fill(track, 26, Brush.Vertical(ramp.Shade, ramp.Base));
        painter.Line(new(22, 4), new(82, 4), ramp.Deep.WithAlpha(.5f), 5);

        // Each sign sits in the half that the knob leaves free: the tick left, the cross right.
        var (sign, x, size) = on ? (ControlArt.Tick, 29, 28) : (ControlArt.Cross, 74, 23);
        ControlArt.Sign(painter, sign, x, 28.3f, size, ramp.Deep);
        ControlArt.Sign(painter, sign, x, 26, size, on ? Colour.White : Colour.Hex(0xE6EBF6));
    }

    static void DrawKnob(Painter painter)
    {
        painter.Circle(26, 29, 25, Palette.Shadow.WithAlpha(.28f));
        painter.Circle(26, 26, 25, ControlArt.Contour);
        painter.Circle(26, 27, 22.5f, Colour.Hex(0xE9C793));
        painter.Circle(26, 24.5f, 22, Brush.Vertical(Colour.White, Colour.Hex(0xFFF0D6)));
        painter.Ellipse(19, 15, 6, 3.4f, Colour.White);
    }
}

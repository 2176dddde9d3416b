/*
 * Lays the filling, text and marigold over a kept track on each draw, all following Value, which
 * is set directly or moved by the tween from FillTo.
 */
namespace Tavo.Platform;

/// <summary>Shows how far something has come. Green unless a ramp is given.</summary>
public class Bar : Node, IWorded
{
    Tween? filling;

    public Bar(Ramp? ramp = null)
    {
        Ramp = ramp ?? Ramp.Green;
        Size = new(380, 30);
    }

    public Ramp Ramp { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set => field = value > 0 ? MathF.Min(1, value) : 0; }

    public string Text { get; set; } = "";

    /// <summary>A marigold rolls along at the end of the filling.</summary>
    public bool HasMarigold { get; set; }

    /// <summary>Glides to a value; an earlier glide stops where it is.</summary>
    public Tween FillTo(float value, float seconds = .3f)
    {
        // Two live tweens would both write Value, so the earlier one has to go first.
        filling?.Kill();
        return filling = this.TweenValue(() => Value, shown => Value = shown, value, seconds).SetEase(Ease.OutCubic);
    }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, Palette.Track, bleed: 5, static (painter, box, track) =>
        {
            painter.Fill(box.Grown(4), box.Height / 2 + 4, Palette.RimLine.WithAlpha(.75f));
            painter.Fill(box, box.Height / 2, track);
            painter.Clip(box, box.Height / 2);
            painter.Fill(new Rect(0, 2, box.Width, 6), 3, Colour.Hex(0x031A2E, .7f));
        });

        // The filling has a least width, so an empty bar must skip it or it would still show a
        // dot.
        if (Value > 0)
            DrawFilling(painter, Area.Grown(-3));
        painter.Text(Text, Size / 2, TextStyle.Outlined(Size.Y * .62f, Palette.Track) with { OutlineWidth = .1f, Drop = 0, Puff = 0 });
        if (HasMarigold)
            DrawMarigold(painter, Size.X * Value, Size.Y * .9f);
    }

    void DrawFilling(Painter painter, Rect room)
    {
        // Never narrower than it is high, which keeps the ends round: at 380 x 30 the room is 374
        // x 24, so values below about .064 all look alike.
        var filled = room with { Width = MathF.Max(room.Height, room.Width * Value) };
        painter.Fill(filled, room.Height / 2, Brush.Vertical(Ramp.Light, Ramp.Base, Ramp.Shade).Over(room));
        var shine = new Rect(filled.X + 8, filled.Y + room.Height / 6, MathF.Max(0, filled.Width - 18), room.Height / 6);
        painter.Fill(shine, 2, Colour.White.WithAlpha(.65f));
    }

    void DrawMarigold(Painter painter, float x, float radius)
    {
        // Turning by x / radius radians makes it roll without slipping: a full bar of 380 x 30 has
        // radius 27 and turns about 14.1 radians, or 806 degrees.
        using var rolled = painter.At(x, Size.Y / 2, degrees: float.RadiansToDegrees(x / radius));
        // The turn is in the transform and not in the key, so rolling does not call for a new
        // image.
        painter.Kept(Rect.Around(default, new Vector2(2 * radius)), radius, bleed: 3,
            static (painter, _, radius) => painter.Marigold(radius, radius, radius));
    }
}

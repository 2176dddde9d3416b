using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>What a plate says of its group. Colour and sign say the same.</summary>
public sealed record GroupTag(string Text, Ramp Ramp, Sprite? Sign)
{
    public static GroupTag Good(string text) => new(text, Ramp.Green, Signs.Tick);

    /// <summary>Sound in itself, but it does not count yet.</summary>
    public static GroupTag Waiting(string text) => new(text, Ramp.Gold, Signs.Warning);

    public static GroupTag Wrong(string text) => new(text, Ramp.Red, Signs.Close);

    public static GroupTag Named(string text) => new(text, Ramp.Blue, null);
}

/// <summary>The plate under a group of cards. It starts hidden, fades in and out, and glides along with its group.</summary>
public class GroupPlate : Node, IWorded
{
    const float FadeSeconds = .14f, GlideSeconds = .2f, SmallestText = 20;

    Tween? glide;

    public GroupPlate(float height = 40) => (Size, Opacity) = (new(200, height), 0);

    public GroupTag Says { get; private set; } = GroupTag.Named("");

    public bool IsShown { get; private set; }

    /// <param name="middle">Of the group, like its width.</param>
    public void Show(GroupTag tag, float middle, float width)
    {
        (Says, IsShown) = (tag, true);
        var (from, to) = (new Vector2(Position.X, Size.X), new Vector2(middle, width - 4));
        glide?.Kill();
        glide = this.TweenValue(() => from, Span, to, Opacity > 0 ? GlideSeconds : 0);

        void Span(Vector2 span) => (Position, Size) = (Position with { X = span.X }, Size with { X = span.Y });
    }

    public void Hide() => IsShown = false;

    bool IWorded.Reads(string text) => IsShown && Says.Text == text;

    protected override void OnFrame() => Opacity = Math.Clamp(Opacity + (IsShown ? 1 : -1) * Clock.Delta / FadeSeconds, 0, 1);

    protected override void Draw(Painter painter)
    {
        painter.KeptLong(Area, Says.Ramp, bleed: 3, PaintBody);

        // The room comes in steps, so that a gliding plate does not set its text anew in each frame.
        var room = MathF.Floor(Size.X / 8) * 8 - Size.Y * .25f;
        var style = TextStyle.Outlined(MathF.Max(SmallestText, Size.Y * .55f), Says.Ramp);
        var text = TextBlock.Measure(Says.Text, style);
        var signRoom = Says.Sign == null || text + Size.Y * .78f > room ? 0 : Size.Y * .78f;
        var left = (Size.X - signRoom - MathF.Min(text, room)) / 2;
        var middle = Size.Y * .45f;

        if (signRoom > 0)
            painter.Sign(Says.Sign!, new(left + Size.Y * .28f, middle), Size.Y * .56f, Says.Ramp.Deep);
        painter.Text(Says.Text, (Size.X + signRoom) / 2, middle, style, maxWidth: text > room ? room : float.PositiveInfinity);
    }

    static void PaintBody(Painter painter, Rect box, Ramp ramp)
    {
        var radius = box.Height * .3f;
        painter.Fill(box.Grown(2.5f), radius + 2, ramp.Deep);
        painter.Fill(box, radius, ramp.Shade);
        painter.Fill(box with { Height = box.Height * .9f }, radius, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Line(radius, 2, box.Right - radius, 2, ramp.Glow.WithAlpha(.8f), 2.6f);
    }
}

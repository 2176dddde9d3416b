namespace Tavo.Platform;

/// <summary>A slab to press, with a label, a white sign or both. Label, corners and lip follow its height.</summary>
public class Button : Pressable, IWorded
{
    const float LargeHeight = 92, HoverLight = .1f;

    static readonly Colour DisabledText = Colour.Hex(0xE6EBF6), DisabledOutline = Colour.Hex(0x5C698F);

    /// <summary>A button of 200 x 72, named after its label.</summary>
    public Button(string text, Ramp ramp, Sprite? sign = null)
    {
        (Text, Ramp, Sign) = (text, ramp, sign);
        Name = text.Length > 0 ? text : Name;
        Size = new(200, 72);
        Face = Add(new Node("Face") { FillsParent = true });
    }

    /// <summary>A square icon button.</summary>
    public Button(Sprite sign, Ramp ramp, float side = 68) : this("", ramp, sign) => Size = new(side);

    public string Text { get; set; }

    /// <summary>A small word above the label, which is then a value: "Call", "40".</summary>
    public string Caption { get; set; } = "";

    public Ramp Ramp { get; set; }

    public Sprite? Sign { get; set; }

    public float? TextSize { get; set; }

    /// <summary>Of label and sign alone; the slab stays as it is.</summary>
    public float LabelOpacity { get; set; } = 1;

    public float? Radius { get; set; }

    public float? Lip { get; set; }

    /// <summary>Room at the left that the label leaves to the <see cref="Content"/>.</summary>
    public float Indent { get; set; }

    /// <summary>As large as the button; what hangs in it sinks with a press.</summary>
    public Node Face { get; }

    /// <summary>The children of <see cref="Face"/>.</summary>
    public IReadOnlyList<Node> Content
    {
        get => Face.Children;
        init
        {
            foreach (var child in value)
                Face.Add(child);
        }
    }

    protected override float FocusRadius => CornerRadius;

    bool IsIcon => Text.Length == 0 && Sign != null;

    float CornerRadius => Radius ?? (IsIcon ? Size.Y * .32f : MathF.Min(22, Size.Y * .32f));

    float LipHeight => Lip ?? (IsIcon || Size.Y <= 64 ? 7 : Size.Y >= LargeHeight ? 10 : 8);

    /// <summary>In sixths, so that a press goes through a few kept images.</summary>
    float Depth => MathF.Round(PressDepth * 6) / 6;

    float Sink => LipHeight * Surfaces.PressedShare * Depth;

    Colour Ink => Interactable ? Colour.White : DisabledText;

    Colour Outline => Interactable ? Ramp.Deep : DisabledOutline;

    bool IWorded.Reads(string text) => Text == text || Caption == text;

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Face.AnchoredPosition = new(0, -Sink);
    }

    protected override void Draw(Painter painter)
    {
        var box = Area;
        var look = new Look(Interactable ? Ramp : Ramp.Slate, CornerRadius, LipHeight, Depth, Dull: !Interactable, Shines: !IsIcon);
        painter.Kept(box, look, Surfaces.SlabBleed, PaintBody);

        var face = new Rect(0, Sink, Size.X, Size.Y - LipHeight);
        if (Interactable && HoverShare > 0)
            painter.Fill(face, CornerRadius, Colour.White.WithAlpha(HoverLight * HoverShare));

        float margin = MathF.Max(12, Size.Y * .2f);
        var room = face with { X = Indent + margin, Width = face.Width - Indent - 2 * margin };
        painter.Fade(LabelOpacity);
        if (IsIcon)
            painter.Sign(Sign!, face.Centre, MathF.Min(Size.X, Size.Y) * .54f, Outline, Ink);
        else if (Caption.Length > 0)
            DrawCaptionAndValue(painter, room);
        else if (Text.Length > 0)
            DrawLabel(painter, room);
    }

    static void PaintBody(Painter painter, Rect box, Look look)
    {
        painter.Slab(box, look.Ramp, look.Radius, look.Lip, look.Depth, look.Dull);
        if (look.Dull || !look.Shines)
            return;

        float height = MathF.Min(box.Height, 100);
        float y = height * .14f + look.Lip * Surfaces.PressedShare * look.Depth;
        painter.Highlight(MathF.Min(19, look.Radius * .75f), y, height * .13f, height * .075f, float.Lerp(.8f, .3f, look.Depth));
    }

    void DrawLabel(Painter painter, Rect room)
    {
        float size = TextSize ?? MathF.Min(34, Size.Y * .36f);
        float signRoom = Sign == null ? 0 : size * 1.65f;
        var style = Style(size);
        float width = MathF.Min(TextBlock.Measure(Text, style), room.Width - signRoom);
        float left = room.Centre.X - (signRoom + width) / 2;

        if (Sign != null)
            painter.Sign(Sign, new Vector2(left + size * .625f, room.Centre.Y), size * 1.25f, Outline, Ink);
        painter.Text(Text, left + signRoom + width / 2, room.Centre.Y, style, maxWidth: room.Width - signRoom);
    }

    void DrawCaptionAndValue(Painter painter, Rect room)
    {
        var small = Style(Size.Y * .235f) with { Colour = Interactable ? Ramp.Glow : Ink, Drop = 0, Puff = 0 };
        painter.Text(Caption, room.Centre.X, room.Centre.Y - Size.Y * .2f, small, maxWidth: room.Width);
        painter.Text(Text, room.Centre.X, room.Centre.Y + Size.Y * .14f, Style(TextSize ?? Size.Y * .4f), maxWidth: room.Width);
    }

    TextStyle Style(float size) => TextStyle.Outlined(size, Outline) with { Colour = Ink, OutlineWidth = .085f };

    readonly record struct Look(Ramp Ramp, float Radius, float Lip, float Depth, bool Dull, bool Shines);
}

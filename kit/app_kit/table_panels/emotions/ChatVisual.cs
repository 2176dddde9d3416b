using Tavo.Kit;

/// <summary>Shows a seat's emotions in a bubble. It stands on the middle of the seat's picture.</summary>
public sealed class ChatVisual : Node
{
    const float GrowSeconds = .2f, ShrinkSeconds = .25f, GoneSeconds = .26f, BeforeWarmingSeconds = 1;
    const float Radius = 52, TailLength = 28, FaceSize = 96;

    static readonly string[] messages = ["Angry", "Cry", "Wink", "Laugh"];
    static readonly IReadOnlyList<Sprite>[] faces = [Emotions.Angry, Emotions.Cry, Emotions.Wink, Emotions.Laugh];

    /// <summary>Angry, cry, wink, laugh.</summary>
    public readonly Node[] chatAnimators;

    public CustomAudioClip[] m_EmojiAudioClips = [Sounds.Angry, Sounds.Cry, Sounds.Wink, Sounds.Laugh];

    Action? callback;

    /// <summary>With the bubble at the upper right.</summary>
    public ChatVisual() : this(new Vector2(102, 54)) { }

    /// <param name="offset">From the middle of the picture to that of the bubble, y up.</param>
    public ChatVisual(Vector2 offset) => chatAnimators = [.. faces.Select(frames => Add(BubbleOf(frames, offset)))];

    /// <summary>How long an emotion shows before it shrinks away.</summary>
    public float RestSeconds { get; set; } = 1;

    /// <summary>Any text but the four emotions shows nothing, for the same time. A newer callback replaces the older.</summary>
    public void PlayMessageAnimation(string? _message, Action? _callback)
    {
        if (Array.IndexOf(messages, _message) is >= 0 and var index)
        {
            var bubble = chatAnimators[index];
            bubble.BringToFront();
            bubble.PopIn(GrowSeconds);
            m_EmojiAudioClips[index].Play();
        }

        callback = _callback;
        StartRoutine(StopAllAnimation());
    }

    public IEnumerable<Wait> StopAllAnimation()
    {
        yield return Wait.Seconds(RestSeconds);
        foreach (var bubble in chatAnimators)
            bubble.ScaleTo(0, ShrinkSeconds);

        yield return Wait.Seconds(GoneSeconds);
        foreach (var bubble in chatAnimators)
            bubble.Active = false;
        callback?.Invoke();
    }

    /// <summary>Takes every emotion away at once, without a callback, so that the next has its full time.</summary>
    public void Clear()
    {
        StopRoutines();
        foreach (var bubble in chatAnimators)
        {
            bubble.KillTweens();
            bubble.Active = false;
        }
    }

    // Not while the table opens, which needs all cores itself.
    protected override void OnCreated() =>
        After(BeforeWarmingSeconds, () => Sprite.Warm(faces.SelectMany(frames => frames), new Vector2(FaceSize)));

    /// <summary>The node stands on the tip of the tail, so that the bubble grows out of the seat.</summary>
    static Node BubbleOf(IReadOnlyList<Sprite> frames, Vector2 offset)
    {
        var outwards = offset == default ? Vector2.UnitY : Vector2.Normalize(offset);
        var fromTip = outwards * (Radius + TailLength);
        var tip = fromTip with { X = -fromTip.X };
        return new Node("Bubble")
        {
            Position = offset - fromTip,
            Active = false,
            Children =
            [
                new Picture(Sprite.Drawn(tip, new Vector2(2 * Radius), PaintBubble, bleed: TailLength + 8)) { Position = fromTip },
                new SpriteAnimation(frames, Emotions.FramesPerSecond) { Size = new(FaceSize), Position = fromTip },
            ],
        };
    }

    static void PaintBubble(Painter painter, Vector2 tip)
    {
        painter.Translate(Radius, Radius);
        var across = Vector2.Normalize(new(-tip.Y, tip.X)) * Radius * .6f;
        var body = Shape.Circle(0, 0, Radius).Union(Shape.Polygon(across, tip, -across));
        painter.Fill(body.Moved(0, 6), Palette.Shadow.WithAlpha(.35f));
        painter.Fill(body, Brush.Vertical(Ramp.Cream.Light, Ramp.Cream.Base), Ramp.Wood.Shade, 4);
    }
}

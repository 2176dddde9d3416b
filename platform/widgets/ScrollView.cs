namespace Tavo.Platform;

[Flags]
public enum ScrollAxes { Horizontal = 1, Vertical = 2, Both = Horizontal | Vertical }

/// <summary>
/// A window on a larger <see cref="Content"/>, moved by drag, flick and wheel. A drag or a turn of the wheel along the other
/// axis goes to the scroll view around it.
/// </summary>
public partial class ScrollView : Node
{
    const float WheelStep = 130;
    const float CatchingSpeed = 240;
    const float RevealMargin = 24;

    readonly ScrollMotion across = new();
    readonly ScrollMotion down = new();
    int? draggingFinger;
    Vector2 shownOffset;

    public ScrollView(ScrollAxes axes = ScrollAxes.Vertical, string? name = null) : base(name)
    {
        Axes = axes;
        ClipsChildren = true;
    }

    /// <summary>Raised in every frame in which the content moved.</summary>
    public event Action? Scrolled;

    public ScrollAxes Axes { get; set; }

    /// <summary>
    /// What is scrolled, usually a row, column or grid; the view places it. Along an axis that does not scroll it is centred.
    /// </summary>
    public Node Content
    {
        get => field ??= Add(new Node("Content"));
        init => field = Add(value);
    }

    /// <summary>Whether the ends give and spring back.</summary>
    public bool IsElastic
    {
        get => down.IsElastic;
        set => across.IsElastic = down.IsElastic = value;
    }

    /// <summary>When positive, the content always comes to rest on a multiple of it: an item's length and its gap.</summary>
    public float SnapStep
    {
        get => down.SnapStep;
        set => across.SnapStep = down.SnapStep = value;
    }

    /// <summary>The height at the view's foot that something else lies over; <see cref="ScrollTo"/> keeps clear of it.</summary>
    public float CoveredAtFoot { get; set; }

    /// <summary>Whether a slim thumb shows the place while the content moves up or down.</summary>
    public bool ShowsThumb { get; set; } = true;

    /// <summary>Keeps the thumb at rest too: a page of text may seem to end where the window does.</summary>
    public bool KeepsThumb { get; set; }

    /// <summary>How far the view has gone to the right and down from the content's upper left. Setting it stops all motion.</summary>
    public Vector2 Offset
    {
        get => new(across.Offset, down.Offset);
        set
        {
            Measure();
            across.JumpTo(value.X);
            down.JumpTo(value.Y);
            PlaceContent();
        }
    }

    /// <summary>The offset to which it glides, or at which it is.</summary>
    public Vector2 Goal => new(across.Goal, down.Goal);

    /// <summary>The greatest offset.</summary>
    public Vector2 Range
    {
        get
        {
            Measure();
            return new(across.Range, down.Range);
        }
    }

    /// <summary>0 at the left end, 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => Range.X > 0 ? Math.Clamp(Offset.X / across.Range, 0, 1) : 0;
        set => Offset = Offset with { X = value * Range.X };
    }

    /// <summary>0 at the bottom, 1 at the top. Content that fits is at its bottom.</summary>
    public float VerticalPosition
    {
        get => Range.Y > 0 ? Math.Clamp(1 - Offset.Y / down.Range, 0, 1) : 0;
        set => Offset = Offset with { Y = (1 - value) * Range.Y };
    }

    /// <summary>Of the offset, in units a second.</summary>
    public Vector2 Velocity => new(across.Speed, down.Speed);

    public bool IsDragging => draggingFinger != null;

    public bool IsMoving => across.IsMoving || down.IsMoving;

    protected override Gestures TakenGestures => Gestures.Drag | Gestures.Wheel;

    bool ScrollsAcross => (Axes & ScrollAxes.Horizontal) != 0;

    bool ScrollsDown => (Axes & ScrollAxes.Vertical) != 0;

    /// <summary>Moves smoothly to an offset, unless a finger holds the content.</summary>
    public void GlideTo(Vector2 offset)
    {
        Measure();
        across.GlideTo(offset.X);
        down.GlideTo(offset.Y);
    }

    /// <summary>
    /// Keeps what is in sight where it is, after content before it has come or gone by this much. Any motion goes on.
    /// </summary>
    public void Shift(Vector2 way)
    {
        across.Shift(way.X);
        down.Shift(way.Y);
        Measure();
        PlaceContent();
    }

    /// <summary>Glides just far enough to show the whole of a node of the content.</summary>
    public void ScrollTo(Node node)
    {
        Measure();
        PlaceContent();
        var bounds = node.LocalBounds;
        var least = DesignToLocal(node.LocalToDesign(bounds.Min)) - LocalBounds.Min - new Vector2(RevealMargin);
        least.Y -= CoveredAtFoot;
        var most = DesignToLocal(node.LocalToDesign(bounds.Max)) - LocalBounds.Max + new Vector2(RevealMargin);
        var way = new Vector2(least.X < 0 ? least.X : MathF.Max(0, most.X), most.Y > 0 ? -most.Y : MathF.Max(0, -least.Y));
        GlideTo(Offset + way);
    }

    public void StopMoving()
    {
        draggingFinger = null;
        across.Stop();
        down.Stop();
    }

    protected override void OnStarted()
    {
        Measure();
        PlaceContent();
    }

    protected override void OnLateFrame()
    {
        Measure();
        across.Advance(Clock.RealDelta);
        down.Advance(Clock.RealDelta);
        if (down.IsMoving)
            lastMoveTime = Clock.RealTime;
        PlaceContent();
    }

    // A finger that catches fast content means to stop it, not to press what happens to fly by.
    protected internal override bool OnPressWithin(PointerEvent pointer)
    {
        if (!across.IsFlying && !down.IsFlying)
            return false;

        bool wasFast = Velocity.Length() > CatchingSpeed;
        StopMoving();
        return wasFast;
    }

    protected internal override bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.DeltaIn(this));
        return way.X == way.Y || (way.X > way.Y ? ScrollsAcross : ScrollsDown);
    }

    protected override void OnBeginDrag(PointerEvent pointer)
    {
        draggingFinger = pointer.Finger;
        across.Grab();
        down.Grab();
    }

    protected override void OnDrag(PointerEvent pointer)
    {
        if (pointer.Finger != draggingFinger)
            return;

        var way = pointer.DeltaIn(this);
        across.Pull(ScrollsAcross ? -way.X : 0);
        down.Pull(ScrollsDown ? way.Y : 0);
    }

    protected override void OnEndDrag(PointerEvent pointer)
    {
        if (pointer.Finger != draggingFinger)
            return;

        draggingFinger = null;
        across.LetGo(Clock.RealDelta);
        down.LetGo(Clock.RealDelta);
    }

    protected internal override bool OnWheel(Vector2 notches)
    {
        bool isSideways = MathF.Abs(notches.X) > MathF.Abs(notches.Y);
        if (isSideways)
            return ScrollsAcross && across.Turn(notches.X, WheelStep);
        if (ScrollsDown)
            return down.Turn(-notches.Y, WheelStep);

        // Most mice have one wheel: it moves a row unless the page around the row needs it.
        return Parent?.FindAbove<ScrollView>() is not { ScrollsDown: true } && across.Turn(-notches.Y, WheelStep);
    }

    protected internal override void Reveal(Node node) => ScrollTo(node);

    void Measure()
    {
        (Content as Layout)?.Arrange();
        var spare = Vector2.Max(Vector2.Zero, Content.Size - Size);
        (across.Range, across.ViewLength) = (ScrollsAcross ? spare.X : 0, Size.X);
        (down.Range, down.ViewLength) = (ScrollsDown ? spare.Y : 0, Size.Y);
    }

    void PlaceContent()
    {
        var centred = (Size - Content.Size) / 2;
        float left = ScrollsAcross ? -across.Offset : centred.X;
        float top = ScrollsDown ? -down.Offset : centred.Y;
        Content.Place = Place.At(left + Content.Pivot.X * Content.Size.X, top + (1 - Content.Pivot.Y) * Content.Size.Y);
        if (shownOffset == Offset)
            return;

        shownOffset = Offset;
        Log.Contain(Scrolled);
    }
}

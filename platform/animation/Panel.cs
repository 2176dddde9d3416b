namespace Tavo.Platform;

public enum PanelClip { Pop, Fade, Sink, SlideFromTop, SlideFromBottom, SlideFromLeft, SlideFromRight }

/// <summary>
/// Anything that opens and closes with a clip. It fills its parent, starts closed and inactive, and moves in real time.
/// The newest order wins, an interrupted clip makes no end call, and closing a closed panel does nothing.
/// </summary>
public class Panel : Node
{
    const float VeilSeconds = .18f, PopFrom = .8f, PopTo = .9f, SinkHeight = 90;

    readonly PanelClip clip;
    Tween? motion;
    Action? afterClip;
    bool holds;

    public Panel(PanelClip clip = PanelClip.Pop, string? name = null) : base(name)
    {
        this.clip = clip;
        (OpenSeconds, CloseSeconds) = clip switch
        {
            PanelClip.Pop => (.26f, .14f),
            PanelClip.Fade => (.18f, .14f),
            PanelClip.Sink => (.4f, .14f),
            _ => (.22f, .18f),
        };
        FillsParent = true;
        Active = false;
        Veil = Add(new Veil());
        Body = Add(new Node("Body") { FillsParent = true });
    }

    /// <summary>Every modal panel that is not <see cref="Silent"/>, as it begins to open or to close: for the common sounds.</summary>
    public static event Action<Panel>? AnyTurned;

    /// <summary>At the end of each opening clip.</summary>
    public event Action? Opened;

    /// <summary>At the end of each closing clip, when the panel is inactive again.</summary>
    public event Action? Closed;

    /// <summary>Swallows the touches behind the panel.</summary>
    public Veil Veil { get; }

    /// <summary>What the clip moves; as large as the panel.</summary>
    public Node Body { get; }

    /// <summary>The children of <see cref="Body"/>.</summary>
    public IReadOnlyList<Node> Content
    {
        get => Body.Children;
        init
        {
            foreach (var child in value)
                Body.Add(child);
        }
    }

    /// <summary>False leaves what is behind in sight and in reach: no veil.</summary>
    public bool Modal
    {
        get => Veil.Active;
        set => Veil.Active = value;
    }

    /// <summary>Keeps it from <see cref="AnyTurned"/>, for panels with a sound of their own or none.</summary>
    public bool Silent { get; set; }

    /// <summary>Game time stands still while the panel shows, for whoever reads it loses nothing.</summary>
    public bool HoldsGameTime
    {
        get;
        set
        {
            field = value;
            SettleHold();
        }
    }

    public float OpenSeconds { get; set; }

    public float CloseSeconds { get; set; }

    /// <summary>How a sliding or sinking panel arrives.</summary>
    public Ease Arrival { get; set; } = Ease.OutCubic;

    /// <summary>How far a slide goes; by default the panel's whole width or height.</summary>
    public float? SlideDistance { get; set; }

    /// <summary>From the order to open until the order to close.</summary>
    public bool IsOpen => Active && !IsClosing;

    public bool IsClosing { get; private set; }

    /// <summary>Plays the opening clip from its start, also when the panel is open already.</summary>
    public void Open(Action? opened = null)
    {
        bool wasOpen = IsOpen;
        float veilFrom = Active ? Veil.Opacity : 0;
        Begin(closing: false, opened);
        Run(OpenSeconds, share => ShowOpening(share, veilFrom), EndOpening);
        Active = true;
        if (!wasOpen)
            Announce();
    }

    /// <summary>A closing clip that is under way goes on; a callback given now takes the place of its own.</summary>
    public void Close(Action? closed = null)
    {
        if (!Active)
            return;
        if (IsClosing)
        {
            afterClip = closed ?? afterClip;
            return;
        }

        var from = (Body.Scale, Body.AnchoredPosition, Body.Opacity, Veil.Opacity);
        Begin(closing: true, closed);
        Run(CloseSeconds, share => ShowClosing(share, from), EndClosing);
        Announce();
    }

    /// <summary>Open at once, without clip or end call.</summary>
    public void Show()
    {
        Begin(closing: false, null);
        ShowOpening(1, veilFrom: 1);
        Active = true;
    }

    /// <summary>Closed at once, without clip or end call.</summary>
    public void Hide()
    {
        Begin(closing: false, null);
        ShowOpening(1, veilFrom: 1);
        Active = false;
    }

    // By the hooks and not by the orders, so that no hold outlives a scene that is left under the panel.
    protected override void OnEnabled() => SettleHold();

    protected override void OnDisabled() => SettleHold();

    Vector2 Away => clip switch
    {
        PanelClip.Sink => new(0, SinkHeight),
        PanelClip.SlideFromTop => new(0, SlideDistance ?? Size.Y),
        PanelClip.SlideFromBottom => new(0, -(SlideDistance ?? Size.Y)),
        PanelClip.SlideFromLeft => new(-(SlideDistance ?? Size.X), 0),
        PanelClip.SlideFromRight => new(SlideDistance ?? Size.X, 0),
        _ => default,
    };

    bool Slides => clip >= PanelClip.SlideFromTop;

    void SettleHold()
    {
        if (holds == (HoldsGameTime && IsActiveInScene))
            return;
        holds = !holds;
        Clock.Holds += holds ? 1 : -1;
    }

    void Begin(bool closing, Action? then)
    {
        motion?.Kill();
        IsClosing = closing;
        afterClip = then;
        // A second tap must not give a second answer while the panel goes.
        Body.Interactive = !closing;
    }

    void Announce()
    {
        if (Modal && !Silent && IsActiveInScene)
            Log.Contain(AnyTurned, this);
    }

    void Run(float seconds, Action<float> show, Action end)
    {
        show(0);
        motion = this.Animate(seconds, show).SetEase(Ease.Linear).InRealTime().OnComplete(end);
    }

    void ShowOpening(float share, float veilFrom)
    {
        Veil.Opacity = float.Lerp(veilFrom, 1, MathF.Min(1, share * MathF.Max(1, OpenSeconds / VeilSeconds)));
        Body.Scale = new(clip == PanelClip.Pop ? float.Lerp(PopFrom, 1, Ease.OutBack.At(share)) : 1);
        Body.AnchoredPosition = Away * (1 - Arrival.At(share));
        Body.Opacity = Slides ? 1 : MathF.Min(1, clip == PanelClip.Fade ? share : share * 4);
    }

    void ShowClosing(float share, (Vector2 Scale, Vector2 Position, float Opacity, float Veil) from)
    {
        float eased = Ease.InQuad.At(share);
        Veil.Opacity = from.Veil * (1 - share);
        if (Slides)
        {
            Body.AnchoredPosition = Vector2.Lerp(from.Position, Away, eased);
            return;
        }

        Body.Opacity = from.Opacity * (1 - eased);
        if (clip != PanelClip.Fade)
            Body.Scale = from.Scale * float.Lerp(1, PopTo, share);
    }

    void EndOpening()
    {
        var then = afterClip;
        Log.Contain(Opened);
        Log.Contain(then);
    }

    void EndClosing()
    {
        var then = afterClip;
        Hide();
        Log.Contain(Closed);
        Log.Contain(then);
    }
}

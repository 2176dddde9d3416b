using Tavo.Kit;

/// <summary>What lies round a seat's picture: the turn's timer, border and glow, the dealer's badge and the leader's star.</summary>
public class AvatarLoader : Node
{
    public const float TurnSeconds = 15;

    public readonly TurnRing loader;
    public readonly Node Border2, Glow, StarImage;
    public readonly Node? Dealer;
    public readonly StateMachine anim;
    public Tween? myTween;

    /// <param name="radius">Of the picture with its frame.</param>
    public AvatarLoader(float radius = 60, bool hasDealerBadge = true)
    {
        float corner = radius * .8f;
        Glow = Add(new Drawing(PaintGlow) { Size = new(2 * radius + 60), Cached = true, Active = false });
        Border2 = Add(new Drawing(PaintBorder) { Size = new(2 * radius), Cached = true, Active = false });
        loader = Add(new TurnRing(radius - 2, 9) { Value = 0, Active = false });
        StarImage = Add(new Picture(Signs.GoldStar) { Size = new(50), Position = new(corner + 4, corner - 4), Active = false });
        if (hasDealerBadge)
            Dealer = Add(new Picture(Signs.Dealer) { Size = new(44), Position = new(-corner - 4, -radius * .5f), Active = false });

        anim = AddComponent(new StateMachine(
            new AnimationState("Idle"),
            new AnimationState("AvatarGlowAnim", 1.2f, share => Glow.Opacity = .75f + .25f * float.CosPi(2 * share)) { Loops = true },
            new AnimationState("Dealer", .4f, share => Swell(Dealer, share)) { Then = "AvatarGlowAnim" },
            new AnimationState("Topper", .5f, share => Swell(StarImage, share)) { Then = "AvatarGlowAnim" })
        {
            Enabled = false,
        });
    }

    /// <summary>Empties the ring over the usual time of a turn.</summary>
    public virtual void StartLoad(Action? _endCallback = null) => StartLoad(TurnSeconds, _endCallback);

    /// <summary>Empties the ring over any time. The ring has stopped when the callback runs, which may start it anew.</summary>
    public void StartLoad(float seconds, Action? _endCallback = null)
    {
        loader.Active = true;
        myTween = loader.Run(seconds).OnComplete(() =>
        {
            StopLoad();
            _endCallback?.Invoke();
        });
    }

    public virtual void StopLoad()
    {
        loader.Stop();
        loader.Value = 0;
        loader.Active = false;
    }

    public void SetIndicator(bool state) => Border2.Active = state;

    public void ShowGlow(bool state) => Show(Glow, state, "AvatarGlowAnim");

    public void ShowDealer(bool state) => Show(Dealer, state, "Dealer");

    /// <summary>The star sits on the side that faces the table.</summary>
    public void ShowTopScorerIndication(bool state, bool isOnRight)
    {
        StarImage.Position = StarImage.Position with { X = MathF.Abs(StarImage.Position.X) * (isOnRight ? -1 : 1) };
        Show(StarImage, state, "Topper");
    }

    static void Swell(Node? badge, float share) => badge?.Scale = new(1 + .45f * float.SinPi(share));

    static void PaintGlow(Painter painter, Rect box)
    {
        var light = Ramp.Gold.Light;
        float frame = 1 - 60 / box.Width;
        painter.Ellipse(box, Brush.Radial((frame - .03f, light.WithAlpha(0)), (frame, light), (1, light.WithAlpha(0))));
    }

    static void PaintBorder(Painter painter, Rect box)
    {
        var green = Ramp.Green;
        painter.Ring(box.Centre, box.Width / 2 - 2, green.Deep, 15);
        painter.Ring(box.Centre, box.Width / 2 - 2, Brush.Vertical(green.Glow, green.Light, green.Base), 9);
    }

    void Show(Node? decoration, bool state, string clip)
    {
        // One clip plays at a time; one that is cut short must not leave its badge swollen.
        Swell(Dealer, 0);
        Swell(StarImage, 0);
        anim.Enabled = state;
        decoration?.Active = state;
        if (state)
            anim.Play(clip);
    }
}

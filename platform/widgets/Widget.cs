namespace Tavo.Platform;

/// <summary>A control: it knows whether it can be used, is under the pointer, is held down and has the focus.</summary>
public abstract class Widget(string? name = null) : Node(name)
{
    const float PressSeconds = .06f;
    const float ReleaseSeconds = .12f;
    const float HoverSeconds = .1f;

    Glide depth;
    Glide glow;
    int pointersOver;
    bool isHeld;

    /// <summary>When off, the widget looks disabled and does nothing, but still swallows touches.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Restyle();
        }
    } = true;

    /// <summary>Interactable, shown, and in no group that is not interactive.</summary>
    public bool IsUsable => Interactable && IsInteractiveInScene;

    public bool IsHovered => Interactable && (pointersOver > 0 || Posed == WidgetPose.Hovered);

    /// <summary>Held down with the pointer still on it.</summary>
    public bool IsPressed => Interactable && ((isHeld && (pointersOver > 0 || StaysPressedOutside)) || Posed == WidgetPose.Pressed);

    public bool IsFocused => Focus.Holder == this || Posed == WidgetPose.Focused;

    /// <summary>From 0 at rest to 1 when pressed; it swings a little below 0 on the way up.</summary>
    public float PressDepth => depth.Value;

    /// <summary>From 0 to 1 as the pointer comes over it.</summary>
    public float HoverShare => glow.Value;

    /// <summary>Makes it look as if in a state, whatever the pointer does.</summary>
    public WidgetPose Posed
    {
        get;
        set
        {
            field = value;
            Restyle();
        }
    }

    protected override Gestures TakenGestures => Gestures.Press | Gestures.Click;

    protected internal override PointerCursor Cursor => Interactable ? PointerCursor.Hand : PointerCursor.Arrow;

    /// <summary>The radius of its corners, which the ring of the focus follows.</summary>
    protected virtual float FocusRadius => MathF.Min(22, .32f * MathF.Min(Size.X, Size.Y));

    private protected virtual bool StaysPressedOutside => false;

    /// <summary>A key while the widget has the focus; true uses it up.</summary>
    protected internal virtual bool OnKey(KeyStroke stroke) => false;

    protected internal virtual void OnFocusChanged(bool focused) { }

    protected override void OnPointerEnter(PointerEvent pointer)
    {
        pointersOver++;
        Restyle();
    }

    protected override void OnPointerExit(PointerEvent pointer)
    {
        pointersOver--;
        Restyle();
    }

    protected override void OnPress(PointerEvent pointer) => Hold(true);

    protected override void OnPressLost(PointerEvent pointer) => Hold(false);

    protected override void OnRelease(PointerEvent pointer) => Hold(false);

    protected override void DrawOver(Painter painter)
    {
        if (IsFocused)
            DrawFocus(painter);
    }

    private protected virtual void DrawFocus(Painter painter) => ControlArt.FocusRing(painter, Area, FocusRadius);

    /// <summary>Fades the rest of this drawing as one picture, so that a track does not show through its knob.</summary>
    private protected void PaleIfDisabled(Painter painter)
    {
        if (!Interactable)
            painter.Group(Area.Grown(Size.Y / 2), .5f);
    }

    /// <summary>Shows a whole press, however short the tap or key stroke was.</summary>
    private protected void Bounce() => depth.FromTo(1, IsPressed ? 1 : 0, ReleaseSeconds, overshoot: true);

    void Hold(bool held)
    {
        isHeld = held;
        Restyle();
    }

    void Restyle()
    {
        float pace = IsActiveInScene ? 1 : 0;
        depth.To(IsPressed ? 1 : 0, pace * (IsPressed ? PressSeconds : ReleaseSeconds), overshoot: !IsPressed);
        glow.To(IsHovered ? 1 : 0, pace * HoverSeconds);
    }
}

public enum WidgetPose { None, Hovered, Pressed, Focused }

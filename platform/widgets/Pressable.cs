namespace Tavo.Platform;

/// <summary>Makes whatever it holds a button. It draws nothing of its own but the ring of the keyboard's focus.</summary>
public class Pressable(string? name = null) : Widget(name)
{
    /// <summary>Every click of every button that is not <see cref="Silent"/>, before the button's own listeners.</summary>
    public static event Action<Pressable>? AnyClicked;

    public event Action? Clicked;

    /// <summary>Adds a listener from an initialiser.</summary>
    public Action OnClick
    {
        init => Clicked += value;
    }

    /// <summary>Keeps its clicks from <see cref="AnyClicked"/>, for buttons with a sound of their own or none.</summary>
    public bool Silent { get; set; }

    /// <summary>What it shrinks to while pressed, such as 0.94. This leaves <see cref="Node.Scale"/> alone.</summary>
    public float PressScale { get; set; } = 1;

    private protected override float PressZoom => PressScale == 1 ? 1 : float.Lerp(1, PressScale, PressDepth);

    public virtual void RemoveAllListeners() => Clicked = null;

    /// <summary>Does what a person's click does; nothing when the button can't be used.</summary>
    public void Click()
    {
        if (!IsUsable)
            return;

        Bounce();
        OnClicked();
        if (!Silent)
            Log.Contain(AnyClicked, this);
        Log.Contain(Clicked);
    }

    /// <summary>Runs before the listeners.</summary>
    protected virtual void OnClicked() { }

    protected override void OnPointerClick(PointerEvent pointer) => Click();

    // A press at the rim must not slip off because the button shrank under it.
    protected internal override bool IsHitAt(Vector2 point) => base.IsHitAt(point * PressZoom);

    protected internal override bool OnKey(KeyStroke stroke)
    {
        if (stroke.Key is not (Key.Enter or Key.Space))
            return false;

        if (!stroke.IsRepeat)
            Click();
        return true;
    }

    internal static void ForgetListeners() => AnyClicked = null;
}

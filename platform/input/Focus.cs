namespace Tavo.Platform;

/// <summary>A widget that takes typed text while it has the focus.</summary>
interface ITextTaker
{
    void Type(string text);

    void Compose(string text);
}

/// <summary>The one widget that hears the keyboard. Tab and Shift+Tab walk through all that a finger could reach.</summary>
public static class Focus
{
    public static Widget? Holder { get; private set; }

    public static void Clear() => Give(null);

    public static void Give(Widget? widget)
    {
        if (widget == Holder)
            return;

        var before = Holder;
        Holder = widget;
        if (before is { IsAlive: true })
            Log.Contain(before.OnFocusChanged, false);
        if (widget != null && widget == Holder)
            Log.Contain(widget.OnFocusChanged, true);
    }

    internal static void DropIfUnusable()
    {
        if (Holder is { IsUsable: false })
            Clear();
    }

    internal static void NotePress(Node? hit)
    {
        var node = hit;
        while (node != null && node != Holder)
            node = node.Parent;
        if (node == null)
            Clear();
    }

    /// <summary>True when the key was used up.</summary>
    internal static bool Offer(KeyStroke stroke)
    {
        if (stroke.Key == Key.Tab && (stroke.Modifiers & ~KeyModifiers.Shift) == 0)
        {
            Step(stroke.Shift ? -1 : 1);
            return true;
        }

        // A dialog may have opened over the widget since it got the focus.
        if (Holder is not (null or ITextTaker) && !IsWithinReach(Holder))
            Clear();
        return Holder is { IsUsable: true } && Holder.OnKey(stroke);
    }

    static void Step(int direction)
    {
        var widgets = HitTest.Reachable().OfType<Widget>().Where(widget => widget.IsUsable && IsWithinReach(widget)).ToList();
        if (widgets.Count == 0)
            return;

        int current = Holder == null ? -1 : widgets.IndexOf(Holder);
        int next = current < 0 && direction < 0 ? widgets.Count - 1 : (current + direction + widgets.Count) % widgets.Count;
        Give(widgets[next]);
        for (var node = widgets[next].Parent; node != null; node = node.TouchParent)
            node.Reveal(widgets[next]);
    }

    /// <summary>What is scrolled out of sight is within reach when its scroll view is.</summary>
    static bool IsWithinReach(Widget widget)
    {
        if (HitTest.FindPointOn(widget) != null)
            return true;

        for (var node = widget.Parent; node != null; node = node.TouchParent)
        {
            if ((node.AllGestures & Gestures.Wheel) != 0 && HitTest.IsUncovered(node))
                return true;
        }
        return false;
    }
}

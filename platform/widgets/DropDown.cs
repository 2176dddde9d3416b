namespace Tavo.Platform;

/// <summary>One of a list of texts; a click unrolls the list over everything else in its layer.</summary>
public class DropDown : Pressable
{
    const float TurnSeconds = .16f;

    Glide open;
    DropDownList? list;

    public DropDown(string? name = null) : base(name) => Size = new(380, 60);

    /// <summary>Raised with the index when a person chose another option; never when code sets it.</summary>
    public event Action<int>? Changed;

    /// <summary>Adds a listener from an initialiser.</summary>
    public Action<int> OnChange
    {
        init => Changed += value;
    }

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = [.. value];
            Value = Value;
            Close();
        }
    } = [];

    /// <summary>The index of the chosen option, kept within the list.</summary>
    public int Value
    {
        get;
        set => field = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
    }

    public string Text => Options.Count > 0 ? Options[Value] : "";

    public bool IsOpen => list != null;

    public void Open()
    {
        if (IsOpen || Options.Count == 0 || FindAbove<Canvas>() is not { } canvas)
            return;

        open.To(1, TurnSeconds);
        list = Add(new DropDownList(this, canvas.Layer) { ShortSide = canvas.ShortSide });
        if (Focus.Holder == this)
            list.FocusOn(Value);
    }

    public void Close()
    {
        if (list == null)
            return;

        if (Focus.Holder?.IsWithin(list) == true)
            Focus.Give(this);
        open.To(0, TurnSeconds);
        list.RollUp();
        list = null;
    }

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        Changed = null;
    }

    internal void Choose(int index)
    {
        Close();
        if (index == Value)
            return;

        Value = index;
        Log.Contain(Changed, index);
    }

    protected override void OnClicked() => Open();

    protected override void OnDisabled() => Close();

    protected override void Draw(Painter painter)
    {
        PaleIfDisabled(painter);
        float middle = Size.Y / 2 + 1 + 2 * PressDepth;
        ControlArt.Well(painter, Area, 18, HoverShare, IsFocused ? 1 : open.Value);
        painter.Text(Text, 22, middle, TextStyle.OnCream(23), TextAlign.Left, Size.X - 22 - Size.Y);
        ControlArt.Sign(painter, ControlArt.Chevron, Size.X - 32, middle, 30, Ramp.Blue.Shade, 180 * open.Value);
    }

    private protected override void DrawFocus(Painter painter) { }
}

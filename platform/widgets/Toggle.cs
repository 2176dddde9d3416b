namespace Tavo.Platform;

/// <summary>A button that stays on or off, alone or in a <see cref="ToggleGroup"/>. Its children are its look.</summary>
public class Toggle(string? name = null) : Pressable(name)
{
    const float TurnSeconds = .16f;

    Glide turn;
    bool isOn;

    /// <summary>Raised when a person changed the state, also by choosing another of the group; never when code sets it.</summary>
    public event Action<bool>? Changed;

    /// <summary>Adds a listener from an initialiser.</summary>
    public Action<bool> OnChange
    {
        init => Changed += value;
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value && Group?.Chosen is { } other && other != this)
                other.Turn(false);
            Turn(value);
        }
    }

    /// <summary>From 0 when off to 1 when on; it swings a little past both.</summary>
    public float OnShare => turn.Value;

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Leave(this);
            field = null;
            if (isOn && value?.Chosen is { } other)
                other.Turn(false);
            field = value;
            value?.Join(this);
        }
    }

    /// <summary>A node that is active only while the toggle is on: its tick, or the page of a tab.</summary>
    public Node? Mark
    {
        get;
        set
        {
            field = value;
            value?.Active = isOn;
        }
    }

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        Changed = null;
    }

    protected override void OnClicked()
    {
        if (isOn && Group is { AllowsNone: false })
            return;

        var before = Group?.Chosen;
        IsOn = !isOn;
        if (before != null && before != this)
            Log.Contain(before.Changed, false);
        Log.Contain(Changed, isOn);
        Group?.TellChanged();
    }

    void Turn(bool on)
    {
        isOn = on;
        turn.To(on ? 1 : 0, IsActiveInScene ? TurnSeconds : 0, overshoot: true);
        Mark?.Active = on;
    }
}

namespace Tavo.Platform;

/// <summary>Toggles of which at most one is on. They join by naming it as their <see cref="Toggle.Group"/>.</summary>
public sealed class ToggleGroup
{
    readonly List<Toggle> toggles = [];

    /// <summary>Raised with <see cref="ChosenIndex"/> when a person chose.</summary>
    public event Action<int>? Changed;

    /// <summary>Whether a click on the chosen toggle turns it off.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<Toggle> Toggles => toggles;

    public Toggle? Chosen => toggles.Find(static toggle => toggle.IsOn && toggle.IsAlive);

    /// <summary>-1 for none.</summary>
    public int ChosenIndex
    {
        get => Chosen is { } chosen ? toggles.IndexOf(chosen) : -1;
        set
        {
            for (int index = 0; index < toggles.Count; index++)
                toggles[index].IsOn = index == value;
        }
    }

    internal void Join(Toggle toggle)
    {
        toggles.RemoveAll(static member => !member.IsAlive);
        toggles.Add(toggle);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal void TellChanged() => Log.Contain(Changed, ChosenIndex);
}

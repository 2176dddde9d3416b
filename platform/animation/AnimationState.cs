namespace Tavo.Platform;

/// <summary>One line of a <see cref="StateMachine"/>'s table: a clip of some seconds, shown by its share from 0 to 1.</summary>
public sealed record AnimationState(string Name, float Seconds = 1, Action<float>? Show = null)
{
    /// <summary>The trigger that leads here; by default the state's own name.</summary>
    public string Trigger { get; init; } = Name;

    /// <summary>The states in which that trigger is heard; none means all.</summary>
    public IReadOnlyList<string> From { get; init; } = [];

    /// <summary>The floats that its speed is multiplied by.</summary>
    public IReadOnlyList<string> SpeedBy { get; init; } = [];

    public bool Loops { get; init; }

    /// <summary>The state that follows when the clip ends; without one it rests on its last moment.</summary>
    public string? Then { get; init; }

    public Action? OnEnter { get; init; }

    /// <summary>When the clip has played to its end; not when it is interrupted, and never for a loop.</summary>
    public Action? OnEnd { get; init; }
}

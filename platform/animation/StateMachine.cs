namespace Tavo.Platform;

/// <summary>
/// Plays one state of a table at a time, in game time, beginning with the first. Triggers choose the state and floats
/// its speed. Disabled or hidden, it stands still.
/// </summary>
public sealed class StateMachine(params IReadOnlyList<AnimationState> states) : Component
{
    readonly Dictionary<string, float> floats = [];
    AnimationState current = states[0];
    float elapsed;
    bool ended;
    int entries;

    public string State => current.Name;

    /// <summary>How far the state's clip has played, from 0 to 1.</summary>
    public float Share => current.Seconds > 0 ? MathF.Min(1, elapsed / current.Seconds) : 1;

    /// <summary>Acts at once. A trigger that the present state does not hear is dropped; a running loop is not restarted.</summary>
    public void SetTrigger(string trigger)
    {
        var next = states.FirstOrDefault(state => state.Trigger == trigger && (state.From.Count == 0 || state.From.Contains(State)));
        if (next != null && !(next.Loops && next.Name == State))
            Enter(next, 0);
    }

    /// <summary>Starts a state from its beginning, whatever the table says.</summary>
    public void Play(string name) => Play(name, 0);

    public void SetFloat(string name, float value) => floats[name] = value;

    /// <summary>1 until it is set.</summary>
    public float GetFloat(string name) => floats.GetValueOrDefault(name, 1);

    protected override void OnStarted()
    {
        if (entries == 0)
            Enter(current, 0);
    }

    protected override void OnFrame()
    {
        if (ended)
            return;

        float speed = 1;
        for (int index = 0; index < current.SpeedBy.Count; index++)
            speed *= GetFloat(current.SpeedBy[index]);
        elapsed += Clock.Delta * MathF.Max(0, speed);
        if (current.Loops && current.Seconds > 0)
            elapsed %= current.Seconds;

        current.Show?.Invoke(Share);
        if (!current.Loops && elapsed + Clock.Tolerance >= current.Seconds)
            End();
    }

    void Play(string name, float headStart)
    {
        if (states.FirstOrDefault(state => state.Name == name) is { } next)
            Enter(next, headStart);
        else
            Log.Error($"There is no animation state \"{name}\"");
    }

    void Enter(AnimationState state, float headStart)
    {
        (current, elapsed, ended) = (state, headStart, false);
        entries++;
        Log.Contain(state.Show, Share);
        Log.Contain(state.OnEnter);
    }

    void End()
    {
        ended = true;
        int entry = entries;
        Log.Contain(current.OnEnd);
        // The end call may have chosen another state itself.
        if (entry == entries && current.Then is { } next)
            Play(next, MathF.Max(0, elapsed - current.Seconds));
    }
}

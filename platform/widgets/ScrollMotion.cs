namespace Tavo.Platform;

/// <summary>How one axis of a scroll view moves: with the finger, flying on after it, and springing to a place.</summary>
sealed class ScrollMotion
{
    enum State { Resting, Held, Flying, Springing }

    const float Friction = 2.4f;            // per second
    const float Stiffness = 16;             // radians a second, critically damped
    const float Give = .55f;                // share of the finger's way that the first pull past an end moves
    const float SpeedMemory = .04f;         // seconds over which the finger's speed is averaged
    const float RestingSpeed = 12;          // units a second
    const float TopSpeed = 8000;

    State state;
    float goal;
    float savedTurn;
    float pull;
    float pullAtLastFrame;

    /// <summary>How far the content has moved from its start; beyond 0 or <see cref="Range"/> while an end is stretched.</summary>
    public float Offset { get; private set; }

    public float Speed { get; private set; }

    public float Range { get; set; }

    public float ViewLength { get; set; }

    /// <summary>When positive, every motion comes to rest on a multiple of it, or at the end.</summary>
    public float SnapStep { get; set; }

    public bool IsElastic { get; set; } = true;

    public bool IsMoving => state != State.Resting;

    public bool IsFlying => state == State.Flying;

    /// <summary>Where it is, or where it is being taken.</summary>
    public float Goal => state == State.Springing ? goal : Offset;

    public void JumpTo(float offset)
    {
        Offset = pull = pullAtLastFrame = Clamped(offset);
        Speed = 0;
        if (state != State.Held)
            state = State.Resting;
    }

    /// <summary>Moves the place and all that is aimed at, and stops nothing.</summary>
    public void Shift(float way)
    {
        Offset += way;
        goal += way;
        pull += way;
        pullAtLastFrame += way;
    }

    public void GlideTo(float offset)
    {
        if (state == State.Held)
            return;

        goal = Clamped(offset);
        state = State.Springing;
    }

    /// <summary>Turns of the wheel add up while it glides. False when the content is at that end already.</summary>
    public bool Turn(float notches, float step)
    {
        float from = Clamped(Goal);
        if (notches > 0 ? from >= Range : from <= 0)
            return false;

        // A touch pad's fractions are saved up until they reach the next snapping place.
        float to = from + savedTurn + notches * (SnapStep > 0 ? SnapStep : step);
        savedTurn = Clamped(to) - Clamped(Snapped(to));
        GlideTo(Snapped(to));
        return true;
    }

    public void Stop()
    {
        Speed = 0;
        state = State.Resting;
    }

    public void Grab()
    {
        state = State.Held;
        Speed = 0;
        float beyond = Offset - Clamped(Offset);
        pull = pullAtLastFrame = Clamped(Offset) + beyond / Give / MathF.Max(.05f, 1 - MathF.Abs(beyond) / MathF.Max(1, ViewLength));
    }

    public void Pull(float distance)
    {
        pull = IsElastic ? pull + distance : Clamped(pull + distance);
        float beyond = (pull - Clamped(pull)) * Give;
        Offset = Clamped(pull) + beyond / (1 + MathF.Abs(beyond) / MathF.Max(1, ViewLength));
    }

    public void LetGo(float frameSeconds)
    {
        if (state != State.Held)
            return;

        if (pull != pullAtLastFrame)
            MeasureSpeed(frameSeconds);
        Speed = Offset == Clamped(Offset) ? Math.Clamp(Speed, -TopSpeed, TopSpeed) : 0;
        state = State.Flying;
        if (SnapStep > 0)
            GlideTo(Snapped(Offset + Speed / Friction / 2));
    }

    public void Advance(float seconds)
    {
        if (state is State.Resting or State.Flying && Offset != Clamped(Offset))
            GlideTo(Offset);

        if (state == State.Held)
            MeasureSpeed(seconds);
        else if (state == State.Flying)
            Fly(seconds);
        else if (state == State.Springing)
            Spring(seconds);

        if (!IsElastic && Offset != Clamped(Offset))
            JumpTo(Offset);
    }

    void MeasureSpeed(float seconds)
    {
        if (seconds > 0)
            Speed = float.Lerp(Speed, (pull - pullAtLastFrame) / seconds, 1 - MathF.Exp(-seconds / SpeedMemory));
        pullAtLastFrame = pull;
    }

    void Fly(float seconds)
    {
        float kept = MathF.Exp(-Friction * seconds);
        Offset += Speed * (1 - kept) / Friction;
        Speed *= kept;
        if (MathF.Abs(Speed) < RestingSpeed)
            Stop();
    }

    // The exact solution, so that a long frame cannot make it swing.
    void Spring(float seconds)
    {
        goal = Clamped(goal);
        float away = Offset - goal;
        float drive = Speed + Stiffness * away;
        float kept = MathF.Exp(-Stiffness * seconds);
        Offset = goal + (away + drive * seconds) * kept;
        Speed = (Speed - Stiffness * drive * seconds) * kept;
        if (MathF.Abs(Offset - goal) < .1f && MathF.Abs(Speed) < RestingSpeed)
            JumpTo(goal);
    }

    float Snapped(float offset)
    {
        if (SnapStep <= 0)
            return offset;

        float step = Clamped(MathF.Round(offset / SnapStep) * SnapStep);
        return Range - offset < MathF.Abs(step - offset) ? Range : step;
    }

    float Clamped(float offset) => Math.Clamp(offset, 0, Range);
}

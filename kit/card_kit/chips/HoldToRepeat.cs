namespace VELTO_KIT;

/// <summary>Takes a step for each click of its button, and step after step, ever faster, while the button is held.</summary>
public sealed class HoldToRepeat(Action step) : Component
{
    const float FirstSeconds = .4f, SlowestSeconds = .14f, FastestSeconds = .04f, Speedup = .88f;

    float untilStep = FirstSeconds;
    int steps;

    Pressable Button => (Pressable)Node;

    protected override void OnCreated() => Button.Clicked += () =>
    {
        // Letting go after a run of steps is not one more.
        if (steps == 0)
            step();
    };

    protected override void OnFrame()
    {
        if (!Button.IsPressed || !Button.IsUsable)
        {
            (untilStep, steps) = (FirstSeconds, 0);
            return;
        }
        if ((untilStep -= Clock.RealDelta) > 0)
            return;

        untilStep = MathF.Max(FastestSeconds, SlowestSeconds * MathF.Pow(Speedup, steps++));
        step();
    }
}

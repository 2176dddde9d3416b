namespace Tavo.Kit;

/// <summary>A clock for ornaments. It runs down once the pointer has lain still for a while, so that a game left alone can rest.</summary>
public sealed class Breeze : Component
{
    const float LastsSeconds = 10, DropsSeconds = 2;

    Vector2 pointer;
    float alone;

    /// <summary>From 1 down to 0.</summary>
    public float Strength => Math.Clamp(1 - (alone - LastsSeconds) / DropsSeconds, 0, 1);

    /// <summary>The seconds that it has blown.</summary>
    public float Time { get; private set; }

    protected override void OnFrame()
    {
        alone = Pointer.IsDown || Pointer.Position != pointer ? 0 : alone + Clock.Delta;
        pointer = Pointer.Position;
        Time += Strength * Clock.Delta;
    }
}

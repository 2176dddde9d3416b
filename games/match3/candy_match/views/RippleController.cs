namespace CandyMatch;

/// <summary>The shock of a blast: it sways the sweets to and from its centre, and dies away. Places are in cells.</summary>
sealed class RippleController : Component
{
    const float CellsPerWave = 3, WavesPerSecond = 5, Stillness = .2f;

    Vector2 centre;
    float Amount, Friction, seconds;

    /// <param name="amount">In canvas units.</param>
    /// <param name="friction">The share that is left after each frame.</param>
    public void SetRippleEffect(Vector2 position, float amount, float friction) =>
        (centre, Amount, Friction, seconds) = (position, amount, friction, 0);

    public Vector2 SwayAt(Vector2 place)
    {
        float distance = Vector2.Distance(place, centre);
        if (Amount < Stillness || distance == 0)
            return default;
        return (place - centre) / distance * Amount * MathF.Sin(MathF.Tau * (distance / CellsPerWave - seconds * WavesPerSecond));
    }

    protected override void OnFrame() => (Amount, seconds) = (Amount * Friction, seconds + Clock.Delta);
}

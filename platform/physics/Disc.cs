namespace Tavo.Platform;

/// <summary>A round piece on a <see cref="DiscTable"/>, in canvas units and seconds.</summary>
public class Disc(float radius, float mass = 1)
{
    public readonly float Radius = radius, Mass = mass;

    public Vector2 At, Speed;

    /// <summary>The table neither moves, slows nor hits a disc that is out of play.</summary>
    public bool InPlay = true;

    internal Vector2 before;

    /// <summary>Where to draw it: between its last two steps, since 50 steps meet 60 frames.</summary>
    public Vector2 Drawn => Vector2.Lerp(before, At, Clock.PhysicsShare);

    /// <summary>Lays it down at rest, without a way there.</summary>
    public void PutAt(Vector2 place) => (before, At, Speed) = (place, place, Vector2.Zero);
}

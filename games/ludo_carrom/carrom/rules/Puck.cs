namespace CARROM;

/// <summary>What the striker and the pieces share: they slide, and they can fall into a pocket.</summary>
public class Puck(float radius, float mass) : Disc(radius, mass)
{
    public bool mIsPot { get; private set; }

    /// <summary>In world units a second.</summary>
    public float WorldSpeed => Speed.Length() / Measures.WorldUnit;

    /// <summary>The square of <see cref="WorldSpeed"/>.</summary>
    public float GetVelocityMagnitude() => (Speed / Measures.WorldUnit).LengthSquared();

    public bool IsPhysicsEnabled() => InPlay;

    public void EnablePhysics() => (InPlay, Speed) = (true, Vector2.Zero);

    public void DisablePhysics() => (InPlay, Speed) = (false, Vector2.Zero);

    /// <summary>The force acts for one physics step.</summary>
    public void Flick(Vector2 direction, float force)
    {
        EnablePhysics();
        Speed = direction * (force * Clock.PhysicsStep * Measures.WorldUnit / Mass);
    }

    public void Fall()
    {
        mIsPot = true;
        DisablePhysics();
    }

    public void LeavePot() => mIsPot = false;
}

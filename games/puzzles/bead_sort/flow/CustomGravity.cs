namespace BeadSort;

/// <summary>A bead's own pull, in multiples of the space's gravity; none while it is disabled.</summary>
sealed class CustomGravity(Body3 body) : Component
{
    public const float globalGravity = -9.81f * 100;

    /// <summary>Any faster, and a coin would pass through another within one part of a step.</summary>
    const float FastestFall = 20;

    public float gravityScale
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = 1;

    /// <summary>For the space that the beads are in.</summary>
    public static Vector3 Pull => new(0, globalGravity * Clock.PhysicsStep, 0);

    public void TurnOn(float scale) => (Enabled, gravityScale) = (true, scale);

    protected override void OnEnabled() => Apply();

    protected override void OnDisabled() => Apply();

    protected override void OnPhysicsStep()
    {
        if (body.Speed is { Y: < -FastestFall } speed)
            body.Speed = speed with { Y = -FastestFall };
    }

    void Apply() => body.GravityScale = Enabled ? gravityScale : 0;
}

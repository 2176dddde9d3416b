/*
 * Waits for a spike, then removes itself and throws pooled coloured balls outwards from where it
 * was.
 */
namespace DropBalls;

/// <summary>Bursts into coloured balls on a spike.</summary>
sealed class DB_BigBall : Node3
{
    public const float Radius = .265f;

    /// <summary>
    /// One ball in the middle and a ring round it. The full circle ends where it began, so its last
    /// point is dropped.
    /// </summary>
    public static readonly Vector2[] BallPositions = [Vector2.Zero, .. Outlines.Arc(default, .2f, 0, 360, steps: 7).SkipLast(1)];

    public float ExplosionForce = 3;

    /// <summary>
    /// Under the name of a coloured ball it also colours grey ones and lights bombs that it
    /// touches.
    /// </summary>
    public DB_BigBall(DB_LevelManager levels, DB_GameManager game) : base(Names.ColoredBall)
    {
        Solids = Models.BigBall;
        AddComponent(Bodies.Loose(Radius, mass: 15)).Collided += collision =>
        {
            if (collision.Other.Name == Names.Spike)
                Burst(levels, game);
        };
    }

    protected override void OnStarted() => this.PunchScale(.2f, .3f);

    void Burst(DB_LevelManager levels, DB_GameManager game)
    {
        var centre = Position;
        Destroy();
        foreach (var offset in BallPositions)
            levels.GetColoredBall().Appear(centre + new Vector3(offset, 0)).Explode(ExplosionForce, centre, Radius);
        game.effects.Pop(centre);
        game.PlayBurstSfx();
    }
}

/*
 * Moves a star along its Rotation each unpaused frame and tests for contact after every short
 * step. A guard it meets dies and time slows, while an obstacle only stops it; both end in a spark
 * and the star's removal.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>A shuriken in flight. It ends at the first guard or obstacle.</summary>
sealed class WeaponSystem : Node
{
    public const float Radius = .1f;

    /// <summary>
    /// At speed 8 a frame of .1 seconds covers .8 units, flown as steps of .25, .25, .25 and .05.
    /// </summary>
    const float LongestStep = .25f, SpinDegreesPerSecond = 1000, SlowMotionSeconds = .15f;

    public float moveSpeed = 5;

    readonly WeaponManager thrower;
    readonly Picture body = Art.InWorld(Art.Shuriken);

    public WeaponSystem(WeaponManager thrower)
    {
        this.thrower = thrower;
        Children = [new Trail { Width = .12f, Seconds = .16f, Colour = Colour.White.WithAlpha(.8f) }, body];
    }

    protected override void OnFrame()
    {
        if (Game.isPaused)
            return;
        body.Rotation += SpinDegreesPerSecond * Clock.Delta;
        // In steps, so that a long frame does not carry it through a wall.
        for (float way = moveSpeed * Clock.Delta; way > 0 && IsAlive; way -= LongestStep)
            Fly(MathF.Min(way, LongestStep));
    }

    void Fly(float distance)
    {
        Position += MathHelpers.GetVectorFromAngle(Rotation) * distance;
        if (Level.Terrain.Touching(Position, Radius, Terrain.EnemyMask | Terrain.ObstacleMask) is not { } met)
            return;

        if (met.Owner is EnemyEntity guard)
        {
            guard.Die();
            // The thrower holds the pending end of the slow motion, so a second hit replaces the
            // first one's timer.
            thrower.SlowMotion(SlowMotionSeconds);
            Screens.SlashFlash();
            Audio.PlaySlashAudio();
        }
        Visuals.Spark(Position);
        // Also ends the stepping in OnFrame, which checks IsAlive before each step.
        Destroy();
    }
}

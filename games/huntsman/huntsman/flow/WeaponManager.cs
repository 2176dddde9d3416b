using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Throws shurikens while a guard stands in the line of fire. It turns apart from the player who carries it.</summary>
sealed class WeaponManager(Player player) : Node
{
    /// <summary>The room that a star needs to be sure of passing.</summary>
    public const float LaneWidth = 2 * (WeaponSystem.Radius + Jitter);

    const float SlowTimeScale = .1f, Jitter = .05f;

    public float shootFreq = .3f;
    public Vector2 hitboxSize = new(4.5f, .5f);
    public WeaponType currentWeaponType = WeaponType.Shuriken;
    public bool shouldShoot;

    readonly List<Hit2> hits = [];
    DelayedCall? slowMotionEnd;
    float nextShoot;

    public void StartToShoot(Vector2 direction)
    {
        shouldShoot = true;
        WorldRotation = MathHelpers.GetAngleFromVectorFloat(direction);
    }

    public void SlowMotion(float duration)
    {
        slowMotionEnd?.Cancel();
        Clock.TimeScale = SlowTimeScale;
        slowMotionEnd = After(duration, () => Clock.TimeScale = 1, realTime: true);
    }

    protected override void OnFrame()
    {
        if (Game.isPlayerDead || Game.isLevelComplete || Game.isPaused || !Game.gameStarted || GuardAhead() is not { } place)
        {
            shouldShoot = false;
            return;
        }
        if (!shouldShoot && Level.Terrain.IsClear(player.Position, place))
            StartToShoot(place - player.Position);
        if (shouldShoot && Clock.Time > nextShoot)
        {
            nextShoot = Clock.Time + shootFreq;
            ShootWeapon();
        }
    }

    Vector2? GuardAhead()
    {
        Level.Terrain.SweepForGuards(player.Position, WorldRotation, hitboxSize, hits);
        var facing = MathHelpers.GetVectorFromAngle(WorldRotation);
        // The box reaches behind him too, and a guard there must not hide the one ahead.
        foreach (var hit in hits)
        {
            if (Vector2.Dot(facing, hit.Shape.Position - player.Position) > 0)
                return hit.Shape.Position;
        }
        return null;
    }

    void ShootWeapon()
    {
        var place = player.Position + new Vector2(Chance.Range(-Jitter, Jitter), 0);
        Visuals.Add(new WeaponSystem(this) { Position = place, Rotation = WorldRotation, moveSpeed = PropsData.playerPrefab.StarSpeed });
        player.animationSystem.Attack();
        Audio.PlayWhooshAudio();
    }
}

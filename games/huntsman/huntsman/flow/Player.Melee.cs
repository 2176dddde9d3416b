/*
 * Lets a player without a weapon kill guards by touch. Strike, called on each frame of play,
 * sweeps his hitbox into a shared list, and KillEnemiesInsideHitBox starts a KillEnemy routine for
 * a living guard in it. That routine slows the clock for a moment, fells the guard, updates the
 * streak and dashes to where he stood.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

// Bare hands: whoever comes within reach falls.
sealed partial class Player
{
    const float KillTimeScale = .3f, KillRealSeconds = .15f, DashSeconds = .1f, StreakSeconds = 1;

    public Vector2 hitboxSize = new(.6f, .5f);
    public float killRate = .2f;

    readonly List<Hit2> eeInsideHitBox = [];
    float nextKill, lastKillTime;
    int killStreakCount;

    void Strike()
    {
        // Also at rest in a chase: a guard who is tapped while he stands on the player leaves no way to walk.
        if (isMoving || attacking)
            GetEnemiesInsideHitbox();
        KillEnemiesInsideHitBox();
    }

    void GetEnemiesInsideHitbox() => Level.Terrain.SweepForGuards(Position, Rotation, hitboxSize, eeInsideHitBox);

    void KillEnemiesInsideHitBox()
    {
        foreach (var hit in eeInsideHitBox)
        {
            // Setting nextKill at once also bars the other hits of this frame, so two guards in
            // reach fall one after the other, at least killRate apart.
            if (Clock.Time > nextKill && hit.Shape.Owner is EnemyEntity { isDead: false } guard)
            {
                nextKill = Clock.Time + killRate;
                StartRoutine(KillEnemy(guard));
            }
        }
    }

    IEnumerable<Wait> KillEnemy(EnemyEntity guard)
    {
        var body = bodyManager.currentPlayerBody;
        Clock.TimeScale = KillTimeScale;
        body.FlashBody();
        // Real seconds, since the slowed clock would stretch the pause: .15 at a scale of .3 would
        // last half a second.
        yield return Wait.RealSeconds(KillRealSeconds);

        body.ResetBodyColor();
        Clock.TimeScale = 1;
        // Read first: the fall of its last guard ends the lesson.
        var (wasTarget, isLesson) = (guard == targetEnemy, Game.isFirst);
        guard.Die();
        // Kills at 10, 10.8 and 12 seconds give streaks of 1, 2 and 1, because the last gap is
        // longer than a second.
        killStreakCount = Clock.Time - lastKillTime > StreakSeconds ? 1 : killStreakCount + 1;
        lastKillTime = Clock.Time;
        Camera.ShakeCamera(.1f, .5f);
        Audio.PlaySlashAudio();
        Screens.SlashFlash();
        if (!isLesson)
            Screens.ShowKillStreak(killStreakCount, guard.Position);
        // If the player died during the pause, the guard still falls but nobody dashes.
        if (Game.isPlayerDead)
            yield break;

        if (wasTarget)
            DropTarget();
        DashToPoint(guard.Position, continuePathAfterDash: !wasTarget);
        animationSystem.Attack();
    }

    void DashToPoint(Vector2 pos, bool continuePathAfterDash)
    {
        StopTweens();
        // On the very spot there is no direction to turn to.
        if (pos != Position)
            Face(pos, KillRealSeconds);
        // During a chase the Chase routine plans the next path itself, so the dash must not resume
        // the walk to the last tapped ground.
        bool walksOn = continuePathAfterDash && !attacking;
        moveTween = this.MoveTo(pos, DashSeconds).OnComplete(walksOn ? PrepareAndMoveAlongPath : OnMoveComplete);
    }
}

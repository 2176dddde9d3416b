/*
 * Moves a guard by a chain of tweens, each started when the one before completes: MoveToPosition
 * finds a path, OnPathComplete turns him, Move walks him, and LookAround turns him again and picks
 * the next point. The steps share moveTween and rotTween, and each stops both before it starts its
 * own, or two tweens would pull at him at once. CheckForEnemyClearence, called from OnFrame, can
 * break the chain by killing the walk, and WalkOn takes it up again.
 */
using static Huntsman2D.Managers;
using static Huntsman2D.Tweening;

namespace Huntsman2D;

// The round of a guard: a destination, a turn, a walk, a look around, and the next destination.
sealed partial class EnemyEntity
{
    const float RayOffset = Width / 2 + .2f, RayDistance = .1f;
    const float WanderBottom = -3, LookAhead = .05f, AlertPause = .2f, SearchSeconds = 10, SecondsFacingWall = .1f;

    /// <summary>Another guard stands in his way.</summary>
    public bool occludedByEnemy;

    Tween? moveTween, rotTween;
    EnemyEntity? frontEnemy;
    Vector2 targetPosition;
    float initialMoveSpeed, m_speed, nextFrontEnemyCheck, obstacleClearanceMeter;
    bool isWandering;

    Vector2 Facing => MathHelpers.GetVectorFromAngle(Rotation);

    /// <summary>Aiming ends the turn before his next walk; a player who vanishes in that frame leaves him standing.</summary>
    bool HasNothingToDo => isWandering && !occludedByEnemy && moveTween is not { IsAlive: true } && rotTween is not { IsAlive: true };

    public void MoveToPosition(Vector2 pos)
    {
        // Kept so that WalkOn can plan a new path to the same goal from where he stopped.
        targetPosition = pos;
        OnPathComplete(Level.Terrain.Graph.FindPath(Position, MathHelpers.RoundTransform(pos)));
    }

    void BeginWandering()
    {
        isWandering = true;
        // A guard already alarmed keeps the walk he is on; the flag alone lets OnFrame restart him
        // later.
        if (!isDead && enemyState == State.Idle)
            GetWalkablePointInsideRadius();
    }

    void GetWalkablePointInsideRadius()
    {
        var edge = Level.GetBoundaryOfLevel();
        MoveToPosition(MathHelpers.RoundTransform(new Vector2(Chance.Range(-edge.X, edge.X), Chance.Range(WanderBottom, edge.Y))));
    }

    void OnPathComplete(List<Vector2> p)
    {
        // The turn needs p[1] for its direction, so a shorter path ends in a look around.
        if (p.Count < 2)
        {
            LookAround();
            return;
        }
        StopTweens();
        float speed = enemyState == State.Alert ? kind.AlertTurn : kind.MarchTurn;
        rotTween = Paced(this.RotateTo(MathHelpers.GetAngleFromVectorFloat(p[1] - Position), speed)).OnComplete(() => Move(p));
    }

    void Move(List<Vector2> p)
    {
        StopTweens();
        moveTween = Paced(this.FollowPath(p, m_speed, facing: 0, lookAhead: LookAhead))
            .SetDelay(enemyState == State.Alert ? AlertPause : Chance.Value)
            .OnStart(animationSystem.Walk)
            .OnComplete(LookAround);
    }

    void LookAround()
    {
        // He can answer alarms again from here on.
        isBusy = false;
        obstacleClearanceMeter = 0;
        StopMovement();
        float heading = Chance.Range(15f, 25f) * (Chance.Range(0, 2) == 1 ? -1 : 1);
        rotTween = Paced(this.RotateTo(heading, Chance.Range(25, 50))).SetDelay(Chance.Range(.25f, 1));
        if (!Game.isFirst)
            rotTween.OnUpdate(_ => CheckForObstacleClearanceInFront()).OnComplete(GetWalkablePointInsideRadius);
        // Tested only as a look around begins, so a search can outlast SearchSeconds until his
        // current walk ends.
        if (Clock.Time - playerLostTimer > SearchSeconds)
            MoveToIdleState();
    }

    /// <summary>He does not stare at a wall.</summary>
    void CheckForObstacleClearanceInFront()
    {
        // One clear frame resets the meter. At .03 s a frame, the fourth blocked frame in a row
        // brings it to .12 and sends him elsewhere before the turn is done.
        obstacleClearanceMeter = Level.Terrain.IsBlocked(Position, Facing, 1) ? obstacleClearanceMeter + Clock.Delta : 0;
        if (obstacleClearanceMeter > SecondsFacingWall)
            GetWalkablePointInsideRadius();
    }

    void CheckForEnemyClearence()
    {
        if (Clock.Time < nextFrontEnemyCheck)
            return;
        // The ray starts .5 from his centre, beyond the corners of his own .6 box, so it cannot
        // hit himself.
        if (Level.Terrain.Shapes.Ray(Position + Facing * RayOffset, Facing, RayDistance, Terrain.EnemyMask) is not { } hit)
        {
            if (occludedByEnemy)
                WalkOn();
            return;
        }

        frontEnemy ??= (EnemyEntity)hit.Shape.Owner!;
        if (frontEnemy.occludedByEnemy)
        {
            // Two who wait for each other: this one pushes past.
            WalkOn();
            // The other guard is still in front in the next frame; without this second of grace he
            // would plan his path anew every frame.
            nextFrontEnemyCheck = Clock.Time + 1;
        }
        else if (!occludedByEnemy)
        {
            // Being busy keeps alarms from setting him walking into the guard ahead.
            occludedByEnemy = isBusy = true;
            KillTween(moveTween);
            animationSystem.Idle();
        }
    }

    void WalkOn()
    {
        MoveToPosition(targetPosition);
        frontEnemy = null;
        occludedByEnemy = isBusy = false;
    }

    void StopMovement()
    {
        StopTweens();
        animationSystem.Idle();
    }

    void StopTweens()
    {
        KillTween(moveTween);
        KillTween(rotTween);
    }

    /// <summary>At an even pace, with the time read as a speed; and waiting, if he is paused.</summary>
    Tween Paced(Tween tween)
    {
        tween.BySpeed().SetEase(Ease.Linear);
        // OnUnpause wakes only moveTween and rotTween, so a tween made here must be stored in one
        // of them.
        return isPaused ? tween.Paused() : tween;
    }
}

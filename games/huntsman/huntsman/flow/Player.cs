/*
 * Turns taps into walking and chasing. A tap on the ground drops the target and walks a path from
 * the terrain's graph; a tap on a guard starts the Chase routine, which plans anew at short
 * intervals through CloseIn. Both end in Move, whose tween carries the player while OnFrame
 * shortens the drawn route and, without a weapon, calls Strike. The fields isMoving, attacking and
 * targetEnemy hold the state between these steps, and OnMoveComplete is the common way back to
 * rest.
 */
using static Huntsman2D.Managers;
using static Huntsman2D.Tweening;

namespace Huntsman2D;

/// <summary>The hunter: he walks where the ground is tapped, and chases a guard who is.</summary>
sealed partial class Player : Node
{
    const float ChaseInterval = .1f, ShortestWalk = .25f, TurnSeconds = .25f;

    /// <summary>A thrower stops this far from his guard: standing on him, he would have nobody ahead to throw at.</summary>
    const float ThrowingDistance = 3;

    /// <summary>
    /// Tried in this order when he has to turn from a wall; the first free one wins.
    /// </summary>
    static readonly float[] FreeHeadings = [90, -90, 180, 0];

    public readonly PlayerHealthSystem playerHealthSystem;
    public readonly PlayerBodyManager bodyManager;
    public readonly WeaponManager weaponManager;
    public readonly AvatarAnimationSystem animationSystem;
    public float moveSpeed = 10, rayLength = 1;

    /// <summary>How far along his way he looks, in hundredths of it.</summary>
    public float rotationDuration = 20;

    public bool isMoving, attacking;
    public EnemyEntity? targetEnemy;

    /// <summary>
    /// Read while the player is being constructed, so the LevelManager and its yard must exist by
    /// then.
    /// </summary>
    readonly RouteView route = Level.Yard.Route;
    Tween? moveTween, rotTween;
    Routine? followTargetRoutine;

    public Player()
    {
        var body = Add(new PlayerBody());
        animationSystem = new AvatarAnimationSystem(body);
        playerHealthSystem = AddComponent(new PlayerHealthSystem(body));
        // Made before bodyManager, which takes it as an argument.
        weaponManager = Add(new WeaponManager(this));
        bodyManager = Add(new PlayerBodyManager(body, weaponManager));
    }

    /// <param name="endsAtPoint">Goes to the very point, not to the middle of its cell.</param>
    /// <returns>False when he stands there already.</returns>
    public bool FindPathAndMove(Vector2 targetPos, bool endsAtPoint = false)
    {
        var path = Level.Terrain.Graph.FindPath(Position, targetPos, endsAtPoint);
        // Measured to the end of the path, not to targetPos, as the path may end in the middle of
        // a cell. On false the present walk is left as it is.
        if (Vector2.Distance(path[^1], Position) < ShortestWalk)
            return false;

        route.DrawPath(path);
        Move(path);
        return true;
    }

    public void StopMovement()
    {
        // Without this check a player at rest would lose his route target and might be turned by
        // OnMoveComplete.
        if (!isMoving)
            return;
        OnMoveComplete();
        route.Target = null;
    }

    protected override void OnStarted()
    {
        // Other parts, such as the power-up and the lesson, reach the player through Game.player,
        // which is null until here.
        Game.player = this;
        Camera.target = this;
        Controls.onClickGround += OnClickGround;
        Controls.onClickEnemy += OnClickEnemy;
        Game.onPlayerDeath += OnDeath;
        Game.onPause += OnPause;
        Game.onUnPause += OnUnpause;
        Game.onLevelComplete += OnLevelComplete;
        Level.onLevelStart += OnGameStartPlayer;
    }

    protected override void OnFrame()
    {
        if (Game.isPlayerDead || Game.isPaused)
            return;
        if (isMoving)
            OnMoveUpdate();
        if (weaponManager.currentWeaponType == WeaponType.None)
            Strike();
    }

    void OnClickGround()
    {
        // Clearing attacking also ends a running Chase at its next check.
        DropTarget();
        PrepareAndMoveAlongPath();
    }

    void PrepareAndMoveAlongPath()
    {
        // Comes here from a tap and from the end of a dash. If he may not walk, or is there
        // already, he comes to rest properly instead of keeping a stale route.
        if (Game.isPaused || Game.isLevelComplete || !FindPathAndMove(Controls.clickPosition))
            OnMoveComplete();
    }

    void OnClickEnemy(EnemyEntity enemyEntity)
    {
        if (Game.isPaused || enemyEntity == targetEnemy)
            return;
        (attacking, route.Target, targetEnemy) = (true, enemyEntity, enemyEntity);
        // Must stop before the new chase begins: the old loop would see attacking set again and go
        // on after the old guard, or clear the new target as it ends.
        followTargetRoutine?.Stop();
        followTargetRoutine = StartRoutine(Chase(enemyEntity));
    }

    IEnumerable<Wait> Chase(EnemyEntity guard)
    {
        while (attacking && !guard.isDead)
        {
            // A pause skips the step but keeps the chase alive, so it goes on afterwards.
            if (!Game.isPaused)
                CloseIn(guard.Position);
            yield return Wait.Seconds(ChaseInterval);
        }
        DropTarget();
    }

    /// <summary>
    /// Called about every tenth of a second in a chase. With shuriken, 2.5 away and a free lane, he
    /// stands and throws; with a wall between, or from 4 away, he walks on towards the guard.
    /// </summary>
    void CloseIn(Vector2 place)
    {
        bool canThrow = weaponManager.currentWeaponType == WeaponType.Shuriken
            && Vector2.Distance(Position, place) < ThrowingDistance
            && Level.Terrain.HasLane(Position, place, WeaponManager.LaneWidth);
        if (!canThrow)
        {
            FindPathAndMove(place, endsAtPoint: true);
            return;
        }
        // Comes before Face, because it stops the tweens and may start a turn of its own, which
        // Face then replaces.
        if (isMoving)
            OnMoveComplete();
        Face(place, ChaseInterval);
        // His eyes aim only at the nearest guard, who may be another one behind a wall.
        weaponManager.StartToShoot(place - Position);
    }

    /// <summary>
    /// The flag, the mark on the route and the target belong together and are cleared as one.
    /// </summary>
    void DropTarget() => (attacking, route.Target, targetEnemy) = (false, null, null);

    void Move(List<Vector2> pathVector)
    {
        // A former walk or turn would pull against the new path.
        StopTweens();
        moveTween = this.FollowPath(pathVector, moveSpeed, facing: 0, lookAhead: rotationDuration / 100)
            .BySpeed()
            .SetEase(Ease.Linear)
            .OnComplete(OnMoveComplete);
        OnMoveStart();
    }

    void OnMoveStart()
    {
        isMoving = true;
        animationSystem.Walk();
    }

    void OnMoveUpdate() => route.Shorten(Position);

    void OnMoveComplete()
    {
        isMoving = false;
        animationSystem.Idle();
        // Must come before FixRotationOnMoveComplete, or it would kill the turn that method
        // starts.
        StopTweens();
        route.Clear();
        FixRotationOnMoveComplete();
    }

    /// <summary>He does not stand facing a wall.</summary>
    void FixRotationOnMoveComplete()
    {
        // If all four headings are blocked, FindIndex gives -1 and he keeps his rotation. With 90
        // blocked and -90 free he turns to -90.
        if ((FacesWall(Rotation) || Rotation == 45) && Array.FindIndex(FreeHeadings, heading => !FacesWall(heading)) is >= 0 and var free)
            rotTween = this.RotateTo(FreeHeadings[free], TurnSeconds);

        bool FacesWall(float heading) => Level.Terrain.IsBlocked(Position, MathHelpers.GetVectorFromAngle(heading), rayLength);
    }

    void Face(Vector2 place, float seconds)
    {
        KillTween(rotTween);
        rotTween = this.RotateTo(MathHelpers.GetAngleFromVectorFloat(place - Position), seconds);
    }

    void StopTweens()
    {
        KillTween(moveTween);
        KillTween(rotTween);
    }

    void OnGameStartPlayer() => Visuals.Wave(Position, Colour.White, radius: 1.3f);

    void OnLevelComplete() => OnMoveComplete();

    void OnDeath()
    {
        // Does not go through OnMoveComplete, which would set him idle and could start a turn.
        isMoving = false;
        DropTarget();
        StopTweens();
        route.Clear();
        Level.Yard.Stain(Position, ShopData.Shared.Selected.Suit, scale: 1);
    }

    void OnPause()
    {
        animationSystem.OnPause();
        // Tweens are paused, not killed, so OnUnpause resumes the walk from the same spot.
        moveTween?.Pause();
        rotTween?.Pause();
    }

    void OnUnpause()
    {
        animationSystem.OnUnpause();
        moveTween?.Play();
        rotTween?.Play();
    }
}

/*
 * Drives a guard by enemyState, which his FieldOfView sets in the late frame and OnFrame acts on
 * in the next. Attacking aims and shoots; Alert with isShooting still set means that the player
 * has just slipped away; otherwise a guard with no tween running looks around. Alarms arrive from
 * EnemyManager, which calls MoveToAlertState and then MoveToPosition. OnStarted enters him in the
 * manager's list, and Die takes him out of it through OnEnemyDeath, except when Game.isFirst is
 * set.
 */
using static Huntsman2D.Managers;
using static Huntsman2D.Tweening;

namespace Huntsman2D;

/// <summary>A guard. He wanders until he sees the player, shoots while he does, and searches when he has lost him.</summary>
sealed partial class EnemyEntity : Node
{
    const float Width = .6f, StartDelay = .6f, AimDegreesPerSecond = 60, CoinDelay = .25f;

    public readonly EnemyType enemyType;
    public readonly EnemyBody enemyBody;
    public readonly FieldOfView fovSystem;
    public readonly Box2 boxCol;

    /// <summary>Off for the lesson's guards, who neither wander nor see.</summary>
    public bool activeOnStart = true;

    public State enemyState;
    public bool isDead, isPaused, isShooting, isLookingForPlayer;

    /// <summary>He is answering an alarm or waiting behind another guard, and ignores further alarms.</summary>
    public bool isBusy;

    public int enemyIndex;
    public float awarenessRadius = 3, fireRate = 1, initialShootDelay = .5f;
    public Action? onEnemyDeath;

    readonly GuardKind kind;
    readonly AvatarAnimationSystem animationSystem;
    readonly AlertMark alertSymbolSR = new();
    /// <summary>
    /// Both are moments on Clock.Time, not countdowns: he may shoot once nextFire has passed, and
    /// LookAround measures the search from playerLostTimer.
    /// </summary>
    float nextFire, playerLostTimer;

    public EnemyEntity(EnemyType type)
    {
        (enemyType, kind) = (type, PropsData.enemyPrefabs[(int)type]);
        // Owner leads from a shape that a ray or a tap has hit back to the guard.
        boxCol = new Box2(new(Width)) { Follows = this, Owner = this, Layer = Terrain.EnemyLayer };
        enemyBody = Add(new EnemyBody(type));
        Add(alertSymbolSR);
        animationSystem = new AvatarAnimationSystem(enemyBody);
        fovSystem = AddComponent(new FieldOfView(FieldOfView.Category.Enemy, kind.ViewRadius, kind.ViewAngle));
    }

    public enum State { Idle, Alert, Attacking }

    public void InitializeEnemy()
    {
        if (activeOnStart)
            After(StartDelay, BeginWandering);
    }

    /// <summary>
    /// Call this before MoveToPosition, which reads the state to choose the turning speed; the walk
    /// after it uses the m_speed drawn here.
    /// </summary>
    public void MoveToAlertState()
    {
        (enemyState, isShooting, isLookingForPlayer) = (State.Alert, false, true);
        m_speed = Chance.Range(kind.AlertSpeed.X, kind.AlertSpeed.Y);
        playerLostTimer = Clock.Time;
        animationSystem.IncreaseWalkAniamtionSpeed();
        alertSymbolSR.Show("?", Ramp.Gold, punch: .05f);
    }

    public void Die()
    {
        // A second blow must not pay the coins or lower the count of the living again.
        if (isDead)
            return;
        isDead = true;
        StopTweens();
        Active = false;
        Level.Yard.Stain(Position, enemyBody.Turban, Chance.Range(.9f, 1.3f));
        if (!Game.isFirst)
            Enemies.AlertEnemiesInRadius(Position, this);
        Visuals.Slash(Position, enemyBody.Turban);

        // They count before the last guard's death ends the level.
        Coins.SpawnCoins(Position, kind.Coins, getCollected: true, CoinDelay);
        if (!Game.isFirst)
            Enemies.OnEnemyDeath(this);
        // Runs last, when the coins are counted and the manager has dealt with the death.
        Log.Contain(onEnemyDeath);
    }

    public void OnPause()
    {
        isPaused = true;
        animationSystem.OnPause();
        moveTween?.Pause();
        rotTween?.Pause();
    }

    public void OnUnpause()
    {
        // A pause that ends during a freeze leaves him still, so isFrozen must be cleared before
        // the call that is meant to wake him.
        if (Enemies.isFrozen)
            return;
        isPaused = false;
        moveTween?.Play();
        rotTween?.Play();
        animationSystem.OnUnpause();
        if (isLookingForPlayer)
            animationSystem.IncreaseWalkAniamtionSpeed();
    }

    protected override void OnStarted()
    {
        Level.Terrain.Shapes.Add(boxCol);
        // Only a made level with an entry for his type replaces the default radius of 3 and the
        // view angle of his kind.
        if (Game.isProcedural && !Game.isFirst && Level.levelScaleData.levelData?[enemyType] is { } difficulty)
            (awarenessRadius, fovSystem.Cone.viewAngle) = (difficulty.awarnessRadius, difficulty.fov);
        enemyIndex = Enemies.AddEnemy(this);
        // The first draw is kept so that MoveToIdleState can undo the alert speed.
        initialMoveSpeed = m_speed = Chance.Range(kind.MarchSpeed.X, kind.MarchSpeed.Y);
        if (Game.isFirst)
            return;
        Game.onPause += OnPause;
        Game.onUnPause += OnUnpause;
    }

    protected override void OnFrame()
    {
        if (isDead || isPaused)
            return;
        CheckForEnemyClearence();
        // His eyes change Attacking to Alert but leave isShooting set. MoveToAlertState clears it,
        // so this branch runs once for each loss.
        if (enemyState == State.Alert && isShooting)
        {
            MoveToAlertState();
            JustLostPlayer();
        }

        if (enemyState == State.Attacking)
            GetReadyToShoot();
        else if (HasNothingToDo)
            LookAround();
    }

    void MoveToIdleState()
    {
        (enemyState, isLookingForPlayer, m_speed) = (State.Idle, false, initialMoveSpeed);
        animationSystem.DecreaseWalkAnimationSpeed();
        alertSymbolSR.Hide();
    }

    void JustLostPlayer()
    {
        isBusy = false;
        playerLostTimer = Clock.Time;
        // He heads for where the player is now, a frame after losing sight of him, and leaves the
        // place with the manager.
        MoveToPosition(Enemies.lastKnowPlayerPosition = Game.player!.Position);
    }

    void GetReadyToShoot()
    {
        if (Game.isPlayerDead || Game.isPaused)
            return;
        if (!isShooting)
        {
            if (Clock.Time > nextFire)
            {
                Audio.PlayReloadAudio();
                StopMovement();
            }
            alertSymbolSR.Show("!", Ramp.Red, punch: .2f);
            // With the default delay of .5 the shot comes .25 s after this frame, which gives the
            // player a moment to get away.
            nextFire = Clock.Time + initialShootDelay / 2;
        }

        isShooting = true;
        if (Clock.Time > nextFire)
            Shoot();

        // A look around, or the alarm of his own shot, may have begun a turn. Left alive, it would
        // fight the aiming below, and its end would start a walk.
        KillTween(rotTween);
        float most = AimDegreesPerSecond * Clock.Delta;
        // At 60 degrees a second a frame of .02 s turns him by 1.2 at most; a smaller remainder is
        // taken whole, so he does not swing past the player.
        Rotation += Math.Clamp(MathHelpers.TurnTowards(Rotation, Game.player!.Position - Position), -most, most);
    }

    void Shoot()
    {
        Enemies.AlertEnemiesInRadius(Position, null);
        nextFire = Clock.Time + fireRate;
        animationSystem.Shoot();
        Visuals.Shot(enemyBody.SpearTip, Game.player!.Position);
        Game.player.playerHealthSystem.TakeDamage(this);
        Audio.PlayShotgunAudio();
        Screens.DamageFlash();
    }
}

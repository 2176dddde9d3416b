/*
 * Runs the camera in two phases that share cam.Centre. At first it widens the view and pans
 * towards the top of the level; the level start event kills that pan, eases the half height back
 * to the stored one and sets followPlayer. From then on each late frame eases the centre towards
 * the target. When Game.isFirst is set, following begins at once and the pan is skipped.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Pans up the level before play; then follows the player, leaning towards the nearest guard.</summary>
sealed class CameraController(World cam) : Singleton<CameraController>
{
    const float StartWidening = .6f, LeanReach = 5, Lean = 1.25f, Lowest = -.5f, BelowTop = 3.5f, PanBelowTop = 4;
    const int ShakesPerSecond = 20;

    public bool closestEnemyOffset = true;
    public float smoothness = 3;
    public Vector2 boundaryOffset = new(2, 0);
    public Node? target;
    public EnemyEntity? closestEnemy;

    bool followPlayer;
    float originalOrthoSize;
    Tween? shakeTween, moveTween;

    public void FollowPlayer() => followPlayer = true;

    public void ShakeCamera(float duration, float strenght)
    {
        shakeTween?.Kill();
        shakeTween = cam.Shake(new(strenght * Screen.UnitsPerWorld / 2), duration, ShakesPerSecond).InRealTime();
    }

    protected override void OnStarted()
    {
        Game.onPlayerDeath += Zoom;
        if (Game.isFirst)
        {
            FollowPlayer();
            return;
        }

        originalOrthoSize = cam.HalfHeight;
        cam.HalfHeight += StartWidening;
        var top = cam.Centre with { Y = Level.GetBoundaryOfLevel().Y - PanBelowTop };
        if (!Game.isTesting)
            moveTween = this.TweenValue(() => cam.Centre, centre => cam.Centre = centre, top, Game.gameStarted ? .8f : 5);
        Level.onLevelStart += OnGameStart;
        Level.onLevelStart += SetupInitialCameraPosition;
    }

    protected override void OnLateFrame()
    {
        if (!followPlayer || target == null)
            return;

        var targetPosition = target.Position;
        // Stored even when leaning is off, because FieldOfView aims the player's weapon at this
        // guard.
        closestEnemy = Enemies.GetClosestEnemy(Game.player!.Position);
        // With no guard the difference is null and the pattern fails. Zero length is left out
        // because normalising it gives NaN.
        if (closestEnemyOffset && closestEnemy?.Position - targetPosition is { } way && way.Length() is > 0 and < LeanReach)
            targetPosition += Vector2.Normalize(way) * Lean;

        var edge = Level.GetBoundaryOfLevel();
        // Max keeps the clamp's lower limit from passing its upper one on a narrow level: an edge
        // of 6 allows -4 to 4, an edge of 1.5 pins X to 0.
        var most = new Vector2(MathF.Max(0, edge.X - boundaryOffset.X), edge.Y - BelowTop);
        targetPosition = Vector2.Clamp(targetPosition, new(-most.X, Lowest), most);
        // The cap stops a long frame from overshooting. At smoothness 3 a frame of .02 s closes 6%
        // of the gap.
        cam.Centre = Vector2.Lerp(cam.Centre, targetPosition, MathF.Min(1, smoothness * Clock.Delta));
    }

    void OnGameStart() => ZoomTo(originalOrthoSize, 1);

    void SetupInitialCameraPosition()
    {
        moveTween?.Kill();
        FollowPlayer();
    }

    void Zoom() => ZoomTo(cam.HalfHeight - 1, .5f);

    void ZoomTo(float halfHeight, float seconds) =>
        this.TweenValue(() => cam.HalfHeight, size => cam.HalfHeight = size, halfHeight, seconds);
}

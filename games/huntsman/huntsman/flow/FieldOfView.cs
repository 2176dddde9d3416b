/*
 * Keeps a view cone on its node and turns what the cone notices into action. Each late frame moves
 * the cone, then either sets a guard's enemyState, which his own OnFrame acts on, or tells the
 * player's weapon to shoot or hold, and last picks the colour of the drawn cone from the outcome.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>The eyes of a guard, who looks for the player, or of the player, whose weapon aims at the nearest guard.</summary>
sealed class FieldOfView(FieldOfView.Category fovCategory, float viewRadius, float viewAngle) : Component
{
    static readonly Colour idleColor = Colour.Hex(0xFFD93B), searchingColor = Colour.Hex(0xFF8A2A), foundColor = Colour.Hex(0xF2303E);
    static readonly Colour FrozenColour = Ramp.Pane.Base.WithAlpha(.45f), PlayerColour = Colour.White.WithAlpha(.13f);

    ConeView? view;

    public enum Category { Enemy, Player }

    /// <summary>
    /// Reads Level.Terrain on creation, so the level must have its terrain before a guard or the
    /// player is made.
    /// </summary>
    public ViewCone Cone { get; } = new(Level.Terrain) { viewRadius = viewRadius, viewAngle = viewAngle };

    protected override void OnEnabled() => view = Level.Yard.Cones.Add(new ConeView(Cone) { Colour = Colour.Clear });

    protected override void OnDisabled() => view?.Destroy();

    protected override void OnLateFrame()
    {
        (Cone.position, Cone.heading) = (Node.Position, Node.Rotation);
        if (fovCategory == Category.Enemy)
            LookForPlayer((EnemyEntity)Node);
        else
            LookForEnemy(((Player)Node).weaponManager);
        SetMaterialProperty();
    }

    /// <summary>
    /// The order matters: a freeze hides the colours of attack and search.
    /// </summary>
    void SetMaterialProperty() => view!.Colour = Node switch
    {
        Player => PlayerColour,
        _ when Enemies.isFrozen => FrozenColour,
        EnemyEntity { enemyState: EnemyEntity.State.Attacking } => foundColor,
        EnemyEntity { enemyState: EnemyEntity.State.Alert } => searchingColor,
        _ => idleColor,
    };

    void LookForPlayer(EnemyEntity guard)
    {
        if (!guard.activeOnStart || guard.isPaused || Game.player is not { } player)
            return;
        // Sight overrides any state, but losing it counts only for a guard who was shooting. One
        // who is searching or idle keeps his state.
        if (Cone.NoticesPlayer(player.Position))
            guard.enemyState = EnemyEntity.State.Attacking;
        else if (guard.isShooting)
            guard.enemyState = EnemyEntity.State.Alert;
    }

    void LookForEnemy(WeaponManager weapon)
    {
        // Only the guard that the camera found nearest is tested, so one farther off is not shot
        // at, even inside the cone, while a nearer one stands outside it.
        if (!Game.isLevelComplete && Camera.closestEnemy is { } guard && Cone.NoticesGuard(guard.Position))
            weapon.StartToShoot(guard.Position - Node.Position);
        else
            weapon.shouldShoot = false;
    }
}

/*
 * Lies in the level until the player comes within Reach, then has PowerManager freeze the guards
 * and switches itself off.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

sealed class PowerUpItem : Node
{
    const float Reach = .55f;

    public PowerCategory powerCategory = PowerCategory.Freeze;

    public enum PowerCategory { Freeze }

    protected override void OnStarted()
    {
        PowerManager.Instance!.powerUpTransform = this;
        Add(Art.InWorld(Art.Freeze, scale: 1.15f)).PunchScale(.14f, 1.1f).SetLoops(Tween.Forever);
    }

    protected override void OnFrame()
    {
        // The distance is checked last, once there is a living player and the game is running.
        if (Game.isPlayerDead || Game.isPaused || Game.player is not { } player || Vector2.Distance(player.Position, Position) > Reach)
            return;
        Log.Info("PowerPickup");
        PowerManager.Instance!.FreezeEnemies();
        // Switched off, it cannot be picked up a second time.
        Active = false;
    }
}

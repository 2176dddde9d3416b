/*
 * Freezes the guards and thaws them again. FreezeEnemies, called by the picked-up item, pauses
 * each guard and hands UnFreezeEnemies to the player's timer, which calls it when the time is up.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>The power-up that freezes every guard for a while.</summary>
sealed class PowerManager : Singleton<PowerManager>
{
    const float FrozenMusicPitch = .8f;

    public PowerUpItem? powerUpTransform;
    public float powerupDuration = 10;

    public void FreezeEnemies()
    {
        Indicators.HidePowerUpIndicator();
        Audio.PlayFreezeAudio();
        // Needs Game.player to be set, as the timer hangs on his body manager.
        Game.player!.bodyManager.StartTimer(powerupDuration, UnFreezeEnemies);
        Visuals.Frost(Game.player.Position, radius: 5);
        (Audio.bgMusicSrc.Pitch, Enemies.isFrozen) = (FrozenMusicPitch, true);
        foreach (var guard in Enemies.enemyEntities)
        {
            guard.OnPause();
            guard.enemyBody.SetMaterial(EnemyBody.Frozen);
        }
    }

    /// <summary>
    /// Has to undo each lasting change of FreezeEnemies: the music's pitch, the flag, the guards'
    /// pause and their material.
    /// </summary>
    public void UnFreezeEnemies()
    {
        Visuals.Frost(Game.player!.Position, radius: 1.5f);
        (Audio.bgMusicSrc.Pitch, Enemies.isFrozen) = (1, false);
        foreach (var guard in Enemies.enemyEntities)
        {
            guard.OnUnpause();
            guard.enemyBody.ResetMaterial();
        }
    }
}

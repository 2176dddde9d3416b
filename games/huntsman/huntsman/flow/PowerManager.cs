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
        Game.player!.bodyManager.StartTimer(powerupDuration, UnFreezeEnemies);
        SetFrozen(true);
    }

    public void UnFreezeEnemies() => SetFrozen(false);

    static void SetFrozen(bool frozen)
    {
        Audio.bgMusicSrc.Pitch = frozen ? FrozenMusicPitch : 1;
        Visuals.Frost(Game.player!.Position, radius: frozen ? 5 : 1.5f);
        Enemies.isFrozen = frozen;
        foreach (var guard in Enemies.enemyEntities)
        {
            guard.enemyBody.IsFrozen = frozen;
            if (frozen)
                guard.OnPause();
            else
                guard.OnUnpause();
        }
    }
}

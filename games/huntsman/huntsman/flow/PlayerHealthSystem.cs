/*
 * Counts the player's health down with each hit and plays out his death or his win. TakeDamage
 * ends in Death at zero; OnLevelComplete answers the game's event, and the lesson calls it
 * directly.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

sealed class PlayerHealthSystem(PlayerBody bodyVisual) : Component
{
    const int SpilledCoins = 20;

    public int playerHealthMax = 5, currentHealth;

    public void TakeDamage(EnemyEntity enemyEntity)
    {
        // A hit after death is ignored, so Death runs once.
        if (currentHealth <= 0)
            return;
        if (--currentHealth > 0)
        {
            // With 5 in all, the first hit gives .2 and the fourth .8; the fifth kills. The cast
            // avoids integer division, which would give 1 at once.
            bodyVisual.Hurt = 1 - (float)currentHealth / playerHealthMax;
            Camera.ShakeCamera(.05f, .08f);
            return;
        }
        Camera.ShakeCamera(.3f, .3f);
        Camera.target = enemyEntity;
        Death();
    }

    public void OnLevelComplete()
    {
        Game.isLevelComplete = true;
        Visuals.Celebrate(Node.Position);
        Audio.PlayOnLevelEndAudio(isDead: false);
    }

    protected override void OnCreated() => currentHealth = playerHealthMax;

    protected override void OnStarted() => Game.onLevelComplete += OnLevelComplete;

    void Death()
    {
        Log.Contain(Game.onPlayerDeath);
        Visuals.KnockOut(Node.Position);
        bodyVisual.Active = false;
        Coins.SpawnCoins(Node.Position, SpilledCoins, getCollected: false, initialDelay: 0);
        Audio.PlayOnLevelEndAudio(isDead: true);
        Audio.Vibrate();
    }
}

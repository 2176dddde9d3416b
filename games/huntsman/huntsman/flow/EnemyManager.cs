/*
 * Holds the list of living guards that the camera, the alarms and the level's end rely on. Guards
 * add themselves as they start, OnGameStart sets them wandering, and each death passes through
 * OnEnemyDeath, which shortens the list, lowers enemyAlive and wins the level at zero.
 * OnLevelGenerate empties the list for the next level.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Keeps the guards of the level, passes alarms between them and ends the level with the last of them.</summary>
sealed class EnemyManager : Singleton<EnemyManager>
{
    public readonly List<EnemyEntity> enemyEntities = [];
    public Vector2 lastKnowPlayerPosition;
    public int enemyAlive;
    public bool isFrozen;

    /// <summary>
    /// The index is the guard's place at the time of adding; later removals shift the list but not
    /// the number he keeps.
    /// </summary>
    public int AddEnemy(EnemyEntity enemyEntity)
    {
        enemyEntities.Add(enemyEntity);
        return enemyEntities.Count - 1;
    }

    public void InitializeEnemies()
    {
        // Taken from the level, not from the length of the list, so the two must agree for the
        // level to end with its last guard.
        enemyAlive = Level.enemyCount;
        Screens.UpdateEnemyCountUI();
    }

    public void OnEnemyDeath(EnemyEntity ee)
    {
        Forget(ee);
        Screens.UpdateEnemyCountUI();
        Indicators.RemoveIndicator();
        if (enemyAlive < 1)
            Game.OnLevelEnd(isDead: false);
    }

    public void Forget(EnemyEntity guard)
    {
        enemyEntities.Remove(guard);
        enemyAlive--;
    }

    public List<EnemyEntity> GetEnemiesInRadius(Vector2 pos) =>
        enemyEntities.FindAll(guard => Vector2.Distance(guard.Position, pos) < guard.awarenessRadius);

    /// <param name="enemyEntity">The guard who fell, whom only those nearby notice; none for a shot, which all hear.</param>
    public void AlertEnemiesInRadius(Vector2 pos, EnemyEntity? enemyEntity)
    {
        // For a shot this walks the live list, so nothing called in the loop may add or remove a
        // guard.
        foreach (var guard in enemyEntity == null ? enemyEntities : GetEnemiesInRadius(pos))
        {
            if (guard == enemyEntity || guard.isBusy || guard.isPaused)
                continue;
            // Set before the move: if no path is found, MoveToPosition goes straight to
            // LookAround, which clears the flag. Set afterwards, it would leave him deaf to
            // alarms.
            guard.isBusy = true;
            guard.MoveToAlertState();
            guard.MoveToPosition(MathHelpers.GetRandomPositionAround(pos, Level.levelSize, Chance.Source));
        }
    }

    /// <summary>
    /// Squared distances give the same order without a root. The result is null when no guard
    /// lives.
    /// </summary>
    public EnemyEntity? GetClosestEnemy(Vector2 pos)
    {
        EnemyEntity? closest = null;
        float least = float.PositiveInfinity;
        foreach (var guard in enemyEntities)
        {
            if (!guard.isDead && Vector2.DistanceSquared(guard.Position, pos) is var distance && distance < least)
                (closest, least) = (guard, distance);
        }
        return closest;
    }

    public void SetNodePenalty(Vector2 pos, float penalty) => Level.Terrain.Graph.SetPenalty(pos, penalty);

    /// <summary>Guards reserve no destinations.</summary>
    public void SetTargetMarchPointForEnemey(int index, Vector2 targetPos)
    {
    }

    public bool CheckIfMarchPointOccupied(Vector2 targetPoint) => false;

    public void OnLevelGenerate() => enemyEntities.Clear();

    protected override void OnStarted() => Level.onLevelStart += OnGameStart;

    void OnGameStart() => enemyEntities.ForEach(guard => guard.InitializeEnemy());
}

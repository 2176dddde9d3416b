/*
 * Throws coins from a fixed ring of reusable entities. SpawnCoins adds the whole sum to the
 * level's count at once and starts a routine that scatters the coins one by one; each coin calls
 * OnCoinCollected on reaching the player, which only drives the sound.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Bursts of coins. They count from the moment they drop; their flight to the player is only show.</summary>
sealed class CoinSpawner : Singleton<CoinSpawner>
{
    const int PoolSize = 50, CoinsToASound = 4;
    const float Spread = 1.2f, ScatterSeconds = .15f, RestSeconds = 1, SecondsBetween = .02f;

    readonly CoinEntity[] coinEntities = [.. Enumerable.Range(0, PoolSize).Select(_ => new CoinEntity())];
    int poolUsageIndex, collectedIndex;

    public void SpawnCoins(Vector2 center, int _spawnCount, bool getCollected, float initialDelay)
    {
        Game.collectedCoinAmountFromLevel += _spawnCount;
        StartRoutine(Burst(center, _spawnCount, getCollected, initialDelay));
    }

    public void TestSpawn() => SpawnCoins(default, 20, getCollected: true, initialDelay: .25f);

    public void OnCoinCollected()
    {
        // The count runs from 0 to 50, so sounds fall on 4, 8 and so on to 48, and then on the
        // wrap to 0.
        collectedIndex = (collectedIndex + 1) % (PoolSize + 1);
        if (collectedIndex % CoinsToASound == 0)
            Audio.PlayCoinAudio();
    }

    protected override void OnStarted()
    {
        foreach (var coin in coinEntities)
            Level.Yard.Markers.Add(coin);
    }

    IEnumerable<Wait> Burst(Vector2 center, int count, bool getCollected, float initialDelay)
    {
        yield return Wait.Seconds(initialDelay);
        var ground = Level.Terrain.Ground;
        for (int thrown = 0; thrown < count; thrown++)
        {
            // After 50 throws the ring comes round to the oldest coin and throws it again, even if
            // it is still out. The sum does not suffer, as it was added beforehand.
            var coin = coinEntities[poolUsageIndex];
            poolUsageIndex = (poolUsageIndex + 1) % PoolSize;
            var place = center + MathHelpers.InsideUnitCircle(Chance.Source) * Spread;
            coin.Scatter(center, Vector2.Clamp(place, ground.Min, ground.Max), ScatterSeconds);
            if (getCollected)
                coin.GetCollected(RestSeconds);
            yield return Wait.Seconds(SecondsBetween);
        }
    }
}

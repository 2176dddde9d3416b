/*
 * Flies a handful of chips from one world point to another and then calls back. DoAnimation makes
 * the chips as its children through coinPrefabs, puts all their moves in one sequence and removes
 * them when it ends. Without a factory it calls back at once.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>Chips that scatter, rest and fly to a counter.</summary>
public sealed class ZI_CoinCollectAnimator : SingletonNode<ZI_CoinCollectAnimator>
{
    const float ScatterSeconds = .3f, RestSeconds = .25f, FlightSeconds = .3f, ArrivalSize = 60;

    public Func<Node>? coinPrefabs;

    /// <summary>How far they scatter, in world units.</summary>
    public float Radious = 1;
    public int totalCoinToAnimate = 4;

    public static ZI_CoinCollectAnimator? instance => Instance;

    /// <summary>Between two points of the world.</summary>
    public void DoAnimation(Vector2 start, Vector2 end, Action? OnComplete)
    {
        if (coinPrefabs == null)
        {
            OnComplete?.Invoke();
            return;
        }
        Sounds.Chip.Play();
        var flight = this.Sequence();
        for (int count = 0; count < totalCoinToAnimate; count++)
        {
            // The factory runs once per chip, so it has to return a new node each time.
            var coin = Add(coinPrefabs());
            coin.WorldPosition = start;
            // Each axis draws its own offset, so the chips spread over a square rather than a
            // circle.
            var scattered = start + new Vector2(Chance.Range(-Radious, Radious), Chance.Range(-Radious, Radious));
            // All chips share these times: out by .3 seconds, still until .55 and at the counter
            // by .85.
            flight.Insert(0, coin.MoveWorldTo(scattered, ScatterSeconds))
                .Insert(ScatterSeconds + RestSeconds, coin.MoveWorldTo(end, FlightSeconds))
                .Insert(ScatterSeconds + RestSeconds, coin.ResizeTo(new(ArrivalSize), FlightSeconds));
        }
        flight.OnComplete(() =>
        {
            // Clears every child of this node, so flights may not overlap.
            DestroyChildren();
            Sounds.Coin.Play();
            OnComplete?.Invoke();
        });
    }
}

namespace Ludo;

/// <summary>A bead circles the ring for the whole match; it has neither yard nor home.</summary>
sealed partial class RushLudoBead(RushLudoPlayer player)
{
    public readonly RushLudoPlayer Player = player;

    public int currentPoint;

    /// <summary>It stands on a safe square.</summary>
    public bool isSave;

    /// <summary>The square so many steps on, or back.</summary>
    public int PointAfter(int steps) => (currentPoint + steps + RushMatch.RingLength) % RushMatch.RingLength;
}

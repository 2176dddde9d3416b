namespace Ludo;

/// <summary>One square of the ring.</summary>
sealed partial class RushLudoPoint(int index, bool isSafe)
{
    public readonly int Index = index;

    /// <summary>Nobody is captured here.</summary>
    public readonly bool isSave = isSafe;

    /// <summary>In the order of their arrival.</summary>
    public readonly List<RushLudoBead> BeadsList = [];

    /// <summary>The bead that stands here alone, if it is another seat's. Two or more protect each other.</summary>
    public RushLudoBead? LoneEnemyOf(RushLudoPlayer player) => BeadsList is [var lone] && lone.Player != player ? lone : null;

    /// <summary>Answers the bead that it captures, which is then on no square.</summary>
    public RushLudoBead? AddPlayer(RushLudoBead bead)
    {
        var captured = isSave ? null : LoneEnemyOf(bead.Player);
        if (captured != null)
            RemovePlayer(captured);
        BeadsList.Add(bead);
        (bead.currentPoint, bead.isSave) = (Index, isSave);
        return captured;
    }

    public void RemovePlayer(RushLudoBead bead)
    {
        if (BeadsList.Remove(bead))
            bead.isSave = false;
    }
}

namespace Ludo;

/// <summary>One seat of rush ludo: its beads, its kills, and the computer's choice of bead.</summary>
sealed partial class RushLudoPlayer(int seat)
{
    public readonly int playerNo = seat;
    public readonly List<RushLudoBead> beadList = [];

    /// <summary>The computer plays it; for the first seat of an online match, on auto-play.</summary>
    public bool AI;

    public int KillCount, sixCounter;

    public int startPoint => playerNo * RushMatch.Quarter;

    /// <summary>The first bead that lands on a lone enemy, even on a safe square; else the first that is in danger.</summary>
    public RushLudoBead AI_Decision(int diceNumber, IReadOnlyList<RushLudoPoint> ring) =>
        beadList.Find(bead => ring[bead.PointAfter(diceNumber)].LoneEnemyOf(this) != null)
        ?? beadList.Find(bead => !bead.isSave)
        ?? beadList[0];
}

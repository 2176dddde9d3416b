using static SixteenBeads.tenzo_16AI.Database;

namespace SixteenBeads.tenzo_16AI;

// Risks and threats. All of these leave the board as they found it.
public static partial class MathAI
{
    /// <summary>Looks round from where a move ends; all zeros when it is no move.</summary>
    public static PointInfo GetBeadPointInfo(int beadIndexFrom, int beadIndexTo)
    {
        var position = GetPositionBy(beadIndexFrom, beadIndexTo);
        if (position is PositionBy.FORBIDDEN or PositionBy.EMPTY)
            return default;

        int own = board[beadIndexFrom];
        using var trial = new Trial().Move(beadIndexFrom, beadIndexTo, own, captures: position == PositionBy.CUT);
        var info = new PointInfo
        {
            attack = LinesThrough(beadIndexTo).Count(line => !IsEmpty(line.A) && board[line.B] == ToOppositeBead(board[line.A])),
            risk = Attacks(beadIndexTo, ToOppositeBead(own)).Count / 2,
        };

        foreach (int landing in Data.wayCutFrom[beadIndexTo])
        {
            int neighbour = Between(beadIndexTo, landing);
            if (neighbour == Data.Empty)
                info.grab++;
            else if (neighbour == own)
                info.counterDefend++;
            else if (IsEmpty(landing))
                info.counterRisk++;
            else if (board[landing] == own)
                info.counterAttack++;
        }
        return info;
    }

    /// <summary>Whether the point could be left empty without a capture of the player's landing on it.</summary>
    public static bool IsSafeEmptyPointForCut(int beadIndex, Player player) => !AttackersOnto(beadIndex, player).Any();

    /// <summary>The landings of the captures that a bead of the player would have on this point.</summary>
    public static List<int> GetCounterRisks(int beadIndex, Player player) => NeighbourPoints(beadIndex, BeadAction.CUT, player);

    /// <summary>How the bead could be captured right after a move: attacker, landing, attacker, landing and so on.</summary>
    public static List<int> GetRisks(int beadIndexFrom, int beadIndexTo, Player player, PositionBy positionBy)
    {
        using var trial = new Trial().Move(beadIndexFrom, beadIndexTo, ToBead(player), captures: positionBy == PositionBy.CUT);
        return Attacks(beadIndexTo, ToOppositeBead(player));
    }

    /// <summary>Two sets: the player's beads that can be captured now, and the first landing found for each.</summary>
    public static List<byte>[] GetRiskyBeads(Player player)
    {
        List<byte> beads = [], landings = [];
        foreach (byte landing in PointsOf(Data.Empty))
        {
            foreach (int attacker in AttackersOnto(landing, player))
            {
                byte bead = (byte)CutBeadIndex(landing, attacker);
                if (beads.Contains(bead))
                    continue;

                beads.Add(bead);
                if (!landings.Contains(landing))
                    landings.Add(landing);
            }
        }
        return [beads, landings];
    }

    /// <summary>Whether a capture of <paramref name="cutPlayer"/>'s bead would end where it lands.</summary>
    public static bool IsCutOnlyOneBead(int targetIndex, int cutIndex, Player cutPlayer)
    {
        using var trial = new Trial().Lift(cutIndex);
        return Captures(targetIndex, ToBead(cutPlayer)).Count == 0;
    }

    /// <summary>The opposing beads that would capture one of the player's by landing on a point, were it empty.</summary>
    internal static IEnumerable<int> AttackersOnto(int landing, Player player) =>
        Data.wayCutFrom[landing].Where(from => board[from] == ToOppositeBead(player) && Between(from, landing) == ToBead(player));

    /// <summary>Reads a flat list of points two at a time.</summary>
    internal static IEnumerable<(int A, int B)> Pairs(IEnumerable<int> points) => points.Chunk(2).Select(pair => (pair[0], pair[1]));

    static IEnumerable<(int A, int B)> LinesThrough(int point) => Pairs(Data.wayCutIt[point]);

    static List<int> Attacks(int point, int attacker)
    {
        var attacks = new List<int>();
        foreach (var (a, b) in LinesThrough(point))
        {
            if (board[a] == attacker && IsEmpty(b))
                attacks.AddRange(a, b);
            else if (board[b] == attacker && IsEmpty(a))
                attacks.AddRange(b, a);
        }
        return attacks;
    }
}

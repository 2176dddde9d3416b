using static SixteenBeads.tenzo_16AI.Database;

namespace SixteenBeads.tenzo_16AI;

/// <summary>Which moves the board allows. Lists of points keep the order of the tables in <see cref="Data"/>.</summary>
public static partial class MathAI
{
    public static int GetRow(int beadIndex) => beadIndex / Data.Columns;

    /// <summary>What stands on a point.</summary>
    public static int ToBead(int index) => board[index];

    public static int ToBead(Player player) => (int)player;

    public static Player OppositePlayer(Player p) => p == Player.TOP ? Player.BOTTOM : Player.TOP;

    public static int ToOppositeBead(Player player) => ToBead(OppositePlayer(player));

    /// <summary>A cell without a bead is its own opposite.</summary>
    public static int ToOppositeBead(int bead) => bead is Data.Top or Data.Bottom ? ToOppositeBead((Player)bead) : bead;

    public static void UpdateBoardAt(int bead, int beadIndex) => board[beadIndex] = bead;

    public static void Move(int from, int to)
    {
        board[to] = board[from];
        board[from] = Data.Empty;
    }

    /// <summary>The point that a jump passes over.</summary>
    public static int CutBeadIndex(int p1, int p2)
    {
        // Only the four slanted jumps through the triangles have odd sums; those on the left round down.
        int sum = p1 + p2;
        return sum is 13 or 73 ? sum / 2 : (sum + 1) / 2;
    }

    /// <summary>The bead on the first point decides what may be captured, whoever is to move.</summary>
    public static PositionBy GetPositionBy(int indexFrom, int indexTo)
    {
        if (IsEmpty(indexFrom))
            return PositionBy.EMPTY;
        if (indexFrom == indexTo)
            return PositionBy.CURRENT;
        if (!IsEmpty(indexTo))
            return PositionBy.FORBIDDEN;
        if (Data.wayMove[indexFrom].Contains(indexTo))
            return PositionBy.MOVE;

        bool captures = IsCutMove(indexFrom, indexTo) && Between(indexFrom, indexTo) == ToOppositeBead(board[indexFrom]);
        return captures ? PositionBy.CUT : PositionBy.FORBIDDEN;
    }

    /// <summary>Whether the points lie a jump apart, whatever stands on the board.</summary>
    public static bool IsCutMove(int indexFrom, int indexTo) => Data.wayCutFrom[indexFrom].Contains(indexTo);

    /// <summary>Where a bead of the player could step or capture to from a point.</summary>
    public static List<int> NeighbourPoints(int beadIndex, BeadAction action, Player player) =>
        action == BeadAction.MOVE ? Steps(beadIndex) : Captures(beadIndex, ToOppositeBead(player));

    /// <summary>The steps of the bead on a point, then its captures.</summary>
    public static List<int> BeadPossibleMovePoints(int beadIndex) =>
        [.. Steps(beadIndex), .. Captures(beadIndex, ToOppositeBead(board[beadIndex]))];

    public static List<int> MoveAbleBeads(BeadAction action, Player player) =>
        [.. PointsOf(ToBead(player)).Where(point => NeighbourPoints(point, action, player).Count > 0)];

    public static byte CountBeads(Player player) => (byte)PointsOf(ToBead(player)).Count();

    /// <summary>The mean of the points that the player holds; 0 without beads.</summary>
    public static byte GetBeadsCloud(Player player) =>
        (byte)(PointsOf(ToBead(player)).Sum() / Math.Max(1, (int)CountBeads(player)));

    static bool IsEmpty(int point) => board[point] == Data.Empty;

    static int Between(int from, int landing) => board[CutBeadIndex(from, landing)];

    static IEnumerable<int> PointsOf(int cell) => Enumerable.Range(0, Data.boardSize).Where(point => board[point] == cell);

    static List<int> Steps(int from) => [.. Data.wayMove[from].Where(IsEmpty)];

    static List<int> Captures(int from, int prey) =>
        [.. Data.wayCutFrom[from].Where(landing => IsEmpty(landing) && Between(from, landing) == prey)];
}

/*
 * Turns a cell and a direction into the three cells of a line, then judges the cards there by rank
 * and suit. CardGrid.LinesThrough drives it: GetCellsByDirectionAndMain gives the places, and
 * GetMatchScore tries the kinds from the dearest down and returns the points of the first that
 * fits. The tests for rank share RanksAt, whose sorting makes the order of the cards irrelevant.
 * PointsOf adds up the lines of one card and the bonus for several.
 */
namespace ZandolMatch3;

/// <summary>Which three places form a line, and what three cards are worth.</summary>
public static partial class ZI_Utility
{
    /// <summary>
    /// Indexed by the value of DIRECTION, so both must keep the same order. Each entry holds the
    /// offsets of the other two cells. TOP_VERTICAL is 4: its offsets point one and two columns
    /// down, so from (2, 3) it reaches (2, 2) and (2, 1).
    /// </summary>
    static readonly M3_CELLS[][] Shapes =
    [
        [new(-1, -1), new(1, 1)], [new(-1, -1), new(-2, -2)], [new(1, 1), new(2, 2)],
        [new(0, -1), new(0, 1)], [new(0, -1), new(0, -2)], [new(0, 1), new(0, 2)],
        [new(-1, 1), new(1, -1)], [new(1, -1), new(2, -2)], [new(-1, 1), new(-2, 2)],
        [new(-1, 0), new(1, 0)], [new(-2, 0), new(-1, 0)], [new(1, 0), new(2, 0)],
    ];

    /// <summary>
    /// The cell itself goes last, as Matches requires of the completing card. NULL_DIRECTION lies
    /// past the end of Shapes and gives an empty list, which LinesThrough drops.
    /// </summary>
    public static List<M3_CELLS> GetCellsByDirection(DIRECTION _direction) =>
        Shapes.ElementAtOrDefault((int)_direction) is { } others ? [.. others, new(0, 0)] : [];

    /// <summary>
    /// The result may reach off the board. LinesThrough sorts such lines out, because the grid's
    /// indexer gives null there; GetMatchScore would fail on them.
    /// </summary>
    public static List<M3_CELLS> GetCellsByDirectionAndMain(DIRECTION _direction, M3_CELLS _main) =>
        GetCellsByDirection(_direction).ConvertAll(offset => new M3_CELLS(_main.row + offset.row, _main.column + offset.column));

    /// <summary>
    /// RIGNT_HORIZONTAL, the last real direction, leads to NULL_DIRECTION, and so does a value out
    /// of range.
    /// </summary>
    public static DIRECTION GetNextDirection(DIRECTION _direction) =>
        _direction is >= 0 and < DIRECTION.RIGNT_HORIZONTAL ? _direction + 1 : DIRECTION.NULL_DIRECTION;

    public static bool IsCellsAreInRange(IEnumerable<M3_CELLS> _3Sells, int _MaxRows, int _MaxColumns) =>
        _3Sells.All(cell => cell.IsWithin(_MaxRows, _MaxColumns));

    /// <summary>Here and in the five tests below, each of the three places must hold a card.</summary>
    public static int GetMatchScore(IReadOnlyList<M3_CELLS> _seekCells, ZI_Card?[,] _cells) => (int)(
        IsTrio(_seekCells, _cells) ? MatchBonus.TRIO
        : IsPureSequence(_seekCells, _cells) ? MatchBonus.PURE_RUN
        : IsRun(_seekCells, _cells) ? MatchBonus.RUN
        : IsColor(_seekCells, _cells) ? MatchBonus.COLOR
        : IsPair(_seekCells, _cells) ? MatchBonus.PAIR
        : MatchBonus.ZERO);

    /// <summary>
    /// The ranks are sorted, so when the lowest equals the highest, the middle one does too.
    /// </summary>
    public static bool IsTrio(IReadOnlyList<M3_CELLS> _seekCells, ZI_Card?[,] _cells) =>
        RanksAt(_seekCells, _cells) is var (low, _, high) && IsEq(low, high);

    public static bool IsPureSequence(IReadOnlyList<M3_CELLS> _seekCells, ZI_Card?[,] _cells) =>
        IsColor(_seekCells, _cells) && IsSequence(_seekCells, _cells);

    /// <summary>
    /// Leaves out lines of one suit, so a line is never both a run and a pure sequence.
    /// </summary>
    public static bool IsRun(IReadOnlyList<M3_CELLS> _seekCells, ZI_Card?[,] _cells) =>
        !IsColor(_seekCells, _cells) && IsSequence(_seekCells, _cells);

    public static bool IsColor(IReadOnlyList<M3_CELLS> _seekCells, ZI_Card?[,] _cells) =>
        _seekCells.DistinctBy(cell => _cells[cell.row, cell.column]!.CardType).Count() == 1;

    /// <summary>
    /// After sorting, equal ranks are neighbours, so two comparisons do. Three of one rank in mixed
    /// suits pass as well, which is why GetMatchScore asks IsTrio first.
    /// </summary>
    public static bool IsPair(IReadOnlyList<M3_CELLS> _seekCells, ZI_Card?[,] _cells) =>
        !IsColor(_seekCells, _cells) && RanksAt(_seekCells, _cells) is var (low, middle, high) && (low == middle || middle == high);

    public static bool IsEq(int A, int B) => A == B;

    /// <summary>Three neighbouring ranks, rising or falling.</summary>
    public static bool IsSeq(int A, int B, int C) => B == (A + C) / 2 && Math.Abs(A - B) == 1 && Math.Abs(B - C) == 1;

    /// <summary>Queen, king and ace, rising or falling.</summary>
    public static bool IsLoopSeq(int A, int B, int C) => (A, B, C) is (12, 13, 1) or (1, 13, 12);

    public static int GetTotalMatchesBonus(IEnumerable<Matches> _allMatches) => _allMatches.Sum(line => (int)line.bonus);

    /// <summary>What several lines at once earn on top of their sum.</summary>
    public static int GetExtraBonus(int lineCount, int sum) => lineCount > 1 ? sum * lineCount : 0;

    /// <summary>All that a card earns with the lines that it completes.</summary>
    public static int PointsOf(IReadOnlyList<Matches> lines) =>
        GetTotalMatchesBonus(lines) + GetExtraBonus(lines.Count, GetTotalMatchesBonus(lines));

    static bool IsSequence(IReadOnlyList<M3_CELLS> line, ZI_Card?[,] cards)
    {
        var (low, middle, high) = RanksAt(line, cards);
        // The ace sorts lowest, so queen, king and ace arrive as 1, 12, 13 and fail IsSeq. Passing
        // the lowest last gives 12, 13, 1, which IsLoopSeq accepts. King, ace and two (1, 2, 13)
        // pass neither test.
        return IsSeq(low, middle, high) || IsLoopSeq(middle, high, low);
    }

    /// <summary>
    /// Reads exactly the first three cells and throws if one of them is empty.
    /// </summary>
    static (int Low, int Middle, int High) RanksAt(IReadOnlyList<M3_CELLS> line, ZI_Card?[,] cards)
    {
        Span<int> ranks = [Rank(line[0]), Rank(line[1]), Rank(line[2])];
        ranks.Sort();
        return (ranks[0], ranks[1], ranks[2]);

        int Rank(M3_CELLS cell) => cards[cell.row, cell.column]!.CM3CardValue;
    }
}

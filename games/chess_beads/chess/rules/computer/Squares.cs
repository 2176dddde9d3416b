namespace ChessGame.Computer;

/// <summary>Squares count from a1 = 0 to h8 = 63. A set of them is a number with one bit for each.</summary>
static class Squares
{
    public const int Count = 64, None = -1;
    public const ulong FileA = 0x0101010101010101, FileH = FileA << 7, EndRanks = 0xFF000000000000FF;

    // The first four lead to higher squares, the others to lower; the straight ones have even places.
    static readonly (int File, int Rank)[] ways = [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    static readonly ulong[] rays = [.. ways.SelectMany(way => Reach([way], steps: 7))];
    static readonly ulong[] kingSteps = Reach(ways, steps: 1);
    static readonly ulong[] knightJumps = Reach([(1, 2), (2, 1), (2, -1), (1, -2), (-1, -2), (-2, -1), (-2, 1), (-1, 2)], steps: 1);

    public static ulong Only(int square) => 1UL << square;

    public static bool Has(this ulong set, int square) => (set & Only(square)) != 0;

    public static int Size(this ulong set) => BitOperations.PopCount(set);

    public static int First(this ulong set) => BitOperations.TrailingZeroCount(set);

    /// <summary>Takes the lowest square out of a set.</summary>
    public static int Take(ref ulong set)
    {
        int square = set.First();
        set &= set - 1;
        return square;
    }

    public static int File(int square) => square & 7;

    public static int Rank(int square) => square >> 3;

    public static string Name(int square) => $"{(char)('a' + File(square))}{Rank(square) + 1}";

    /// <summary>The whole set, one rank further as that side's pawns go.</summary>
    public static ulong Ahead(ulong set, bool white) => white ? set << 8 : set >> 8;

    /// <summary>The squares to the left and to the right of a set.</summary>
    public static ulong Beside(ulong set) => (set & ~FileA) >> 1 | (set & ~FileH) << 1;

    public static ulong PawnAttacks(ulong pawns, bool white) => Beside(Ahead(pawns, white));

    /// <summary>The rest of the file in front of a square.</summary>
    public static ulong Front(int square, bool white) => rays[(white ? 2 : 6) * Count + square];

    /// <summary>What a piece other than a pawn attacks, up to and including the first piece on each line.</summary>
    public static ulong Attacks(Kind kind, int square, ulong occupied) => kind switch
    {
        Kind.Knight => knightJumps[square],
        Kind.Bishop => Slides(square, occupied, firstWay: 1),
        Kind.Rook => Slides(square, occupied, firstWay: 0),
        Kind.Queen => Slides(square, occupied, firstWay: 0) | Slides(square, occupied, firstWay: 1),
        _ => kingSteps[square],
    };

    static ulong Slides(int square, ulong occupied, int firstWay) =>
        Rising(firstWay, square, occupied) | Rising(firstWay + 2, square, occupied)
        | Falling(firstWay + 4, square, occupied) | Falling(firstWay + 6, square, occupied);

    // A free line is taken to end in the corner from which it leads nowhere.
    static ulong Rising(int way, int square, ulong occupied)
    {
        ulong ray = rays[way * Count + square];
        return ray ^ rays[way * Count + (ray & occupied | Only(Count - 1)).First()];
    }

    static ulong Falling(int way, int square, ulong occupied)
    {
        ulong ray = rays[way * Count + square];
        return ray ^ rays[way * Count + BitOperations.Log2(ray & occupied | Only(0))];
    }

    static ulong[] Reach((int File, int Rank)[] directions, int steps)
    {
        var sets = new ulong[Count];
        for (int square = 0; square < Count; square++)
        {
            foreach (var direction in directions)
            {
                for (int step = 1; step <= steps; step++)
                {
                    var (file, rank) = (File(square) + direction.File * step, Rank(square) + direction.Rank * step);
                    if (file is >= 0 and < 8 && rank is >= 0 and < 8)
                        sets[square] |= Only(rank * 8 + file);
                }
            }
        }
        return sets;
    }
}

/*
 * Scores a position without looking ahead, by adding up material, placement, pawn structure and
 * king safety for each side. SideScore computes a middlegame and an ending value from Pawns,
 * Officers and the king's square, and blends them by the officers left on the board. Score
 * subtracts Black's total from White's, adjusts for endings that are hard to win, and only then
 * turns the result to the side to move. Everything is computed afresh from the position, with no
 * state kept between calls.
 */
using static ChessGame.Computer.Squares;

namespace ChessGame.Computer;

/// <summary>What a quiet position is worth to the side to move, in hundredths of a pawn.</summary>
static class Judge
{
    const int Tempo = 10, BishopPair = 35, RookOnOpenFile = 14, RookOnSeventh = 16;
    const int Undeveloped = 14, EarlyQueen = 5, WeakPawn = 11, ShieldPawn = 12, KingTuckedAway = 30, KingZoneAttack = 7;

    /// <summary>Both sides' officers at the start, counted by <see cref="OfficersOf"/>.</summary>
    const int AllOfficers = 24;

    // By kind.
    static ReadOnlySpan<int> Worth => [0, 100, 315, 330, 505, 950, 0];
    /// <summary>
    /// Multiplied by CentreSteps less 3, so a knight loses 24 in a corner and gains 24 in the
    /// middle.
    /// </summary>
    static ReadOnlySpan<int> PerCentreStep => [0, 0, 8, 3, 0, 1, 0];
    static ReadOnlySpan<int> PerFreeSquare => [0, 0, 4, 4, 2, 1, 0];

    // By the ranks that a pawn has behind it.
    static ReadOnlySpan<int> PassedPawn => [0, 6, 10, 22, 42, 74, 120, 0];

    /// <summary>
    /// None and King are worth 0, so callers can add up a victim and a promotion without asking
    /// whether there is one.
    /// </summary>
    public static int WorthOf(Kind kind) => Worth[(int)kind];

    public static int Score(in Position position)
    {
        // Each side starts with four minor pieces, two rooks and a queen: 4 + 4 + 4 = 12.
        // Promotions can exceed the total of 24, and without the cap the ending's weight in
        // SideScore would turn negative.
        int officers = Math.Min(AllOfficers, OfficersOf(position, position.Occupied));
        int score = SideScore(position, white: true, officers) - SideScore(position, white: false, officers);
        bool whiteLeads = score > 0;

        // Without pawns, one bishop or knight never mates; with more, the other king must be driven to the edge.
        ulong leader = position.Side(whiteLeads);
        // Dividing by 16 shrinks a lone extra knight from about 315 to about 20, so a search
        // prefers lines that keep pawns.
        if ((leader & position[Kind.Pawn]) == 0 && OfficersOf(position, leader) <= 1)
            score /= 16;
        else if (Math.Abs(score) > WorthOf(Kind.Bishop) && OfficersOf(position, position.Side(!whiteLeads)) <= 1)
            score += Math.Sign(score) * Chase(position.KingOf(whiteLeads), position.KingOf(!whiteLeads));

        // Up to here plus means White. The search negates scores from one ply to the next, so the
        // sign must follow the side to move.
        return Tempo + (position.WhiteToMove ? score : -score);
    }

    /// <summary>The weight of the pieces on some squares, pawns and kings aside.</summary>
    public static int OfficersOf(in Position position, ulong squares) =>
        (squares & (position[Kind.Knight] | position[Kind.Bishop])).Size()
        + 2 * (squares & position[Kind.Rook]).Size()
        + 4 * (squares & position[Kind.Queen]).Size();

    /// <summary>The game slides from its middle to its ending as the officers leave the board.</summary>
    static int SideScore(in Position position, bool white, int officers)
    {
        // With 24 officers only the middle value counts, with none only the ending, and with 12
        // each counts half. Shelter enters the first alone and the king's centre steps the second
        // alone, so the king is drawn out as pieces go.
        var pawns = Pawns(position, white);
        var pieces = Officers(position, white);
        int king = position.KingOf(white);
        int middle = pawns.Middle + pieces.Middle + Shelter(position, king, white);
        int ending = pawns.Ending + pieces.Ending + 9 * CentreSteps(king);
        return (middle * officers + ending * (AllOfficers - officers)) / AllOfficers;
    }

    static (int Middle, int Ending) Pawns(in Position position, bool white)
    {
        ulong own = position[Kind.Pawn] & position.Side(white), other = position[Kind.Pawn] & ~own;
        int both = own.Size() * WorthOf(Kind.Pawn), middle = 0, ending = 0;
        for (ulong left = own; left != 0;)
        {
            // Take removes the square from the set, which is what ends the loop. Of two doubled
            // pawns only the rear one has an own pawn in front, so the pair is fined once.
            int square = Take(ref left), rank = RankFor(square, white);
            ulong front = Front(square, white);
            if ((front & own) != 0)
                both -= WeakPawn;
            if ((Beside(FileA << File(square)) & own) == 0)
                both -= WeakPawn;

            // Passed means no enemy pawn ahead on this file or the ones beside it.
            int passed = ((front | Beside(front)) & other) == 0 ? PassedPawn[rank] : 0;
            int centreFile = FromEdge(File(square));
            // A pawn on e4 has rank 3 and centreFile 3, which gives 2 * 9 * 3 / 2 = 27; on e2 the
            // same term is 0.
            middle += passed / 2 + Math.Min(rank - 1, 2) * centreFile * centreFile * 3 / 2;
            ending += passed + 4 * rank;
        }
        return (both + middle, both + ending);
    }

    static (int Middle, int Ending) Officers(in Position position, bool white)
    {
        ulong own = position.Side(white), pawns = position[Kind.Pawn];
        // Squares that enemy pawns attack don't count as reach.
        ulong free = ~own & ~PawnAttacks(pawns & ~own, !white);
        ulong kingZone = Attacks(Kind.King, position.KingOf(!white), 0);
        // Any own knight or bishop on the back rank counts, whichever square it began on.
        int atHome = (own & (position[Kind.Knight] | position[Kind.Bishop]) & (white ? 0xFFUL : 0xFFUL << 56)).Size();
        int both = (own & position[Kind.Bishop]).Size() > 1 ? BishopPair : 0, middle = -Undeveloped * atHome;

        for (var kind = Kind.Knight; kind < Kind.King; kind++)
        {
            for (ulong left = position[kind] & own; left != 0;)
            {
                int square = Take(ref left);
                ulong reach = Attacks(kind, square, position.Occupied) & free;
                both += WorthOf(kind) + PerCentreStep[(int)kind] * (CentreSteps(square) - 3) + PerFreeSquare[(int)kind] * reach.Size();
                middle += KingZoneAttack * (reach & kingZone).Size();

                // The fine falls only beyond the second rank and grows with the minor pieces still
                // at home: 20 with all four there.
                if (kind == Kind.Queen && RankFor(square, white) > 1)
                    middle -= EarlyQueen * atHome;
                // Only own pawns ahead close the file; enemy pawns do not.
                if (kind == Kind.Rook && (Front(square, white) & pawns & own) == 0)
                    middle += RookOnOpenFile;
                if (kind == Kind.Rook && RankFor(square, white) == 6)
                    middle += RookOnSeventh;
            }
        }
        return (both + middle, both);
    }

    static int Shelter(in Position position, int king, bool white)
    {
        // The shield is sought on the king's file and its neighbours, one and two ranks ahead. A
        // king on g1 behind f2, g2 and h2 gets 36 + 30 = 66.
        ulong near = Ahead(Only(king) | Beside(Only(king)), white);
        ulong shield = (near | Ahead(near, white)) & position[Kind.Pawn] & position.Side(white);
        return ShieldPawn * Math.Min(3, shield.Size()) + (File(king) is < 3 or > 5 ? KingTuckedAway : 0) - 22 * RankFor(king, white);
    }

    /// <summary>
    /// A hunted king on h8 with the hunter on f6 gives 14 * 6 + 9 * 10 = 174; in the centre the
    /// first part falls to 0.
    /// </summary>
    static int Chase(int hunter, int hunted) =>
        14 * (6 - CentreSteps(hunted)) + 9 * (14 - Math.Abs(File(hunter) - File(hunted)) - Math.Abs(Rank(hunter) - Rank(hunted)));

    /// <summary>From 0 in a corner to 6 in the middle.</summary>
    static int CentreSteps(int square) => FromEdge(File(square)) + FromEdge(Rank(square));

    static int FromEdge(int line) => Math.Min(line, 7 - line);

    /// <summary>
    /// Counts from the side's own back rank, so a black pawn on e7 has rank 1, like a white one on
    /// e2.
    /// </summary>
    static int RankFor(int square, bool white) => white ? Rank(square) : 7 - Rank(square);
}

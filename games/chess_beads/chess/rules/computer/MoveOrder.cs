namespace ChessGame.Computer;

/// <summary>Guesses which moves are best. The sooner a search tries those, the more it may leave out.</summary>
sealed class MoveOrder(int plies)
{
    const int Known = 1 << 30, Loud = 1 << 29, Refutation = 1 << 28;

    /// <summary>For each distance from the root, the quiet move that was last too good there.</summary>
    readonly Move[] refutations = new Move[plies];

    /// <summary>By side, piece and target: how often such a quiet move was too good anywhere.</summary>
    readonly int[] merits = new int[2 * 8 * Squares.Count];

    public static bool IsQuiet(in Position position, Move move) => move.Promotion == Kind.None && position.VictimOf(move) == Kind.None;

    /// <summary>Brings the best of the moves from <paramref name="index"/> on to that place. Most lists are left early.</summary>
    public static Move Next(Span<Move> moves, Span<int> hopes, int index)
    {
        int best = index;
        for (int other = index + 1; other < moves.Length; other++)
        {
            if (hopes[other] > hopes[best])
                best = other;
        }
        (moves[index], moves[best]) = (moves[best], moves[index]);
        hopes[best] = hopes[index];
        return moves[index];
    }

    public void Rate(in Position position, ReadOnlySpan<Move> moves, Span<int> hopes, Move known, int ply)
    {
        for (int index = 0; index < moves.Length; index++)
        {
            var move = moves[index];
            int gain = Judge.WorthOf(position.VictimOf(move)) + Judge.WorthOf(move.Promotion);
            hopes[index] = move == known ? Known
                : gain > 0 ? Loud + gain - (int)move.Piece
                : move == refutations[ply] ? Refutation
                : merits[MeritPlace(position, move)];
        }
    }

    public void Praise(in Position position, Move move, int ply, int depth)
    {
        refutations[ply] = move;
        merits[MeritPlace(position, move)] += depth * depth;
    }

    static int MeritPlace(in Position position, Move move) => ((position.WhiteToMove ? 8 : 0) + (int)move.Piece) * Squares.Count + move.To;
}

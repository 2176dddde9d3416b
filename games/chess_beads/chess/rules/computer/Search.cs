namespace ChessGame.Computer;

/// <summary>One choice of a move: alpha-beta, a half-move deeper in each round, until its positions are spent.</summary>
sealed class Search(Strength strength, int seed, IReadOnlyList<ulong> earlier, CancellationToken cancellation)
{
    public const int Deepest = 40;

    const int MostPlies = 96;
    const int Mate = 30_000, AnyMate = Mate - MostPlies, Beyond = Mate + 1;

    /// <summary>More than the lie of the pieces is likely to change in one move.</summary>
    const int Margin = 150;

    readonly Random chance = new(seed);
    readonly MoveOrder order = new(MostPlies);
    readonly Findings findings = new(strength.Positions);
    readonly HashSet<ulong> seen = [.. earlier];
    readonly ulong[] line = new ulong[MostPlies];
    int visited, repetitionScore;
    bool mayStop;

    bool IsSpent => (mayStop && visited >= strength.Positions) || cancellation.IsCancellationRequested;

    /// <summary>None when the game is over. A search is used once.</summary>
    public Move? Choose(Position position)
    {
        using var borrowed = findings;
        var moves = Candidates(position);
        if (moves.Length == 0)
            return null;

        chance.Shuffle(moves);
        if (moves.Length == 1 || chance.NextSingle() < strength.Careless)
            return moves[0];

        // Going round in circles draws nothing here, so it is always a little worse than how things stand.
        repetitionScore = Math.Min(0, Judge.Score(position)) - 30;
        line[0] = position.Key;
        for (int depth = 1; depth <= strength.Depth && !IsSpent; depth++)
        {
            int score = BringBestToFront(position, moves, depth);
            mayStop = true;
            if (Mate - Math.Abs(score) <= depth)
                break;
        }
        return moves[0];
    }

    /// <summary>Never the same position for a third time, or its checks might never end. A king in check flees wherever it can.</summary>
    Move[] Candidates(Position position)
    {
        var legal = position.LegalMoves();
        if (position.IsInCheck)
            return [.. legal];

        var fresh = legal.FindAll(move => position.After(move).Key is var key && earlier.Count(other => other == key) < 2);
        return [.. fresh.Count > 0 ? fresh : legal];
    }

    int BringBestToFront(in Position position, Move[] moves, int depth)
    {
        int best = -Beyond;
        for (int index = 0; index < moves.Length; index++)
        {
            var move = moves[index];
            int score = Try(position.After(move), depth - 1, ply: 1, best, Beyond, isFirst: index == 0, reduction: 0);
            if (IsSpent)
                break;
            if (score <= best)
                continue;

            best = score;
            Array.Copy(moves, 0, moves, 1, index);
            moves[0] = move;
        }
        return best;
    }

    /// <summary>The worth of a move to the side that made it. All but the first need only be shown to be no better.</summary>
    int Try(in Position next, int depth, int ply, int alpha, int beta, bool isFirst, int reduction)
    {
        if (!isFirst)
        {
            int glance = -Explore(next, depth - reduction, ply, -alpha - 1, -alpha);
            if (glance <= alpha || (reduction == 0 && glance >= beta))
                return glance;
        }
        return -Explore(next, depth, ply, -beta, -alpha);
    }

    int Explore(in Position position, int depth, int ply, int alpha, int beta, bool mayPass = true)
    {
        ulong key = line[ply] = position.Key;
        if (position.IsDead || IsSpent)
            return 0;
        if (seen.Contains(key) || line.AsSpan(0, ply).Contains(key))
            return ply % 2 == 0 ? repetitionScore : -repetitionScore;

        bool inCheck = position.IsInCheck;
        depth += inCheck ? 1 : 0;
        if (depth <= 0 || ply >= 2 * Deepest)
            return Settle(position, ply, alpha, beta);

        visited++;
        var known = findings.Recall(key);
        bool isGlance = beta - alpha == 1;
        if (isGlance && known is { } finding && finding.Depth >= depth)
        {
            int score = Shifted(finding.Score, -ply);
            if (finding.Bound == Bound.Exact || (finding.Bound == Bound.AtLeast ? score >= beta : score <= alpha))
                return score;
        }

        if (isGlance && mayPass && !inCheck && IsSurelyEnough(position, depth, ply, beta))
            return beta;

        var (best, bestScore) = TryAll(position, known?.Best ?? default, depth, ply, alpha, beta, inCheck);
        var bound = bestScore >= beta ? Bound.AtLeast : bestScore > alpha ? Bound.Exact : Bound.AtMost;
        findings.Note(new(key, best, (short)Shifted(bestScore, ply), (byte)depth, bound));
        return bestScore;
    }

    /// <summary>A side that is well ahead, or would be even if it passed, needs no closer look; but not in thin endings.</summary>
    bool IsSurelyEnough(in Position position, int depth, int ply, int beta)
    {
        if (Math.Abs(beta) >= AnyMate || Judge.OfficersOf(position, position.Own) < 3)
            return false;

        int lead = Guess(position) - beta;
        if (depth <= 2)
            return lead >= Margin * depth;

        return lead >= 0 && -Explore(position.AfterPass(), depth - 3 - depth / 6, ply + 1, -beta, 1 - beta, mayPass: false) >= beta;
    }

    (Move Best, int Score) TryAll(in Position position, Move known, int depth, int ply, int alpha, int beta, bool inCheck)
    {
        var moves = position.ListMoves(stackalloc Move[Move.Most], loudOnly: false);
        Span<int> hopes = stackalloc int[moves.Length];
        order.Rate(position, moves, hopes, known, ply);

        (Move Move, int Score) best = (known, -Beyond);
        int tried = 0;
        for (int index = 0; index < moves.Length && best.Score < beta; index++)
        {
            var move = MoveOrder.Next(moves, hopes, index);
            var next = position.After(move);
            if (!next.IsLegal)
                continue;

            // Quiet moves far down the list are seldom the best, and first get a shallower look.
            bool isQuiet = MoveOrder.IsQuiet(position, move);
            int reduction = isQuiet && depth >= 3 && tried >= 3 && !inCheck && !next.IsInCheck ? (tried >= 8 && depth >= 5 ? 2 : 1) : 0;
            int score = Try(next, depth - 1, ply + 1, Math.Max(alpha, best.Score), beta, isFirst: tried++ == 0, reduction);
            if (score > best.Score)
                best = (move, score);
            if (score >= beta && isQuiet)
                order.Praise(position, move, ply, depth);
        }
        return tried > 0 ? best : (default, inCheck ? ply - Mate : 0);
    }

    /// <summary>Plays the captures out, so that no position is judged in the middle of an exchange.</summary>
    int Settle(in Position position, int ply, int alpha, int beta)
    {
        visited++;
        if (position.IsDead || ply >= MostPlies - 1 || IsSpent)
            return 0;

        bool inCheck = position.IsInCheck;
        if (!inCheck && position.Own.Size() == 1 && IsCornered(position))
            return 0;

        int standing = inCheck ? ply - Mate : Guess(position), best = standing;
        if (best >= beta)
            return best;

        var moves = position.ListMoves(stackalloc Move[Move.Most], loudOnly: !inCheck);
        Span<int> hopes = stackalloc int[moves.Length];
        order.Rate(position, moves, hopes, known: default, ply);
        for (int index = 0; index < moves.Length && best < beta; index++)
        {
            var move = MoveOrder.Next(moves, hopes, index);
            if (!inCheck && !IsWorthTaking(position, move, needed: alpha - standing))
                continue;

            var next = position.After(move);
            if (next.IsLegal)
                best = Math.Max(best, -Settle(next, ply + 1, -beta, -Math.Max(alpha, best)));
        }
        return best;
    }

    static bool IsWorthTaking(in Position position, Move move, int needed)
    {
        int gain = Judge.WorthOf(position.VictimOf(move)) + Judge.WorthOf(move.Promotion);
        bool losesMore = Judge.WorthOf(move.Piece) > gain + Margin / 2 && position.IsAttacked(move.To, !position.WhiteToMove);
        return gain + Margin > needed && !losesMore;
    }

    /// <summary>Whether a lone king that is not in check is stalemated.</summary>
    static bool IsCornered(in Position position)
    {
        for (ulong steps = Squares.Attacks(Kind.King, position.Own.First(), 0); steps != 0;)
        {
            if (!position.IsAttacked(Squares.Take(ref steps), !position.WhiteToMove))
                return false;
        }
        return true;
    }

    /// <summary>The judge's score, blurred alike at each visit. The blur clears with the board, or no weak side would ever mate.</summary>
    int Guess(in Position position)
    {
        int blur = strength.Blur * (Math.Min(position.White.Size(), position.Black.Size()) - 1) / 15;
        return Judge.Score(position) + (int)((uint)Position.Stir(position.Key ^ (uint)seed) % (uint)(2 * blur + 1)) - blur;
    }

    /// <summary>A mate is noted by its distance from the position, but scored by its distance from the root.</summary>
    static int Shifted(int score, int plies) => Math.Abs(score) >= AnyMate ? score + Math.Sign(score) * plies : score;
}

/*
 * Generates moves for the side to move in two stages. ListMoves writes candidates into a buffer
 * lent by the caller, pawns first, then the other pieces, then castling, and returns the filled
 * part. LegalMoves plays each candidate on a copy and keeps those that leave the own king out of
 * check; a caller using ListMoves directly must test After(move).IsLegal itself.
 */
using static ChessGame.Computer.Squares;

namespace ChessGame.Computer;

partial struct Position
{
    public readonly List<Move> LegalMoves()
    {
        List<Move> legal = [];
        foreach (var move in ListMoves(stackalloc Move[Move.Most], loudOnly: false))
        {
            if (After(move).IsLegal)
                legal.Add(move);
        }
        return legal;
    }

    /// <summary>The moves by the pieces' own ways; some may leave the king in check.</summary>
    /// <param name="loudOnly">Only captures, and promotions to a queen.</param>
    public readonly Span<Move> ListMoves(Span<Move> room, bool loudOnly)
    {
        int count = ListPawnMoves(room, loudOnly);
        ulong allowed = loudOnly ? Enemy : ~Own;
        for (var kind = Kind.Knight; kind <= Kind.King; kind++)
        {
            for (ulong pieces = this[kind] & Own; pieces != 0;)
            {
                int from = Take(ref pieces);
                for (ulong targets = Attacks(kind, from, Occupied) & allowed; targets != 0;)
                    room[count++] = new((byte)from, (byte)Take(ref targets), kind);
            }
        }

        for (ulong rooks = loudOnly ? 0 : CastlingRooks & Own; rooks != 0;)
        {
            int king = KingOf(WhiteToMove), rook = Take(ref rooks), step = Math.Sign(rook - king);
            // The rook's line reaches the king only if all squares between are empty. The king's
            // crossing square is tested here; its landing square is left to the legality test.
            if (Attacks(Kind.Rook, rook, Occupied).Has(king) && !IsInCheck && !IsAttacked(king + step, !WhiteToMove))
                room[count++] = new((byte)king, (byte)(king + 2 * step), Kind.King);
        }
        return room[..count];
    }

    readonly int ListPawnMoves(Span<Move> room, bool loudOnly)
    {
        int count = 0;
        // The en passant square is empty, so it must be added to the prey.
        ulong prey = Enemy | (EnPassant == None ? 0 : Only(EnPassant));
        for (ulong pawns = this[Kind.Pawn] & Own; pawns != 0;)
        {
            int from = Take(ref pawns);
            ulong steps = Ahead(Only(from), WhiteToMove) & ~Occupied;
            // If the first step is blocked, steps is empty and the double step vanishes too.
            if (Rank(from) == (WhiteToMove ? 1 : 6))
                steps |= Ahead(steps, WhiteToMove) & ~Occupied;

            ulong targets = PawnAttacks(Only(from), WhiteToMove) & prey | (loudOnly ? steps & EndRanks : steps);
            while (targets != 0)
            {
                var move = new Move((byte)from, (byte)Take(ref targets), Kind.Pawn);
                if (!EndRanks.Has(move.To))
                {
                    room[count++] = move;
                    continue;
                }

                // Counts down through Kind from queen to knight, giving four moves, or one when
                // loudOnly.
                for (var piece = Kind.Queen; piece >= (loudOnly ? Kind.Queen : Kind.Knight); piece--)
                    room[count++] = move with { Promotion = piece };
            }
        }
        return count;
    }
}

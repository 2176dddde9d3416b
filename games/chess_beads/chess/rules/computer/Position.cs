using System.Runtime.CompilerServices;
using static ChessGame.Computer.Squares;

namespace ChessGame.Computer;

/// <summary>The computer's own board: a few sets of squares, so small that a move is made on a copy.</summary>
partial struct Position
{
    public ulong White, Black;
    public bool WhiteToMove;

    /// <summary>The corners whose rooks may still castle.</summary>
    public ulong CastlingRooks;

    /// <summary>The square that a pawn has just passed, or <see cref="Squares.None"/>.</summary>
    public int EnPassant;
    public int MoveNumber;

    KindSets kinds;

    public readonly ulong Occupied => White | Black;

    public readonly ulong Own => Side(WhiteToMove);

    public readonly ulong Enemy => Side(!WhiteToMove);

    public readonly bool IsInCheck => IsAttacked(KingOf(WhiteToMove), byWhite: !WhiteToMove);

    /// <summary>False after a move that has left its own king in check.</summary>
    public readonly bool IsLegal => !IsAttacked(KingOf(!WhiteToMove), byWhite: WhiteToMove);

    /// <summary>The draw by material: no more than one bishop or knight beside each king.</summary>
    public readonly bool IsDead => (this[Kind.Pawn] | this[Kind.Rook] | this[Kind.Queen]) == 0 && White.Size() <= 2 && Black.Size() <= 2;

    /// <summary>Equal for equal positions, and all but never for others.</summary>
    public readonly ulong Key
    {
        get
        {
            ulong key = Stir(Stir(CastlingRooks ^ (ulong)(EnPassant + 1) << 16 ^ (WhiteToMove ? 2UL : 0)) ^ White);
            for (var kind = Kind.Pawn; kind <= Kind.King; kind++)
                key = Stir(key ^ this[kind]);
            return key;
        }
    }

    public readonly ulong this[Kind kind] => kinds[(int)kind];

    /// <summary>Spreads every bit of a number over all the others.</summary>
    public static ulong Stir(ulong bits)
    {
        ulong high = Math.BigMul(bits ^ 0x5851F42D4C957F2D, 0x9E3779B97F4A7C15, out ulong low);
        return high ^ low;
    }

    public readonly ulong Side(bool white) => white ? White : Black;

    public readonly int KingOf(bool white) => (this[Kind.King] & Side(white)).First();

    public readonly Kind KindOn(int square)
    {
        var kind = Occupied.Has(square) ? Kind.Pawn : Kind.None;
        while (kind != Kind.None && !this[kind].Has(square))
            kind++;
        return kind;
    }

    public readonly Kind VictimOf(Move move) => move.Piece == Kind.Pawn && move.To == EnPassant ? Kind.Pawn : KindOn(move.To);

    public readonly bool IsAttacked(int square, bool byWhite)
    {
        ulong side = Side(byWhite), occupied = Occupied, queens = this[Kind.Queen];
        return (side & this[Kind.Pawn] & PawnAttacks(Only(square), !byWhite)) != 0
            || (side & this[Kind.Knight] & Attacks(Kind.Knight, square, occupied)) != 0
            || (side & this[Kind.King] & Attacks(Kind.King, square, occupied)) != 0
            || (side & (this[Kind.Bishop] | queens) & Attacks(Kind.Bishop, square, occupied)) != 0
            || (side & (this[Kind.Rook] | queens) & Attacks(Kind.Rook, square, occupied)) != 0;
    }

    public readonly Position After(Move move)
    {
        var next = AfterPass();
        int forward = WhiteToMove ? 8 : -8;
        if (VictimOf(move) is not Kind.None and var victim)
            next.Toggle(victim, Occupied.Has(move.To) ? move.To : move.To - forward, !WhiteToMove);

        next.Toggle(move.Piece, move.From, WhiteToMove);
        next.Toggle(move.Promotion == Kind.None ? move.Piece : move.Promotion, move.To, WhiteToMove);
        if (move.IsCastling)
        {
            next.Toggle(Kind.Rook, move.To > move.From ? move.From + 3 : move.From - 4, WhiteToMove);
            next.Toggle(Kind.Rook, (move.From + move.To) / 2, WhiteToMove);
        }

        next.CastlingRooks &= ~(Only(move.From) | Only(move.To) | (move.Piece == Kind.King ? Own : 0));
        if (move.Piece == Kind.Pawn && move.To - move.From == 2 * forward && (Beside(Only(move.To)) & Enemy & this[Kind.Pawn]) != 0)
            next.EnPassant = move.From + forward;
        return next;
    }

    /// <summary>The same placement with the other side to move.</summary>
    public readonly Position AfterPass() =>
        this with { WhiteToMove = !WhiteToMove, EnPassant = None, MoveNumber = MoveNumber + (WhiteToMove ? 0 : 1) };

    /// <summary>Puts a piece on an empty square, or takes it off again.</summary>
    public void Toggle(Kind kind, int square, bool white)
    {
        kinds[(int)kind] ^= Only(square);
        (white ? ref White : ref Black) ^= Only(square);
    }

    [InlineArray((int)Kind.King + 1)]
    struct KindSets
    {
        ulong first;
    }
}

/*
 * Translates between text and the computer's Position and Move. Read checks the FEN's fields, lays
 * its ranks out as one string indexed like the board, places the pieces and returns null unless a
 * game could stand so. Reply and Result produce the outgoing texts; Write needs the position
 * before the move, since it asks there what is captured and which other pieces could go to the
 * same square.
 */
using static ChessGame.Computer.Squares;

namespace ChessGame.Computer;

/// <summary>The computer's letters: it reads positions as FEN and writes its replies in short notation.</summary>
static class Notation
{
    public const string Opening = "rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR w KQkq - 0 1";
    public const string Invalid = "invalid";

    /// <summary>
    /// Each letter's place equals its number in Kind, so the two orders must match. The blank at 0
    /// serves for an empty cell and for no promotion.
    /// </summary>
    const string Letters = " PNBRQK";

    static readonly (char Letter, int Corner)[] castlings = [('K', 7), ('Q', 0), ('k', 63), ('q', 56)];

    /// <summary>None for a text that is no position in which a game could stand.</summary>
    public static Position? Read(string fen)
    {
        if (fen.Split(' ') is not [var placement, ("w" or "b") and var side, var rights, var passed, .. var counters])
            return null;

        // FEN begins with rank 8 but square 0 is a1, hence the reversal; afterwards a cell's index
        // is its square.
        string cells = string.Concat(placement.Split('/').Reverse().SelectMany(rank => rank.Select(Expand)));
        if (cells.Length != Count || cells.Any(cell => !Letters.Contains(char.ToUpperInvariant(cell))))
            return null;

        // "e3" becomes 2 * 8 + 4 = 20. The move number is taken only when exactly two counters
        // follow, otherwise it is 1.
        var position = new Position
        {
            WhiteToMove = side == "w",
            EnPassant = passed is [>= 'a' and <= 'h', '3' or '6'] ? (passed[1] - '1') * 8 + passed[0] - 'a' : None,
            MoveNumber = counters is [_, var number] && int.TryParse(number, out int read) ? read : 1,
        };
        foreach (var (square, cell) in cells.Index().Where(cell => cell.Item != ' '))
            position.Toggle((Kind)Letters.IndexOf(char.ToUpperInvariant(cell)), square, char.IsUpper(cell));
        // Must follow the placing of the pieces: a right is kept only if a rook stands on its
        // corner.
        foreach (var (_, corner) in castlings.Where(castling => rights.Contains(castling.Letter)))
            position.CastlingRooks |= Only(corner) & position[Kind.Rook];

        // The kings are counted first because IsLegal has to find one.
        return cells.Count('K') == 1 && cells.Count('k') == 1 && position.IsLegal ? position : null;

        static string Expand(char letter) => char.IsAsciiDigit(letter) ? new string(' ', letter - '0') : $"{letter}";
    }

    /// <summary>"12. Nf3" or "12. ... Nf3": the number keeps two replies in a row from being equal.</summary>
    public static string Reply(Position position, Move move) =>
        $"{position.MoveNumber}. {(position.WhiteToMove ? "" : "... ")}{Write(position, move)}";

    /// <summary>The answer to a position without a move.</summary>
    public static string Result(Position position) => !position.IsInCheck ? "1/2-1/2" : position.WhiteToMove ? "0-1" : "1-0";

    static string Write(Position position, Move move)
    {
        if (move.IsCastling)
            return move.To > move.From ? "O-O" : "O-O-O";

        string from = Name(move.From), to = Name(move.To);
        bool captures = position.VictimOf(move) != Kind.None;
        if (move.Piece == Kind.Pawn)
            return $"{(captures ? $"{from[0]}x" : "")}{to}{Letters[(int)move.Promotion]}".TrimEnd();

        // Only legal moves make rivals, so a pinned twin forces no hint. Rooks on a1 and f1 give
        // "Rad1"; on a1 and a5, sharing the file, "R1a3".
        var rivals = position.LegalMoves().FindAll(other => other != move && other with { From = move.From } == move);
        string hint = rivals switch
        {
            [] => "",
            _ when rivals.TrueForAll(other => File(other.From) != File(move.From)) => from[..1],
            _ when rivals.TrueForAll(other => Rank(other.From) != Rank(move.From)) => from[1..],
            _ => from,
        };
        return $"{Letters[(int)move.Piece]}{hint}{(captures ? "x" : "")}{to}";
    }
}

/*
 * Steps through the records in moves and undoMoves, whose last entries are the next to undo and to
 * redo. UndoMove and RedoMove each carry one record's pieces over the board, pass the record to
 * the other list and report through callbacks. The turn, castling rights and counters stay those
 * of the latest position, so ResetBoard has to redo everything before MovePiece is used again.
 */
using static ChessLogicProtocol.Fun;
using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

// A look at earlier positions. No move is taken back: play always goes on from the latest.
public sealed partial class ChessBoard
{
    public void UndoMove()
    {
        lastMove.Clear();
        if (moves is not [.., var record])
            UndoRedoHelper(isUndo: true, success: false, Pieces.empty);
        else if (CastlingOf(record) is { } castling)
            UndoRedoCastling(castling, isWhiteSite: moves.Count % 2 == 1, isUndo: true, ignoreCallback: false);
        else
            UndoNormalMove(record);
    }

    public void RedoMove(bool ignoreCallback)
    {
        lastMove.Clear();
        if (undoMoves is not [.., var record])
        {
            if (!ignoreCallback)
                UndoRedoHelper(isUndo: false, success: false, Pieces.empty);
        }
        else if (CastlingOf(record) is { } castling)
        {
            // The record is not in moves yet, so an even count makes it White's: after 8
            // half-moves the ninth is White's. UndoMove tests for an odd count because there the
            // record is still included.
            UndoRedoCastling(castling, isWhiteSite: moves.Count % 2 == 0, isUndo: false, ignoreCallback);
        }
        else
        {
            RedoNormalMove(record, ignoreCallback);
        }
    }

    public void ResetBoard()
    {
        while (undoMoves.Count > 0)
            RedoMove(ignoreCallback: true);
        callbacks?.ResetBoard();
    }

    static string? CastlingOf(string record) => Array.Find(Pieces.castling, castling => castling == record.TrimEnd('+', '#'));

    /// <summary>
    /// In "Pe5d6xP" the start begins at place 1 and the end at place 3. GetSquare is handed the
    /// rest of the text too, so it must read only two characters.
    /// </summary>
    static (Square Start, Square End) WayOf(string record) => (GetSquare(record[1..]), GetSquare(record[3..]));

    /// <summary>Where the piece stood that a move captured.</summary>
    static Square VictimOf(string record, int number)
    {
        var (start, end) = WayOf(record);
        // A pawn taken en passant stands beside the start: for e5 to d6 it is on d5.
        return enPassantMoves.Contains(number) ? GetSquare(end.col, start.row) : end;
    }

    static void UndoNormalMove(string record)
    {
        bool isWhite = UndoRedoNormalMove(record, pieceIndex: 0, isUndo: true);
        char captured = record is [_, _, _, _, _, 'x', var kind, ..] ? RealPieceFor(kind, !isWhite) : Pieces.empty;
        // Put back after the mover has left, since carrying it empties the end square. The record
        // is out of moves by now, so the count equals its index, as enPassantMoves holds it.
        SetPiece(VictimOf(record, moves.Count), captured);
        UndoRedoHelper(isUndo: true, success: true, captured);
    }

    static void RedoNormalMove(string record, bool ignoreCallback)
    {
        var victim = VictimOf(record, moves.Count);
        char captured = Piece(victim);
        SetPiece(victim, Pieces.empty);
        // Without '=' IndexOf gives -1, so place 0 names the piece. In "Pe7d8xR=Q" '=' is at 7 and
        // place 8 gives the queen. Undo uses place 0, which turns her back into a pawn.
        bool isWhite = UndoRedoNormalMove(record, pieceIndex: record.IndexOf('=') + 1, isUndo: false);
        if (ignoreCallback)
        {
            lastMove.Clear();
            return;
        }

        UndoRedoHelper(isUndo: false, success: true, Pieces.empty);
        if (captured != Pieces.empty)
            callbacks?.CutPiece(captured);
        if (record[^1] is '+' or '#')
            callbacks?.KingCheckInfo(false, KingFor(!isWhite), checkKingPosition, record[^1] == '#');
    }

    /// <summary>Carries the piece, as the letter at that place of the record, and tells whether it is white.</summary>
    static bool UndoRedoNormalMove(string record, int pieceIndex, bool isUndo)
    {
        var (start, end) = WayOf(record);
        bool isWhite = IsWhitePiece(Piece(isUndo ? end : start));
        Retrace(start, end, RealPieceFor(record[pieceIndex], isWhite), isUndo);
        PassRecord(isUndo);
        return isWhite;
    }

    static void UndoRedoCastling(string castling, bool isWhiteSite, bool isUndo, bool ignoreCallback)
    {
        var way = MoveInfo.CastlingWay(castling, isWhiteSite);
        char king = RealPieceFor(Pieces.K, isWhiteSite);
        Retrace(way.start, way.end, king, isUndo);
        Retrace(way.start2, way.end2, RealPieceFor(Pieces.R, isWhiteSite), isUndo);
        PassRecord(isUndo);
        if (!ignoreCallback)
            UndoRedoHelper(isUndo, success: true, king);
    }

    static void Retrace(Square start, Square end, char piece, bool isUndo) => Carry(isUndo ? end : start, isUndo ? start : end, piece);

    static void PassRecord(bool isUndo)
    {
        var (from, to) = isUndo ? (moves, undoMoves) : (undoMoves, moves);
        to.Add(from[^1]);
        from.RemoveAt(from.Count - 1);
    }

    static void UndoRedoHelper(bool isUndo, bool success, char resetPiece) =>
        callbacks?.UndoRedo(isUndo, success, resetPiece, [.. lastMove], success ? (isUndo ? undoMoves : moves)[^1] : "");
}

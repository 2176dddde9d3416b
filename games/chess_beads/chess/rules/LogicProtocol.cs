/*
 * Splits a command into a key and one argument, sends it to the board, the selector or the random
 * mover, and reports through the callbacks in LogicData. CreateInstance has to come first, and
 * "chess new" before any command that needs a board. The state of the game lives in LogicData and
 * ChessBoard; only the text of the latest command is kept here, to be quoted in refusals.
 */
using static ChessLogicProtocol.LogicData;

namespace ChessLogicProtocol;

/// <summary>The door to the rules: commands of one line go in ("select e2", "move Nf3"), callbacks come out.</summary>
public sealed class LogicProtocol
{
    static readonly PerRun<LogicProtocol?> instance = new(() => null);

    string storeTask = "";

    public static LogicProtocol? Instance => instance.Value;

    /// <summary>A second call changes who listens and keeps the game.</summary>
    public static LogicProtocol CreateInstance(ICehssCallbacks callbacks, bool preSelectMode)
    {
        // Reset comes before the board is set up, because it turns preSelectMode off and empties
        // the squares. Later calls skip it, which is how a running game survives.
        if (Instance == null)
            Reset();

        LogicData.callbacks = callbacks;
        ChessBoard.CreateInstance(preSelectMode);
        return instance.Value ??= new LogicProtocol();
    }

    public void Task(string task)
    {
        storeTask = task;
        // An empty command is dropped without any callback.
        if (task.Length == 0)
            return;

        // Exactly one space is allowed: "move  Nf3" with two splits into three parts and is
        // refused.
        if (task.Split(' ') is not [var key, var argument] || !Key.superKeyArray.Contains(key = key.ToLowerInvariant()))
        {
            RefuseAsWrong();
            return;
        }

        string word = argument.ToLowerInvariant();
        switch (key)
        {
            case Key.chess: ChessKeyword(word); break;
            case Key.select: SelectKeyword(word); break;
            // The order of the cases matters: the two above do their own check for a board, and
            // all those below rely on this one.
            case var _ when !isBoardCreated: RefuseForNoBoard(); break;
            case Key.move: Move(argument); break;
            case Key.promote: Promote(argument); break;
            case Key.board: BoardKey(word); break;
            case Key.random: CreateRandomMove(word); break;
        }
    }

    static ChessBoard Board => ChessBoard.Instance;

    void ChessKeyword(string subKey)
    {
        switch (subKey)
        {
            case Key.newBoard: Board.NewBoard(); break;
            case Key.turn: callbacks?.WhosTurn(isWhiteTurn); break;
            case Key.moves or Key.fen when !isBoardCreated: RefuseForNoBoard(); break;
            case Key.moves: callbacks?.MovesHistory([.. moves]); break;
            case Key.fen: callbacks?.BoardFEN(Board.GetBoardFEN()); break;
            default: RefuseAsWrong(); break;
        }
    }

    void SelectKeyword(string subKey)
    {
        // The name of the square is judged first, so "select z9" is wrong input even when there is
        // no board.
        if (subKey is not [var file, var rank] || !Fun.Valid(file, rank))
            RefuseAsWrong();
        else if (!isBoardCreated)
            RefuseForNoBoard();
        else
            callbacks?.SelectedSquare(Fun.Positions(SelectPiece.Instance.GetSelectedMoveSquares(Fun.GetSquare(subKey))));
    }

    void BoardKey(string subKey)
    {
        switch (subKey)
        {
            case Key.undo: Board.UndoMove(); break;
            case Key.redo: Board.RedoMove(ignoreCallback: false); break;
            case Key.reset: Board.ResetBoard(); break;
            default: RefuseAsWrong(); break;
        }
    }

    void CreateRandomMove(string subKey)
    {
        if (subKey is Key.white or Key.black)
            callbacks?.RandomMove(RandomMove.Instance.GetRandomMove(subKey == Key.white));
        else
            RefuseAsWrong();
    }

    void Promote(string letter)
    {
        // A letter that is no promotion piece only repeats the request, and the pawn goes on
        // waiting.
        if (!needPromotePown)
        {
            RefuseAsWrong();
        }
        else if (letter is [var piece] && Pieces.promote.Contains(piece))
        {
            ReturnToLatestPosition();
            Board.PromotePownAtLastMove(piece);
        }
        else
        {
            callbacks?.PromotePown();
        }
    }

    static void Move(string text)
    {
        // This happens before the move is judged, so even a refused move ends the look back
        // through the history.
        ReturnToLatestPosition();
        bool success = Board.MovePiece(MoveInfo.GetMoveReport(text));
        // Refusals are reported here too. The listener gets a copy of lastMove, which later moves
        // cannot change.
        callbacks?.MoveInfo(success, [.. lastMove], didEnPassant, enPassantCut, isNeedPromotePawn);
        if (!success)
            return;

        if (cutPiece != Pieces.empty)
            callbacks?.CutPiece(cutPiece);
        // Emptied once reported, so that the next move without a capture does not announce this
        // piece again.
        cutPiece = Pieces.empty;

        // While a pawn waits, its final piece is unknown, so no verdict on check or draw is
        // reported yet.
        if (needPromotePown)
            callbacks?.PromotePown();
        else
            Board.ReportVerdict(countsMaterial: true);
    }

    static void ReturnToLatestPosition()
    {
        if (undoMoves.Count > 0)
            Board.ResetBoard();
    }

    void RefuseAsWrong() => callbacks?.Message(Key.index_wrong, Key.wrong, storeTask);

    void RefuseForNoBoard() => callbacks?.Message(Key.index_noBoardCrated, Key.noBoardCrated, storeTask);
}

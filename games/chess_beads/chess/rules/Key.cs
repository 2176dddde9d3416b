/*
 * Holds the words that LogicProtocol compares with its input after lowering the case, so the
 * command words must stay lower case.
 */
namespace ChessLogicProtocol;

/// <summary>The words of the command language, and its two errors.</summary>
public static class Key
{
    public const int index_wrong = 1, index_noBoardCrated = 2;
    public const string wrong = "Wrong input!", noBoardCrated = "Chessboard doesn't create yet!";

    public const string chess = "chess", move = "move", select = "select", promote = "promote", board = "board", random = "random_move";

    public const string newBoard = "new", moves = "moves", turn = "turn", fen = "fen";
    public const string undo = "undo", redo = "redo", reset = "reset";
    public const string white = "white", black = "black";

    /// <summary>
    /// Task refuses a first word that is missing here before its switch is reached.
    /// </summary>
    public static readonly string[] superKeyArray = [chess, move, select, promote, board, random];
}

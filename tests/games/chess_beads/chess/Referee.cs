/*
 * Runs the chess rules without a scene and turns each callback into a short phrase. The
 * constructor registers the object as the receiver of answers, resets the rules and may set up a
 * position. Say sends commands and joins the phrases heard for the last one; Play checks a
 * computer's move on top of that. The position itself is static state of the rules, so creating
 * another Referee replaces it for all, and the static members read or change whatever position is
 * current.
 */
using ChessGame;
using ChessGame.Computer;
using ChessLogicProtocol;

namespace Tavo.Tests.Chess;

/// <summary>The rules, with all that they answer written down.</summary>
sealed class Referee : ICehssCallbacks
{
    /// <summary>
    /// Holds the answers to one command in the order they came. Say reads it as soon as Task
    /// returns, so it counts on the callbacks being made during that call.
    /// </summary>
    readonly List<string> heard = [];

    /// <summary>
    /// With null the board stays as CreateInstance and Reset leave it, and no position is set up.
    /// </summary>
    public Referee(string? fen = Notation.Opening)
    {
        LogicProtocol.CreateInstance(this, preSelectMode: false);
        LogicData.Reset();
        if (fen != null)
            SetUp(fen);
    }

    public static string Fen => ChessBoard.Instance.GetBoardFEN();

    /// <summary>Gives the rules a position, with the double step that its en passant square tells of.</summary>
    public static void SetUp(string fen)
    {
        // The two extra fields supply the move counters when the text has only its first four;
        // with a full text they land behind the fields that are read.
        string[] fields = [.. fen.Split(' '), "0", "1"];
        ChessBoard.Instance.NewBoard();
        // Spreads the ranks into one cell per square: "4P3" becomes four blanks, P and three
        // blanks. Fun.Index then picks the cell for each square.
        string cells = string.Concat(fields[0].Select(cell => cell == '/' ? "" : char.IsDigit(cell) ? new(' ', cell - '0') : $"{cell}"));
        LogicData.squares.ForEach(square => Fun.SetPiece(square, cells[Fun.Index(square.position)]));

        // The flags say that a right is lost, so each is the opposite of finding its letter. "Qk"
        // sets White's king side and Black's queen side.
        LogicData.isWhiteTurn = fields[1] == "w";
        (LogicData.whiteKighSiteRookMove, LogicData.whiteQueenSiteRookMove) = (!fields[2].Contains('K'), !fields[2].Contains('Q'));
        (LogicData.blackKighSiteRookMove, LogicData.blackQueenSiteRookMove) = (!fields[2].Contains('k'), !fields[2].Contains('q'));
        (LogicData.fiftyMoveRule, LogicData.countTotalFenMove) = (int.Parse(fields[4]), int.Parse(fields[5]));
        // The field is stored in either case, but only a two-character square passes; "-" ends the
        // set-up here.
        if ((LogicData.enPassantCutForFen = fields[3]) is not [var file, var rank])
            return;

        LogicData.isEnPassant = LogicData.EnPassantOpen;
        // The capture also needs the double step as the last move: e6 gives Pe7e5 and e3 gives
        // Pe2e4.
        LogicData.moves.Add(rank == '6' ? $"P{file}7{file}5" : $"P{file}2{file}4");
    }

    /// <summary>Every legal move, a promotion four times.</summary>
    public static List<string> LegalMoves() =>
    [
        .. ChessLogicProtocol.RandomMove.Instance.GetAllValidMoves(Fun.PiecesOf(LogicData.isWhiteTurn))
            .SelectMany(move => move.Contains('=') ? "QRNB".Select(piece => move[..^1] + piece) : [move]),
    ];

    /// <summary>Sends commands, where a single word is a move, and returns the answers to the last.</summary>
    public string Say(string commands)
    {
        foreach (string command in commands.Split(", "))
        {
            // Cleared before every command, so the answers to earlier ones are dropped and only
            // the last command's remain.
            heard.Clear();
            LogicProtocol.Instance!.Task(command.Contains(' ') ? command : $"move {command}");
        }
        return string.Join("; ", heard);
    }

    /// <summary>Plays a move of the computer by the way that its replies take.</summary>
    public string Play(Position position, Move move)
    {
        string reply = Notation.Reply(position, move);
        Assert.Equal(AIToProtocol.AlwaysNew, AIToProtocol.CountPgnMove(reply));
        string answer = Say(AIToProtocol.GetAIMove(reply).move);
        // The move must be the first thing heard. Only the start is compared, since captures,
        // checks or further squares may follow.
        Assert.StartsWith($"moved {Squares.Name(move.From)} {Squares.Name(move.To)}", answer);
        // The computer's own idea of the position after the move must match the one that the rules
        // now report.
        Assert.Equal(position.After(move).Key, Notation.Read(Fen)!.Value.Key);
        return answer;
    }

    public void Message(int i, string s, string s1) => heard.Add($"error {i}");

    /// <summary>
    /// The need to promote is not noted here; it is heard through PromotePown.
    /// </summary>
    public void MoveInfo(bool success, List<string> positions, bool enpassant, string enpassantSquare, bool needPromotePawn) =>
        heard.Add(success ? $"moved {string.Join(' ', positions)}{(enpassant ? $" past {enpassantSquare}" : "")}" : "refused");

    public void CutPiece(char piece) => heard.Add($"cut {piece}");

    public void PromotePown() => heard.Add("which piece");

    public void PromotePownResult(bool success) => heard.Add($"promoted {success}");

    /// <summary>
    /// A draw hides the other arguments, so neither check nor mate is written beside it.
    /// </summary>
    public void KingCheckInfo(bool isGameDraw, King whoChecked, string position, bool isCheckMate) =>
        heard.Add(isGameDraw ? "draw" : $"{(isCheckMate ? "mate" : "check")} {whoChecked} {position}");

    public void UndoRedo(bool isUndo, bool success, char resetPiece, List<string> lastMove, string pgn) =>
        heard.Add(success ? $"{(isUndo ? "undid" : "redid")} {pgn} [{resetPiece}] {string.Join(' ', lastMove)}" : "nothing");

    public void ResetBoard() => heard.Add("reset");

    /// <summary>
    /// An empty list is still noted, as an empty phrase.
    /// </summary>
    public void SelectedSquare(List<string> list) => heard.Add(string.Join(' ', list));

    public void MovesHistory(List<string> list) => heard.Add(string.Join(' ', list));

    public void WhosTurn(bool isWhiteTurn) => heard.Add(isWhiteTurn ? "white" : "black");

    public void RandomMove(string? move) => heard.Add(move ?? "no move");

    public void BoardFEN(string fen) => heard.Add(fen);
}

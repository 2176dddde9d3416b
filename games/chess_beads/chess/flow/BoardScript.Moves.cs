/*
 * Carries a move from touch to verdict. SelectPiece and MoveTarget send commands to the rules,
 * whose answers come in through SelectedSquare, MoveInfo, PromotePown, PromotePownResult and
 * KingCheckInfo. Hold records the piece in Data, where the later steps find it. MoveInfo shows an
 * accepted move and passes the turn, and against the computer a person's move ends in
 * AskComputerSoon.
 */
using ChessLogicProtocol;
using static ChessGame.Data;
using static ChessGame.Methods;

namespace ChessGame;

// From the choice of a piece to the verdict on its move.
public sealed partial class BoardScript
{
    const float TargetsApart = .02f, MateSeconds = 1.5f, HintFadeSeconds = .2f;

    /// <summary>
    /// Needs the selected piece, which Hold sets before the command is sent. Frames are used in
    /// list order, but appear by distance: the nearest at once, the third nearest after .04 s.
    /// </summary>
    public void SelectedSquare(List<string> list)
    {
        var squares = list.ConvertAll(Methods.Index);
        var nearestFirst = squares.OrderBy(square => Vector2.Distance(squarePositions[square], selected!.Position)).ToList();
        foreach (int square in squares)
            SetFrame(square, ++maxFrameUsed, delay: nearestFirst.IndexOf(square) * TargetsApart);
    }

    /// <summary>
    /// The squares are the start and the end of the move; castling adds the rook's start and end,
    /// as in e1, g1, h1, f1.
    /// </summary>
    public void MoveInfo(bool success, List<string> squares, bool enpassant, string enpassantSquare, bool promotePawn)
    {
        if (!success || PieceOn(squares[0]) is not { } mover)
            return;

        // Read before isWhiteTurn flips below, because IsComputersTurn depends on it.
        bool isAiMove = IsComputersTurn;
        CheckSign.Hide();
        backupForUndo = true;
        ResetFrames(all: true);

        // Looked up before the mover arrives on the square. En passant takes a pawn beside the
        // path: e5 to d6 captures on d5.
        cutPiece = PieceOn(enpassant ? enpassantSquare : squares[1]);
        CutIt(cutPiece, -1);
        Hold(mover);
        // Set before GoTo, while the mover's index still names the square it leaves.
        SetHighliter(mover.index, isStart: true);
        SetHighliter(Methods.Index(squares[1]), isStart: false);

        if (squares is [_, _, var corner, var beside])
            PieceOn(corner)?.GoTo(Methods.Index(beside), arrived: null);
        mover.GoTo(Methods.Index(squares[1]), cutPiece == null ? ChessSounds.PieceDown : ChessSounds.Capture);

        if (isAiMove && isAiPromotePawn)
            PromoteForComputer(mover);
        if (IsAgainstComputer && !isAiMove)
            AskComputerSoon();

        isWhiteTurn = !isWhiteTurn;
        totalMove++;
        ShowTurn();
    }

    /// <summary>The turn has already passed, but is shown to wait for the choice.</summary>
    public void PromotePown()
    {
        needPromotePawn = true;
        // The opposite of what ShowTurn passes, since isWhiteTurn has already flipped.
        Manager.ShowThinking(isAi: isWhiteTurn);
        Hint.FadeTo(0, HintFadeSeconds);
        // Kept in a local, so the delayed question is about this pawn whatever is selected by
        // then.
        var pawn = selected!;
        After(pawn.GlideSeconds, () => m_PromoteDialog.Ask(pawn));
    }

    public void PromotePownResult(bool success)
    {
        if (!success)
            return;

        Crown(selected!, promotePiece);
        needPromotePawn = false;
        promotePiece = ' ';
        m_PromoteDialog.Close();
        Hint.FadeTo(1, HintFadeSeconds);
        ShowTurn();
        // The request made in MoveInfo may have come due during the choice, and SendPosition drops
        // it while needPromotePawn is set. So the computer is asked again, now that the flag is
        // clear.
        if (IsAgainstComputer)
            AskComputerSoon();
    }

    public void KingCheckInfo(bool isDraw, King whoChecked, string position, bool isCheckMate)
    {
        Log.Info($"isDraw: {isDraw} whoChecked: {whoChecked} position: {position} isCheckMate: {isCheckMate}");
        if (countUndoRedo != 0)
            return;

        if (isDraw)
        {
            // A draw that is not stalemate is reported as too few pieces.
            bool isStalemate = DrawChecker.Instance.IsDraw(isWhiteTurn);
            CheckSign.Show(isStalemate ? CheckSign.Stalemate : CheckSign.Drawn);
            Manager.Decide(GameResult.DRAW, isStalemate ? "Stalemate: no legal move is left" : "Too few pieces are left to mate");
            Manager.ShowGameOver(GameResult.DRAW);
            return;
        }

        CheckSign.Show(isCheckMate ? CheckSign.Mate : CheckSign.Check);
        SetFrame(Methods.Index(position), CheckFrame);
        var king = PieceOn(position);
        After(cutPieceDelayTime, () =>
        {
            king?.Refuse();
            ChessSounds.Check(isCheckMate);
        });
        if (!isCheckMate)
            return;

        // Despite its name, whoChecked is the king that stands in check, so its side has lost.
        bool whiteLost = whoChecked == King.WHITE_KING;
        var result = whiteLost ? GameResult.BLACK_WIN : GameResult.WHITE_WIN;
        // Turns half-moves into full moves, rounding up: 7 gives White's move 4, and 4 gives
        // Black's move 2.
        Manager.Decide(result, $"{(whiteLost ? "Black" : "White")} mates on move {(totalMove + 1) / 2}");
        After(MateSeconds, () => Manager.ShowGameOver(result));
    }

    /// <summary>Where the next captured piece of that colour goes.</summary>
    public Vector2 CutPiecePosition(bool isWhitePiece)
    {
        var tray = CutPieceHolder(isWhitePiece);
        return tray.Position + Tray.Slot(isWhitePiece ? cutPieceCountWhite : cutPieceCountBlack);
    }

    public Tray CutPieceHolder(bool isWhitePiece) => isWhitePiece == IsBottomWhite ? m_CutHolderTop : m_CutHolderBottom;

    static PieceScript? PieceOn(string square) => GetPieceScript(Methods.Index(square), active: true);

    static void Hold(PieceScript piece) =>
        (selected, selectedPiece, selectedSquare) = (piece, char.ToUpperInvariant(piece.piece), Methods.Position(piece.index));

    void SelectPiece(PieceScript piece)
    {
        if (countUndoRedo != 0)
            return;

        ResetFrames(all: false);
        SetFrame(piece.index, SelectionFrame);
        Hold(piece);
        cutPiece = null;
        // The answer arrives before Send returns, so the next line can already see the targets.
        // None means that the piece cannot move.
        Send($"select {selectedSquare}");
        if (Targets.Any())
        {
            ChessSounds.Select();
            return;
        }

        piece.Refuse();
        ChessSounds.Refused();

        // A king in check is the reason.
        if (GetPieceScript(frames[CheckFrame].index, active: true) is { } king && king != piece)
            king.Refuse();
    }

    static void Deselect()
    {
        if (!TakesTouches)
            return;

        ResetFrames(all: false);
        frames[SelectionFrame].Park();
    }

    void MoveTarget(FrameScript frame)
    {
        if (sendFenToEngine || !TakesTouches)
            return;

        string command = MoveQuery(frame);
        Log.Info($"--------> {command}");
        Send(command);
    }

    void PromotePownByQuery(char letter)
    {
        // The turn has passed, so the pawn has the colour that is not to move. The letter is
        // stored before sending because PromotePownResult reads it.
        promotePiece = Fun.RealPieceFor(letter, !isWhiteTurn);
        Send($"promote {letter}");
    }

    void Crown(PieceScript pawn, char letter)
    {
        SetPiece(pawn, letter);
        pawn.Pop(.35f);
        Petals.Burst(this, pawn.Position, count: 12);
        ChessSounds.Promotion();
    }

    /// <summary>The piece is out of play at once; only its flight waits for the captor to come near.</summary>
    void CutIt(PieceScript? piece, int cutIndex)
    {
        if (piece == null)
            return;

        // PieceOn finds only active pieces, so from here on the square belongs to the captor.
        piece.isActive = false;
        StartRoutine(StoreCutPiece(piece, cutIndex));
    }

    IEnumerable<Wait> StoreCutPiece(PieceScript cut, int cutIndex)
    {
        yield return Wait.Seconds(cutPieceDelayTime);
        // An index of -1 marks a new capture, which takes the next number; any other index is kept
        // and counted in undoRedoCutIndex.
        cut.cutIndex = cutIndex == -1 ? globalCutIndex++ : cutIndex;
        if (cutIndex != -1)
            undoRedoCutIndex++;

        Petals.Burst(this, cut.Position, count: 6, cut.isWhite ? Ramp.Cream : Ramp.Ink, scale: .7f);
        // The slot comes from the count before it is raised, so the first capture gets slot 0.
        cut.FlyTo(CutPiecePosition(cut.isWhite));
        (cut.isWhite ? ref cutPieceCountWhite : ref cutPieceCountBlack)++;
    }
}

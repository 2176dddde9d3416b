/*
 * Sets up the board and takes it down. StartGame creates the rules with this node as their
 * callbacks, starts a new game there, builds marks, coordinates and pieces, and subscribes to the
 * touch events that lead to SelectPiece, MoveTarget and PromotePownByQuery. The game's state is
 * static in Data, so ClearBoard empties the shared lists along with the nodes, and OnDestroyed
 * lets go of the events and the rules.
 */
using ChessLogicProtocol;
using TavoUI;
using static ChessGame.Data;
using static ChessGame.Methods;

namespace ChessGame;

/// <summary>The board in play: it turns touches into commands for the rules, and shows what they answer.</summary>
public sealed partial class BoardScript : SingletonNode<BoardScript>, ICehssCallbacks
{
    /// <summary>The pause before the computer is asked, and before the end panel.</summary>
    public const float delayTime2 = .9f;

    /// <summary>
    /// Half of the seven steps between the first and the last row: 220 - 290 = -70.
    /// </summary>
    const float MiddleY = startRow - 3.5f * dxy;

    public required PromoteDialog m_PromoteDialog;

    public readonly CheckSign CheckSign = new() { Position = new(0, 423) };
    public readonly Bubble Hint = new() { Position = new(0, -599) };

    /// <summary>The top tray takes the bottom player's pieces.</summary>
    readonly Tray m_CutHolderTop = new() { Position = new(0, 332) }, m_CutHolderBottom = new() { Position = new(0, -474) };
    readonly Node m_FrameHolder = new("Frames"), m_ScaleImage = new("Coordinates"), m_PieceHolder = new("Pieces");

    public BoardScript()
    {
        var squares = new Picture(ChessArt.Board) { Position = new(0, MiddleY) };
        squares.Touch.Pressed += _ => Deselect();
        Children = [CheckSign, Hint, m_CutHolderTop, m_CutHolderBottom, squares, m_FrameHolder, m_ScaleImage, m_PieceHolder];
    }

    static GameManger Manager => GameManger.Instance!;

    /// <summary>Starts the game that <see cref="Data"/> describes.</summary>
    public void StartGame()
    {
        isGamePlaying = true;
        CheckSign.Hide();
        // Comes first because MakePieces asks for the piece on every square, which needs the new
        // game in place.
        LogicProtocol.CreateInstance(this, preSelectMode: true);
        Send("chess new");

        MakeFrames();
        if (showScale)
            MakeScale();
        MakePieces();
        m_PromoteDialog.Warm();
        m_CutHolderTop.Expect(white: IsBottomWhite);
        m_CutHolderBottom.Expect(white: !IsBottomWhite);

        // Removing a handler that is not attached does nothing, so this is harmless in a first
        // game and keeps a later one from handling each touch twice.
        StopListening();
        OnSelectedSquare += SelectPiece;
        OnSelectedFrame += MoveTarget;
        OnPromote += PromotePownByQuery;

        sendFenToEngine = false;
        if (IsAgainstComputer)
            After(EngineStartDelay, ConnectEngine);
        SeatPlayers();
        ShowTurn();
    }

    public void BoardGameOver(GameResult result) => Manager.ShowGameOver(result);

    /// <summary>
    /// Nodes and lists go together. Marks are found by their place in the frames list, so
    /// MakeFrames has to start with an empty one.
    /// </summary>
    public void ClearBoard()
    {
        m_PieceHolder.DestroyChildren();
        m_FrameHolder.DestroyChildren();
        pieceScripts.Clear();
        frames.Clear();
        highlite1 = highlite2 = null;
    }

    public void Message(int i, string s, string s1)
    {
        Log.Warning($"Protocal Message {i}: {s}");
        Log.Warning($"Task: {s1}");
    }

    // The events, the rules and the shared state all outlive the scene.
    protected override void OnDestroyed()
    {
        StopListening();
        // If another board has become the callbacks in the meantime, the shared state belongs to
        // it and must not be reset.
        if (LogicData.callbacks != this)
            return;

        LogicData.callbacks = null;
        Reset();
    }

    /// <summary>
    /// Without an instance of the rules the command is dropped.
    /// </summary>
    static void Send(string command) => LogicProtocol.Instance?.Task(command);

    static void ShowTurn() => Manager.ShowThinking(isAi: !isWhiteTurn);

    static void SeatPlayers()
    {
        var header = BoardGameHeader.Instance!;
        if (IsAgainstComputer)
            header.SeatComputer();
        else
            header.SeatTwoPeople();
        header.PlayerProfile.Piece = ChessArt.Token(IsBottomWhite);
        header.OpponentProfile.Piece = ChessArt.Token(!IsBottomWhite);
    }

    void StopListening()
    {
        OnSelectedSquare -= SelectPiece;
        OnSelectedFrame -= MoveTarget;
        OnPromote -= PromotePownByQuery;
    }

    /// <summary>
    /// The order of adding fixes the indices: selection at 0, check at 1, then the targets from 2
    /// to 30. That makes 29, enough for a queen, which reaches 27 squares at most. The two marks of
    /// the last move stay out of the list and have negative numbers.
    /// </summary>
    void MakeFrames()
    {
        highlite1 = m_FrameHolder.Add(new FrameScript(-2, ChessArt.From) { isHighliter = true });
        highlite2 = m_FrameHolder.Add(new FrameScript(-1, ChessArt.To) { isHighliter = true });
        frames.Add(new FrameScript(SelectionFrame, ChessArt.Chosen) { type = FrameType.BORDER });
        frames.Add(new FrameScript(CheckFrame, ChessArt.InCheck) { isCheck = true });
        while (frames.Count <= LastFrame)
            frames.Add(new FrameScript(frames.Count, ChessArt.MayGo));
        frames.ForEach(frame => m_FrameHolder.Add(frame));

        // A king that is chosen while in check shows both.
        frames[SelectionFrame].BringToFront();
    }

    void MakeScale()
    {
        for (int line = 0; line < Fun.Side; line++)
        {
            int bottom = 56 + line, left = 8 * line;
            m_ScaleImage.Add(new ScaleScript(bottom) { rightText = Methods.Position(bottom)[..1] });
            m_ScaleImage.Add(new ScaleScript(left) { leftText = Methods.Position(left)[1..] });
        }
    }

    /// <summary>
    /// Adds a piece for each occupied square to both the holder and the shared list. The pop is
    /// delayed by the distance from the middle: about .15 s in the two central columns, and .42 s
    /// at the edges.
    /// </summary>
    void MakePieces()
    {
        for (int index = 0; index < squarePositions.Length; index++)
        {
            char letter = Fun.Piece(Fun.GetSquare(Methods.Position(index)));
            if (letter == Pieces.empty)
                continue;

            var piece = m_PieceHolder.Add(new PieceScript(index));
            SetPiece(piece, letter);
            pieceScripts.Add(piece);

            // A ripple from the middle outwards.
            piece.Pop(.18f).SetDelay(.1f + Math.Abs(squarePositions[index].X) / 900);
        }
    }
}

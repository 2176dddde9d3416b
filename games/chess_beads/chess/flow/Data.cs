namespace ChessGame;

/// <summary>One piece as it stood when the snapshot was taken.</summary>
public readonly record struct PieceBackupInfo(bool isActive, char pieces, int id, int index, int cutIndex);

/// <summary>What the board, its pieces and the manager share about the game on the screen.</summary>
public static class Data
{
    /// <summary>The middle of the upper left square, and the side of a square, in the board's units.</summary>
    public const float startCol = -a, startRow = 220, dxy = 2 * a / 7, a = 290;

    // In seconds.
    public const float moveTime = .45f, cutPieceDelayTime = .3f;

    public const string boardBlack = "#546397", boardWhite = "#d1e6f0";
    public const string selectColor = "#1700FF", validSquareColor = "#00A6FF", checkColor = "#FF6C6C", highliter = "#DC86FF";

    /// <summary>The places of the two special marks in <see cref="frames"/>; the targets follow.</summary>
    public const int SelectionFrame = 0, CheckFrame = 1, LastFrame = 30;

    public const int aiThinkTime = 5000;
    public const bool isAiUseingFEN = true;

    public static readonly char[] pieces = [.. "PNBRQK"];

    /// <summary>Where frames wait that mark nothing.</summary>
    public static readonly Vector2 frameZero = new(startCol - 2 * dxy, startRow + 1.2f * dxy);

    /// <summary>By square, from the upper left of the screen.</summary>
    public static readonly Vector2[] squarePositions =
        [.. Enumerable.Range(0, 64).Select(index => new Vector2(startCol + dxy * (index % 8), startRow - dxy * (index / 8)))];

    /// <summary>From the start of a game until the scene goes, so also under the end panel.</summary>
    public static bool isGamePlaying;

    /// <summary>The colour at the bottom.</summary>
    public static Player plyer;
    public static GameMood mood = GameMood.PLAYER_VS_PLAYER;
    public static bool showScale = true, gameOver, isWhiteTurn = true;

    /// <summary>A person has yet to choose a pawn's new piece.</summary>
    public static bool needPromotePawn;
    public static char promotePiece = ' ';

    public static PieceScript? selected, cutPiece;
    public static char selectedPiece = ' ';
    public static string selectedSquare = "";

    /// <summary>The pieces that have gone to the trays: all of them, and of each colour.</summary>
    public static int globalCutIndex, cutPieceCountWhite, cutPieceCountBlack;

    /// <summary>In half-moves.</summary>
    public static int totalMove;

    public static bool backupForUndo = true;
    public static int undoRedoCutIndex, countUndoRedo;
    public static readonly List<PieceBackupInfo> backupInfos = [];

    /// <summary>Captured pieces stay in it.</summary>
    public static readonly List<PieceScript> pieceScripts = [];
    public static readonly List<FrameScript> frames = [];
    public static int maxFrameUsed = CheckFrame;

    /// <summary>Where the last move began and ended.</summary>
    public static FrameScript? highlite1, highlite2;

    public static int elo = 2500;

    /// <summary>The computer's last reply that reached the board.</summary>
    public static string AiMoveStr = "";

    public static bool IsAgainstComputer => mood == GameMood.PLAYER_VS_COMPUTER;

    public static bool IsBottomWhite => plyer == Player.WHITE;

    public static bool IsComputersTurn => IsAgainstComputer && isWhiteTurn != IsBottomWhite;

    public static bool TakesTouches => !gameOver && !needPromotePawn && !IsComputersTurn;

    public static void Reset()
    {
        isGamePlaying = gameOver = needPromotePawn = false;
        showScale = isWhiteTurn = backupForUndo = true;
        (plyer, mood) = (Player.WHITE, GameMood.PLAYER_VS_PLAYER);
        selected = cutPiece = null;
        highlite1 = highlite2 = null;
        selectedPiece = promotePiece = ' ';
        selectedSquare = AiMoveStr = "";
        globalCutIndex = cutPieceCountWhite = cutPieceCountBlack = totalMove = undoRedoCutIndex = countUndoRedo = 0;
        maxFrameUsed = CheckFrame;
        pieceScripts.Clear();
        frames.Clear();
        backupInfos.Clear();
    }
}

namespace ChessLogicProtocol;

/// <summary>All about the game but the placement. Looking back through the history changes only the lists.</summary>
public static class LogicData
{
    public const int EnPassantClosed = -1, EnPassantOpen = 1;

    public static ICehssCallbacks? callbacks;

    /// <summary>Moves are played without being checked. Every new game turns it off.</summary>
    public static bool preSelectMode;
    public static bool isBoardCreated;
    public static bool isWhiteTurn = true;

    /// <summary>A pawn waits on its last rank for its piece.</summary>
    public static bool needPromotePown;

    // The verdict on the last move, until it is reported.
    public static King whichKingChecked = King.NONE;
    public static bool invokeCheckMethod, invokeCheckMateMethod, invokeGameDraw;
    public static string checkKingPosition = "";

    // What the last move did.
    public static int isEnPassant = EnPassantClosed;
    public static bool didEnPassant;
    public static string enPassantCut = "";
    public static char cutPiece = Pieces.empty;
    public static bool isNeedPromotePawn;

    // Castling: the king has not moved; the rook has left its corner or was captured there.
    public static bool whiteCastlingAbility = true, blackCastlingAbility = true;
    public static bool whiteKighSiteRookMove, whiteQueenSiteRookMove, blackKighSiteRookMove, blackQueenSiteRookMove;

    // Only the FEN text shows these.
    public static string enPassantCutForFen = "-";
    public static int fiftyMoveRule, countTotalFenMove = 1;

    /// <summary>Records such as "Pe4d5xP" and "O-O+": those on the board, and those undone with the latest undone last.</summary>
    public static readonly List<string> moves = [], undoMoves = [];

    /// <summary>The places in <see cref="moves"/> of en passant captures, whose records read like any other capture.</summary>
    public static readonly HashSet<int> enPassantMoves = [];

    /// <summary>The squares touched by the last move or step through the history.</summary>
    public static readonly List<string> lastMove = [];

    /// <summary>From a8 to h1.</summary>
    public static readonly List<Square> squares = [];
    public static readonly Square unknownSquare = new(0, 0, "", invalid: true);

    /// <summary>In pairs: the square that a castling king crosses, and the one on which it lands.</summary>
    public static readonly Square[] kingJump = new Square[4], kingDrop = new Square[4];

    public static void Reset()
    {
        preSelectMode = isBoardCreated = needPromotePown = didEnPassant = isNeedPromotePawn = false;
        isWhiteTurn = whiteCastlingAbility = blackCastlingAbility = true;
        whiteKighSiteRookMove = whiteQueenSiteRookMove = blackKighSiteRookMove = blackQueenSiteRookMove = false;
        checkKingPosition = enPassantCut = "";
        isEnPassant = EnPassantClosed;
        cutPiece = Pieces.empty;
        (enPassantCutForFen, fiftyMoveRule, countTotalFenMove) = ("-", 0, 1);
        ClearVerdict();
        moves.Clear();
        undoMoves.Clear();
        enPassantMoves.Clear();
        lastMove.Clear();
        squares.Clear();
    }

    public static void ClearVerdict()
    {
        whichKingChecked = King.NONE;
        invokeCheckMethod = invokeCheckMateMethod = invokeGameDraw = false;
    }
}

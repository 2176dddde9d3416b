namespace ChessLogicProtocol;

/// <summary>The letters of the notation. Capitals are white.</summary>
public static class Pieces
{
    public const char empty = ' ', R = 'R', N = 'N', B = 'B', K = 'K', Q = 'Q', P = 'P', k = 'k';
    public const string cutStr = "x", plusStr = "+", equalStr = "=", hashStr = "#", noneStr = "";
    public const string ShortCastling = "O-O", LongCastling = "O-O-O";

    // The files of castling.
    public const char king = 'e';
    public const char kingRook = 'h', kingKingSite = 'g', rookKingSite = 'f';
    public const char queenRook = 'a', kingQueenSite = 'c', rookQueenSite = 'd';

    public static readonly char[] pieces = [R, N, B, K, Q];
    public static readonly char[] promote = [Q, R, N, B];
    public static readonly string[] castling = [ShortCastling, LongCastling];
    public static readonly char[] scaleABC = [.. "abcdefgh"];
    public static readonly char[] scale123 = [.. "87654321"];

    /// <summary>The order in which pieces are asked whether they can answer a check.</summary>
    public static readonly char[] kingDdefender = [N, B, R, Q, P];
    public static readonly char[] attackKingFromFar = [Q, R, B];
}

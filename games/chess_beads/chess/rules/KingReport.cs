namespace ChessLogicProtocol;

/// <summary>How a king stands. The lists hold the names of squares; the last three are filled by the full analysis only.</summary>
public sealed class KingReport(Square king)
{
    public readonly Square king = king;
    public bool isCheckMate;

    /// <summary>The checking pieces.</summary>
    public readonly List<string> checkFrom = [];

    /// <summary>Behind the king on a checking line.</summary>
    public readonly List<string> forbiddenSquares = [];

    /// <summary>Between the king and its checkers.</summary>
    public readonly List<string> obstacleSquares = [];

    /// <summary>Where the king can step.</summary>
    public readonly List<string> kingSquares = [];

    /// <summary>Own pieces that can capture a single checker or block it.</summary>
    public readonly List<string> kingDefenders = [];

    public bool isValid => !king.invalid;

    public int checkCount => checkFrom.Count;

    public bool isChecked => checkCount > 0;

    /// <summary>Whether a piece that arrives there blocks a check or captures a checker.</summary>
    public bool IsAnsweredOn(Square square) => obstacleSquares.Contains(square.position) || checkFrom.Contains(square.position);
}

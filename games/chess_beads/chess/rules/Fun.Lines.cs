namespace ChessLogicProtocol;

// Ranks, files and diagonals, whatever stands on them.
public static partial class Fun
{
    /// <summary>One step in each <see cref="Direction"/>.</summary>
    static readonly (int Col, int Row)[] steps = [(0, -1), (1, 0), (0, 1), (-1, 0), (-1, -1), (1, -1), (1, 1), (-1, 1)];

    public static Square TargetSquare(Square start, Direction direction, int range)
    {
        if (start.invalid || range is < 1 or >= Side || direction is < Direction.Top or > Direction.LeftBottom)
            return LogicData.unknownSquare;

        var step = steps[(int)direction];
        return GetSquare(start.col + step.Col * range, start.row + step.Row * range);
    }

    /// <summary>Up to the edge, nearest first.</summary>
    public static List<Square> TargetSquares(Square start, Direction direction)
    {
        List<Square> line = [];
        while (TargetSquare(start, direction, line.Count + 1) is { invalid: false } next)
            line.Add(next);
        return line;
    }

    public static Direction GetDirection(Square start, Square end) => GetRB_Direction(start, end) == Direction.None
        ? Direction.None
        : (Direction)Array.IndexOf(steps, (Math.Sign(end.col - start.col), Math.Sign(end.row - start.row)));

    /// <summary>The kind of line that joins two squares.</summary>
    public static Direction GetRB_Direction(Square start, Square end)
    {
        var (longer, shorter) = (Distance(start, end, max: true), Distance(start, end, max: false));
        if (longer <= 0)
            return Direction.None;

        return shorter == 0 ? Direction.Rook : shorter == longer ? Direction.Bishop : Direction.None;
    }

    // Among the straight ways and among the diagonal ones, opposites are listed two apart.
    public static Direction Reverse(Direction direction) =>
        direction > Direction.LeftBottom ? Direction.None : (Direction)((int)direction ^ 2);

    /// <summary>The squares strictly between two on a line.</summary>
    public static List<Square> GetAllSquares(Square start, Square end) =>
        [.. TargetSquares(start, GetDirection(start, end)).TakeWhile(square => square != end)];

    public static Direction Forward(bool isWhite) => isWhite ? Direction.Top : Direction.Bottom;

    /// <summary>One step back, as a pawn of that colour sees it.</summary>
    public static Square Behind(Square square, bool isWhite) => TargetSquare(square, Forward(!isWhite), 1);

    public static char HomeRank(bool isWhite) => isWhite ? '1' : '8';

    public static bool IsOnEndRank(Square square) => !square.invalid && square.row is 0 or Side - 1;
}

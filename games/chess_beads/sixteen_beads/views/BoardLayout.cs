using SixteenBeads.tenzo_16AI;

namespace SixteenBeads;

/// <summary>Where the points lie. The triangles grow as much sideways as outwards, so every line of play runs straight on.</summary>
public static class BoardLayout
{
    /// <summary>From the outermost points to the board's edge.</summary>
    public const float Rim = 60;

    /// <summary>The most lines that meet in one point.</summary>
    public const int Directions = 8;

    const float Step = 138, TriangleStep = .72f * Step;

    public static readonly Vector2 Size = new(4 * Step + 2 * Rim, 4 * Step + 4 * TriangleStep + 2 * Rim);

    /// <summary>As large as it can be without reaching a neighbour's.</summary>
    public static readonly Vector2 TouchSize = new(TriangleStep);

    public static IEnumerable<int> Points =>
        Enumerable.Range(0, Data.boardSize).Where(point => Data.newBoard[point] != Data.Forbidden);

    /// <summary>From the middle of the board, y up.</summary>
    public static Vector2 PositionOf(int point)
    {
        int right = point % Data.Columns - 2;
        int up = 4 - MathAI.GetRow(point);
        int beyondSquare = Math.Abs(up) - 2;
        if (beyondSquare <= 0)
            return new Vector2(right, up) * Step;

        float reach = beyondSquare * TriangleStep;
        return new Vector2(right * reach, Math.Sign(up) * (2 * Step + reach));
    }

    /// <summary>From the board's upper left, y down.</summary>
    public static Vector2 PaintedAt(int point) => Size / 2 + PositionOf(point) * new Vector2(1, -1);
}

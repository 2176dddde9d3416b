namespace SnakeLudo;

/// <summary>One square.</summary>
sealed partial class SnakeLudoPoint(int square, int end)
{
    public enum PointType { none, Ladder, Snake }

    public readonly int Square = square;

    /// <summary>Where a pawn that lands here ends up.</summary>
    public readonly int nextPoint = end;

    public PointType pointType => nextPoint > Square ? PointType.Ladder : nextPoint < Square ? PointType.Snake : PointType.none;
}

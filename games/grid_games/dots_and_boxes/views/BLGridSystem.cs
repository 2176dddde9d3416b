namespace BoxLine;

/// <summary>How many boxes the board has and the room that it may take.</summary>
/// <param name="TargetRect">The largest floor. The margins are those of both sides together, round the outer dots.</param>
record struct BLGridSystem(Vector2 TargetRect, float MinimumHorizontalMargin, float MinimumVerticalMargin, int Row = 0, int Column = 0)
{
    public readonly Vector2 Margins => new(MinimumHorizontalMargin, MinimumVerticalMargin);

    public readonly Vector2 Cells => new(Column, Row);

    public readonly float CellSize =>
        MathF.Min((TargetRect.X - MinimumHorizontalMargin) / Column, (TargetRect.Y - MinimumVerticalMargin) / Row);
}

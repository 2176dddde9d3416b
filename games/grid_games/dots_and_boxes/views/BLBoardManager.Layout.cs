using Tavo.Kit;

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

// Where things lie. Positions count from the middle of the board, y up.
sealed partial class BLBoardManager
{
    const float LargestDot = 45;

    public required BLGridSystem GridSystem;

    /// <summary>A box is this much smaller than its cell.</summary>
    public float BoxSizeReducer = 20;

    /// <summary>Shares of a cell: what a dot lacks of it, how much longer a line is, and how wide.</summary>
    public float DotSizeReducer = .73f, BoxWidthMultiplier = .05f, BoxHeightMultiplier = .25f;

    public Ramp BoxColor1 = BLArt.Ivory;
    public Ramp BoxColor2 = BLArt.Sand;

    /// <summary>The side of a cell: from dot to dot.</summary>
    public float BoxSize { get; private set; }

    public Vector2 MiddleOfSide(BLBox box, Direction side) => box.rectTransform.Position + BoxSize / 2 * side switch
    {
        Direction.Up => Vector2.UnitY,
        Direction.Right => Vector2.UnitX,
        Direction.Down => -Vector2.UnitY,
        _ => -Vector2.UnitX,
    };

    Vector2 TileSize => new(BoxSize - BoxSizeReducer);

    Vector2 LineSize => new(BoxSize + BoxSize * BoxWidthMultiplier, BoxSize * BoxHeightMultiplier);

    void LayOut(int row, int column)
    {
        GridSystem = GridSystem with { Row = row, Column = column };
        BoxSize = GridSystem.CellSize;
        foreach (var box in Grid.AllBoxes)
        {
            var tile = view.BoxParent.Add(box.rectTransform);
            tile.Sprite = BLArt.EmptyBox((box.Location.Row + box.Location.Column) % 2 == 0 ? BoxColor1 : BoxColor2);
            tile.Size = TileSize;
            tile.Position = CornerOf(box.Location) + new Vector2(BoxSize, -BoxSize) / 2;
        }

        var dotSize = new Vector2(MathF.Min(BoxSize - BoxSize * DotSizeReducer, LargestDot));
        foreach (var dot in Dots)
        {
            view.DotParent.Add(dot.rectTransform).Size = dotSize;
            dot.rectTransform.Position = CornerOf(dot.Location);
        }

        view.Fit(GridSystem.Cells * BoxSize + GridSystem.Margins, BoxSize, dotSize);
    }

    /// <summary>Has all that can appear in a player's colour painted before the first line.</summary>
    void WarmUp(PlayerColour colour)
    {
        Sprite.Warm([BLArt.OwnedBox(colour)], TileSize);
        Sprite.Warm([BLArt.NewestLine(colour), BLArt.OlderLine(colour), BLArt.GhostLine(colour)], LineSize);
    }

    /// <summary>The upper left corner of a cell.</summary>
    Vector2 CornerOf(BLLocation location) =>
        BoxSize * new Vector2(location.Column - GridSystem.Column / 2f, GridSystem.Row / 2f - location.Row);

    void LayOnSide(Node line, BLBox box, Direction side)
    {
        line.Size = LineSize;
        line.Position = MiddleOfSide(box, side);
        line.Rotation = side.IsSideways() ? 90 : 0;
    }
}

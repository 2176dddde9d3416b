using Tavo.Kit;

namespace BoxLine;

/// <summary>The board on the screen. Each layer stands in its middle, so that all share their positions, y up.</summary>
sealed partial class BLBoardView : Node
{
    /// <summary>The wooden frame round the floor, with its lip.</summary>
    const float Frame = 26;

    const float LargestDot = 45;

    /// <summary>A pulse starts just outside its dot.</summary>
    const float PulseShare = 1.3f;

    /// <summary>A box is this much smaller than its cell.</summary>
    public float BoxSizeReducer = 20;

    /// <summary>Shares of a cell: what a dot lacks of it, how much longer a line is, and how wide.</summary>
    public float DotSizeReducer = .73f, BoxWidthMultiplier = .05f, BoxHeightMultiplier = .25f;

    public Ramp BoxColor1 = BLArt.Ivory;
    public Ramp BoxColor2 = BLArt.Sand;

    public readonly BLFloor GridBG = new();
    public readonly Node BoxParent = new("Boxes"), LineParent = new("Lines"), DotParent = new("Dots");
    public readonly BLLine LineIndicator = new() { Active = false };
    public readonly BLArrows Arrow = new() { Scale = new(.9f), Active = false };

    /// <summary>Rings round the free neighbours of a pressed dot, by direction.</summary>
    public readonly Node FadingDot = new("Neighbours") { Active = false, Children = [.. Directions.All.Select(_ => Pulse())] };

    /// <summary>Rings round the ends of the newest line.</summary>
    public readonly Picture[] FadingDots = [Pulse(), Pulse()];

    BLGrid grid = BLGrid.Empty;

    public BLBoardView() => Children = [GridBG, BoxParent, LineIndicator, LineParent, Arrow, FadingDot, .. FadingDots, DotParent];

    /// <summary>The side of a cell: from dot to dot.</summary>
    public float BoxSize { get; private set; }

    Vector2 TileSize => new(BoxSize - BoxSizeReducer);

    Vector2 LineSize => new(BoxSize + BoxSize * BoxWidthMultiplier, BoxSize * BoxHeightMultiplier);

    public static Direction DetectDirection(Vector2 from, Vector2 to) => Directions.Of(to - from);

    public void LayOut(BLGrid board, BLGridSystem room)
    {
        (grid, BoxSize) = (board, room.CellSize);
        foreach (var box in grid.AllBoxes)
        {
            var tile = BoxParent.Add(box.rectTransform);
            tile.Sprite = BLArt.EmptyBox((box.Location.Row + box.Location.Column) % 2 == 0 ? BoxColor1 : BoxColor2);
            tile.Size = TileSize;
            tile.Position = CornerOf(box.Location) + new Vector2(BoxSize, -BoxSize) / 2;
        }

        var dotSize = new Vector2(MathF.Min(BoxSize - BoxSize * DotSizeReducer, LargestDot));
        foreach (var dot in grid.Dots)
        {
            DotParent.Add(dot.rectTransform).Size = dotSize;
            dot.rectTransform.Position = CornerOf(dot.Location);
        }

        var floor = room.Cells * BoxSize + room.Margins;
        Size = floor + new Vector2(2 * Frame);
        GridBG.Sprite = BLArt.Floor(floor);
        Arrow.Size = new(2 * BoxSize);
        foreach (var pulse in FadingDot.Children.Concat(FadingDots))
            pulse.Size = dotSize * PulseShare;

        // The upper left corner of a cell.
        Vector2 CornerOf(BLLocation location) => BoxSize * new Vector2(location.Column - room.Column / 2f, room.Row / 2f - location.Row);
    }

    /// <summary>Has all that can appear in a player's colour painted before the first line.</summary>
    public void WarmUp(PlayerColour colour)
    {
        Sprite.Warm([BLArt.OwnedBox(colour)], TileSize);
        Sprite.Warm([BLArt.NewestLine(colour), BLArt.OlderLine(colour), BLArt.GhostLine(colour)], LineSize);
    }

    public Vector2 MiddleOfSide(BLBox box, Direction side) => box.rectTransform.Position + BoxSize / 2 * side switch
    {
        Direction.Up => Vector2.UnitY,
        Direction.Right => Vector2.UnitX,
        Direction.Down => -Vector2.UnitY,
        _ => -Vector2.UnitX,
    };

    /// <summary>The side of the nearest box that faces a point of the world; none on a dot or off the board.</summary>
    public BLTurnData SideAt(Vector2 point)
    {
        if (!GridBG.Holds(point) || DotAt(point) != null)
            return BLTurnData.None;

        var nearest = grid.Boxes[0, 0];
        foreach (var box in grid.Boxes)
        {
            if (DistanceTo(box) < DistanceTo(nearest))
                nearest = box;
        }
        return new(nearest, DetectDirection(nearest.rectTransform.WorldPosition, point));

        float DistanceTo(BLBox box) => Vector2.DistanceSquared(box.rectTransform.WorldPosition, point);
    }

    public BLDot? DotAt(Vector2 point)
    {
        for (int index = 0; index < grid.Dots.Count; index++)
        {
            if (grid.Dots[index].ContainsPoint(point))
                return grid.Dots[index];
        }
        return null;
    }

    static Picture Pulse() => new(BLArt.Pulse) { Tint = Ramp.Green.Base, Opacity = 0 };
}

namespace BoxLine;

/// <summary>A side of a box, or the way from a dot to its neighbour.</summary>
enum Direction { Up, Right, Down, Left, None }

enum Corner { UpRight, DownRight, DownLeft, UpLeft }

static class Directions
{
    public static readonly Direction[] All = [Direction.Up, Direction.Right, Direction.Down, Direction.Left];

    public static Direction Inverse(this Direction direction) =>
        direction == Direction.None ? Direction.None : (Direction)(((int)direction + 2) % 4);

    public static bool IsSideways(this Direction direction) => direction is Direction.Left or Direction.Right;

    /// <summary>The way that a vector mostly points, y up. An exact diagonal counts as up or down.</summary>
    public static Direction Of(Vector2 way)
    {
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            return way.X > 0 ? Direction.Right : Direction.Left;
        return way.Y > 0 ? Direction.Up : Direction.Down;
    }
}

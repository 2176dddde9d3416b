namespace Where_is_the_floor;

/// <summary>Where cells lie, and how high each kind of pillar stands for a ball at some distance.</summary>
static class PillarRules
{
    const float RisingDistance = 6, LockTolerance = .05f;

    extension(CellType type)
    {
        public bool IsFloor => type is CellType.First_Floor or CellType.Second_Floor;

        public bool IsBorder => type is CellType.Dropable_Border or CellType.Non_Dropable_Border;

        public bool IsDropable => type is CellType.Dropable or CellType.Dropable_With_Diamond;

        public bool HasDiamond => type is CellType.Dropable_With_Diamond or CellType.Non_Dropable_With_Diamond;
    }

    /// <summary>The size of a number, rounded; an exact half goes down.</summary>
    public static short GetClosestInt(float f) => (short)Math.Min(MathF.Ceiling(MathF.Abs(f) - .5f), short.MaxValue);

    public static Grid GetGridFromPosition(Vector3 pos) => new(GetClosestInt(pos.Z), GetClosestInt(pos.X));

    public static Vector3 GetGridPosition(int rowNumber, int columnNumber, float YPos) => new(-columnNumber, YPos, rowNumber);

    /// <param name="sunk">The height of a pillar far from the ball.</param>
    /// <returns>The height of its top, and whether it stays there from now on.</returns>
    public static (float Height, bool Locks) Rise(CellType type, float distance, float sunk)
    {
        var (levelAt, top) = type.IsBorder ? (2f, .8f) : type.IsDropable ? (.4f, .3f) : (1.8f, 0);
        float height = Math.Clamp(sunk * (distance - levelAt) / RisingDistance, sunk, top);
        return !type.IsDropable && height >= top - LockTolerance ? (top, true) : (height, false);
    }
}

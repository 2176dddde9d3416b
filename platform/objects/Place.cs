namespace Tavo.Platform;

/// <summary>Where a node's pivot stands: a point of its parent's rectangle and a way from there.</summary>
public readonly record struct Place(Vector2 Anchor, Vector2 Offset = default)
{
    public static Place Centre => new(new(.5f, .5f));
    public static Place Top => new(new(.5f, 1));
    public static Place Bottom => new(new(.5f, 0));
    public static Place LeftEdge => new(new(0, .5f));
    public static Place RightEdge => new(new(1, .5f));
    public static Place TopLeft => new(new(0, 1));
    public static Place TopRight => new(new(1, 1));
    public static Place BottomLeft => new(new(0, 0));
    public static Place BottomRight => new(new(1, 0));

    /// <summary>As a drawing counts: from the parent's upper left, y down.</summary>
    public static Place At(float x, float y) => TopLeft.Right(x).Down(y);

    public static Place At(Vector2 point) => At(point.X, point.Y);

    public Place Up(float units) => this with { Offset = Offset + new Vector2(0, units) };

    public Place Down(float units) => Up(-units);

    public Place Right(float units) => this with { Offset = Offset + new Vector2(units, 0) };

    public Place Left(float units) => Right(-units);
}

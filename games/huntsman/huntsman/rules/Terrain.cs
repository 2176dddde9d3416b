namespace Huntsman2D;

/// <summary>The yard on paper: its four walls, what stands in it, and the ways between.</summary>
sealed class Terrain
{
    public const int ObstacleLayer = 1, EnemyLayer = 2;
    public const int ObstacleMask = 1 << ObstacleLayer, EnemyMask = 1 << EnemyLayer;
    public const float WallThickness = .5f;

    /// <summary>Levels count up from 0; below lies a forecourt, into which guards wander too.</summary>
    public const float Bottom = -4;

    const float CellSize = .5f, FigureRadius = .24f;

    readonly List<Shape2> walls = [], touched = [];
    readonly List<Hit2> struck = [];
    PathGrid? graph;

    public Shapes2 Shapes { get; } = new();

    /// <summary>Width and length of the level. Setting it moves the walls.</summary>
    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            walls.ForEach(Shapes.Remove);
            walls.Clear();
            walls.AddRange(Walls.Select(wall => new Box2(wall.Size) { Position = wall.Centre }));
            walls.ForEach(AddObstacle);
        }
    }

    /// <summary>All that lies between the walls.</summary>
    public Rect Ground => new(-Size.X / 2, Bottom, Size.X, Size.Y + WallThickness / 2 - Bottom);

    /// <summary>Top, left, right, bottom.</summary>
    public Rect[] Walls
    {
        get
        {
            var outer = Ground.Grown(WallThickness);
            var (level, upright) = (outer with { Height = WallThickness }, outer with { Width = WallThickness });
            return [level with { Y = Ground.Max.Y }, upright, upright with { X = Ground.Max.X }, level];
        }
    }

    public PathGrid Graph => graph ?? Scan();

    public PathGrid Scan() => graph = new PathGrid(Ground, CellSize, place => IsFree(place, FigureRadius));

    public void AddObstacle(Shape2 shape)
    {
        shape.Layer = ObstacleLayer;
        Shapes.Add(shape);
        graph = null;
    }

    public bool IsFree(Vector2 place, float radius) => Touching(place, radius, ObstacleMask) == null;

    public Shape2? Touching(Vector2 place, float radius, int layers)
    {
        Shapes.Touching(place, radius, touched, layers);
        Shape2? nearest = null;
        foreach (var shape in touched)
        {
            if (nearest == null || Vector2.DistanceSquared(shape.Position, place) < Vector2.DistanceSquared(nearest.Position, place))
                nearest = shape;
        }
        return nearest;
    }

    public bool IsBlocked(Vector2 from, Vector2 way, float length) => Shapes.Ray(from, way, length, ObstacleMask) != null;

    public bool IsClear(Vector2 from, Vector2 to) => !IsBlocked(from, to - from, Vector2.Distance(from, to));

    /// <summary>Whether something of this width passes; a corner that sight only grazes stops it.</summary>
    public bool HasLane(Vector2 from, Vector2 to, float width)
    {
        var way = to - from;
        Shapes.BoxCast(from, new(width), MathHelpers.GetAngleFromVectorFloat(way), way, way.Length(), struck, ObstacleMask);
        return struck.Count == 0;
    }

    /// <summary>The guards' shapes that a box meets as it slides ahead by half its length, nearest first.</summary>
    public void SweepForGuards(Vector2 from, float heading, Vector2 size, List<Hit2> hits) =>
        Shapes.BoxCast(from, size, heading, MathHelpers.GetVectorFromAngle(heading), size.X / 2, hits, EnemyMask);
}

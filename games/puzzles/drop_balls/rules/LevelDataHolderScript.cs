namespace DropBalls;

/// <summary>One level. The builder moves all its positions down by half a unit.</summary>
sealed class LevelDataHolderScript
{
    public static readonly Vector2 Offset = new(0, -.5f);

    public List<BlockInfo> BlockInfos = [];
    public List<PinInfo> PinInfos = [];
    public List<BallSpawnInfo> ColoredBallSpawnInfo = [], GreyBallSpawnInfo = [], BigBallSpawnInfo = [];
    public int TotalBallCount;
    public List<SpikeInfo> SpikeInfos = [];
    public List<Vector3> BombSpawnPosition = [];
    public Vector3 PotPosition = new(0, -1.42f, 0);

    /// <summary>The outline of the pale plate behind the walls, in canvas units.</summary>
    public Vector2[] Pane = [];

    /// <summary>The pins to pull, by their place in <see cref="PinInfos"/>, each when all has come to rest.</summary>
    public List<int> Solution = [];
}

/// <summary>The template of a wall: the line that runs along its middle.</summary>
sealed record Shape(IReadOnlyList<Vector2> Line, int ShapeID = -1);

sealed record BlockInfo(Shape BlockPrefab)
{
    public Vector2 BlockPosition { get; init; }

    public Vector3 BlockRotation { get; init; }

    public Vector3 BlockScale { get; init; } = Vector3.One;
}

/// <param name="XScale">The length of the pin's body.</param>
sealed record PinInfo(Vector2 PinPosition, float ZRotation, float XScale);

sealed record BallSpawnInfo(Vector2 SpawnPosition, int TotalBallsToSpawn = 0);

sealed record SpikeInfo(Vector2 SpikePosition);

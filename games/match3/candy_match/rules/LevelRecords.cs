namespace CandyMatch;

/// <summary>One cell as the level gives it. Only a portal's entry has a target.</summary>
sealed record TileLayout(int column, int row, TileType tileType, int PortalColumn = -10, int PortalRow = -10);

/// <summary>So many candies of one kind, or with a <see cref="tileType"/> so many tiles.</summary>
sealed class LevelGoal
{
    public CandyType candyType;
    public CandyColor candyColor;
    public TileType tileType;

    /// <summary>Still to go; it falls below 0 when more are cleared than were asked for.</summary>
    public int target;
    public bool isDone;

    public bool Counts(CandyType type, CandyColor color) =>
        tileType == TileType.NONE
        && candyType == type
        && (candyColor == color || type is CandyType.COLOR_BOMB or CandyType.CHERRY or CandyType.HAZELNUT);
}

sealed class TargetData
{
    public readonly List<LevelGoal> Goals = [];

    /// <summary>0 for none.</summary>
    public int Score;
    public bool isScoreDone;
}

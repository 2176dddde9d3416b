namespace BubbleShooter;

/// <summary><see cref="AUTO"/> draws one of the others from the player's record.</summary>
enum Difficulty { EASY, MEDIUM, HARD, AUTO }

/// <summary>The generator's settings.</summary>
sealed record PG_Values
{
    /// <summary>False fits the level to an imagined, seasoned player.</summary>
    public bool realUser { get; init; } = true;

    public Difficulty difficulty { get; init; } = Difficulty.AUTO;

    /// <summary>A kind that the level must have.</summary>
    public BubbleType fourceType { get; init; }

    /// <summary>The only shape to draw.</summary>
    public Shape fourceShape { get; init; }

    public int valuePerRow { get; init; } = 1000;

    /// <summary>By difficulty.</summary>
    public IReadOnlyList<int> valuePerShoolBubble { get; init; } = [40, 80, 90];

    /// <summary>Percent added to the share of each special kind.</summary>
    public int increaseBubbleLimite { get; init; } = 33;

    /// <summary>Percent of the shots that each shape takes away.</summary>
    public float decrementShootBubbleFroShape { get; init; } = 1.5f;

    /// <summary>Draws just the test shape on a plain ground.</summary>
    public bool shapeTestMood { get; init; }

    public Shape testShape { get; init; } = Shape.CIRCLE;

    public int testShapeLength { get; init; }

    public (int Row, int Column) testShapeStart { get; init; }

    public BubbleColor testShapeGridColor { get; init; } = BubbleColor.GREEN;

    public BubbleColor testShapeColor { get; init; } = BubbleColor.RED;
}

/// <summary>The player that a level is fitted to; by default the imagined one.</summary>
sealed record PG_UserInfo(
    int totalPlayedLevel = 200,
    int totalCompled3 = 50,
    int totalCompled2 = 100,
    int totalCompled1 = 50,
    int totalFailed = 20,
    float averageUsedShootBubble = 62.2f);

/// <summary>Everything about a level that is not a cell.</summary>
sealed class PG_LevelInfo
{
    public Difficulty difficulty;
    public int maxRow, totalShootBubble, maxPointForLevel, maxUnlockType, maxShape, shapeLength;
    public readonly List<BubbleType> typeList = [];
    public readonly List<BubbleColor> colorList = [];
    public readonly List<int> pointPerStars = [], shapeStartIndexs = [];
    public readonly List<Shape> shapeList = [];

    /// <summary>The cells that the shares of the special kinds are taken of.</summary>
    public int totalBubbles => (maxRow - 1) * BubbleField.numberofColoumn;
}

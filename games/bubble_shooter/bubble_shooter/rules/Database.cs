namespace BubbleShooter;

/// <summary>What the parts of the game share. Every level is played in a fresh scene; this outlasts them.</summary>
sealed class Database
{
    /// <summary>The preference that holds the index of the furthest level to play.</summary>
    public const string LevelKey = "bubble_shooter_level";

    /// <summary>The aiming line of a bomb and of a fire ball.</summary>
    public const string bome_color = "#C0FEF8", fire_color = "#FFA500";

    public static readonly IReadOnlyList<BubbleType> noColorBubbleType = [BubbleType.STONE, BubbleType.DIAMOND, BubbleType.BLACK_HOLE];

    /// <summary>The kinds that start a match when the shot touches them; slime only joins one.</summary>
    public static readonly IReadOnlyList<BubbleType> firstHitMatchingType =
    [
        BubbleType.NORMAL, BubbleType.ICE, BubbleType.COUNTER_BUBBLE, BubbleType.CHAINED, BubbleType.DOUBLE_CHAINED,
        BubbleType.WATER_BUBBLE,
    ];

    static readonly PerRun<Database> shared = new(() => new Database());

    // The level, and the way to it.
    public int currentLevel, _unlockedLevelCount, mapLevel;
    public bool startFromMap, mapShortRay;
    public int _previousLevel, _repeatedValue, _failedLevelDropBubbleCount;
    public int newSpecialBubbleIndexValue, _help_Settings_PanelRefferenceValue;

    // The grid.
    public readonly List<BubbleCell> topBubbles = [], activeBubbleList = [];
    public readonly List<BubbleCell> matchingBubbles = [], safeBubbleList = [], shakeBubbleList = [];
    public readonly List<BubbleColor> existingColors = [];
    public bool isCounterBubbleExist, isWaterBubbleExist, isBlackHoleExist;

    /// <summary>The lowest occupied row.</summary>
    public int maxRow;

    // The shot.
    public bool readyForShoot = true, isShotingDone, shortRay, isVibrate = true;
    public bool _canCollideWithBubble = true, _allProcessforShootDone = true;
    public ShootBubbleType shootBubbleType;
    public BubbleColor shootingBubbleColor;
    public int totalDestroyedBubblesForCurrentShoot;

    /// <summary>Shots left.</summary>
    public int currentLevelBubbleCounter;

    /// <summary>Points of the path that are still ahead of the flying shot.</summary>
    public int defIndexAndFollowPointCount;

    /// <summary>The shots left when one was last placed, so that none is placed twice.</summary>
    public int countShootBubbleToStopMultiInvoke = -1;

    // Boosters and stars.
    public int _bombCount, _fireBallCount, _giftBombCountPerLevel, _giftFireBallCountPerLevel, _popbubbleSequence;
    public float maxScore;
    public float[] stars = new float[3];
    public int currentLevelStarCount;

    public static Database Shared => shared.Value;

    /// <summary>Forgets what belongs to one attempt at a level.</summary>
    public void Reset()
    {
        readyForShoot = true;
        isShotingDone = shortRay = isCounterBubbleExist = isWaterBubbleExist = isBlackHoleExist = false;
        currentLevelBubbleCounter = maxRow = defIndexAndFollowPointCount = totalDestroyedBubblesForCurrentShoot = 0;
        _giftBombCountPerLevel = _giftFireBallCountPerLevel = currentLevelStarCount = 0;
        countShootBubbleToStopMultiInvoke = -1;
        shootingBubbleColor = BubbleColor.NONE;
        shootBubbleType = ShootBubbleType.NORMAL;
        stars = new float[3];
        foreach (var cells in new[] { topBubbles, activeBubbleList, matchingBubbles, safeBubbleList, shakeBubbleList })
            cells.Clear();
    }
}

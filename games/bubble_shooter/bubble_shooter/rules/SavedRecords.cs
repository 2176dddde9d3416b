/*
 * Holds what is kept between games: a generated level, the special kinds already shown and the
 * player's results. The IsSound checks test ranges and how the values fit together, and change
 * nothing. For a won level NoteShotsUsed must run before CountLevel, since its average rests on
 * the wins counted so far.
 */
namespace BubbleShooter;

/// <summary>A generated level as it is kept on the device.</summary>
sealed class LevelInfo
{
    const int MostShots = 999, MostPoints = 10_000_000;

    public List<float> bubbleColors = [];
    public List<int> bubbleType = [];
    public List<int> counterBubbleNumber = [];
    public int shoot_bubble_number;
    public int max_point_for_this_level;
    public List<int> score_for_stars = [];

    /// <summary>
    /// The counts are compared ahead of Zip, which would silently stop at the shorter list. The
    /// first row needs at least one coloured cell, and the full score must keep to the same range
    /// as the star scores.
    /// </summary>
    public bool IsSound() =>
        bubbleColors.Count is >= BubbleField.numberofColoumn and <= BubbleField.MostRows * BubbleField.numberofColoumn
        && bubbleType.Count == bubbleColors.Count
        && bubbleColors.Zip(bubbleType).All(cell => IsSound(cell.First, (BubbleType)cell.Second))
        && bubbleColors.Take(BubbleField.numberofColoumn).Any(color => color >= 1)
        && counterBubbleNumber.All(count => count is >= 0 and <= MostShots)
        && shoot_bubble_number is > 0 and <= MostShots
        && score_for_stars.Count >= 3
        && score_for_stars.Append(max_point_for_this_level).All(score => score is > 0 and <= MostPoints);

    /// <summary>
    /// Colour 0 fits only NORMAL or a kind without colour. NaN is not 0 and lies in no range, so it
    /// fails.
    /// </summary>
    static bool IsSound(float color, BubbleType type) => Enum.IsDefined(type) && (color == 0
        ? type == BubbleType.NORMAL || Database.noColorBubbleType.Contains(type)
        : color is >= 1 and < 7 && LevelData.Decode(color).Second <= BubbleColor.SKYBLUE);
}

/// <summary>The special kinds that the player has been shown, in the order they were met.</summary>
sealed class SpecialBubble
{
    public const int Kinds = 9;

    public List<int> _currentSpecialBubble = [];

    /// <summary>Both chains share one number, and one announcement.</summary>
    public static int NumberOf(BubbleType type) => type > BubbleType.CHAINED ? (int)type - 1 : (int)type;

    /// <summary>
    /// An empty list fails, because number 0 must be present.
    /// </summary>
    public bool IsSound() => _currentSpecialBubble.Contains(0) && _currentSpecialBubble.All(number => number is >= 0 and < Kinds);
}

/// <summary>How the player has fared; the generator fits new levels to it.</summary>
sealed class UserInfo
{
    const int MostLevels = 1_000_000, MostShots = 1100;

    public int levelsPlayed;
    public int levelsCompletedWith3Stars;
    public int levelsCompletedWith2Stars;
    public int levelsCompletedWith1Stars;
    public int levelsFailed;
    public int averageUsedBubbles;

    /// <summary>
    /// Counts between 0 and levelsPlayed also rule out a negative levelsPlayed. The two limits keep
    /// average times wins at or below 1.1 billion, which fits an int.
    /// </summary>
    public bool IsSound() =>
        levelsPlayed <= MostLevels
        && averageUsedBubbles is >= -MostShots and <= MostShots
        && new[] { levelsCompletedWith3Stars, levelsCompletedWith2Stars, levelsCompletedWith1Stars, levelsFailed }
            .All(count => count >= 0 && count <= levelsPlayed);

    /// <summary>For a won level, before it is counted.</summary>
    public void NoteShotsUsed(int used)
    {
        int done = levelsPlayed - levelsFailed;
        // After 4 wins averaging 20, a win with 30 shots gives (30 + 80) / 5 = 22. An average that
        // is not positive is replaced outright.
        averageUsedBubbles = averageUsedBubbles > 0 ? (used + averageUsedBubbles * done) / (done + 1) : used;
    }

    /// <summary>
    /// A win with no stars raises only levelsPlayed, so the other counts need not add up to it.
    /// </summary>
    public void CountLevel(bool isWon, int stars)
    {
        levelsPlayed++;
        if (!isWon)
            levelsFailed++;
        else if (stars == 3)
            levelsCompletedWith3Stars++;
        else if (stars == 2)
            levelsCompletedWith2Stars++;
        else if (stars == 1)
            levelsCompletedWith1Stars++;
    }
}

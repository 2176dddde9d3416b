namespace BubbleShooter;

/// <summary>The score of a level, and its stars.</summary>
sealed class BubbleShooterScoreManager(Database state)
{
    /// <summary>A star is granted this many points early.</summary>
    const int StarGrace = 100;

    /// <summary>Points for one bubble.</summary>
    public int currentBubbleScoreIncrementValue = 10;

    public int currentLevelScore;

    public event Action? ScoreChanged;

    /// <summary>With the star's number, from 1.</summary>
    public event Action<int>? StarReached;

    /// <summary>Answers the shot's points: the more bubbles it took, the more each is worth.</summary>
    public int AddCurrentbubblePopAndDropScore()
    {
        int bubbles = state.totalDestroyedBubblesForCurrentShoot;
        int points = bubbles * currentBubbleScoreIncrementValue * bubbles switch { <= 4 => 1, <= 7 => 2, <= 12 => 3, <= 15 => 4, _ => 5 };
        AddRemainingBubbleScore(points);
        return points;
    }

    public void AddRemainingBubbleScore(int value)
    {
        currentLevelScore += value;
        ScoreChanged?.Invoke();
        SetStar_By_Score();
    }

    /// <summary>Lights one star at most.</summary>
    void SetStar_By_Score()
    {
        int lit = state.currentLevelStarCount;
        if (lit >= state.stars.Length || currentLevelScore < (int)state.stars[lit] - StarGrace)
            return;

        state.currentLevelStarCount++;
        StarReached?.Invoke(state.currentLevelStarCount);
    }
}

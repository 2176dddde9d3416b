namespace BubbleShooter;

/// <summary>The score of a level, and its stars.</summary>
sealed class BubbleShooterScoreManager(Database state)
{
    public const int PointsPerShotLeft = 300;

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

    /// <summary>What a won level comes to, once the shots that are left have been turned into points one by one.</summary>
    public (int Stars, int Score) FinalResult()
    {
        var (stars, score) = (state.currentLevelStarCount, currentLevelScore);
        for (int shot = 0; shot < state.currentLevelBubbleCounter; shot++)
        {
            score += PointsPerShotLeft;
            if (EarnsNextStar(stars, score))
                stars++;
        }
        return (stars, score);
    }

    bool EarnsNextStar(int lit, int score) => lit < state.stars.Length && score >= (int)state.stars[lit] - StarGrace;

    /// <summary>Lights one star at most.</summary>
    void SetStar_By_Score()
    {
        if (!EarnsNextStar(state.currentLevelStarCount, currentLevelScore))
            return;

        state.currentLevelStarCount++;
        StarReached?.Invoke(state.currentLevelStarCount);
    }
}

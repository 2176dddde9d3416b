namespace CandyMatch;

/// <summary>The moves or seconds, the points and the stars of the level being played.</summary>
sealed class LevelTally(BoardEvents events)
{
    const int StarsFromGoalPercent = 40;

    /// <summary>The percent of the star target that earns each star.</summary>
    public static readonly int[] StarPercents = [30, 50, 80];

    /// <summary>The whole percent of the goals reached.</summary>
    public int TargetPercent;
    public bool IsTargetDone;

    /// <summary>Whether the next swap costs a move.</summary>
    public bool IsDecreaseMove;

    int _targetStarPoint, _complimentPoint;
    bool _firstTurn = true;

    public LevelChallenge LevelChallenge { get; private set; } = LevelChallenge.NONE;

    public int TotalMoveOrTime { get; private set; }

    public int MoveCounter { get; private set; }

    /// <summary>In seconds.</summary>
    public int GameTimer { get; private set; }

    public bool IsTimed => LevelChallenge == LevelChallenge.TIME;

    public int Remaining => IsTimed ? GameTimer : MoveCounter;

    /// <summary>The whole percent that is used up.</summary>
    public int MoveOrTimePercent => 100 - Percent(Remaining, TotalMoveOrTime);

    public int TotalPoint { get; private set; }

    public int LevelStar { get; private set; }

    /// <summary>The star bar's fill.</summary>
    public float Progress { get; private set; }

    public static int Percent(int part, int whole) => whole == 0 ? 0 : part * 100 / whole;

    /// <summary>The more often a level was tried in a row, the lower the rating and the kinder the refill.</summary>
    public static float PerformanceAfter(int retries) => retries switch { <= 1 => .8f, <= 3 => .5f, _ => .3f };

    public void SetBudget(LevelChallenge challenge, int budget)
    {
        (LevelChallenge, TotalMoveOrTime) = (challenge, budget);
        (MoveCounter, GameTimer) = IsTimed ? (0, budget) : (budget, 0);
    }

    public void SetStarTarget(float difficulty) => _targetStarPoint = (int)((decimal)difficulty * 100) * 80;

    public void AddPoint(int point)
    {
        TotalPoint += point;
        _complimentPoint += point;
        events.ScoreChanged?.Invoke();
    }

    /// <summary>Begins a turn, and answers the praise for the one before.</summary>
    public ComplimentType? PlayerTurn()
    {
        int earned = _firstTurn ? 0 : _complimentPoint;
        (IsDecreaseMove, _firstTurn, _complimentPoint) = (true, false, 0);
        StarUpdate();
        return earned switch { >= 2000 => ComplimentType.YUMMY, >= 1000 => ComplimentType.SUPER, >= 500 => ComplimentType.GOOD, _ => null };
    }

    public void DecreaseMove()
    {
        if (IsDecreaseMove && !IsTimed)
            SetMoves(MoveCounter - 1);
    }

    public void SetMoves(int moves)
    {
        MoveCounter = moves;
        MoveOrTimePercentUpdate();
    }

    public void DecreaseTime()
    {
        GameTimer--;
        MoveOrTimePercentUpdate();
    }

    /// <summary>Counts the last cascade and the bonus phase in. A win is worth a star at least.</summary>
    public void Finish()
    {
        StarUpdate();
        if (IsTargetDone)
            LevelStar = Math.Max(1, LevelStar);
    }

    void MoveOrTimePercentUpdate()
    {
        events.CounterChanged?.Invoke();
        StarUpdate();
    }

    void StarUpdate()
    {
        int percent = TargetPercent >= StarsFromGoalPercent ? Percent(TotalPoint, _targetStarPoint) : 0;
        (LevelStar, Progress) = (StarPercents.Count(needed => percent >= needed), MathF.Min(1, percent / 100f));
        events.StarsChanged?.Invoke();
    }
}

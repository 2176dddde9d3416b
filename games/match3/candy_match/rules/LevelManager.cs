/*
 * Turns a level's data into the board's size, layout, goals and budget, then keeps score of the
 * goals during play. LoadLevel fills the board, while GetSelectionGoals prepares only the goals
 * and the budget. Both replace the same target data, which GoalCheck counts down and IsTargetDone
 * reads. Each count also refreshes the percent that the tally uses for its stars.
 */
using CandyMatchLevelEditor;

namespace CandyMatch;

/// <summary>Writes a level into the board, and counts what is cleared against its goals.</summary>
sealed class LevelManager(Board board, IReadOnlyList<CCLevelData> levels)
{
    /// <summary>
    /// The sum of the targets at loading. The goals themselves count down, so the percent needs
    /// this fixed whole.
    /// </summary>
    int totalTargetClear;

    public IReadOnlyList<CCLevelData> levelDatas => levels;

    /// <summary>Of the level that is played or offered.</summary>
    public TargetData currtenTargetData { get; private set; } = new();

    LevelTally Tally => board.Tally;

    List<LevelGoal> Goals => currtenTargetData.Goals;

    public void LoadLevel(int level)
    {
        var data = levels[level];
        // Goes first because it clears the old goals, budget and collectable counts before setting
        // the new ones.
        AddLevelGoal(level);
        (board.Width, board.Height, board.EndPositions) = (data.COL, data.ROW, data.EndPositions);
        (board.LevelDifficultyRating, board.LiqSwirlNumCount) = (data.LevelDifficulty, data.LiqSwirlNum);
        // Cells are listed column by column: with 9 rows, index 21 is column 2, row 3.
        board.tileLayouts = [.. data.types.Select((type, index) => new TileLayout(index / data.ROW, index % data.ROW, (TileType)type))];
        AddPortal(data.AllPortalData);
        Tally.SetStarTarget(data.LevelDifficulty);
    }

    public TargetData GetSelectionGoals(int selectionLevel)
    {
        // This is no mere lookup: it overwrites the current goals, the budget and the counts of
        // cherries and hazelnuts still to drop.
        AddLevelGoal(selectionLevel);
        return currtenTargetData;
    }

    public void ResetLoadData()
    {
        currtenTargetData = new();
        board.CherryGoalCount = board.HazelnutGoalCount = 0;
        Tally.SetBudget(LevelChallenge.NONE, 0);
    }

    /// <summary>
    /// Only the first goal that fits is counted. With none, Count still refreshes the score check
    /// and the percent, since points may have changed.
    /// </summary>
    public void GoalCheck(CandyType candyType, CandyColor candyColor) => Count(Goals.Find(goal => goal.Counts(candyType, candyColor)));

    public void GoalCheck(TileType tileType)
    {
        var goal = Goals.Find(goal => goal.tileType == tileType);
        Count(goal);
        if (currtenTargetData.isScoreDone || goal is { isDone: true })
            board.Play(Clip.REACHED_GOAL);
    }

    /// <summary>
    /// Without goals TrueForAll is true, so the score alone decides. Even a score target of 0 is
    /// marked done only by the first count.
    /// </summary>
    public bool IsTargetDone() => currtenTargetData.isScoreDone && Goals.TrueForAll(goal => goal.isDone);

    void AddLevelGoal(int level)
    {
        ResetLoadData();
        var budget = levels[level].BaseChallengeInfo;
        if (budget.BaseChallenge == ChallengeBase.TIME)
            Tally.SetBudget(LevelChallenge.TIME, budget.TimeInMinutes * 60);
        else
            Tally.SetBudget(LevelChallenge.MOVE, budget.NumberOfMoves);

        levels[level].ChallengeList.ForEach(AddChallenge);
        totalTargetClear = Goals.Sum(goal => goal.target);
    }

    /// <summary>A score target holds only as the last pack.</summary>
    void AddChallenge(ChallengePack pack)
    {
        currtenTargetData.Score = pack.Challenge == Challenges.SCORE ? pack.TargetScore : 0;
        switch (pack.Challenge)
        {
            case Challenges.CLEAR_CANDY:
                Goals.Add(new() { candyType = pack.CandyToClear, candyColor = pack.ColorOfCandy, target = pack.NumberOfCandies });
                break;
            case Challenges.CLEAR_TILE:
                // The candy type stays NORMAL by default, but the tile type keeps LevelGoal.Counts
                // from taking candies for this goal.
                Goals.Add(new() { tileType = pack.TileToClear, target = pack.NumberOfTiles });
                break;
            case Challenges.POSITION:
                // The colour is left at its default, which does no harm because Counts ignores it
                // for cherries and hazelnuts. The number also tells the refill how many to drop.
                Goals.Add(new() { candyType = pack.CandyToSetInPos, target = pack.NumberOfPosCandy });
                if (pack.CandyToSetInPos == CandyType.CHERRY)
                    board.CherryGoalCount = pack.NumberOfPosCandy;
                else
                    board.HazelnutGoalCount = pack.NumberOfPosCandy;
                break;
        }
    }

    void AddPortal(PortalData portals)
    {
        var layouts = board.tileLayouts;
        // Entries and exits pair up by their place in the two lists, and a surplus on either side
        // is ignored. An index outside the layout yields null, so that pair is logged and skipped.
        foreach (var (entry, exit) in portals.PortalHead.Zip(portals.PortalEnd))
        {
            if (layouts.ElementAtOrDefault(entry) is { } head && layouts.ElementAtOrDefault(exit) is { } end)
                layouts[entry] = head with { PortalColumn = end.column, PortalRow = end.row };
            else
                Log.Error("PortalData  Error");
        }
    }

    void Count(LevelGoal? goal)
    {
        currtenTargetData.isScoreDone = Tally.TotalPoint >= currtenTargetData.Score;
        if (goal != null)
            goal.isDone = --goal.target < 1;
        CheckPercent();
        board.Events.GoalsChanged?.Invoke();
    }

    /// <summary>
    /// Max stops an overshot goal from making up for another. Targets of 10 and 20 with 4 and -2
    /// left give 26 of 30, so 86 percent; without it they would give 93.
    /// </summary>
    void CheckPercent() => Tally.TargetPercent = Goals.Count == 0
        ? LevelTally.Percent(Tally.TotalPoint, currtenTargetData.Score)
        : LevelTally.Percent(totalTargetClear - Goals.Sum(goal => Math.Max(0, goal.target)), totalTargetClear);
}

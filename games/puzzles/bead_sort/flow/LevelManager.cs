/*
 * Runs a level from its record to its completion. LoadLevel clears the old level, stands up the
 * dishes and starts a spawning routine for each; when the last has ended and the beads have had a
 * second to settle, GameManager announces the level. From the first bead on, the dishes report
 * through OnBeadCountUpdate, which moves the bar and ends the level when the count meets the
 * total.
 */
namespace BeadSort;

/// <summary>Sets up the level that is due and counts the beads that are home. After the last level comes the first again.</summary>
sealed class LevelManager : Component
{
    public const string currentLevelKey = "currentLevelKey";

    const int HighestLevelNumber = 999_999;
    const float SettlingSeconds = 1;

    public readonly List<BeadType> currentLevelBeadTypes = [];
    public readonly List<BeadHolder> currentBeadHolders = [];

    public required Node3 BeadSucker, levelHolder;
    public required SolidView view;
    public IReadOnlyList<LevelData> allLevelData = LevelText.Shipped;
    public IReadOnlyList<BeadHolderData> BeadHolderDataFOfTheRound = [];
    public Func<Random, int> DrawShape = BeadRules.DrawShape;

    public int totalBeadCount, currentBeadCount, beadSpawnEndCount;
    public bool isLevelClear;

    /// <summary>From 0, and growing on when the levels repeat.</summary>
    public int currentLevelNumber
    {
        get
        {
            int stored = Preferences.GetInt(currentLevelKey, -1);
            // A missing or out-of-range number is replaced by 0, in the preferences too.
            return stored is >= 0 and <= HighestLevelNumber ? stored : currentLevelNumber = 0;
        }
        set => Preferences.SetInt(currentLevelKey, value);
    }

    public int totalBeadHolderCount { get; private set; }

    static GameManager Game => GameManager.instance;

    public void LoadLevel()
    {
        ResetLevel();
        // With 3 levels, number 7 gives index 1, which is reported as level 2.
        int index = currentLevelNumber % allLevelData.Count;
        Game.MatchStart(index + 1);
        LoadLevelData(allLevelData[index]);
    }

    public void SetBeadSucker(bool isEnable) => BeadSucker.Active = isEnable;

    public void OnBeadCountUpdate(int val)
    {
        currentBeadCount += val;
        Game.SetSliderValue(currentBeadCount / (float)totalBeadCount);
        if (currentBeadCount != totalBeadCount || isLevelClear)
            return;

        // Set before the head is emptied, so that a count changing on the way cannot complete the
        // level twice.
        isLevelClear = true;
        Game.EmptySucker();
        // Finishing number 4 stores 5, which is both the next level from 0 and the finished one
        // counted from 1.
        Game.MatchComplete(++currentLevelNumber);
        Game.OnLevelComplete();
    }

    void ResetLevel()
    {
        CancelCalls();
        (isLevelClear, Game.count) = (false, 0);
        // The dishes must send their beads back while the list still holds them.
        foreach (var holder in currentBeadHolders)
            holder.Reset();
        Utility.ClearChildren(levelHolder);
        currentLevelBeadTypes.Clear();
        currentBeadHolders.Clear();
        // Comes last, so that changes reported while the old level is cleared do not carry over.
        currentBeadCount = beadSpawnEndCount = totalBeadHolderCount = totalBeadCount = 0;
    }

    void LoadLevelData(LevelData level)
    {
        int shape = DrawShape(Chance.Source);
        BeadHolderDataFOfTheRound = level.allHolderData;
        // Known before a routine starts, since OnBeadSpawnEnd compares against it.
        totalBeadHolderCount = level.allHolderData.Count;
        TrayArt.Lay(levelHolder, level);
        foreach (var record in level.allHolderData)
        {
            var holder = new BeadHolder(record.beadHolderType) { spawnDivisions = record.allSpawnDivisions, levelManager = this };
            holder.Stand(levelHolder, record, view);
            holder.SetBeadHolderProperties(record.beadType, record.maxBeadCount);
            totalBeadCount += record.maxBeadCount;
            currentLevelBeadTypes.Add(record.beadType);
            currentBeadHolders.Add(holder);
            holder.StartRoutine(holder.SpawnBead(shape, OnBeadSpawnEnd));
        }
        view.Pop(.03f);
    }

    void OnBeadSpawnEnd()
    {
        if (++beadSpawnEndCount == totalBeadHolderCount)
            After(SettlingSeconds, () => Game.OnLevelLoaded(currentLevelNumber));
    }
}

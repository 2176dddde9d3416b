/*
 * Keeps the level's index in the preferences, so that it survives a reload of the scene. OnStarted
 * reads it and has the grid build that level; OnLevelComplete and OpenLevel only store another
 * index, which takes effect at the next start.
 */
using Tavo.Kit;

namespace Where_is_the_floor;

/// <summary>Knows which level is due, and has it built. After the last comes the first again.</summary>
sealed class floor_LevelManager : Singleton<floor_LevelManager>, ILevelled
{
    public const string levelIndexKey = "level";

    public static readonly IReadOnlyList<floor_LevelDataHolder> Shipped =
        floor_LevelDataHolder.ReadAll(Assets.Text("games/puzzles/where_is_the_floor/levels/ways.txt"));

    public required floor_GridManager grid;
    public IReadOnlyList<floor_LevelDataHolder> Levels = Shipped;

    public static floor_LevelManager? instance => Instance;

    public event Action? LevelStarted;

    public int CurrentLevelIndex { get; private set; } = -1;

    public void OnLevelComplete()
    {
        // The modulo leads from the last level to the first: with three levels, index 2 becomes 0.
        CurrentLevelIndex = (CurrentLevelIndex + 1) % Levels.Count;
        Preferences.SetInt(levelIndexKey, CurrentLevelIndex);
        floor_Analytics.MatchComplete(CurrentLevelIndex);
    }

    /// <summary>The shell's own rule decides about ads when a level ends.</summary>
    public void CheckForAd() { }

    public void OpenLevel(int level)
    {
        // The caller counts levels from 1, the stored index from 0.
        Preferences.SetInt(levelIndexKey, level - 1);
        GameShell.ReloadScene();
    }

    protected override void OnStarted()
    {
        // A missing value reads as -1, and like an index past the end of the list it becomes 0.
        int stored = Preferences.GetInt(levelIndexKey, -1);
        CurrentLevelIndex = stored >= 0 && stored < Levels.Count ? stored : 0;
        if (CurrentLevelIndex != stored)
            Preferences.SetInt(levelIndexKey, CurrentLevelIndex);
        floor_Analytics.MatchStart(CurrentLevelIndex);
        // Listeners already see the new index, but the grid has not been built yet.
        LevelStarted?.Invoke();
        grid.GenerateLevel(Levels[CurrentLevelIndex]);
    }
}

namespace CandyMatch;

/// <summary>The player's progress: how far, each level's best stars, and the boosters held. Every change is written.</summary>
static class CandyMatchData
{
    public const string SessionDataLocation = "candy_match_sessionData.sav";
    public const string LastLevelKey = "candy_last_level", LevelStarKey = "candy_level_";

    static readonly PerRun<Dictionary<string, int>> candyMatchDatas = new(LoadGameData);

    /// <summary>Reads the file, unless this run already has.</summary>
    public static void Init() => _ = candyMatchDatas.Value;

    public static int GetData(string key, int defaulData) => candyMatchDatas.Value.GetValueOrDefault(key, defaulData);

    /// <summary>-1 for a level that was never won.</summary>
    public static int StarsOf(int level) => GetData(LevelStarKey + level, -1);

    public static void SetData(string key, int data)
    {
        candyMatchDatas.Value[key] = data;
        SaveGamedata();
    }

    /// <summary>Stores a level's stars, and opens the next level if this was the furthest.</summary>
    public static void SetLastLevelData(int currentLevel, int star)
    {
        if (GetData(LastLevelKey, 0) == currentLevel)
            candyMatchDatas.Value[LastLevelKey] = currentLevel + 1;
        SetData(LevelStarKey + currentLevel, star);
    }

    static Dictionary<string, int> LoadGameData() =>
        Records.Load<Dictionary<string, int>>(SessionDataLocation, values => values.All(IsSound)) ?? [];

    static bool IsSound(KeyValuePair<string, int> entry) =>
        entry.Key.StartsWith(LevelStarKey) ? entry.Value is >= 1 and <= 3 : entry.Value >= 0;

    static void SaveGamedata() => Records.SaveBehind(SessionDataLocation, candyMatchDatas.Value);
}

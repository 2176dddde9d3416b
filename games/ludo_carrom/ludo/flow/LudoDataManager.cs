namespace Ludo;

/// <summary>Keeps the statuses of the themes that the player has changed. Every use reads the file again.</summary>
static class LudoDataManager
{
    const string FileName = "ludo_sessionData.sav";

    static readonly PerRun<Dictionary<string, int>> statuses = new(() => []);

    public static string SessionDataLocation => DataFolder.PathOf(FileName);

    public static Dictionary<string, int> themeDatas => statuses.Value;

    public static void Init() => statuses.Value = LoadGameData();

    public static Dictionary<string, int> LoadGameData() => Records.Load<Dictionary<string, int>>(
        FileName, saved => saved.Values.All(status => Enum.IsDefined((LudoTheme.ThemeStatus)status))) ?? [];

    public static int GetThemeData(string key, int fallback)
    {
        Init();
        return themeDatas.GetValueOrDefault(key, fallback);
    }

    public static void SetThemeData(string key, int value)
    {
        Init();
        themeDatas[key] = value;
        SaveGamedata();
    }

    public static void SaveGamedata()
    {
        if (themeDatas.Count > 0 && Records.Save(FileName, themeDatas))
            Log.Info("Gamedata Saved");
    }
}

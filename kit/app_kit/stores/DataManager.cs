namespace TavoKit.GameManagementSystem;

/// <summary>The content of one game's store. Each map is a name space of its own.</summary>
public sealed class GameData
{
    public Dictionary<string, int> IntegerData = [];
    public Dictionary<string, float> FloatData = [];
    public Dictionary<string, string> StringData = [];
    public Dictionary<string, bool> BoolenData = [];
}

/// <summary>
/// Small values of the game whose scene is loaded, in a file of that game's own.
/// Every call reads the file, so the file is the only truth.
/// </summary>
public sealed class DataManager : Singleton<DataManager>
{
    string _sessionDataLocation = "";

    /// <summary>The record that the last call read.</summary>
    public GameData GameData { get; private set; } = new();

    public int GetInt(string _key, int _defaulData = 0) => Load().IntegerData.GetValueOrDefault(_key, _defaulData);

    public float GetFloat(string _key, float _defaulData = 0) => Load().FloatData.GetValueOrDefault(_key, _defaulData);

    public string GetString(string _key, string _defaulData = "") => Load().StringData.GetValueOrDefault(_key) ?? _defaulData;

    public bool GetBoolen(string _key, bool _defaulData = false) => Load().BoolenData.GetValueOrDefault(_key, _defaulData);

    public void SetInt(string _key, int _data) => Change(record => record.IntegerData[_key] = _data);

    public void SetFloat(string _key, float _data) => Change(record => record.FloatData[_key] = _data);

    public void SetString(string _key, string _data) => Change(record => record.StringData[_key] = _data);

    public void SetBoolen(string _key, bool _data) => Change(record => record.BoolenData[_key] = _data);

    public string GetFileLocation() => DataFolder.PathOf($"tavoKitGameData_{SaveName()}_sessionData.sav");

    GameData Load()
    {
        _sessionDataLocation = GetFileLocation();
        Log.Info(_sessionDataLocation);
        return GameData = Records.Load<GameData>(_sessionDataLocation) ?? new GameData();
    }

    void Change(Action<GameData> change)
    {
        change(Load());
        if (!Records.Save(_sessionDataLocation, GameData))
            Log.Error($"Could not save {_sessionDataLocation}");
    }

    static string SaveName()
    {
        var game = GameManager.Instance?.LoadedGame;
        if (GameManager.Instance == null)
            Log.Error("GameManager Instance NULL");
        else if (game == null)
            Log.Error("Current Game NULL");
        else if (game.SaveFileName == "")
            Log.Error($"{game.DisplayName}  Save File Name NULL");
        return game?.SaveFileName ?? "";
    }
}

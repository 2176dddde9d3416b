namespace TavoLobbyV2;

/// <summary>Fetches the lobby document, merges it with the saved record, and saves that record.</summary>
public sealed class LobbyDataHandler : Singleton<LobbyDataHandler>
{
    /// <summary>Whether the record got the shipped lists while the host's answer was due.</summary>
    static readonly PerRun<bool> holdsStandIns = new(() => false);

    /// <summary>The lobby file, in the data folder.</summary>
    public const string SessionDataLocation = "lobbyuser_data.json";

    /// <summary>Uses the document that ships, without asking the network.</summary>
    public bool IsDefaultData = !LobbyHost.IsSet;

    public string m_DataUrl = LobbyHost.Url("/tavo/Lobby/lobby_data_v2.json");

    /// <summary>The last document read; none while a read is under way.</summary>
    public LobbyJsonData? m_LobbyJsonData;

    public LobbyData LobbyData = new();

    public static string GetDefaultJsonData() => Assets.Text("data/lobby/lobby_data.json");

    /// <summary>None when there is no lobby file, or a damaged one.</summary>
    public static LobbyData? LoadLobbyData()
    {
        var saved = Records.Load<LobbyData>(SessionDataLocation, record => record.HasAllLists());
        saved?.DropRepeats();
        return saved;
    }

    public static IEnumerable<Wait> GetRequest(string uri, Action<string?> _callback) => LobbyHost.Get(uri, _callback, MergeLate);

    public void SaveLobbydata() => Records.SaveBehind(SessionDataLocation, LobbyData);

    public void GetLobbyData(Action<LobbyData?> lobbyDataCallback) =>
        UpdateLobbyData(isReady => lobbyDataCallback(isReady ? LobbyData : null));

    public void UpdateLobbyData(Action<bool> isReadyCallback)
    {
        m_LobbyJsonData = null;
        GetLobbyJsonData(document =>
        {
            m_LobbyJsonData = document;
            if (document != null)
                Merge(document);
            isReadyCallback(document != null);
        });
    }

    public void GetLobbyJsonData(Action<LobbyJsonData?> lobbyJsonDataCallback)
    {
        if (IsDefaultData)
            lobbyJsonDataCallback(Parse(null));
        else
            StartRoutine(GetRequest(m_DataUrl, text => lobbyJsonDataCallback(Parse(text))));
    }

    public void SetCategoryData(LobbyJsonData lobbyJsonData) => LobbyData.Take(lobbyJsonData, isFirst: true);

    static LobbyJsonData? Parse(string? served)
    {
        if (Records.TryFromJson<LobbyJsonData>(served, out var document))
        {
            Log.Info("Load Server Data");
            return document;
        }

        Log.Info("Load Local Data");
        return Records.TryFromJson(GetDefaultJsonData(), out document) ? document : null;
    }

    /// <summary>The lobby that shows keeps its rows; the next one has the new ones.</summary>
    static void MergeLate(string served)
    {
        if (!Records.TryFromJson<LobbyJsonData>(served, out var document))
            return;

        var record = Instance is { m_LobbyJsonData: not null } lobby ? lobby.LobbyData : LoadLobbyData();
        record?.Take(document, isFirst: holdsStandIns.Value);
        holdsStandIns.Value = false;
        if (record != null)
            Records.SaveBehind(SessionDataLocation, record);
    }

    void Merge(LobbyJsonData document)
    {
        var saved = LoadLobbyData();
        LobbyData = saved ?? LobbyData;

        bool isDue = LobbyHost.IsDue(m_DataUrl);
        bool isFirst = saved == null || holdsStandIns.Value;
        holdsStandIns.Value = isFirst && isDue;

        // While the answer is due, lists from an earlier run are better than the shipped ones.
        if (saved == null || !isDue)
            LobbyData.Take(document, isFirst);
    }
}

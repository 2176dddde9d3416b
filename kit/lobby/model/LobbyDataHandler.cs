namespace TavoLobbyV2;

/// <summary>Fetches the lobby document, merges it with the saved record, and saves that record.</summary>
public sealed class LobbyDataHandler : Component
{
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

    public static IEnumerable<Wait> GetRequest(string uri, Action<string?> _callback) => LobbyHost.Get(uri, _callback);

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

    public void SetCategoryData(LobbyJsonData lobbyJsonData)
    {
        Refill(LobbyData.CardGameIdList, lobbyJsonData.card);
        Refill(LobbyData.BoardGameIdList, lobbyJsonData.board);
        Refill(LobbyData.CasualGameIdList, lobbyJsonData.casual);
        Refill(LobbyData.FeaturedGameIdList, lobbyJsonData.feature);
    }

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

    static void Refill(List<string> list, List<string>? ids)
    {
        list.Clear();
        list.AddRange(ids?.Distinct() ?? []);
    }

    /// <summary>Even a reset leaves the player's own lists alone: the choices and the recently played.</summary>
    void Merge(LobbyJsonData document)
    {
        var saved = LoadLobbyData();
        LobbyData = saved ?? LobbyData;

        List<string> featured = [.. document.feature?.Distinct() ?? []];
        if (saved == null || document.categoryReset)
            SetCategoryData(document);
        else if (!featured.ToHashSet().SetEquals(saved.FeaturedGameIdList))
            Refill(saved.FeaturedGameIdList, featured);
    }
}

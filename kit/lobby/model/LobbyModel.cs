using System.Text.RegularExpressions;
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

/// <summary>Answers what the lobby's screen asks about games. Every change to the record is saved at once.</summary>
public sealed class LobbyModel(LobbyDataHandler LobbyDataHandler) : Component
{
    const string _choiceMenuKeyword = "choiceMenu_";
    const string PlayerCountKey = "player_count_";

    /// <summary>Raised once, when the lobby document has been read and merged.</summary>
    public event Action? OnDataLoadDone;

    public Lobby? TavoTvLobby { get; init; }

    public Lobby? MultiplayerLobby { get; init; }

    public List<string?> ChoiceGameIdList => Record.ChoiceGameIdList;

    /// <summary>Whether the your-choice row has been unlocked, in this run or an earlier one.</summary>
    public bool IsYourChoiceMenuActive
    {
        get => Preferences.GetInt(_choiceMenuKeyword) == 1;
        set => Preferences.SetInt(_choiceMenuKeyword, value ? 1 : 0);
    }

    LobbyData Record => LobbyDataHandler.LobbyData;

    /// <summary>The count as it stands, without advancing it; 0 for a game that has none yet.</summary>
    public static int StoredPlayerCount(string id) => Preferences.GetInt(PlayerCountKey + id);

    public static List<Game> GameSort(IEnumerable<Game> _allgames) =>
        [.. _allgames.OrderBy(game => game.DisplayName, StringComparer.OrdinalIgnoreCase)];

    public IReadOnlyList<Game> GetAllGameList() => GameManager.Instance?.AllGames ?? [];

    public Game? GetGame(string? gameId) => GetAllGameList().FirstOrDefault(game => game.Id == gameId);

    /// <summary>By name, without the ids that the catalogue lacks.</summary>
    public List<Game> GetGameList(IEnumerable<string> gameIdList) => GameSort(gameIdList.Select(GetGame).OfType<Game>());

    public List<Game> GetCategoryGames(Game.Category gameCategory) => GetGameList(IdsOf(gameCategory));

    public List<Game?> GetFeaturedGameList() => [.. Record.FeaturedGameIdList.Select(GetGame)];

    public List<Game?> GetRecentlyGameList() => [.. Record.RecentlyGameIdList.Select(GetGame)];

    public int GetRecentlyGameCount() => Record.RecentlyGameIdList.Count(id => !string.IsNullOrEmpty(id));

    public void AddRecentlyPlayedGame(string gameId)
    {
        Record.NotePlayed(gameId);
        Save();
    }

    /// <summary>One entry for each slot; none where the slot is empty.</summary>
    public List<Game?> GetChoiceGameList()
    {
        while (ChoiceGameIdList.Count < LobbyData.ChoiceSlots)
            ChoiceGameIdList.Add("");
        return [.. ChoiceGameIdList.Select(GetGame)];
    }

    public int GetChoiceGameCount() => ChoiceGameIdList.Count(id => !string.IsNullOrEmpty(id));

    public void AddPlayerChoiceGame(string gameId, int siblingIndex)
    {
        if (siblingIndex < 0 || siblingIndex >= ChoiceGameIdList.Count || ChoiceGameIdList.Contains(gameId))
            return;
        ChoiceGameIdList[siblingIndex] = gameId;
        Save();
    }

    public void RemovePlayerChoiceGame(string gameId)
    {
        int slot = ChoiceGameIdList.IndexOf(gameId);
        if (slot < 0)
            return;
        ChoiceGameIdList[slot] = null;
        Save();
    }

    /// <summary>Moves a played game to the end of its category's list. The rows go by name, so only the file shows it.</summary>
    public void CategoryGamesUpdate(string gameId, Game.Category gameCategory)
    {
        var ids = IdsOf(gameCategory);
        if (ids.Remove(gameId) && !ids.Contains(gameId))
            ids.Add(gameId);
        Save();
    }

    public void SetSeeAllData(MenuType menuType, bool isActive)
    {
        if (menuType == MenuType.CARD_GAMES)
            Record.CardSeeAllActive = isActive;
        else if (menuType == MenuType.BOARD_GAMES)
            Record.BoardSeeAllActive = isActive;
        else if (menuType == MenuType.CASUAL_GAMES)
            Record.CasualSeeAllActive = isActive;
        Save();
    }

    /// <summary>Every category opens as a grid, whatever it was left as.</summary>
    public bool GetSeeAllActive(MenuType menuType) =>
        menuType is MenuType.CARD_GAMES or MenuType.BOARD_GAMES or MenuType.CASUAL_GAMES;

    /// <summary>The games in whose name or keywords a word begins with the text, in catalogue order.</summary>
    public List<Game> SearchGames(string keyword)
    {
        var pattern = new Regex(@"\b" + Regex.Escape(keyword), RegexOptions.IgnoreCase);
        return [.. GetAllGameList().Where(game => pattern.IsMatch(game.DisplayName) || game.Keywords.Any(pattern.IsMatch))];
    }

    /// <summary>A simulated count, which grows a little with every reading.</summary>
    public long GetGamePlayerCount(string id)
    {
        int current = Preferences.GetInt(PlayerCountKey + id, Chance.Range(100, 10_000));
        Preferences.SetInt(PlayerCountKey + id, current + Chance.Range(10, 100));
        return current;
    }

    protected override void OnStarted() => LoadData();

    void LoadData() => LobbyDataHandler.GetLobbyData(_ =>
    {
        LoadAllGames();
        OnDataLoadDone?.Invoke();
    });

    /// <summary>A game that the document does not know of still gets its place.</summary>
    void LoadAllGames()
    {
        foreach (var game in GetAllGameList().Where(game => game.GameType == Game.Type.OFFLINE))
        {
            var ids = IdsOf(game.GameCategory);
            if (!ids.Contains(game.Id))
                ids.Add(game.Id);
        }
    }

    List<string> IdsOf(Game.Category category) => category switch
    {
        Game.Category.CARD => Record.CardGameIdList,
        Game.Category.BOARD => Record.BoardGameIdList,
        Game.Category.CASUAL => Record.CasualGameIdList,
        _ => [],
    };

    void Save() => LobbyDataHandler.SaveLobbydata();
}

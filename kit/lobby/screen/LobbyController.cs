using NewProfileMenu;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

/// <summary>Builds the lobby's menus when its documents are there, and turns taps into games and views.</summary>
public sealed partial class LobbyController : Singleton<LobbyController>
{
    const float OverlayFadeSeconds = .3f;

    /// <summary>How far from the end of the menus the view was left: rows come and go only near their top.</summary>
    static readonly PerRun<float?> leftFromEnd = new(() => null);

    public required LobbyModel LobbyModel;
    public required AndroidShare m_AndroidShare;
    public required LobbyHeader m_Header;
    public required FooterMenu m_FooterMenu;
    public required ProfileMenuController m_ProfileMenuController;
    public required Node m_OrinChatManager;
    public required WebSocketChat.ChatManager m_chatManager;
    public required GameMenuScrollRect m_VerticalScrollRect;
    public required FeaturedMenu m_FeaturedGameMenu;
    public required RecentlyPlayedMenu m_RecentlyPlayedGameMenu;
    public required YourChoiceMenu m_YourChoiceGameMenu;
    public required CategoryMenu m_CardGameMenu, m_BoardGameMenu, m_CasualGameMenu;
    public required AllGamesMenu m_AllGameMenu;
    public required SelectChoiceMenu m_SelectChoiceGameMenu;
    public required SearchMenu m_SearchMenu;
    public required CongratulationsMenu m_CongratulationsMenu;
    public required Node m_LoadingScreen;

    /// <summary>For a lobby that has something to announce.</summary>
    public Panel? m_PopUp;

    /// <summary>The order of the grid of all games.</summary>
    public List<string> m_ManualSortedGameIDs = [];

    /// <summary>Raised once the loading overlay has faded out.</summary>
    public event Action? OnLobbyLoadDone;

    /// <summary>Whether the menus are built and take touches.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Rows by category, as against one grid of all games.</summary>
    internal static bool HasRows => GameManager.Instance?.AppTemplateType == AppTemplateType.TAVO_LITE;

    /// <summary>The rank document orders only the grid, so the rows neither ask nor wait for it.</summary>
    public void SetupLobby()
    {
        if (HasRows)
            InitLobbyGameList();
        else if (LobbyHost.IsSet)
            GetJsonFromUrl(LobbyHost.Url("/tavo/Lobby/lobby_game_rank.json"), BuildByRank);
        else
            BuildByRank(Assets.Text("data/lobby/lobby_game_rank.json"));
    }

    public void GetJsonFromUrl(string url, Action<string?> onComplete) =>
        StartRoutine(LobbyHost.Get(url, onComplete, headers: ("Content-Type", "application/json")));

    public void InitLobbyGameList()
    {
        if (HasRows)
        {
            GameMenuUpdate();
            SeeAllUpdate();
        }
        else
        {
            AllGamesUpdate();
        }

        if (leftFromEnd.Value is { } way)
            m_VerticalScrollRect.Offset = new(0, m_VerticalScrollRect.Range.Y - way);
        WarmIcons();
        _lobbyState = LobbyState.GAME;
        m_FooterMenu.ButtonAnimation(LobbyState.GAME);
        m_LoadingScreen.FadeTo(0, OverlayFadeSeconds).OnComplete(FinishLoading);
    }

    public void GameButtonClicked(GameButton gameButton)
    {
        switch (gameButton.ButtonType)
        {
            case GameButtonType.ADD_CHOICE:
                AddChoiceGame(gameButton.GetSiblingIndex());
                break;
            case GameButtonType.SELECT_CHOICE:
                MakeChoiceGameButton(gameButton.Id);
                break;
            case GameButtonType.GAME_OPEN when gameButton.MenuType == MenuType.FEATURED_GAMES:
                OpenFeaturedGame(gameButton);
                break;
            default:
                OpenGame(gameButton.Id);
                break;
        }
    }

    public void OpenGame(string gameID)
    {
        if (LobbyModel.GetGame(gameID) is not { } game)
            return;
        LobbyModel.CategoryGamesUpdate(gameID, game.GameCategory);
        leftFromEnd.Value = m_VerticalScrollRect.Offset.Y > 0 ? m_VerticalScrollRect.Range.Y - m_VerticalScrollRect.Offset.Y : null;
        GameManager.Instance?.OpenGame(game);
    }

    public void SearchInput(string inputKey)
    {
        if (string.IsNullOrWhiteSpace(inputKey))
            m_SearchMenu.HideAllButton();
        else
            m_SearchMenu.ShowResult(LobbyModel.SearchGames(inputKey.Trim()));
    }

    /// <summary>The corners of the vertical scroll view, on the screen.</summary>
    public Rect GetScrollWorldCorners() => m_VerticalScrollRect.ScreenBounds;

    public void SetSeeAllData(MenuType menuType, bool isActive) => LobbyModel.SetSeeAllData(menuType, isActive);

    // All that it listens to lives and dies with the lobby's scene.
    protected override void OnStarted()
    {
        LobbyModel.OnDataLoadDone += SetupLobby;
        NewRateUs.instance?.OnRateUsSubmit += RateUsSubmit;
        m_SearchMenu.OnSearchInput += SearchInput;
        ListenToViews();
        AddSearchButtons();
    }

    void BuildByRank(string? json)
    {
        if (Records.TryFromJson<GameListWebResponse>(json, out var rank) && rank.game_id is { Count: > 0 } ids)
            m_ManualSortedGameIDs = [.. ids.Distinct()];
        InitLobbyGameList();
    }

    void FinishLoading()
    {
        m_LoadingScreen.Active = false;
        IsLoaded = true;
        OnLobbyLoadDone?.Invoke();
        m_chatManager.ConnectToChat();

        // One window at a time: the question keeps until the next visit.
        if (!m_CongratulationsMenu.IsOpen)
            NewRateUs.instance?.DayCheck();
    }

    void OpenFeaturedGame(GameButton button)
    {
        if (LobbyModel.GetGame(button.Id) is not { } game)
        {
            Log.Error("FEATURED GAME NOT FOUND 404 !!");
            return;
        }

        GameAnalytics.LogEvents(
            false, AnalyticsEventsCounter.FEATURED_GAME_INDEX, 1, game.AnalyticsPrefix, $"{button.GetSiblingIndex()}",
            _genus: game.Id);
        OpenGame(game.Id);
    }
}

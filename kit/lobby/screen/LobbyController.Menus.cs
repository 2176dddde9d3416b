/*
 * Builds the buttons of the lobby's menus and writes games and player counts into them.
 * InitLobbyGameList comes in by one of two ways: GameMenuUpdate and then SeeAllUpdate for the
 * rows, or AllGamesUpdate for the grid. Both work through Fill and AddGameButtons, and
 * GenerateGameButton ties each button that it makes to GameButtonClicked. Counts are matched to
 * buttons by Id, so TotalGamePlayerCount has to run after the menus are filled, and WarmIcons
 * needs the finished buttons too.
 */
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

// Filling the menus with buttons.
public sealed partial class LobbyController
{
    (CategoryMenu Menu, Game.Category Category)[] Categories =>
        [(m_CardGameMenu, Game.Category.CARD), (m_BoardGameMenu, Game.Category.BOARD), (m_CasualGameMenu, Game.Category.CASUAL)];

    /// <summary>The menus whose buttons carry player counts.</summary>
    GameMenu[] AllGameMenus =>
    [
        m_RecentlyPlayedGameMenu, m_YourChoiceGameMenu, m_FeaturedGameMenu,
        m_CardGameMenu, m_BoardGameMenu, m_CasualGameMenu, m_AllGameMenu,
    ];

    /// <summary>
    /// The first match wins; null when no game has the id.
    /// </summary>
    public static Game? GetGameByID(string id, IEnumerable<Game> _allGames) => _allGames.FirstOrDefault(game => game.Id == id);

    public static bool IfIdExistInTheGameList(string id, IEnumerable<string> allGameIds) => allGameIds.Contains(id);

    public static void SetGameButtonData(GameButton button, Game game) => button.SetGame(game);

    /// <summary>
    /// The picker and featured buttons are made anew on each call, while the category and recent
    /// rows go through Fill, which reuses the buttons already there.
    /// </summary>
    public void GameMenuUpdate()
    {
        foreach (var game in LobbyModel.GetAllGameList())
            AddGameButtons(MenuType.SELECT_CHOICE, game);

        // OfType drops null entries, which AddGameButtons would turn into buttons without a game.
        foreach (var game in LobbyModel.GetFeaturedGameList().OfType<Game>())
            AddGameButtons(MenuType.FEATURED_GAMES, game);
        m_FeaturedGameMenu.UpdateSize();

        CategoryUpdate();
        RecentlyGameUpdate();
        YourChoiceUpdate();
        // Last, because it reaches only buttons that their menus already hold.
        TotalGamePlayerCount();
    }

    public void SeeAllUpdate()
    {
        // The model keeps what SetSeeAllData stored for each MenuType, and this applies it to the
        // category menus.
        foreach (var (menu, _) in Categories)
            menu.SeeAllGames(LobbyModel.GetSeeAllActive(menu.MenuType));
    }

    public void CategoryUpdate()
    {
        foreach (var (menu, category) in Categories)
            Fill(menu, LobbyModel.GetCategoryGames(category));
    }

    public void RecentlyGameUpdate()
    {
        // OfType stands before Take, so that null entries use up none of the RecentSlots.
        Fill(m_RecentlyPlayedGameMenu, LobbyModel.GetRecentlyGameList().OfType<Game>().Take(LobbyData.RecentSlots));
        m_RecentlyPlayedGameMenu.UpdateSize();
    }

    public void TotalGamePlayerCount()
    {
        // One game can have buttons in several menus, so they are grouped by Id first. A lookup
        // answers an unknown Id with an empty group, so a game without buttons needs no check.
        var buttons = AllGameMenus.SelectMany(menu => menu.GetGameButtonList()).ToLookup(button => button.Id);
        foreach (var game in LobbyModel.GetAllGameList())
        {
            long count = LobbyModel.GetGamePlayerCount(game.Id);
            foreach (var button in buttons[game.Id])
                button.SetPlayerCount(count);
        }
    }

    /// <summary>The ranked games first, then the others as they stand.</summary>
    public List<Game> ManualSort(List<Game> _allGames)
    {
        // With games A, B, C and ranked ids C, X the result is C, A, B, and X is logged. A
        // repeated id would put its game in twice, which is why BuildByRank passes the ids through
        // Distinct.
        List<Game> ranked = [];
        foreach (string id in m_ManualSortedGameIDs)
        {
            if (GetGameByID(id, _allGames) is { } game)
                ranked.Add(game);
            else
                Log.Warning($"Game id -> {id} <- is Ignored.");
        }
        return [.. ranked, .. _allGames.Where(game => !IfIdExistInTheGameList(game.Id, m_ManualSortedGameIDs))];
    }

    /// <summary>Answers the new button; none for a type that has no menu.</summary>
    public GameButton? AddGameButtons(MenuType menuType, Game? game) => menuType switch
    {
        MenuType.CARD_GAMES => GenerateGameButton(game, Tile, m_CardGameMenu),
        MenuType.BOARD_GAMES => GenerateGameButton(game, Tile, m_BoardGameMenu),
        MenuType.CASUAL_GAMES => GenerateGameButton(game, Tile, m_CasualGameMenu),
        MenuType.ALL_GAMES => GenerateGameButton(game, Tile, m_AllGameMenu),
        MenuType.RECENTLY_PLAYED => GenerateGameButton(game, () => new RecentlyPlayedGameButton(), m_RecentlyPlayedGameMenu),
        MenuType.FEATURED_GAMES => GenerateGameButton(game, () => new FeaturedGameButton(), m_FeaturedGameMenu),
        MenuType.YOUR_CHOICE => GenerateGameButton(game, () => new YourChoiceButton(), m_YourChoiceGameMenu),
        MenuType.SELECT_CHOICE => GenerateGameButton(game, () => new SelectChoiceGameButton(), m_SelectChoiceGameMenu),
        _ => null,
    };

    public GameButton GenerateGameButton(Game? game, Func<GameButton> buttonTemplate, GameMenu menuView)
    {
        var button = buttonTemplate();
        // Without a game the button becomes an empty slot, but only if its class listens to
        // OnButtonType; otherwise the setter returns and the type stays.
        if (game != null)
            SetGameButtonData(button, game);
        else
            button.ButtonType = GameButtonType.ADD_CHOICE;

        // GameButtonClicked reads MenuType to tell a featured tile from the rest, so both are set
        // before the menu receives the button.
        button.OnGameButtonClicked = GameButtonClicked;
        button.MenuType = menuView.MenuType;
        menuView.AddGameButton(button);
        return button;
    }

    static GameButton Tile() => new LiteGameButton { Components = [new ButtonEffect(ButtonEffect.ButtonEffectType.SCALE)] };

    /// <summary>Gives the games to the menu's buttons in turn, and makes the buttons that are missing.</summary>
    void Fill(GameMenu menu, IEnumerable<Game> games)
    {
        // With 3 buttons and 5 games, indexes 0 to 2 are rewritten and 3 and 4 get new buttons.
        // With 5 buttons and 3 games, the last two keep what they showed. The menu's MenuType must
        // lead AddGameButtons back to this same menu, or the new buttons land elsewhere.
        foreach (var (index, game) in games.Index())
        {
            if (menu.GetGameButton(index) is { } button)
                SetGameButtonData(button, game);
            else
                AddGameButtons(menu.MenuType, game);
        }
    }

    void AllGamesUpdate()
    {
        // GameSort's order lasts only among the games without a rank, since ManualSort moves the
        // ranked ones to the front.
        Fill(m_AllGameMenu, ManualSort(LobbyModel.GameSort(LobbyModel.GetAllGameList())));
        // Added after Fill, so that it stands behind the games, and before UpdateSize. It bypasses
        // GenerateGameButton, so its click is set here.
        if (LobbyLinks.CrossPromotion != "")
            m_AllGameMenu.Content.Add(new CrossPromotionTile { OnClick = DownloadKestrel });
        m_AllGameMenu.UpdateSize();
    }

    /// <summary>So that nothing is drawn for the first time in the middle of a scroll.</summary>
    void WarmIcons()
    {
        var icons = m_VerticalScrollRect.FindAll<GameButton>().Select(button => button.IconImage);
        // Each Warm call takes one size, hence the groups; OfType skips icons that have no sprite.
        foreach (var ofOneSize in icons.GroupBy(icon => icon.Size, icon => icon.Sprite))
            Sprite.Warm(ofOneSize.OfType<Sprite>(), ofOneSize.Key);
    }

    /// <summary>One for each game, so that no result is ever left out.</summary>
    void AddSearchButtons()
    {
        // They start inactive and at scale zero. SearchInput makes no buttons itself, it only has
        // the menu show or hide these.
        foreach (var game in LobbyModel.GetAllGameList())
            GenerateGameButton(game, () => new LiteGameButton { Active = false, Scale = Vector2.Zero }, m_SearchMenu);
    }
}

/*
 * Assembles the lobby: data handler and model first, then the menus and views, then the controller
 * that is handed all of them, and last the node tree that holds them. Everything is created once
 * in Build and shared by reference, so the controller fills the very menus that stand in the tree.
 * The menus start without games; the model's OnDataLoadDone leads the controller to SetupLobby,
 * and the loading view stays until the controller has faded it out.
 */
using NewProfileMenu;
using TavoKit.GameManagementSystem;
using TavoKit.Utility;
using WebSocketChat;

namespace TavoLobbyV2;

/// <summary>Where the player picks a game. The controller fills its menus once the lobby document is there.</summary>
public sealed class LobbyScene : Scene
{
    protected override Node Build()
    {
        var shell = GameManager.Instance;
        var handler = new LobbyDataHandler();
        // MultiplayerLobby is null when there is no GameManager or none of its lobbies has that
        // name; MoreMenu is then told that there are no online games.
        var model = new LobbyModel(handler)
        {
            MultiplayerLobby = shell?.AllOtherLobbies.FirstOrDefault(lobby => lobby.Name == NewMultiplayerLobby.LobbyName),
        };

        // Assigned inside the tree below, so that the column and the controller get the same
        // instances.
        FeaturedMenu featured;
        RecentlyPlayedMenu recent;
        YourChoiceMenu yourChoice;
        CategoryMenu card, board, casual;
        AllGamesMenu all;
        // The bottom padding is 24 more than CoveredAtFoot, so the last row can be scrolled clear
        // of the covered strip. MoreMenu offers the cross promotion only with rows, because the
        // grid gets its own tile in AllGamesUpdate.
        var menus = new GameMenuScrollRect
        {
            // It reaches under the footer, whose tab and corners let the games show through.
            Box = new(0, HeaderBar.Height, 720, 1280 - HeaderBar.Height),
            CoveredAtFoot = FooterMenu.Height + 20,
            Content = new Column
            {
                Gap = 4,
                Padding = new(0, 30, 0, FooterMenu.Height + 44),
                Children =
                [
                    featured = new FeaturedMenu(),
                    recent = new RecentlyPlayedMenu(),
                    yourChoice = new YourChoiceMenu(),
                    card = new CategoryMenu(MenuType.CARD_GAMES, "Card games"),
                    board = new CategoryMenu(MenuType.BOARD_GAMES, "Board games"),
                    casual = new CategoryMenu(MenuType.CASUAL_GAMES, "Casual games"),
                    all = new AllGamesMenu(),
                    new MoreMenu(
                        hasOnlineGames: model.MultiplayerLobby != null && NewMultiplayerLobby.OnlineGames.Any(),
                        offersCrossPromotion: LobbyLinks.CrossPromotion != "" && LobbyController.HasRows),
                ],
            },
        };

        // One node around the scroll view, so that the menus can be hidden and faded together.
        var games = new Node("Games view") { FillsParent = true, Children = [menus] };
        var footer = new FooterMenu();
        var header = new LobbyHeader();
        // Takes the header's back button and picture, so the header has to be made before it.
        var profile = new ProfileMenu(games, header.BackButton, header.Picture);
        var chat = new ChatScreen();
        var search = new SearchMenu();
        var selectChoice = new SelectChoiceMenu();
        var congratulations = new CongratulationsMenu();
        var loading = new LoadingView { Caption = "Loading..." };
        var share = new AndroidShare();

        // m_PopUp is not set here, and as long as it is null SHOW_POP_UP opens nothing.
        var controller = new LobbyController
        {
            LobbyModel = model,
            m_AndroidShare = share,
            m_Header = header,
            m_FooterMenu = footer,
            m_ProfileMenuController = profile.Controller,
            m_OrinChatManager = chat.Page,
            m_chatManager = chat.Manager,
            m_VerticalScrollRect = menus,
            m_FeaturedGameMenu = featured,
            m_RecentlyPlayedGameMenu = recent,
            m_YourChoiceGameMenu = yourChoice,
            m_CardGameMenu = card,
            m_BoardGameMenu = board,
            m_CasualGameMenu = casual,
            m_AllGameMenu = all,
            m_SelectChoiceGameMenu = selectChoice,
            m_SearchMenu = search,
            m_CongratulationsMenu = congratulations,
            m_LoadingScreen = loading,
        };

        // The loading view is the last child so that it lies over the others until FinishLoading
        // makes it inactive. NewRateUs needs no local, since the controller reaches it through its
        // static instance.
        return new Node("Lobby")
        {
            Children =
            [
                new Background(), games, profile, chat, footer, header,
                search, selectChoice, new NewRateUs(), congratulations, loading,
            ],

            // The controller starts before the model, or nobody would hear the document arrive.
            Components = [share, handler, controller, model],
        };
    }
}

/*
 * Answers the menu buttons and switches the lobby between games, profile and chat. Each switch
 * first arranges the views themselves, through the profile controller or GamesView, and then calls
 * Enter, which brings _lobbyState, the chat page, the header and the footer into line.
 * ListenToViews, called once from OnStarted, connects the events of the profile, chat and header
 * to the same methods, so a tap and a login result take the same paths. Some buttons change no
 * view and only open a popup, a link or another lobby.
 */
using IdentityAndSocial;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.UI;
using WebSocketChat;
using static TavoKit.Analytics.AnalyticsEventsExtras;
using static TavoKit.Analytics.SystemAnalyticsHandler;

namespace TavoLobbyV2;

// The menu buttons, and the change between games, profile and chat.
public sealed partial class LobbyController
{
    const string ProfileTitle = "Profile";
    const float ViewFadeSeconds = .2f;

    /// <summary>
    /// Enter writes it, and InitLobbyGameList does so for the first view. The header's back button
    /// and ProfileLogIn read it to decide what to do.
    /// </summary>
    LobbyState _lobbyState;

    /// <summary>Raised after every menu button, with the view and the way back from it.</summary>
    public event Action<LobbyState, Action>? OnLobbyState;

    Node GamesView => m_ProfileMenuController.ProfileMenuModel.mainMenu;

    public void OnMenuButtonClicked(MenuButtonType menuButtonType)
    {
        Log.Info($"menuButtonType :  {menuButtonType}");
        switch (menuButtonType)
        {
            case MenuButtonType.GAME:
                BackToLobby();
                break;
            case MenuButtonType.RATE_US:
                NewRateUs.instance?.Show();
                ButtonStats.Count("rating");
                break;
            case MenuButtonType.SHARE:
                OnButtonPress(ButtonNames.SHARE);
                m_AndroidShare.OnAndroidShareButtonClicked();
                ButtonStats.Count("share");
                break;
            case MenuButtonType.CHAT:
                OnButtonPress(ButtonNames.CHAT);
                AskForChat();
                break;
            case MenuButtonType.PROFILE:
                OnButtonPress(ButtonNames.PROFILE);
                GotoProfile();
                ButtonStats.Count("profile");
                break;
            case MenuButtonType.TAVO_TV:
                OnButtonPress(ButtonNames.TV);
                GameManager.Instance?.GoToLobby(LobbyModel.TavoTvLobby);
                break;
            case MenuButtonType.MULTIPLAYER:
                OnButtonPress(ButtonNames.MULTIPLAYER);
                GameManager.Instance?.GoToLobby(LobbyModel.MultiplayerLobby);
                break;
            case MenuButtonType.SETTING:
                SettingsPopup.Instance?.Show(SettingsGroupID.MAINLOBBY);
                ButtonStats.Count("settings", "lobby");
                break;
            case MenuButtonType.SEARCH:
                OnButtonPress(ButtonNames.SEARCH);
                m_SearchMenu.Show();
                break;
            case MenuButtonType.JOIN_FB:
                OnButtonPress(ButtonNames.JOIN_FB);
                JoinFbGroup();
                ButtonStats.Count("fb_group");
                break;
            case MenuButtonType.SHOW_POP_UP:
                m_PopUp?.Open();
                break;
            case MenuButtonType.DOWNLOAD_KESTREL:
                OnButtonPress(ButtonNames.DOWNLOAD_KESTREL);
                DownloadKestrel();
                ButtonStats.Count("kestrel_promo");
                break;
        }
        // Raised after the switch, so listeners get the state that the button led to. A type
        // without a case, such as NONE, raises it too, with the state unchanged.
        OnLobbyState?.Invoke(_lobbyState, BackToLobby);
    }

    public void BackToLobby()
    {
        m_ProfileMenuController.BackToGameMenu();
        // GotoChatMenu leaves the games view inactive, and from there it fades in from opacity 0.
        // A view that is already active is left alone, so tapping GAME while the games are showing
        // does not make them blink.
        if (!GamesView.Active)
        {
            (GamesView.Active, GamesView.Opacity) = (true, 0);
            GamesView.FadeTo(1, ViewFadeSeconds);
        }
        Enter(LobbyState.GAME, title: null);
    }

    public void GotoChatMenu()
    {
        // Hides the menus but leaves the profile menu as it is; AskForChat closes that beforehand.
        GamesView.Active = false;
        Enter(LobbyState.CHAT, "Chat");
    }

    /// <param name="isLoging">Whether the login made the profile ready.</param>
    public void ProfileLogIn(bool isLoging)
    {
        // A failed login leads back to the games from any view, chat included, and runs the scroll
        // position from 0 to 1. After a successful one only the chat is entered again, which hides
        // the games view once more; in the other states nothing changes here.
        if (!isLoging)
        {
            BackToLobby();
            m_VerticalScrollRect.TweenValue(0, 1, 1, position => m_VerticalScrollRect.VerticalPosition = position);
        }
        else if (_lobbyState == LobbyState.CHAT)
        {
            GotoChatMenu();
        }
    }

    public void JoinFbGroup()
    {
        Links.Open(LobbyLinks.GroupPage);
        ButtonStats.Count("fb_group");
    }

    /// <summary>
    /// The tile at the end of the grid calls this directly, without OnMenuButtonClicked, so
    /// OnLobbyState is not raised for it.
    /// </summary>
    public void DownloadKestrel()
    {
        GameAnalytics.LogEvent("KestrelCrossPromo", "Download_BTN", 1);
        ButtonStats.Count("kestrel_promo");
        Links.Open(LobbyLinks.CrossPromotion);
    }

    public void RateUsSubmit(int starCount)
    {
        Log.Info($"RateUsSubmit  {starCount}");
        // The reported value is one higher than the argument: a starCount of 4 goes out as 5.
        OnButtonPress(ButtonNames.RATEUS, starCount + 1);
    }

    public void PopUpPanelHide() => m_PopUp?.Close();

    void ListenToViews()
    {
        m_ProfileMenuController.OnGameOpen += OpenGame;
        m_ProfileMenuController.OnProfileToGameMenu += BackToLobby;
        m_ProfileMenuController.OnProfileLogIn += ProfileLogIn;
        m_ProfileMenuController.OnGamePage += FrameGamePage;
        m_chatManager.OnUnreadChanged += count => m_FooterMenu.Unread = count;
        // The scene gives this same button to the profile menu, so here it acts only in chat.
        m_Header.BackButton.Clicked += () =>
        {
            if (_lobbyState == LobbyState.CHAT)
                BackToLobby();
        };
    }

    /// <summary>A guest is asked to log in only where there is a chat to join.</summary>
    void AskForChat()
    {
        // The profile closes first, so that hiding the games view in GotoChatMenu has the last
        // word.
        m_ProfileMenuController.BackToGameMenu();
        GotoChatMenu();
        // Chat is entered before the login starts, so ProfileLogIn finds CHAT and returns there on
        // success, or goes back to the games on failure.
        if (ChatWebSocket.HasAddress && PlayerProfile.SignedIn == null)
            m_ProfileMenuController.FbLogInButtonPass();
    }

    void GotoProfile()
    {
        // Enter then also switches the chat page off, in case the player came from there.
        m_ProfileMenuController.ProfileButtonPass();
        Enter(LobbyState.PROFILE, ProfileTitle);
    }

    void FrameGamePage(string? gameName)
    {
        // A name puts that game in the title and marks the footer as away; null restores the
        // profile's title and clears the mark. _lobbyState is not touched by either.
        m_Header.ShowTitle(gameName ?? ProfileTitle);
        m_FooterMenu.IsAway = gameName != null;
    }

    void Enter(LobbyState state, string? title)
    {
        // The chat page is active in CHAT alone, so leaving chat needs no step of its own. The
        // games view is not handled here: callers show or hide it before they come.
        _lobbyState = state;
        m_OrinChatManager.Active = state == LobbyState.CHAT;
        m_Header.ShowTitle(title);
        m_FooterMenu.ButtonAnimation(state);
    }
}

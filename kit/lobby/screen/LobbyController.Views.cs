using QV;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.UI;
using static TavoKit.Analytics.AnalyticsEventsExtras;
using static TavoKit.Analytics.SystemAnalyticsHandler;

namespace TavoLobbyV2;

// The menu buttons, and the change between games, profile and chat.
public sealed partial class LobbyController
{
    LobbyState _lobbyState;

    /// <summary>Raised after every menu button, with the view and the way back from it.</summary>
    public event Action<LobbyState, Action>? OnLobbyState;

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
                Count("rating");
                break;
            case MenuButtonType.SHARE:
                OnButtonPress(ButtonNames.SHARE);
                m_AndroidShare.OnAndroidShareButtonClicked();
                Count("share");
                break;
            case MenuButtonType.CHAT:
                OnButtonPress(ButtonNames.CHAT);
                AskForChat();
                break;
            case MenuButtonType.PROFILE:
                OnButtonPress(ButtonNames.PROFILE);
                GotoProfile();
                Count("profile");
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
                Count("settings", "lobby");
                break;
            case MenuButtonType.SEARCH:
                OnButtonPress(ButtonNames.SEARCH);
                m_SearchMenu.Show();
                break;
            case MenuButtonType.JOIN_FB:
                OnButtonPress(ButtonNames.JOIN_FB);
                JoinFbGroup();
                Count("fb_group");
                break;
            case MenuButtonType.SHOW_POP_UP:
                m_PopUp?.Open();
                break;
            case MenuButtonType.DOWNLOAD_KESTREL:
                OnButtonPress(ButtonNames.DOWNLOAD_KESTREL);
                DownloadKestrel();
                Count("kestrel_promo");
                break;
        }
        OnLobbyState?.Invoke(_lobbyState, BackToLobby);
    }

    public void BackToLobby()
    {
        _lobbyState = LobbyState.GAME;
        m_FooterMenu.ButtonAnimation(LobbyState.GAME);
    }

    public void JoinFbGroup()
    {
        Links.Open(LobbyLinks.GroupPage);
        Count("fb_group");
    }

    public void DownloadKestrel()
    {
        GameAnalytics.LogEvent("KestrelCrossPromo", "Download_BTN", 1);
        Count("kestrel_promo");
        Links.Open(LobbyLinks.CrossPromotion);
    }

    public void RateUsSubmit(int starCount)
    {
        Log.Info($"RateUsSubmit  {starCount}");
        OnButtonPress(ButtonNames.RATEUS, starCount + 1);
    }

    public void PopUpPanelHide() => m_PopUp?.Close();

    static void Count(string kingdom, string phylum = "") =>
        StatsController.GetInstance()?.Count(AnalyticsEventsCounter.BTN_PRESS, 1, kingdom, phylum, "", "", "", true);

    void ListenToViews() => m_Header.BackButton.Clicked += BackToLobby;

    void AskForChat() => m_FooterMenu.ButtonAnimation(_lobbyState = LobbyState.CHAT);

    void GotoProfile() => m_FooterMenu.ButtonAnimation(_lobbyState = LobbyState.PROFILE);
}

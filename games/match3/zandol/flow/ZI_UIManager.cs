/*
 * Runs the flow around a match: it shows one of four screens at a time, answers their buttons and
 * reports the match to statistics and analytics. OnCreated binds the controls and, outside
 * TavoMode, opens the lobby; OnStarted then makes the match id and reports the start. The play
 * button checks the chips, shows the matchmaking screen and passes on OnLobbyPlayClick_proxy. At
 * the end BookResult settles the pot and reports the outcome, while ShowScore ranks the seats for
 * the score card. Both count on the person being at index 0.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoKit.UI;
using TavoKit.Utility;
using VELTO_KIT;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace ZandolMatch3;

public enum ViewLayer { LOBBY, MATCHMACKING, GAMEPLAY, ASSET_STORE }

/// <summary>Switches the screens, answers their buttons, and reports the start and the end of a match.</summary>
public sealed class ZI_UIManager : Component
{
    const string StatisticsName = "zandol";
    const float StartAfterSeconds = .5f, WatchChipsAfterSeconds = 1;

    static readonly PerRun<string> currentMatch = new(() => "");

    public required ZandolTable Table;
    public required LobbyScreen lobbyLayer;
    public required MatchmakingScreen matchmackingLayer;
    public required ZI_Store zandolGoldStore;
    public required RulesPanel rulesPanel;
    public required ScoreCard m_ScoreCard;
    public required ZI_ChipSystem chips;
    public required ZI_Profile profile;
    public string m_PolicyURL = AppSettings.Text("privacyUrl");
    public string m_AboutURL = AppSettings.Text("aboutUrl");

    /// <summary>
    /// Stays false in TavoMode, where the lobby isn't opened, and for the first second elsewhere,
    /// so OnFrame leaves the spin button alone until then.
    /// </summary>
    bool enableUpdate;

    /// <summary>The lobby's play button was pressed with enough chips.</summary>
    public event Action? OnLobbyPlayClick_proxy;

    public static string matchId => currentMatch.Value;

    /// <summary>
    /// One of the four is active afterwards, since each flag compares the same argument with a
    /// different value. The store's Init runs at each opening, after its panel has become active.
    /// </summary>
    public void EnableLayer(ViewLayer layer)
    {
        lobbyLayer.Active = layer == ViewLayer.LOBBY;
        matchmackingLayer.Active = layer == ViewLayer.MATCHMACKING;
        Table.Active = layer == ViewLayer.GAMEPLAY;
        zandolGoldStore.PanelRoot.Active = layer == ViewLayer.ASSET_STORE;
        if (layer == ViewLayer.ASSET_STORE)
            zandolGoldStore.Init();
    }

    /// <summary>The first closing of the rules starts the match.</summary>
    public void OpenRoulesPanel(Action startMatch)
    {
        var close = rulesPanel.Stall.CloseButton!;
        close.Clicked += Begin;
        rulesPanel.ShowPanel();

        // Begin takes itself off the button first. The settings menu gets the same panel, so
        // without this a later closing would start the match again.
        void Begin()
        {
            close.Clicked -= Begin;
            StartRoutine(ZI_Utility.DelayCall(startMatch, StartAfterSeconds));
        }
    }

    public void NotifyMatch((MatchBonus Kind, int Total) bonus, NotifyType notifyType, Action? finishCallback)
    {
        // A special notice shows the total and ignores the kind; the others show the kind and
        // ignore the total.
        var notice = notifyType == NotifyType.SPECIAL ? BonusNotice.ForExtra(bonus.Total) : BonusNotice.ForLine(bonus.Kind);
        Table.Notices.Add(notice).Float(Table.Spotlight.NoticePlace, finishCallback);
    }

    /// <summary>The pot is the person's from now on, also for one who does not stay to see it.</summary>
    /// <param name="scores">Of the seats, with all that their cards have earned. A tie is the person's win.</param>
    public void BookResult(IReadOnlyList<int> scores)
    {
        // Comparing with the maximum makes a tie a win: with 120 against 120, scores[0] equals the
        // maximum. The list must not be empty.
        bool isWon = scores[0] == scores.Max();
        if (isWon)
            chips.Add(ZI_ChipSystem.Pot);
        // The two reports code a loss differently: -1 for the statistics, 2 for the analytics. The
        // id must be the one that OnStarted passed to MatchStats.Start.
        MatchStats.End(StatisticsName, matchId, isWon ? 1 : -1);
        SystemAnalyticsHandler.OnGameDecided(isWon ? 1 : 2, GameModes.GMODE_2P);
    }

    /// <summary>The sort is stable, so the person stands first in a tie.</summary>
    public void ShowScore(IReadOnlyList<ZI_Player> players)
    {
        var ranked = players.Order(Comparer<ZI_Player>.Create(ZI_Utility.SortByScore)).ToList();
        // Agrees with BookResult as long as both lists begin with the same seat and hold the same
        // scores.
        bool isWon = ranked[0] == players[0];
        m_ScoreCard.Show(
            ranked.ConvertAll(seat => new ScoreCardData(seat.ProfileSprite, seat.Name, seat.Score)),
            isWon,
            prize: isWon && !ZI_GameManager.TavoMode ? ZI_ChipSystem.Pot : 0);
        SystemAnalyticsHandler.OnLeadComplete();
    }

    public void ShowExitWindow()
    {
        PlayUIButtonSound();
        ConfirmationPanel.instance?.AskToExit(Leave, "card", "zandol");

        void Leave()
        {
            ZI_GameController.IsInGame = false;
            GoToMainMenu();
        }
    }

    public void OnPlayButtonClick()
    {
        // The fee is compared here, not taken. A balance equal to the fee is enough; a smaller one
        // leaves the lobby open and offers the wheel.
        if (chips.Chips < ZI_ChipSystem.EntryFee)
        {
            ToastNotification.Instance?.Show(ZandolStrings.NotEnoughChips);
            ZI_SpinSystem.instance?.Init(active: true);
            return;
        }
        // The screen changes before the event is passed on, so its listeners find the matchmaking
        // screen active.
        EnableLayer(ViewLayer.MATCHMACKING);
        Log.Contain(OnLobbyPlayClick_proxy);
    }

    public void OnPlayAgainClick()
    {
        // The record must be written before the reload. In TavoMode, or when no match is on, the
        // scene reloads without it.
        if (!ZI_GameManager.TavoMode && ZI_GameController.IsInGame)
            PlayerSettings.Save(ZI_GameManager.SavingKey, new GameSaveData { IsWasInGame = true });
        GameShell.ReloadScene();
    }

    public void OnStoreButtonClick() => EnableLayer(ViewLayer.ASSET_STORE);

    public void OnStoreBackButtonClick() => EnableLayer(ViewLayer.LOBBY);

    public void PlayUIButtonSound() => ZI_SoundUtility.PlayButtonClick();

    public void GoToMainMenu() => GameShell.CloseGame();

    public void OpenPrivacyPolicy() => SettingsPopup.OpenPage(m_PolicyURL, InfoPage.Privacy);

    public void OpenAbout() => SettingsPopup.OpenPage(m_AboutURL, InfoPage.About);

    public void ShowSettingMenu() => TableDialogs.ShowSettings(rulesPanel);

    protected override void OnCreated()
    {
        BackKey.Register(this, BackRank.Scene, ShowExitWindow);
        Table.Corners.Bind(ShowExitWindow, ShowSettingMenu);
        (m_ScoreCard.OnPlayAgain, m_ScoreCard.OnMenu) = (OnPlayAgainClick, GoToMainMenu);
        if (!ZI_GameManager.TavoMode)
            OpenLobby();
    }

    protected override void OnStarted()
    {
        // Must come before MatchStats.Start below, which sends this id; BookResult later closes
        // the match under the same one.
        currentMatch.Value = MatchIdGeneration.GenerateMatchIdWithGameName("-ZANDOL-");
        if (!ZI_GameManager.TavoMode)
        {
            After(WatchChipsAfterSeconds, () => enableUpdate = true);
            SceneRenderer.Warm(matchmackingLayer, ZI_SpinSystem.instance!.panel, zandolGoldStore.PanelRoot);
        }
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_2P);
        MatchStats.Start(StatisticsName, matchId);
    }

    protected override void OnFrame()
    {
        if (enableUpdate)
            lobbyLayer.UrgesSpin = chips.GetChip() < ZI_ChipSystem.EntryFee;
    }

    /// <summary>
    /// Each line adds a handler, so this may run once per manager: after a second call, one click
    /// would act twice.
    /// </summary>
    void OpenLobby()
    {
        EnableLayer(ViewLayer.LOBBY);
        chips.OnSyncUI += balance => lobbyLayer.Purse.Balance = matchmackingLayer.Purse.Balance = balance;
        // The event serves as a signal here: its argument is ignored and the picture is read from
        // the profile.
        profile.OnSyncProfilePic += _ => lobbyLayer.Face.Sprite = profile.ClientPic;
        profile.OnSyncProfileName += name => lobbyLayer.PlayerName.Text = name;
        lobbyLayer.Corners.Bind(ShowExitWindow, ShowSettingMenu);
        lobbyLayer.PlayButton.Clicked += OnPlayButtonClick;
        lobbyLayer.SpinButton.Clicked += () => ZI_SpinSystem.instance?.Init(active: true);
        lobbyLayer.StoreButton.Clicked += OnStoreButtonClick;
        lobbyLayer.ProfileButton.Clicked += profile.EditProfile;
        lobbyLayer.PrivacyButton.Clicked += OpenPrivacyPolicy;
        lobbyLayer.AboutButton.Clicked += OpenAbout;
        zandolGoldStore.PanelRoot.BackButton.Clicked += OnStoreBackButtonClick;
    }
}

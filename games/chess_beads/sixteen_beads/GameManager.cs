/*
 * Switches one scene between menu, running match and end panel, and sends the statistics of each
 * match. OnStarted wires the buttons and picks the first screen from the static restart flags. A
 * start goes through StartGame and a return to the menu through ShowHome; both call SetPlaying,
 * which wipes what the last match left. GameOver records the result and sets a timer, and
 * ShowGameOverObject does the visible part later. The end panel's buttons reload the scene, so
 * only static fields carry anything over.
 */
using QV;
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoKit.UI;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;
using Shell = TavoKit.GameManagementSystem.GameManager;

namespace SixteenBeads;

/// <summary>Leads from the menu through a game to its end panel and out again, and reports starts and ends.</summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    const float EndDelay = .375f;
    const string StatisticsName = "sixteen_beads", GameType = "broad", ExitName = "sixteen beads";

    /// <summary>A level number keeps a game of two people off the leaderboard.</summary>
    const int MatchLevel = -1, UnrankedLevel = 0;

    /// <summary>These two carry a restart and its mode across the reload of the scene.</summary>
    static bool isRestarGame, isPlayP2P;
    /// <summary>
    /// OnStarted makes a new one, so a restart, which reloads the scene, gets its own id.
    /// </summary>
    static string _matchId = "";

    public required BoardGameMenu m_Home;
    public required PlayGame m_GameBoardPos;
    public required BoardGameHeader header;
    public required BoardGameGameOver endPanel;

    /// <summary>
    /// Kept from GameOver for ShowGameOverObject, which runs after the delay.
    /// </summary>
    bool topPlayerWin;
    bool hasEnded;

    /// <summary>
    /// Goes up when the end panel is shown, not when the result is known: a match left within
    /// EndDelay is not counted here, though its game_end has been sent.
    /// </summary>
    public int GamesEnded { get; private set; }

    static GameModes Mode => GameData.IsAgainstComputer ? GameModes.GMODE_1P : GameModes.GMODE_2P;

    public void PlayP2C()
    {
        CountStart(twoPeople: false);
        StartAIWithLevel(0);
    }

    public void PlayP2P()
    {
        CountStart(twoPeople: true);
        StartGame(GameMood.PLAYER_VS_PLAYER);
    }

    public void StartAIWithLevel(int level)
    {
        StartGame(GameMood.PLAYER_VS_AI, level);
        CloseLevelBtns();
    }

    /// <summary>The menu has no choice of level, so it always offers both modes.</summary>
    public void CloseLevelBtns() => m_Home.ShowsModes = true;

    /// <summary>The last capture is noticed in several ways; only the first call of a game counts.</summary>
    public void GameOver(bool isTopPlayerWin)
    {
        // Stays set until SetPlaying clears it, so a late second call can't change the winner or
        // send game_end twice.
        if (hasEnded)
            return;

        hasEnded = true;
        topPlayerWin = isTopPlayerWin;
        After(EndDelay, ShowGameOverObject);
        Count("game_end", isTopPlayerWin ? -1 : 1, kingdom: "", phylum: "");
    }

    public void RestartGame() => Reload(straightIntoGame: true);

    public void GoBackGameMenu() => Reload(straightIntoGame: false);

    /// <summary>The back button: from a game to the menu, from the menu to the lobby.</summary>
    public void GoToLobby()
    {
        // ShowGameOverObject clears isPlaying, so once the end panel is up the back button closes
        // the game without asking. During a match, a missing dialog makes TryAskToExit return
        // false, and the player goes straight to the menu instead of being stuck.
        if (!GameData.isPlaying)
            CloseGame();
        else if (!TryAskToExit(SystemAnalyticsHandler.OneClickGamePlayMode ? CloseGame : ShowHome))
            ShowHome();
    }

    public void ShowSetting() =>
        SettingsPopup.Instance?.Show(GameData.isPlaying ? SettingsGroupID.GAME_NO_RULE : SettingsGroupID.GAMELOBBY);

    /// <summary>
    /// The handlers must be in place before the last step, which may start a match at once.
    /// </summary>
    protected override void OnStarted()
    {
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-SIXTEEN_BEADS-");
        m_Home.OnComputer = PlayP2C;
        m_Home.OnTwoPlayers = PlayP2P;
        m_Home.OnBack = header.OnBackButtonClicked = GoToLobby;
        m_Home.OnSettings = header.OnSettingButtonClicked = ShowSetting;
        endPanel.OnPlayAgainClicked += RestartGame;
        endPanel.OnMenuClicked += GoBackGameMenu;
        SettingsPopup.Instance?.OnRestartGame += RestartGame;
        BackKey.Register(this, BackRank.Scene, () => TryAskToExit(CloseGame));
        Log.Info($"isRestarGame {isRestarGame}, isPlayP2P {isPlayP2P}");

        // One-click mode comes first and starts against the computer whatever the flags say.
        // Otherwise a restart repeats the last mode: with both flags set the first test fails and
        // PlayP2P runs.
        if (SystemAnalyticsHandler.OneClickGamePlayMode || (isRestarGame && !isPlayP2P))
            PlayP2C();
        else if (isRestarGame)
            PlayP2P();
        else
            ShowHome();
    }

    /// <summary>
    /// The settings popup is a shared instance, so a handler left on it would still call this
    /// manager after its scene is gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        endPanel.OnPlayAgainClicked -= RestartGame;
        endPanel.OnMenuClicked -= GoBackGameMenu;
        SettingsPopup.Instance?.OnRestartGame -= RestartGame;
    }

    static void CloseGame() => Shell.Instance?.CloseGame();

    static void Reload(bool straightIntoGame)
    {
        // Must be set before the reload, because OnStarted of the reloaded scene reads it.
        isRestarGame = straightIntoGame;
        Shell.Instance?.RestartCurrentGameLevel();
    }

    /// <summary>
    /// Returns whether the question could be asked, not what the player answered; the answer
    /// arrives later through the callback.
    /// </summary>
    static bool TryAskToExit(Action yes)
    {
        if (ConfirmationPanel.instance is not { } dialog)
        {
            Log.Error("Sixteen beads can't ask before leaving: there is no confirmation panel");
            return false;
        }

        dialog.AskToExit(yes, GameType, ExitName, no: dialog.HideConfirmationPanel);
        return true;
    }

    static void CountStart(bool twoPeople)
    {
        Count("game_start", 1, kingdom: twoPeople ? "P2P" : "P2C", phylum: "lobby");
        // The restart flag is used up by the start it caused, so a later load of the scene opens
        // the menu unless Reload sets it again. The mode is kept for that next restart.
        isRestarGame = false;
        isPlayP2P = twoPeople;
    }

    static void Count(string counter, int count, string kingdom, string phylum)
    {
        StatsController.GetInstance()?.Count(counter, count, kingdom, phylum, StatisticsName, "", _matchId, true);
        Log.Info($"{counter} {_matchId}");
    }

    void StartGame(GameMood mood, int level = 0)
    {
        // The order matters: SetPlaying clears the old result before the board starts, and
        // gameMood must be set before Mode is read for the report.
        SetPlaying(true);
        GameData.gameMood = mood;
        m_GameBoardPos.StartPlay(level);
        SystemAnalyticsHandler.OnGameStarted(Mode, MatchLevel);
    }

    void ShowHome()
    {
        m_GameBoardPos.OnLeaveGamePlayScreen();
        SetPlaying(false);
    }

    /// <summary>Swaps menu and board. The game goes on behind the exit question, so its end may be up or due by now.</summary>
    void SetPlaying(bool playing)
    {
        // Without this, the end panel of a match just left would open over the menu or over the
        // next match.
        CancelCalls(ShowGameOverObject);
        endPanel.HideAllMenu();
        HideKillTexts();
        hasEnded = false;
        GameData.isPlaying = playing;
        m_Home.Active = !playing;
        m_GameBoardPos.Active = playing;
        header.ButtonSetActive(playing);
        header.BackgroudSetActive(playing);
    }

    void ShowGameOverObject()
    {
        // From here on the board takes no touches, since PlayGame.TakesTouches needs isPlaying.
        GameData.isPlaying = false;
        GamesEnded++;
        header.ShowTurn(null);

        bool againstComputer = GameData.IsAgainstComputer;
        bool lost = againstComputer && topPlayerWin;
        endPanel.Line = HowItEnded();
        // Only a game of two people names a winner's profile; against the computer the win or lose
        // menu tells it.
        endPanel.Winner = againstComputer ? null : topPlayerWin ? header.OpponentProfile : header.PlayerProfile;
        if (lost)
            endPanel.ShowLoseMenu();
        else
            endPanel.ShowWinMenu();
        sixtnbds_AudioManager.instance?.PlaySound(lost ? SoundType.Lost : SoundType.Win);

        // Only a person's win over the computer reports 1. A defeat gives -1, and so does a game
        // of two people, whoever won.
        int userPos = againstComputer && !topPlayerWin ? 1 : -1;
        SystemAnalyticsHandler.OnGameComplete(userPos, Mode, againstComputer ? MatchLevel : UnrankedLevel);
    }

    /// <summary>
    /// Compares the winner's captures with a full side. If any bead of the loser is left, the game
    /// must have ended for want of a move, as when StartAIMove finds no path and calls GameOver
    /// with false: the loser is then blue.
    /// </summary>
    string HowItEnded()
    {
        string loser = topPlayerWin ? "red" : "blue";
        int captures = topPlayerWin ? GameData.scoreTop : GameData.scoreBottom;
        return captures == tenzo_16AI.Data.BeadsPerSide ? $"All {loser} beads are captured" : $"No {loser} bead can move";
    }
}

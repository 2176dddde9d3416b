using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace SixteenBeads;

/// <summary>Leads from the menu through a game to its end panel and out again, and reports starts and ends.</summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    const float EndDelay = .375f;

    /// <summary>Behind the end panel the board lets the night through: cream under a veil would turn grey.</summary>
    const float EndedBoardOpacity = .4f;

    /// <summary>A defeat by no more captures than this is called close.</summary>
    const int CloseMargin = 4;

    const string StatisticsName = "sixteen_beads";

    /// <summary>These two carry a restart and its mode across the reload of the scene.</summary>
    static readonly PerRun<bool> isRestarGame = new(() => false), isPlayP2P = new(() => false);

    public required BoardGameFrame frame;
    public required PlayGame m_GameBoardPos;

    string _matchId = "";
    MatchOutcome outcome;
    bool hasEnded;

    public int GamesEnded { get; private set; }

    static GameModes Mode => GameData.IsAgainstComputer ? GameModes.GMODE_1P : GameModes.GMODE_2P;

    BoardGameMenu m_Home => frame.Menu;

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
        if (hasEnded)
            return;

        hasEnded = true;
        outcome = new(isTopPlayerWin ? 1 : 0, GameData.IsAgainstComputer);
        outcome.ReportDecision(Mode);
        After(EndDelay, ShowGameOverObject);
        MatchStats.End(StatisticsName, _matchId, isTopPlayerWin ? -1 : 1);
        Log.Info($"game_end {_matchId}");
    }

    public void RestartGame() => Reload(straightIntoGame: true);

    public void GoBackGameMenu() => Reload(straightIntoGame: false);

    /// <summary>The back button: from a game to the menu, from the menu to the lobby.</summary>
    public void GoToLobby()
    {
        if (GameData.isPlaying)
            frame.AskToLeaveMatch(ShowHome);
        else
            GameShell.CloseGame();
    }

    public void ShowSetting() => frame.ShowSettings();

    protected override void OnStarted()
    {
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-SIXTEEN_BEADS-");
        m_Home.OnComputer = PlayP2C;
        m_Home.OnTwoPlayers = PlayP2P;
        frame.Connect(back: GoToLobby, settings: ShowSetting, restart: RestartGame, playAgain: RestartGame);
        frame.EndPanel.OnMenuClicked += GoBackGameMenu;
        Log.Info($"isRestarGame {isRestarGame.Value}, isPlayP2P {isPlayP2P.Value}");

        if (SystemAnalyticsHandler.OneClickGamePlayMode || (isRestarGame.Value && !isPlayP2P.Value))
            PlayP2C();
        else if (isRestarGame.Value)
            PlayP2P();
        else
            ShowHome();
    }

    static void Reload(bool straightIntoGame)
    {
        isRestarGame.Value = straightIntoGame;
        GameShell.ReloadScene();
    }

    void CountStart(bool twoPeople)
    {
        MatchStats.Start(StatisticsName, _matchId, mode: twoPeople ? "P2P" : "P2C");
        Log.Info($"game_start {_matchId}");
        isRestarGame.Value = false;
        isPlayP2P.Value = twoPeople;
    }

    void StartGame(GameMood mood, int level = 0)
    {
        SetPlaying(true);
        frame.ShowTable();
        GameData.gameMood = mood;
        m_GameBoardPos.StartPlay(level);
        SystemAnalyticsHandler.OnGameStarted(Mode, -1);
    }

    void ShowHome()
    {
        m_GameBoardPos.OnLeaveGamePlayScreen();
        SetPlaying(false);
        frame.ShowMenu();
    }

    /// <summary>The game goes on behind the exit question, so its end may be up or due by now.</summary>
    void SetPlaying(bool playing)
    {
        CancelCalls(ShowGameOverObject);
        frame.EndPanel.HideAllMenu();
        m_GameBoardPos.KillTweens();
        HideKillTexts();
        hasEnded = false;
        GameData.isPlaying = playing;
    }

    void ShowGameOverObject()
    {
        GameData.isPlaying = false;
        GamesEnded++;
        frame.Header.ShowTurn(null);

        frame.EndPanel.Line = HowItEnded();
        frame.EndPanel.WasClose = GameData.scoreTop - GameData.scoreBottom <= CloseMargin;
        frame.EndPanel.ShowMenu(outcome);
        m_GameBoardPos.FadeTo(EndedBoardOpacity, frame.EndPanel.m_fadeTime);
        sixtnbds_AudioManager.instance?.PlaySound(outcome.Result == BoardGameResult.Lose ? SoundType.Lost : SoundType.Win);
        SystemAnalyticsHandler.OnLeadComplete();
    }

    string HowItEnded()
    {
        bool topPlayerWin = outcome.Winner == 1;
        string loser = topPlayerWin ? "red" : "blue";
        int captures = topPlayerWin ? GameData.scoreTop : GameData.scoreBottom;
        return captures == tenzo_16AI.Data.BeadsPerSide ? $"All {loser} beads are captured" : $"No {loser} bead can move";
    }
}

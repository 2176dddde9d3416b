/*
 * Decides on each load of the scene whether to show the menu or go straight into a match. The
 * menu's buttons go through Choose, while a restart and one-click play call StartGame directly; it
 * ignores a second request. A restart reloads the scene, so its wish and the kind of match are
 * kept in static values, which LoadGameInstantly reads on the next start.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace CARROM;

/// <summary>Leads from the menu into a match, and out of it again.</summary>
public sealed class FrontUIManager : Singleton<FrontUIManager>
{
    const string StatisticsName = "carrom";

    /// <summary>These carry a restart and its kind of match across the reload of the scene.</summary>
    static readonly PerRun<bool> didGameStart = new(() => false);
    static readonly PerRun<GameModes> lastPlayingGameMode = new(() => GameModes.NONE);
    static readonly PerRun<CarromGameType> lastPlayingGameType = new(() => CarromGameType.NONE);

    public required BoardGameFrame frame;
    public required BoardManager m_BoardManager;

    public static FrontUIManager? instance => Instance;

    public string MatchId { get; private set; } = "";

    BoardGameMenu m_FrontUiHolder => frame.Menu;

    /// <summary>Does nothing once this load of the scene has its match.</summary>
    public void StartGame(GameModes gameMode, CarromGameType carromGameType)
    {
        // This check lets several ways of starting be tried in turn, with the first one winning.
        if (m_BoardManager.HasMatch)
            return;

        SystemAnalyticsHandler.OnGameStarted(gameMode, -1);
        if (carromGameType == CarromGameType.PVP)
            frame.Header.SeatTwoPeople();
        frame.ShowTable();
        m_BoardManager.InitializeBoard(carromGameType);
        (lastPlayingGameMode.Value, lastPlayingGameType.Value) = (gameMode, carromGameType);
    }

    public void LoadGameInstantly()
    {
        if (!didGameStart.Value)
            return;

        // Used up before the match starts, so that a later reload, such as leaving the match,
        // brings the menu.
        didGameStart.Value = false;
        StartGame(lastPlayingGameMode.Value, lastPlayingGameType.Value);
    }

    /// <summary>The back button.</summary>
    public void ShowConfirmationPanelNew()
    {
        if (m_FrontUiHolder.Active)
            GameShell.CloseGame();
        else
            frame.AskToLeaveMatch(GameShell.ReloadScene);
    }

    /// <summary>The back key.</summary>
    public void ConfrimationPanelSystem() => frame.AskToExit();

    public void OnRestartGame()
    {
        // A restart from the menu has no match to repeat, so it stores false and the reload shows
        // the menu again.
        didGameStart.Value = m_BoardManager.HasMatch;
        GameShell.ReloadScene();
    }

    public void CountEnd(int result) => MatchStats.End(StatisticsName, MatchId, result);

    /// <summary>
    /// Made anew with each load of the scene, so a restarted match has its own id.
    /// </summary>
    protected override void OnCreated() => MatchId = MatchIdGeneration.GenerateMatchIdWithGameName("-CARROM-");

    protected override void OnStarted()
    {
        m_FrontUiHolder.OnComputer = () => Choose(GameModes.GMODE_1P, CarromGameType.VS_AI, "P2C");
        m_FrontUiHolder.OnTwoPlayers = () => Choose(GameModes.GMODE_2P, CarromGameType.PVP, "P2P");
        frame.Connect(
            back: ShowConfirmationPanelNew,
            settings: frame.ShowSettings,
            restart: OnRestartGame,
            playAgain: m_BoardManager.m_UIManager.PlayAgain,
            backKey: ConfrimationPanelSystem);

        // The order sets the priority: a restart keeps its own kind of match, one-click play comes
        // next, and the menu shows only if neither made a match.
        LoadGameInstantly();
        if (SystemAnalyticsHandler.OneClickGamePlayMode)
            StartGame(GameModes.GMODE_1P, CarromGameType.VS_AI);
        if (!m_BoardManager.HasMatch)
            frame.ShowMenu();
    }

    void Choose(GameModes mode, CarromGameType type, string countedAs)
    {
        StartGame(mode, type);
        MatchStats.Start(StatisticsName, MatchId, mode: countedAs);
    }
}

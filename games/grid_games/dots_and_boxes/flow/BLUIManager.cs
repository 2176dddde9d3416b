/*
 * Turns choices on the menu, the size selector, the header and the end panel into a running match.
 * The choice of opponent is kept in computer.isActive; the size chosen after it sets up the board
 * and starts play. Restarting and going home both reload the scene, and replay is what carries a
 * match across: Retry fills it, and OnStarted reads and empties it to go straight into a match or
 * stay at the menu.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoKit.UI;
using TavoUI;

namespace BoxLine;

/// <summary>Leads through the scene: menu, size, match, end panel, and the ways to restart or leave.</summary>
sealed partial class BLUIManager : Singleton<BLUIManager>
{
    /// <summary>
    /// Read by SelectGridSize as five rows and five columns.
    /// </summary>
    const int OneClickSize = 55;

    /// <summary>Carries the kind of match over one reload of the scene.</summary>
    static readonly PerRun<(bool isRetry, bool isAiActive, int Row, int Column)> replay = new(() => default);

    public required BLAIManager computer;
    public required BLPlayerManager players;
    public required BLBoardManager board;

    public required BoardGameFrame frame;
    public required BLGridSelector GridSelector;
    public required BLTurnSign turnSign;
    public required BLThinkingSign ThinkingText;

    string _matchId = "";

    public static BLUIManager? instance => Instance;

    public BLGridType GridType { get; private set; } = BLGridType.None;

    BoardGameMenu HomeScreen => frame.Menu;

    /// <summary>
    /// Only notes the opponent and opens the size selector; play begins when the selector reports a
    /// size to SelectGridSize, which relies on the mode set here.
    /// </summary>
    public void SelectGameType(bool vsAI)
    {
        computer.isActive = vsAI;
        HomeScreen.ShowsModes = false;
        GridSelector.Open();
    }

    public void CloseGridSelector()
    {
        HomeScreen.ShowsModes = true;
        GridSelector.Close();
    }

    public void SelectGridSizeWithModeAI(int size) => SelectGridSizeWithMode(size, vsAI: true);

    public void SelectGridSizeWithModePvP(int size) => SelectGridSizeWithMode(size, vsAI: false);

    /// <param name="size">Rows of boxes in the tens, columns in the units.</param>
    public void SelectGridSize(int size)
    {
        // 54 gives 54 / 10 = 5 rows and 54 % 10 = 4 columns, so a board can have at most nine
        // columns.
        board.SetUpGrid(size / 10, size % 10);
        GridSelector.Hide();
        StartGame();
        GridType = BLGridSelector.TypeOf(size);
    }

    public void ShowSettings() => frame.ShowSettings();

    /// <summary>The back button: out of the game from its menu; after a question, out of a match to the menu.</summary>
    public void ShowConfirmationPanel()
    {
        if (HomeScreen.Active)
            GoToLobby();
        else
            frame.AskToLeaveMatch(GoToHome);
    }

    public void Retry()
    {
        // Has to be filled before the reload, while the computer and the board still hold the
        // values of this match.
        replay.Value = (isRetry: true, computer.isActive, board.GridSystem.Row, board.GridSystem.Column);
        GameShell.ReloadScene();
    }

    public void PlayAgain() => Retry();

    public void GoToHome()
    {
        // With replay emptied, the reloaded scene finds isRetry false and does not repeat the
        // match.
        replay.Forget();
        GameShell.ReloadScene();
        frame.Header.BackgroudSetActive(false);
    }

    public void GoToLobby()
    {
        replay.Forget();
        GameShell.CloseGame();
    }

    protected override void OnStarted()
    {
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-DOT_AND_BOX-");
        Screen.Orientation = Orientation.Portrait;
        Listen();
        frame.ShowMenu();

        var (isRetry, isAiActive, row, column) = replay.Value;
        // Emptied as soon as it is read, so that one Retry leads to one replay only.
        replay.Forget();
        // Packs the size as SelectGridSize unpacks it: 5 rows and 4 columns become 54. A retry
        // goes before one-click play, which would impose its own size and opponent.
        if (isRetry)
            SelectGridSizeWithMode(10 * row + column, isAiActive);
        else if (SystemAnalyticsHandler.OneClickGamePlayMode)
            SelectGridSizeWithModeAI(OneClickSize);
    }

    void Listen()
    {
        HomeScreen.OnComputer = () => SelectGameType(vsAI: true);
        HomeScreen.OnTwoPlayers = () => SelectGameType(vsAI: false);
        GridSelector.OnSize = SelectGridSize;
        GridSelector.OnDeclined = CloseGridSelector;
        frame.Connect(back: ShowConfirmationPanel, settings: ShowSettings, restart: Retry, playAgain: PlayAgain);
        // Added to the handlers, whereas the callbacks above are replaced: running Listen twice on
        // the same panel would call GoToHome twice for a click.
        frame.EndPanel.OnMenuClicked += GoToHome;
    }

    void SelectGridSizeWithMode(int size, bool vsAI)
    {
        frame.EndPanel.HideAllMenu();
        // This way in skips SelectGameType, so the mode is set here, before SelectGridSize starts
        // the game.
        computer.isActive = vsAI;
        SelectGridSize(size);
    }
}

/*
 * Steers the scene from the menu through the choice of opponent and size into a match, and out
 * again by restart, menu or lobby. OnStarted wires the callbacks and then decides whether to wait
 * at the menu or start at once. Each way into a match ends in SelectGridSize, which builds the
 * grid before it calls StartGame. Restarting reloads the scene, so the static replay value is what
 * carries the opponent and the grid size across; going to the menu or the lobby clears it.
 */
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.MatchID;
using TavoKit.UI;
using TavoUI;

namespace BoxLine;

/// <summary>Leads through the scene: menu, size, match, end panel, and the ways to restart or leave.</summary>
sealed partial class BLUIManager : Singleton<BLUIManager>
{
    /// <summary>
    /// Read as tens and units like any other size: 5 rows by 5 columns.
    /// </summary>
    const int OneClickSize = 55;

    /// <summary>Carries the kind of match over one reload of the scene.</summary>
    static readonly PerRun<(bool isRetry, bool isAiActive, int Row, int Column)> replay = new(() => default);

    public required BLAIManager computer;
    public required BLPlayerManager players;
    public required BLBoardManager board;

    public required BoardGameMenu HomeScreen;
    public required BLGridSelector GridSelector;
    public required BoardGameHeader header;
    public required BoardGameGameOver endPanel;

    /// <summary>Holds the board and its signs.</summary>
    public required Node m_GamePlay;
    public required BLTurnSign turnSign;
    public required BLThinkingSign ThinkingText;

    string _matchId = "";

    public static BLUIManager? instance => Instance;

    public BLGridType GridType { get; private set; } = BLGridType.None;

    /// <summary>
    /// Only records the opponent and opens the size selector; the match starts once SelectGridSize
    /// is called with the chosen size.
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
        // A size of 45 gives 45 / 10 = 4 rows and 45 % 10 = 5 columns, so this form cannot hold
        // more than 9 columns. The grid must stand before StartGame, since the computer may win
        // the first turn and look for a line immediately.
        board.SetUpGrid(size / 10, size % 10);
        GridSelector.Hide();
        StartGame();
        // Set after StartGame has returned, so code that runs during the start still reads the
        // previous value.
        GridType = BLGridSelector.TypeOf(size);
    }

    public void ShowSettings() =>
        SettingsPopup.Instance?.Show(HomeScreen.Active ? SettingsGroupID.GAMELOBBY : SettingsGroupID.GAME_NO_RULE);

    /// <summary>The back button: out of the game from its menu; after a question, out of a match to the menu.</summary>
    public void ShowConfirmationPanel()
    {
        // The menu has no match to lose, so it leaves without asking. In one-click play the menu
        // was skipped on the way in, so a confirmed exit leads to the lobby instead.
        if (HomeScreen.Active)
            GoToLobby();
        else
            AskToExit(SystemAnalyticsHandler.OneClickGamePlayMode ? GoToLobby : GoToHome);
    }

    public void OnPopUpShow(bool show) => board.isInputLocked = show;

    public void Retry()
    {
        // Must be stored before the reload, because the new scene reads it in OnStarted.
        replay.Value = (isRetry: true, computer.isActive, board.GridSystem.Row, board.GridSystem.Column);
        GameManager.Instance?.RestartCurrentGameLevel();
    }

    public void PlayAgain() => Retry();

    public void GoToHome()
    {
        // Without this, a stored replay would start a match after the reload instead of leaving
        // the menu on show.
        replay.Forget();
        GameManager.Instance?.RestartCurrentGameLevel();
        header.BackgroudSetActive(false);
    }

    public void GoToLobby()
    {
        replay.Forget();
        GameManager.Instance?.CloseGame();
    }

    protected override void OnStarted()
    {
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-DOT_AND_BOX-");
        Screen.Orientation = Orientation.Portrait;
        Listen();
        // Shows the menu first; a replay or one-click start below then switches to the table
        // through StartGame.
        ShowMatch(false);

        // Read and then forgotten at once, so that one Retry restarts one match and a later load
        // begins afresh. A replay also takes precedence over one-click play. Rows and columns are
        // packed again as a size: 4 and 5 become 10 * 4 + 5 = 45.
        var (isRetry, isAiActive, row, column) = replay.Value;
        replay.Forget();
        if (isRetry)
            SelectGridSizeWithMode(10 * row + column, isAiActive);
        else if (SystemAnalyticsHandler.OneClickGamePlayMode)
            SelectGridSizeWithModeAI(OneClickSize);
    }

    // The popup and the dialog outlive the scene.
    protected override void OnDestroyed()
    {
        // Each += that Listen makes on these shared objects needs its -= here, or they would go on
        // calling a destroyed manager and keep it in memory.
        SettingsPopup.Instance?.OnRestartGame -= Retry;
        SettingsPopup.Instance?.OnPopupShow -= OnPopUpShow;
        ConfirmationPanel.instance?.OnConfirmationPanelShow -= OnPopUpShow;
    }

    void Listen()
    {
        HomeScreen.OnComputer = () => SelectGameType(vsAI: true);
        HomeScreen.OnTwoPlayers = () => SelectGameType(vsAI: false);
        HomeScreen.OnBack = header.OnBackButtonClicked = ShowConfirmationPanel;
        HomeScreen.OnSettings = header.OnSettingButtonClicked = ShowSettings;
        GridSelector.OnSize = SelectGridSize;
        GridSelector.OnClose = CloseGridSelector;
        endPanel.OnMenuClicked += GoToHome;
        endPanel.OnPlayAgainClicked += PlayAgain;
        BackKey.Register(this, BackRank.Scene, () => AskToExit(GoToLobby));

        SettingsPopup.Instance?.OnRestartGame += Retry;
        SettingsPopup.Instance?.OnPopupShow += OnPopUpShow;
        ConfirmationPanel.instance?.OnConfirmationPanelShow += OnPopUpShow;
    }

    void SelectGridSizeWithMode(int size, bool vsAI)
    {
        // A start that skips the menu may not inherit an open end menu, so all of them are hidden
        // first.
        endPanel.HideAllMenu();
        computer.isActive = vsAI;
        SelectGridSize(size);
    }

    void AskToExit(Action leave)
    {
        if (ConfirmationPanel.instance is { } dialog)
        {
            dialog.AskToExit(leave, "broad", "dot and box");
            return;
        }

        Log.Error("There is no dialog to ask before leaving");
        GoToHome();
    }
}

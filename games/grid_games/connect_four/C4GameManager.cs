using TavoKit.GameManagementSystem;
using TavoKit.UI;
using TavoUI;

namespace Connect4;

/// <summary>Leads through the scene: menu, match, end panel, and the ways to restart or leave.</summary>
sealed class C4GameManager : Component
{
    const float EndPanelDelay = 1;

    public required C4Layout layout;
    public required C4Sides sides;
    public int depth = 4;
    public bool pvcom;

    public required BoardGameHeader header;
    public required BoardGameMenu menuTransform;
    public required C4ColourPanel choosePanelTrans;
    public required BoardGameGameOver endPanel;
    public required Node board;
    public required C4Foreground foreground;
    public required C4BoardVisual boardVisual;
    public required C4InputManager inputManager;
    public required C4TurnSign m_yourTurn;
    public required C4ThinkingText thinkingGo;

    /// <summary>None until the match has started.</summary>
    public C4Game? game { get; private set; }

    public bool gameInitialize => game != null;

    C4Menu menu => field ??= new C4Menu(this, menuTransform, choosePanelTrans);

    public void PreInitialize()
    {
        endPanel.HideAllMenu();
        thinkingGo.Init();
        ShowTable(false);
    }

    public void InitializeMenu()
    {
        header.OnBackButtonClicked += ShowExitWindow;
        header.OnSettingButtonClicked += ShowSettingMenu;
        menuTransform.OnBack = ShowExitWindow;
        menuTransform.OnSettings = ShowSettingMenu;
        endPanel.OnPlayAgainClicked += PlayAgain;
        SettingsPopup.Instance?.OnRestartGame += SettingsRestart;
        BackKey.Register(this, BackRank.Scene, ShowConfirmationPane);
        menu.Init();
    }

    public void InitializeGame()
    {
        game = new C4Game
        {
            rows = layout.rows,
            columns = layout.columns,
            depth = depth,
            sides = sides,
            pvcom = pvcom,
            header = header,
            boardVisual = boardVisual,
            m_yourTurn = m_yourTurn,
            OnGameWin = OnGameWin,
            OnGameLost = OnGameLost,
            OnGameDraw = OnGameTie,
        };

        ShowTable(true);
        foreground.Init();
        inputManager.Init(game, PlayClient);
        game.Init();
        C4Analytics.MatchStart();
    }

    public void PvPPlay() => menu.PlayGame(pvcom: false);

    public void PvComPlay() => menu.PlayGame(pvcom: true);

    public void RedChoose() => menu.ChooseGamePiece(yellowChoose: false);

    public void YellowChoose() => menu.ChooseGamePiece(yellowChoose: true);

    public void ShowMenuButtons() => menuTransform.ShowsModes = true;

    public void HideMenuButtons() => menuTransform.ShowsModes = false;

    public void ShowChoosePanel() => choosePanelTrans.Open();

    public void HideChoosePanel() => choosePanelTrans.Close();

    public void PlayClient(int column) => game?.PlayAction(column);

    public void OnGameWin(int playerIndex)
    {
        Log.Info($"PLAYER: {playerIndex} WON THE GAME!");
        endPanel.Winner = pvcom ? null : header.ProfileOf(playerIndex);
        C4SoundFx.instance?.PlayWin();
        GameFinish("Four in a row", WinPanel);
    }

    public void OnGameLost(int playerIndex)
    {
        // Between two people somebody at this screen has won.
        if (!pvcom)
        {
            OnGameWin(playerIndex);
            return;
        }

        Log.Info($"PLAYER: {playerIndex} WON THE GAME!");
        C4SoundFx.instance?.PlayLose();
        GameFinish("The computer has four in a row", LosePanel);
    }

    public void OnGameTie(int playerIndex)
    {
        Log.Info($"PLAYER: {playerIndex} PLAYED LAST! AND IT'S TIE!");
        C4SoundFx.instance?.PlayDraw();
        GameFinish("The board is full", DrawPanel);
    }

    public void GameFinish(string line, Action showPanel)
    {
        Log.Info("GAME FINISH");
        endPanel.Line = line;
        After(EndPanelDelay, showPanel);
    }

    public void WinPanel() => endPanel.ShowWinMenu();

    public void LosePanel() => endPanel.ShowLoseMenu();

    public void DrawPanel() => endPanel.ShowDrawMenu();

    public void PlayAgain()
    {
        C4CommandExecuter.InjectCommand(new COMMAND(isvalid: true, pvcom, menu.yellowChoosed));
        Reload();
    }

    public void Reload() => GameManager.Instance?.RestartCurrentGameLevel();

    public void SettingsRestart() => PlayAgain();

    public void GoBackToMainMenu() => GameManager.Instance?.CloseGame();

    /// <summary>Asks first when there is a match to lose.</summary>
    public void ShowExitWindow()
    {
        if (gameInitialize)
            ShowConfirmationPane();
        else
            GoBackToMainMenu();
    }

    public void ShowConfirmationPane() => ConfirmationPanel.instance?.AskToExit(GoBackToMainMenu, "broad", "Four In A Row");

    public void ShowSettingMenu() =>
        SettingsPopup.Instance?.Show(gameInitialize ? SettingsGroupID.GAME_NO_RULE : SettingsGroupID.GAMELOBBY);

    protected override void OnStarted()
    {
        PreInitialize();
        InitializeMenu();
    }

    // The popup outlives the scene.
    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= SettingsRestart;

    /// <summary>The header is never switched off as a whole: it has to start before the match, or it renames the players.</summary>
    void ShowTable(bool shown)
    {
        header.BackgroudSetActive(shown);
        header.ProfileSetActive(shown);
        header.ButtonSetActive(shown);
        board.Active = shown;
        if (shown)
            board.Pop(.03f);
    }
}

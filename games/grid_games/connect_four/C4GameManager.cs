/*
 * Joins the menu, the match and the end panel of the scene. On start it hides what belongs to a
 * match, connects the buttons and hands over to C4Menu, which sets pvcom and sides and then calls
 * InitializeGame. From there a chosen column goes from the input manager through PlayClient to the
 * game, and the game reports its end through OnGameWin, OnGameLost or OnGameTie. Each of these
 * sets the panel's text and shows the panel after a delay. Replay works by storing a command and
 * reloading the scene.
 */
using TavoKit.GameManagementSystem;
using TavoKit.UI;
using TavoUI;

namespace Connect4;

/// <summary>Leads through the scene: menu, match, end panel, and the ways to restart or leave.</summary>
sealed class C4GameManager : Component
{
    const float EndPanelDelay = 1;
    const string FourInARow = "Four in a row";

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

    /// <summary>
    /// Stays true after the match has ended, since game is not set back to null.
    /// </summary>
    public bool gameInitialize => game != null;

    /// <summary>
    /// Made at first use, then kept. C4Menu notes the sides as it is made, so that must happen
    /// before a colour choice overwrites them.
    /// </summary>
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
        endPanel.OnMenuClicked += Reload;
        // Needs its counterpart in OnDestroyed, or every reload would leave one more handler on
        // the popup.
        SettingsPopup.Instance?.OnRestartGame += SettingsRestart;
        BackKey.Register(this, BackRank.Scene, ShowConfirmationPane);
        // Comes last because it may go straight into InitializeGame, when a replay is waiting or
        // one-click play is on.
        menu.Init();
    }

    public void InitializeGame()
    {
        // Takes pvcom and sides as they stand now, so the menu has to set both before it calls
        // this.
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
        // Comes before game.Init, which lets index 0 move, so that the column buttons exist when
        // the first move is awaited.
        inputManager.Init(game, PlayClient);
        game.Init();
        C4Analytics.MatchStart();
    }

    public void PvPPlay()
    {
        Log.Info("PVP");
        menu.PlayGame(pvcom: false);
    }

    public void PvComPlay()
    {
        Log.Info("PVCOM");
        menu.PlayGame(pvcom: true);
    }

    public void RedChoose()
    {
        Log.Info("RED");
        menu.ChooseGamePiece(yellowChoose: false);
    }

    public void YellowChoose()
    {
        Log.Info("GREEN");
        menu.ChooseGamePiece(yellowChoose: true);
    }

    public void ShowMenuButtons() => menuTransform.ShowsModes = true;

    public void HideMenuButtons() => menuTransform.ShowsModes = false;

    public void ShowChoosePanel() => choosePanelTrans.Open();

    public void HideChoosePanel() => choosePanelTrans.Close();

    public void PlayClient(int column)
    {
        Log.Info($"DUNNO!: {column}");
        game?.PlayAction(column);
    }

    public void OnGameWin(int playerIndex)
    {
        Log.Info($"PLAYER: {playerIndex} WON THE GAME!");
        // A name is given only between two people. OnGameLost leads here as well then, with index
        // 1, so the profile is looked up by the index of whoever made the four.
        endPanel.Winner = pvcom ? null : header.ProfileOf(playerIndex);
        C4SoundFx.instance?.PlayWin();
        GameFinish(FourInARow, WinPanel);
    }

    public void OnGameLost(int playerIndex)
    {
        // Between two people somebody at this screen has won.
        if (!pvcom)
        {
            OnGameWin(playerIndex);
            return;
        }

        // The index is that of the player who made the four, here the computer, so the log names a
        // winner while the panel shows a loss.
        Log.Info($"PLAYER: {playerIndex} WON THE GAME!");
        C4SoundFx.instance?.PlayLose();
        GameFinish(FourInARow, LosePanel);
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
        // Leaves the finished board in view for a second before the panel comes.
        After(EndPanelDelay, showPanel);
    }

    public void WinPanel() => endPanel.ShowWinMenu();

    public void LosePanel() => endPanel.ShowLoseMenu();

    public void DrawPanel() => endPanel.ShowDrawMenu();

    public void PlayAgain()
    {
        Log.Info("PLAY AGAIN");
        // Has to be saved before the reload, since the new scene reads it in C4Menu.Init. After a
        // game as yellow against the computer it holds true, true, true, and the same kind of
        // match starts without the menu.
        C4CommandExecuter.InjectCommand(new COMMAND(isvalid: true, pvcom, menu.yellowChoosed));
        Reload();
    }

    /// <summary>
    /// When no command has been stored, the new scene opens at the menu, unless one-click play is
    /// on.
    /// </summary>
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
        // Must go first: InitializeMenu may start a match and show the table, which this would
        // hide again.
        PreInitialize();
        InitializeMenu();
    }

    // The popup outlives the scene.
    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= SettingsRestart;

    void ShowTable(bool shown)
    {
        header.PartsSetActive(shown);
        board.Active = shown;
        if (shown)
            board.Pop(.03f);
    }
}

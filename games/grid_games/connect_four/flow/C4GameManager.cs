/*
 * Steers the scene between menu, match and end panel, with the frame holding the shared parts.
 * OnStarted resets the view, connects the handlers and runs C4Menu, which sets pvcom and sides and
 * calls InitializeGame. During a match the input manager sends columns through PlayClient to the
 * game, and the game calls back when it ends. GameFinish then fills in the end panel and shows it
 * after a delay. A replay is a stored command followed by a reload of the scene, so no match is
 * reset in place.
 */
using Tavo.Kit;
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

    public required BoardGameFrame frame;
    public required C4ColourPanel choosePanelTrans;
    public required C4Foreground foreground;
    public required C4BoardVisual boardVisual;
    public required C4InputManager inputManager;
    public required C4TurnSign m_yourTurn;
    public required C4ThinkingText thinkingGo;

    // What the menu's four buttons run.
    Action? OnPvPClick, OnPvComClick, OnRedClick, OnYellowClick;

    /// <summary>None until the match has started.</summary>
    public C4Game? game { get; private set; }

    /// <summary>
    /// Remains true once the match is over, because game is not cleared; a reloaded scene starts
    /// with a new manager.
    /// </summary>
    public bool gameInitialize => game != null;

    /// <summary>
    /// Built at first use, which has to come before a colour choice changes sides, since C4Menu
    /// keeps the sides it finds as the yellow choice.
    /// </summary>
    C4Menu menu => field ??= new C4Menu(this, frame.Menu, choosePanelTrans);

    public void PreInitialize()
    {
        frame.EndPanel.HideAllMenu();
        thinkingGo.Init();
        choosePanelTrans.Hide();
    }

    public void InitializeMenu()
    {
        frame.Connect(back: ShowExitWindow, settings: ShowSettingMenu, restart: SettingsRestart, playAgain: PlayAgain);
        frame.EndPanel.OnMenuClicked += Reload;
        // The menu's buttons call PvPPlay and its three siblings, which run these actions. Until
        // they are set, a press does nothing but log.
        OnPvPClick = () => menu.PlayGame(pvcom: false);
        OnPvComClick = () => menu.PlayGame(pvcom: true);
        OnRedClick = () => menu.ChooseGamePiece(yellowChoose: false);
        OnYellowClick = () => menu.ChooseGamePiece(yellowChoose: true);
        // Stays last, since a waiting replay or one-click play makes it start a match before it
        // returns.
        menu.Init();
    }

    public void InitializeGame()
    {
        // Copies the mode and sides of this moment into the match; changing the fields later does
        // not reach it.
        game = new C4Game
        {
            rows = layout.rows,
            columns = layout.columns,
            depth = depth,
            sides = sides,
            pvcom = pvcom,
            header = frame.Header,
            boardVisual = boardVisual,
            m_yourTurn = m_yourTurn,
            OnGameWin = OnGameWin,
            OnGameLost = OnGameLost,
            OnGameDraw = OnGameTie,
        };

        frame.ShowTable();
        foreground.Init();
        // Makes the column buttons before game.Init opens the first turn, so that a column can be
        // chosen as soon as one is awaited.
        inputManager.Init(game, PlayClient);
        game.Init();
        C4Analytics.MatchStart();
    }

    public void PvPPlay()
    {
        Log.Info("PVP");
        OnPvPClick?.Invoke();
    }

    public void PvComPlay()
    {
        Log.Info("PVCOM");
        OnPvComClick?.Invoke();
    }

    public void RedChoose()
    {
        Log.Info("RED");
        OnRedClick?.Invoke();
    }

    public void YellowChoose()
    {
        Log.Info("GREEN");
        OnYellowClick?.Invoke();
    }

    public void ShowMenuButtons() => frame.Menu.ShowsModes = true;

    public void HideMenuButtons() => frame.Menu.ShowsModes = false;

    public void ShowChoosePanel() => choosePanelTrans.Open();

    public void HideChoosePanel() => choosePanelTrans.Close();

    public void PlayClient(int column)
    {
        Log.Info($"DUNNO!: {column}");
        game?.PlayAction(column);
    }

    /// <summary>
    /// Reached by index 0, and between two people also by index 1 through OnGameLost.
    /// </summary>
    public void OnGameWin(int playerIndex)
    {
        Log.Info($"PLAYER: {playerIndex} WON THE GAME!");
        C4SoundFx.instance?.PlayWin();
        GameFinish(WinPanel);
    }

    public void OnGameLost(int playerIndex)
    {
        // Between two people somebody at this screen has won.
        if (!pvcom)
        {
            OnGameWin(playerIndex);
            return;
        }

        // Names the computer, which made the four; the sound and panel below are those of a loss.
        Log.Info($"PLAYER: {playerIndex} WON THE GAME!");
        C4SoundFx.instance?.PlayLose();
        GameFinish(LosePanel);
    }

    public void OnGameTie(int playerIndex)
    {
        Log.Info($"PLAYER: {playerIndex} PLAYED LAST! AND IT'S TIE!");
        C4SoundFx.instance?.PlayDraw();
        GameFinish(DrawPanel);
    }

    public void GameFinish(Action showPanel)
    {
        Log.Info("GAME FINISH");
        // The game sets its status before it calls the handlers, so a full board can be told from
        // a four here.
        frame.EndPanel.Line = game!.status == C4Status.Tie ? "The board is full" : "Four in a row";
        // Close means that at least half the cells are filled: with 6 rows and 7 columns, 21
        // pieces or more.
        frame.EndPanel.WasClose = game.board.PieceCount >= layout.rows * layout.columns / 2;
        // Only the panel waits; its text is already set by then.
        After(EndPanelDelay, showPanel);
    }

    /// <summary>Names the winner when two people have played.</summary>
    public void WinPanel() => frame.EndPanel.ShowMenu(game!.Outcome);

    public void LosePanel() => frame.EndPanel.ShowLoseMenu();

    public void DrawPanel() => frame.EndPanel.ShowDrawMenu();

    public void PlayAgain()
    {
        Log.Info("PLAY AGAIN");
        // Saved before the reload, because the new scene takes it in C4Menu.Init and skips mode
        // and colour. A red game between two people is stored as true, false, false.
        C4CommandExecuter.InjectCommand(new COMMAND(isvalid: true, pvcom, menu.yellowChoosed));
        Reload();
    }

    /// <summary>
    /// The end panel's menu button comes here without storing a command, so the menu shows again
    /// unless one-click play is on.
    /// </summary>
    public void Reload() => GameShell.ReloadScene();

    public void SettingsRestart() => PlayAgain();

    public void GoBackToMainMenu() => GameShell.CloseGame();

    /// <summary>Asks first when there is a match to lose.</summary>
    public void ShowExitWindow()
    {
        if (gameInitialize)
            ShowConfirmationPane();
        else
            GoBackToMainMenu();
    }

    public void ShowConfirmationPane() => frame.AskToExit();

    public void ShowSettingMenu() => frame.ShowSettings();

    protected override void OnStarted()
    {
        // Hides the panels first, since InitializeMenu can already lead into a match.
        PreInitialize();
        InitializeMenu();
    }
}

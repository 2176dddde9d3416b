/*
 * Joins the game manager and the screens in both directions: Init subscribes the handlers to the
 * manager's events, and the player's choices leave through the events declared here. A match
 * starts with ChooseMode and then StartMatch, whether the menu, one-click play or a preset asks
 * for it. Both write currGameConfig, which the handlers for the start of a series and of a round
 * read later. After that, PlayAgain stays in the scene, while OnRestartGame stores the config as a
 * preset and loads the scene again.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoUI;

namespace TicTacToe;

/// <summary>The game's screens: they show what the game manager announces and report the player's choices to it.</summary>
sealed partial class TTTUIManager : Component
{
    const string _matchSeries = " Match Series.";

    public required BoardGameFrame frame;
    public required Pill seriesText;
    public required TTTSymbolChooser newToggleChooseParent;
    public required Button gamePlayUiBtnNext;
    public required TTTInputManager inputManager;

    public string pvp_player01_text = "Player 1", pvp_player02_text = "Player 2";
    public string pvcom_player01_text = "You", pvcom_player02_text = "Computer";

    GameConfig currGameConfig = new();

    /// <summary>The first player's symbol in the first round of the running series.</summary>
    SYMBOLS openingSymbol;

    int rows, columns;
    /// <summary>
    /// Turns true with the first series and stays so; from then on the back button asks before
    /// leaving, and a new series first takes back the end panel.
    /// </summary>
    bool gameInitialize;

    /// <summary>With row and column.</summary>
    public event Action<int, int>? onClientMoveObservers;

    public event Action<GAMEPLAY_MODE>? onGameplayMoveSelectObservers;

    public event Action<GAMEPLAY_BUTTONS>? onGameplayButtonsSelectedObservers;

    public event Action? onOnDebugClickedObserver;

    /// <summary>The choice of a board starts the match.</summary>
    public event Action<BOARD_MODE>? onSelectBoardModeObservers;

    public event Action<SYMBOLS>? onSelectPlayerSymbleObservers;

    /// <summary>
    /// Static, so it outlives the component; OnStarted replaces it each time the scene is loaded,
    /// and all counts of that scene share it.
    /// </summary>
    public static string _matchId { get; private set; } = "";

    BoardGameHeader header => frame.Header;

    BoardGameMenu mainMenu => frame.Menu;

    BoardGameGameOver gameOver => frame.EndPanel;

    Node gamePlayUi => frame.Table;

    public void Init(TTTGameManager gameManager, int rows, int columns, int maxRound)
    {
        // Comes first because the grid is measured with the fields set here; before that they are
        // both 0.
        LayOutInput(rows, columns);
        ClearBoardBG(reverse: false);
        CreateBoardElements(rows, columns);
        ClearGamePieces();

        gameManager.OnGameStartObservers += OnGameStart;
        gameManager.OnGameEndObservers += OnGameEnd;
        gameManager.OnGamePiecePlaceObservers += OnGamePiecePlaced;
        gameManager.OnRoundStartObservers += OnRoundStart;
        gameManager.OnRoundEndObservers += OnRoundEnd;
        gameManager.OnTurnChangeObservers += OnChangeTurn;
        gameManager.OnMarkWinObserver += OnMarkWin;

        // The suffix brings its own leading blank: 5 rounds read "5 Match Series."
        seriesText.Text = maxRound + _matchSeries;
        frame.ShowMenu();
    }

    public void ClearObservers()
    {
        onClientMoveObservers = null;
        onGameplayMoveSelectObservers = null;
        onGameplayButtonsSelectedObservers = null;
    }

    /// <summary>Starts one match at most: the preset's, or else that of one-click play.</summary>
    public void StartWithoutMenu()
    {
        // The check starts the match itself when it finds a preset, so one-click play, against the
        // computer, gets its turn only when it returns false.
        if (!CheckPrevGameConfigData() && SystemAnalyticsHandler.OneClickGamePlayMode)
            OnGamePlayModeClick(pvp: false);
    }

    /// <summary>Starts the match that the last scene left as its preset, if there is one.</summary>
    public bool CheckPrevGameConfigData()
    {
        if (!PreloadConfigUtility.IsPreloadConfigExist(out var preset))
            return false;

        ChooseMode(preset.gameplayMode);
        StartMatch(preset.player1Symble, preset.boardMode);
        return true;
    }

    public void OnGamePlayModeClick(bool pvp)
    {
        TTTAnalytics.Count("game_start", _matchId, kingdom: pvp ? "P2P" : "P2C", phylum: "lobby");
        ChooseMode(pvp ? GAMEPLAY_MODE.PVP_MODE : GAMEPLAY_MODE.PVCOM_MODE);

        // The symbols change hands every round, so nobody is kept waiting to choose one.
        onChangeBoardNSymbolToggles(false);
        OnPlayClick();
    }

    public void onChangeBoardNSymbolToggles(bool ignored) => newToggleChooseParent.MarkChosen();

    /// <summary>
    /// The menu leads to a 3 by 3 board only; another board can come from a preset.
    /// </summary>
    public void OnPlayClick() => StartMatch(newToggleChooseParent.FirstSymbol, BOARD_MODE.BOARD_3X3);

    public void OnClickGamePlayButtons(bool isNext)
    {
        ClearWinMarks();
        // The button may still be waiting out its delay or growing, so its tween is stopped before
        // it is hidden.
        gamePlayUiBtnNext.KillTweens();
        gamePlayUiBtnNext.Active = false;
        onGameplayButtonsSelectedObservers?.Invoke(isNext ? GAMEPLAY_BUTTONS.NEXT : GAMEPLAY_BUTTONS.PLAY_AGAIN);
    }

    public void OnClickBack()
    {
        // Before the first series there is no match to lose, so the game closes at once. Later the
        // frame gets the scene's reload as the action for leaving.
        if (!gameInitialize)
            GoToLoby();
        else
            frame.AskToLeaveMatch(GameShell.ReloadScene);
    }

    public void ConfirmationPanelSystem() => frame.AskToExit();

    public void GoToLoby() => GameShell.CloseGame();

    public void ShowSettingMenu() => frame.ShowSettings();

    /// <summary>Begins the same series anew.</summary>
    public void OnRestartGame()
    {
        // OnRoundStart has moved the symbol on: a series opened with CROSS has CIRCLE here during
        // its first round. It must be put back before ReloadGame copies the config.
        currGameConfig.player1Symble = openingSymbol;
        ReloadGame();
        GameShell.ReloadScene();
    }

    /// <summary>Makes the next load of the scene start a match with the present choices.</summary>
    public void ReloadGame() => PreloadConfigUtility.InjectPreloadConfig(currGameConfig with { isValid = true });

    public void OnClickDebug() => onOnDebugClickedObserver?.Invoke();

    protected override void OnStarted()
    {
        // Needed before any match is counted, since game_start and game_end both carry this id.
        _matchId = TTTAnalytics.NewMatchId();

        // The header has started by now and knows the signed-in player.
        pvcom_player01_text = header.PlayerProfile.PlayerName;

        mainMenu.OnComputer = () => OnGamePlayModeClick(pvp: false);
        mainMenu.OnTwoPlayers = () => OnGamePlayModeClick(pvp: true);
        gamePlayUiBtnNext.Clicked += () => OnClickGamePlayButtons(isNext: true);
        frame.Connect(back: OnClickBack, settings: ShowSettingMenu, restart: OnRestartGame, playAgain: PlayAgain);
        gameOver.OnMenuClicked += GameShell.ReloadScene;
    }

    void PlayAgain()
    {
        // Set before the observers hear of the click, because the new series takes its opening
        // symbol from the config and StartMatch is not run again.
        currGameConfig.player1Symble = openingSymbol;
        OnClickGamePlayButtons(isNext: false);
    }

    void ChooseMode(GAMEPLAY_MODE mode)
    {
        if (mode == GAMEPLAY_MODE.PVP_MODE)
        {
            header.SeatTwoPeople(pvp_player01_text, pvp_player02_text);
        }
        else
        {
            // The opponent's name set here lasts until ShowOpponent receives a profile.
            header.PlayerProfile.SetName(pvcom_player01_text);
            header.OpponentProfile.SetName(pvcom_player02_text);
        }

        // Stored before the observers are told, so that one who comes back to this config finds
        // the new mode.
        currGameConfig.gameplayMode = mode;
        onGameplayMoveSelectObservers?.Invoke(mode);
    }

    void StartMatch(SYMBOLS symbol, BOARD_MODE boardMode)
    {
        // The config and the symbol must be settled before the board is announced at the end,
        // since that announcement starts the match.
        currGameConfig.boardMode = boardMode;
        currGameConfig.player1Symble = symbol;
        frame.ShowTable();
        onSelectPlayerSymbleObservers?.Invoke(symbol);
        onSelectBoardModeObservers?.Invoke(boardMode);
    }
}

/*
 * Takes classic ludo's scene from menu to match to result through one state, currentMenuStatus,
 * which SeMenuStatus stores before it acts on it. OnStarted prepares data and themes, wires the
 * controls in Listen and opens the player selection. From there GameTypeSelection has to come
 * before PlayerLimitSelection, which sets up the match and shows the table; a replay goes through
 * the same two calls. BackButtonPass works out the way back from the current state.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;
using TavoUI;
using static Ludo.LudoAudioManager;

namespace Ludo;

/// <summary>Leads through classic ludo's scene: menu, themes, match, result, and the ways to restart or leave.</summary>
sealed partial class LudoUiManager : Singleton<LudoUiManager>
{
    /// <summary>One menu serves as both home and player selection. The player is always red, so no pawn is selected.</summary>
    public enum MenuStatus { LOBBY, HOME, PLAYER_SELECTION, PAWN_SELECTION, THEMES, GAMEPLAY, EXIT_GAMEPLAY }

    /// <summary>
    /// Scene number of rush ludo, whose manager loads scene 0 to come back here.
    /// </summary>
    const int RushScene = 1;

    public required LudoGameManager Game;
    public required RaceFrame frame;
    public required LudoMenuStage mainMenu;

    /// <summary>True for people who pass the device.</summary>
    public event Action<bool>? OnPvPGamePlay;

    public static LudoUiManager? instance => Instance;

    public MenuStatus currentMenuStatus { get; private set; } = MenuStatus.HOME;

    public int gameTypeIndex { get; private set; }

    /// <summary>
    /// HOME, PLAYER_SELECTION and PAWN_SELECTION share the default case: themes closed, menu shown.
    /// EXIT_GAMEPLAY only asks and remains the state afterwards, so the next BackButtonPass asks
    /// again.
    /// </summary>
    public void SeMenuStatus(MenuStatus status)
    {
        currentMenuStatus = status;
        switch (status)
        {
            case MenuStatus.LOBBY:
                GameShell.CloseGame();
                break;
            case MenuStatus.THEMES:
                themeMenu.Open();
                break;
            case MenuStatus.GAMEPLAY:
                frame.ShowTable();
                break;
            case MenuStatus.EXIT_GAMEPLAY:
                ShowConfirmationPanelNew();
                break;
            default:
                themeMenu.Close();
                frame.ShowMenu();
                break;
        }
    }

    /// <summary>
    /// One step back: THEMES leads to HOME, and HOME to LOBBY, which closes the game. Once in LOBBY
    /// it does nothing, so the game is not closed twice.
    /// </summary>
    public void BackButtonPass()
    {
        if (currentMenuStatus == MenuStatus.LOBBY)
            return;

        SeMenuStatus(currentMenuStatus switch
        {
            MenuStatus.HOME or MenuStatus.PLAYER_SELECTION => MenuStatus.LOBBY,
            MenuStatus.THEMES => MenuStatus.HOME,
            _ => MenuStatus.EXIT_GAMEPLAY,
        });
    }

    /// <param name="mode">0 for classic ludo, any other for rush ludo.</param>
    public void GameModeSelection(int mode)
    {
        if (mode == 0)
            SeMenuStatus(MenuStatus.PLAYER_SELECTION);
        else
            GameManager.Instance?.LoadGameScene(RushScene);
    }

    public void GameTypeSelection(int index) => Game.SetGameType(gameTypeIndex = index);

    public void PlayerLimitSelection(int count)
    {
        Game.SetPlayerLimit(count);
        // Holds the same two numbers that OnStarted reads back from a replay.
        frame.Setup = new(gameTypeIndex, count);
        PawnSelection((int)LudoPlayer.ColorType.RED);
        OnPvPGamePlay?.Invoke(Game.mGameType == LudoGameManager.GameType.PVP);
    }

    public void PawnSelection(int pawnIndex)
    {
        SeMenuStatus(MenuStatus.GAMEPLAY);
        Game.SetPlayerColor(pawnIndex);
    }

    public void ShowSetting() => GameShell.ShowSettings();

    public void OnRestartGame() => frame.Replay();

    public void GoToMainMenu() => GameShell.ReloadScene();

    public void ShowConfirmationPanelNew() => frame.AskToExit("broad", "Ludo");

    public void ShowFinalScore(bool win, IReadOnlyList<LudoPlayer> players)
    {
        var standings = players.Select(player => new Standing(player.Plate, $"{player.mColorTpye}"));
        // LudoMatch takes a pawn out of its player's list when it gets home, so 0 means that the
        // first seat has finished and 1 that it was one pawn short.
        frame.Result.Show([.. standings], frame.Table, wasClose: Game.allPlayer[0].pawns.Count <= 1);
        // When people pass the device the winner is among them, so the sound of defeat is kept for
        // matches against the computer.
        LudoAudioManager.instance?.AudioPlay(Clips.game_end, isLost: !win && !frame.Table.PassesDevice);
        Game.Chat.SetActive(false);
    }

    protected override void OnStarted()
    {
        LudoDataManager.Init();
        ThemeInit();
        Listen();
        // Comes before the replay, because it shows the menu, which would otherwise replace the
        // replay's table.
        GameModeSelection(0);
        if (RaceFrame.TakeReplay() is not { } replay)
            return;

        GameTypeSelection(replay.GameType);
        PlayerLimitSelection(replay.PlayerCount);
    }

    void Listen()
    {
        frame.Connect(leaveMenu: BackButtonPass, leaveMatch: BackButtonPass, ShowSetting, OnRestartGame, GoToMainMenu);
        frame.Menu.Ways.OnChosen = GameTypeSelection;
        frame.Menu.OnStart = PlayerLimitSelection;
        mainMenu.Kinds.OnChosen = GameModeSelection;
        mainMenu.ThemeButton.Clicked += ThemeMenuShow;
        themeMenu.OnClose = BackButtonPass;
        // The back key asks directly, without BackButtonPass, and leaves currentMenuStatus as it
        // is.
        BackKey.Register(this, BackRank.Scene, ShowConfirmationPanelNew);
    }
}

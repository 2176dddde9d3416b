/*
 * Switches between menu, table and end panel, and words the hint and header for the side to move.
 * OnStart connects the buttons, then shows the menu or, after a restart, goes straight to
 * StartGame, which hands over to TBGameManager.CheckTurn. The game manager then calls back:
 * OnChangeTurn as a turn begins, ShowWinningLine and OnMatchEndEvent when a line is made, and
 * OnGameOver after a pause. A restart reloads the scene, so what must outlast it is held in PerRun
 * statics.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace ThreeBeads;

/// <summary>Leads from the menu through a game to its end panel and out again, and tells whose turn it is.</summary>
public sealed class TBUIManager : Singleton<TBUIManager>, ILifeCycleCallBack
{
    const string Goal = "Three in a line wins, except on your own home row";
    const string HowToMove = "Swipe a bead, or tap it and then a free point";

    /// <summary>These two carry a restart and its mode across the reload of the scene.</summary>
    static readonly PerRun<bool> isRestart = new(() => false), isAIActive = new(() => false);
    static readonly PerRun<int> gameCount = new(() => 0);

    public required BoardGameFrame frame;
    public required TBBoardManager Coart;
    public required Bubble hint;

    public static TBUIManager? instance => Instance;

    /// <summary>The games finished since the program started.</summary>
    public static int GameCount => gameCount.Value;

    static TBGameManager Game => TBGameManager.instance!;

    static bool AgainstComputer => Game.computer.isAIactive;

    static GameModes Mode => AgainstComputer ? GameModes.GMODE_1P : GameModes.GMODE_2P;

    BoardGameMenu HomeScreen => frame.Menu;

    public void OnStart()
    {
        HomeScreen.OnComputer = () => StartGame(true);
        HomeScreen.OnTwoPlayers = () => StartGame(false);
        frame.Connect(back: ShowConfirmationPanel, settings: ShowSettings, restart: OnRestartGame, playAgain: OnRestartGame);
        if (isRestart.Value)
            StartGame(isAIActive.Value);
        else
            frame.ShowMenu();
        // Cleared once used, so that a reload not asked for by Restart opens on the menu.
        isRestart.Value = isAIActive.Value = false;
    }

    public void StartGame(bool isAI)
    {
        // Set before CheckTurn, which reads it to decide whether to lock the input and call the
        // computer.
        Game.computer.isAIactive = isAI;
        ResizeUI();
        frame.ShowTable();
        if (isAI)
            frame.Header.SeatComputer();
        else
            frame.Header.SeatTwoPeople();
        frame.Header.PlayerProfile.Piece = TBArt.Bead(TBPlayerType.Player);
        frame.Header.OpponentProfile.Piece = TBArt.Bead(TBPlayerType.Enemy);

        // Comes after the header is seated, since it calls OnChangeTurn at once.
        Game.CheckTurn();
        OnMatchStartEvent();
    }

    /// <summary>
    /// Fits the shorter side of the screen: 1080 by 1920 gives 1080 / 720 = 1.5, and 1920 by 1080
    /// gives 1080 / 1280, about 0.84.
    /// </summary>
    public void ResizeUI() => Coart.Scale = new(Screen.Size.X < Screen.Size.Y ? Screen.Size.X / 720 : Screen.Size.Y / 1280);

    /// <summary>The hint tells each side the gesture until it has made a move, and the goal from then on.</summary>
    public void OnChangeTurn()
    {
        frame.Header.ShowTurn((int)Game.CurrentTurn);
        string whose = AgainstComputer
            ? Game.isPlayerTurn ? "Your turn" : "Computer's turn"
            : Game.isPlayerTurn ? "Red's turn" : "Blue's turn";
        // Turns alternate, so the first two moves are one for each side. The count starts again
        // with the scene, and the computer's turn shows the goal even then.
        hint.Say(whose, Game.MovesMade < 2 && !Game.IsComputersTurn ? HowToMove : Goal);
    }

    public void ShowWinningLine() => hint.Say("Three in a line!");

    public void OnGameOver(TBPlayerType winner)
    {
        var outcome = OutcomeOf(winner);
        gameCount.Value++;
        Game.Vibrate();
        if (outcome.Result == BoardGameResult.Lose)
            Game.PlayLoseAudio();
        else
            Game.PlayWinAudio();

        frame.EndPanel.Line = $"Three {(winner == TBPlayerType.Player ? "red" : "blue")} beads in a line";
        frame.ShowEnd(outcome);
        SystemAnalyticsHandler.OnLeadComplete();
    }

    public void BlinkPoint(Point point) => Coart.BlinkImage.Show(point);

    public void StopBlinking() => Coart.BlinkImage.Hide();

    public void ShowSettings() => frame.ShowSettings();

    /// <summary>The back button. The back key always asks.</summary>
    public void ShowConfirmationPanel()
    {
        if (HomeScreen.Active)
            GoToLobby();
        else
            frame.AskToExit();
    }

    public void GoToLobby() => GameShell.CloseGame();

    public void GoToHomeScreen() => Restart(false);

    public void OnRestartGame() => Restart(true);

    /// <summary>
    /// The mode is read here because the reload discards the computer that holds it. Going to the
    /// menu stores false for both.
    /// </summary>
    public void Restart(bool straightIntoGame)
    {
        (isRestart.Value, isAIActive.Value) = (straightIntoGame, straightIntoGame && AgainstComputer);
        GameShell.ReloadScene();
    }

    /// <summary>With the line, before the end panel.</summary>
    public void OnMatchEndEvent(TBPlayerType winner) => OutcomeOf(winner).ReportDecision(Mode);

    /// <summary>
    /// Passes the side as its number, Player 0 and Enemy 1, so the order of the enum matters here
    /// and in ShowTurn.
    /// </summary>
    static MatchOutcome OutcomeOf(TBPlayerType winner) => new((int)winner, AgainstComputer);

    static void OnMatchStartEvent() => SystemAnalyticsHandler.OnGameStarted(Mode, -1);
}

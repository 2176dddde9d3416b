/*
 * Wires the menu and buttons to the board, chooses colours and strength for a game, and books its
 * result. OnStarted connects the handlers, then shows the menu or, after a restart, goes straight
 * to StartGame. Decide stops play and settles the outcome, while ShowGameOver calls it if that has
 * not happened yet and brings up the end panel after a pause. A restart reloads the scene, so what
 * must outlive it is kept in the static PerRun fields and in Preferences.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace ChessGame;

/// <summary>Leads from the menu through a game to its end panel and out again, and keeps the computer's level.</summary>
public sealed class GameManger : Singleton<GameManger>
{
    public const string levelKey = "chessLevelKey", levelUPKey = "chessLevelUPKey", countGame = "chessCountGameKey";

    const string HowToMove = "Tap or drag a piece";
    const int MostCounted = 1_000_000;

    /// <summary>These two carry a restart and its mode across the reload of the scene.</summary>
    static readonly PerRun<bool> isRestartGame = new(() => false), isPvsC = new(() => false);

    public readonly int[] ELOs = [-300, 10, 500, 1500, 2500];

    public required BoardGameFrame frame;
    public required BoardScript m_GameScene;

    bool shownGameOver;
    MatchOutcome outcome;

    public int GamesEnded { get; private set; }

    static LevelRecord Record
    {
        // Clamping keeps odd stored values in range, which matters because StartGame uses the
        // level as an index into ELOs.
        get => new(
            Math.Clamp(Preferences.GetInt(levelKey, LevelRecord.defeultLevel), 0, LevelRecord.TopLevel),
            Math.Clamp(Preferences.GetInt(levelUPKey, LevelRecord.defeultLevelUP), -MostCounted, MostCounted),
            Math.Clamp(Preferences.GetInt(countGame), 0, MostCounted));
        set
        {
            Preferences.SetInt(levelKey, value.Level);
            Preferences.SetInt(levelUPKey, value.Counter);
            Preferences.SetInt(countGame, value.Games);
        }
    }

    public void StartGame(bool _isPvsC)
    {
        (isPvsC.Value, isRestartGame.Value) = (_isPvsC, false);
        shownGameOver = false;
        // Reset goes before the choices below, which it could otherwise wipe, and the board starts
        // only when Data is complete.
        Data.Reset();
        Data.plyer = Chance.Range(0, 2) == 1 ? Player.BLACK : Player.WHITE;
        Data.mood = _isPvsC ? GameMood.PLAYER_VS_COMPUTER : GameMood.PLAYER_VS_PLAYER;
        Data.elo = ELOs[Record.Level];

        frame.ShowTable();
        m_GameScene.StartGame();
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);
    }

    public void BackBtnClick()
    {
        if (Data.isGamePlaying)
            frame.AskToExit();
        else
            GameShell.CloseGame();
    }

    public void SettingBtnClick() => frame.ShowSettings();

    public void RestartGame()
    {
        // After the reload OnStarted finds this flag and starts a game in the mode kept in isPvsC.
        // StartGame then clears it, so that a later load shows the menu.
        isRestartGame.Value = true;
        m_GameScene.DismissComputer();
        m_GameScene.Active = false;
        Log.Info($"RestartGame :  {isRestartGame.Value}");
        GameShell.ReloadScene();
    }

    /// <param name="isAi">Black is to move.</param>
    public void ShowThinking(bool isAi)
    {
        // Side 0 is the bottom. With White there, Black's turn compares true with true and gives
        // side 1, White's compares false with true and gives side 0.
        bool isBottom = isAi != Data.IsBottomWhite;
        int side = isBottom ? 0 : 1;
        string turn = $"{(isAi ? "Black Turn" : "White Turn")}  ·  {HowToMove}";
        string whose = Data.IsAgainstComputer
            ? isBottom ? "Your Turn" : "Opponent Turn"
            : $"{frame.Header.ProfileOf(side).PlayerName}'s Turn";
        frame.Header.ShowTurn(side);
        m_GameScene.Hint.Say(whose, !isBottom && Data.IsAgainstComputer ? "Thinking..." : turn);
    }

    /// <summary>Nobody moves any more, and the result is booked. It is shown when the last move has been seen.</summary>
    public void Decide(GameResult result, string how)
    {
        Data.gameOver = true;
        // The winner is a side, not a colour: 0 bottom, 1 top, null for a draw. BLACK_WIN with
        // Black at the bottom compares false with false, which are equal, so 0.
        outcome = new(
            result == GameResult.DRAW ? null : result == GameResult.WHITE_WIN == Data.IsBottomWhite ? 0 : 1, Data.IsAgainstComputer);
        outcome.ReportDecision();
        // A draw has no winner and leaves the level record untouched.
        if (outcome.Winner is { } winner)
            UpdateGameLevelUP(winner == 0);

        m_GameScene.DismissComputer();
        m_GameScene.Hint.Say("Game over", how);
        frame.Header.ShowTurn(null);
        frame.EndPanel.Line = how;
    }

    /// <summary>Only the first result of a game counts.</summary>
    public void ShowGameOver(GameResult result)
    {
        if (shownGameOver)
            return;

        shownGameOver = true;
        // If Decide has already run for this game, a second call would book the result and move
        // the level twice.
        if (!Data.gameOver)
            Decide(result, result == GameResult.DRAW ? "" : "Checkmate");
        StartRoutine(GameOverPopup());
    }

    public void UpdateGameLevelUP(bool isUP)
    {
        if (Data.IsAgainstComputer)
            Record = Record.After(won: isUP, Chance.Source);
    }

    protected override void OnStarted()
    {
        frame.Menu.OnComputer = () => StartGame(true);
        frame.Menu.OnTwoPlayers = () => StartGame(false);
        frame.Connect(back: BackBtnClick, settings: SettingBtnClick, restart: RestartGame, playAgain: RestartGame, backKey: BackBtnClick);
        if (isRestartGame.Value)
            StartGame(isPvsC.Value);
        else
            frame.ShowMenu();
    }

    IEnumerable<Wait> GameOverPopup()
    {
        yield return Wait.Seconds(BoardScript.delayTime2);
        SystemAnalyticsHandler.OnLeadComplete();
        GamesEnded++;
        frame.ShowEnd(outcome);
        ChessSounds.End(outcome.Result);
    }
}

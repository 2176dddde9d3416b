/*
 * Joins the map, play and game-over screens to the game: clicks go to GameManager, and board
 * events redraw the play screen. On the map, a level button opens the popup and stores its level,
 * and the popup's play button passes that level on to GameManager.PlayLevel, which calls back into
 * ShowLevel. When the board reports the end, GameManager calls GameOverShow, and the buttons there
 * either reload the scene or ask for extra moves. Levels are counted from 0 throughout and raised
 * by one only for display.
 */
using Tavo.Kit;
using TavoKit.UI;

namespace CandyMatch;

enum MenuState { LEVEL_MENU, GAME_OVER, GAME_PLAY }

/// <summary>Holds the screens, hands their buttons to the game, and keeps them in step with the board.</summary>
sealed class UiManager : Node
{
    public readonly LevelMenu LevelMenu = new();
    public readonly GamePlayUI GamePlayUI;
    public readonly GameOverUI GameOverUI = new();

    readonly GameManager game;
    /// <summary>
    /// The level whose popup was opened last. It becomes CurrentLevel only when play is chosen, so
    /// declining the popup leaves CurrentLevel alone.
    /// </summary>
    int selectionLevel;

    public UiManager(GameManager game)
    {
        (this.game, FillsParent) = (game, true);
        // The screens must exist before BindButtons and Follow, which attach handlers to their
        // parts.
        Children = [GamePlayUI = new(game.Board), LevelMenu, GameOverUI];
        BindButtons();
        Follow(game.Board.Events);
    }

    LevelTally Tally => game.Board.Tally;

    LevelManager Levels => game.Board.LevelManager;

    public static void ButtonSound() => CandyMatchAudioManager.Play(Clip.BUTTON);

    /// <summary>The game-over screen shows itself, over the play screen.</summary>
    public void MenuStateUpdate(MenuState state)
    {
        (LevelMenu.Active, GamePlayUI.Active) = (state == MenuState.LEVEL_MENU, state != MenuState.LEVEL_MENU);
        // GAME_OVER only keeps the play screen active; GameOverShow then opens the win or loss
        // menu. Going back to GAME_PLAY hides that menu, which is how play resumes after extra
        // moves are granted.
        if (state != MenuState.GAME_OVER)
            GameOverUI.Hide();
    }

    public void LoadLevelButtons()
    {
        MenuStateUpdate(MenuState.LEVEL_MENU);
        var buttons = Enumerable.Range(0, game.TotalLevel).Select(level => new LevelButton(level)).ToList();
        foreach (var button in buttons)
        {
            // CurrentLevel is the furthest open level here, since GameManager sets it just before
            // this call. It gets 0 stars instead of the -1 of a level never won. With all levels
            // won, CurrentLevel equals TotalLevel, so no button matches and each shows its stored
            // stars.
            button.SetStar(button.Level == GameManager.CurrentLevel ? 0 : CandyMatchData.StarsOf(button.Level));
            button.Clicked += () => ShowLevelPopup(button.Level);
        }
        LevelMenu.Show(buttons, GameManager.CurrentLevel);
        SceneRenderer.Warm(LevelMenu.SelectionPopUp.Panel, GamePlayUI);
    }

    /// <summary>For a board that is set up and still empty.</summary>
    public void ShowLevel(int level)
    {
        // Needs LoadLevel to have run, because the goals and the tally are read from the loaded
        // level. An empty lesson text leaves the lesson inactive.
        var (play, lesson) = (GamePlayUI, Levels.levelDatas[level].Lesson);
        MenuStateUpdate(MenuState.GAME_PLAY);
        (play.Plate.Level, play.Lesson.Text, play.Lesson.Active) = ($"Level {level + 1}", lesson, lesson != "");
        play.BoardView.SetupCamera(Levels.levelDatas[level]);
        SetGoal(Levels.currtenTargetData);
        play.MoveOrTimeUpdate(Tally);
        GameOverUI.Warm();
    }

    public void GameOverShow(int level)
    {
        MenuStateUpdate(MenuState.GAME_OVER);
        // IsTargetDone was set by the board's last end check, so the menu agrees with the reason
        // the level ended.
        if (Tally.IsTargetDone)
            GameOverUI.ShowWin(level + 1, Tally.TotalPoint, Tally.LevelStar);
        else
            GameOverUI.ShowLoss(level + 1, Tally.TotalPoint, Levels.currtenTargetData, !Tally.IsTimed && !game.Board.IsStuck);
    }

    protected override void OnCreated()
    {
        BackKey.Register(this, BackRank.Scene, ShowConfirmationPanel);
        SettingsPopup.Instance?.OnRestartGame += Restart;
    }

    // The popup outlives the scene.
    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= Restart;

    static void ShowConfirmationPanel() => GameShell.AskToExit();

    static void LevelMenuButtonPassed() => ShowConfirmationPanel();

    static void SettingButtonPassed() => GameShell.ShowSettings();

    static void LobbyButtonPassed() => GameShell.CloseGame();

    /// <summary>
    /// During play this counts as another try and loads the same level again. On the map
    /// RetryLevelActive is false, so a plain reload comes back to the map.
    /// </summary>
    void Restart()
    {
        if (GamePlayUI.Active)
            game.RetryLevel();
        else
            GameShell.ReloadScene();
    }

    void BindButtons()
    {
        LevelMenu.m_LobbyButton.Clicked += LobbyButtonPassed;
        LevelMenu.m_SettingButton.Clicked += SettingButtonPassed;
        LevelMenu.SelectionPopUp.PlayChosen += PlayLevel;
        LevelMenu.SelectionPopUp.Declined += SelectionPopUpHide;

        GamePlayUI.m_BackButton.Clicked += LevelMenuButtonPassed;
        GamePlayUI.SettingsButton.Clicked += SettingButtonPassed;
        GamePlayUI.m_BoosterShopMenu.OnBoosterBuy += BoosterBuyButoon;
        GamePlayUI.m_BoosterShopMenu.Declined += game.CloseBoosterShop;
        // Each pass has its own loop variable, so each handler keeps the booster it was made for.
        foreach (var booster in GamePlayUI.m_BoosterButtons)
            booster.Button.Clicked += () => GamePlayButtonPassed(booster);

        GameOverUI.OnNextLevel += game.NextLevel;
        // Both ways out of the end menu share NextLevel, which reloads without setting
        // RetryLevelActive. The scene therefore opens on the map, with the furthest open level as
        // the current one.
        GameOverUI.OnGoBackLevelMenu += game.NextLevel;
        GameOverUI.OnRetryLevel += game.RetryLevel;
        GameOverUI.OnContinueGame += ContinueGame;
    }

    /// <summary>
    /// The handlers read the tally and the goals when an event arrives, so the board must change
    /// its values before raising it.
    /// </summary>
    void Follow(BoardEvents events)
    {
        events.Cue += CandyMatchAudioManager.Play;
        events.ScoreChanged += () => ScoreUpdate(Tally.TotalPoint);
        events.CounterChanged += () => GamePlayUI.MoveOrTimeUpdate(Tally);
        events.StarsChanged += () => GamePlayUI.StarUpdate(Tally);
        events.GoalsChanged += () => GamePlayUI.GoalUI.UpdateGoal(Levels.currtenTargetData);
        events.MoveMade += GamePlayUI.Lesson.Dismiss;
        events.Shuffling += GamePlayUI.ShowShufflingText;
        // Settled comes before the board checks for the end of the level, so the booster
        // background is cleared on the last turn too.
        events.Settled += () =>
        {
            GamePlayUI.BoosterBackgroundShow(null);
            CandyMatchAudioManager.Instance?.EndCascade();
        };
    }

    void GamePlayButtonPassed(BoosterButton booster) => game.PressBooster(booster);

    void BoosterBuyButoon(BoosterButtonType type) => game.SetExtraBooster(type);

    void ContinueGame() => game.SetExtraMove();

    void SetGoal(TargetData targetData) => GamePlayUI.GoalUI.ShowLevelGoal(targetData.Goals, targetData.Score);

    void ScoreUpdate(int score) => GamePlayUI.Plate.Score = score;

    void ShowLevelPopup(int level)
    {
        selectionLevel = level;
        BoardView.Warm(Levels.levelDatas[level]);
        LevelMenu.SelectionPopUp.Open(level + 1, Levels.GetSelectionGoals(level), Tally);
        CandyMatchAudioManager.Play(Clip.OPEN_POPUP);
    }

    void SelectionPopUpHide()
    {
        Levels.ResetLoadData();
        LevelMenu.SelectionPopUp.Panel.Close();
        CandyMatchAudioManager.Play(Clip.CLOSE_POPUP);
    }

    void PlayLevel()
    {
        // Must come first, as PlayLevel reads CurrentLevel to load the board. From here
        // RetryLevelActive is false, so the try counter starts again at 0.
        GameManager.CurrentLevel = selectionLevel;
        game.PlayLevel();
    }
}

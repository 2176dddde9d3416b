using Tavo.Kit;

namespace CandyMatch;

/// <summary>Holds the screens, hands their buttons to the game, and keeps them in step with the board.</summary>
sealed class UiManager : Node
{
    public readonly LevelMenu LevelMenu = new();
    public readonly GamePlayUI GamePlayUI;
    public readonly GameOverUI GameOverUI = new();

    readonly GameManager game;
    int selectionLevel;

    public UiManager(GameManager game)
    {
        (this.game, FillsParent) = (game, true);
        Children = [GamePlayUI = new(game.Board), LevelMenu, GameOverUI];
        BindButtons();
        Follow(game.Board.Events);
    }

    LevelTally Tally => game.Board.Tally;

    LevelManager Levels => game.Board.LevelManager;

    public void LoadLevelButtons()
    {
        var buttons = Enumerable.Range(0, game.TotalLevel).Select(level => new LevelButton(level)).ToList();
        foreach (var button in buttons)
        {
            button.SetStar(button.Level == GameManager.CurrentLevel ? 0 : CandyMatchData.StarsOf(button.Level));
            button.Clicked += () => ShowLevelPopup(button.Level);
        }
        LevelMenu.Show(buttons, GameManager.CurrentLevel);
    }

    /// <summary>For a board that is set up and still empty.</summary>
    public void ShowLevel(int level)
    {
        var (play, lesson) = (GamePlayUI, Levels.levelDatas[level].Lesson);
        (LevelMenu.Active, play.Active) = (false, true);
        (play.Plate.Level, play.Lesson.Text, play.Lesson.Active) = ($"Level {level + 1}", lesson, lesson != "");
        play.BoardView.SetupCamera();
        play.GoalUI.ShowLevelGoal(Levels.currtenTargetData.Goals, Levels.currtenTargetData.Score);
        play.MoveOrTimeUpdate(Tally);
    }

    public void GameOverShow(int level)
    {
        if (Tally.IsTargetDone)
            GameOverUI.ShowWin(level + 1, Tally.TotalPoint, Tally.LevelStar);
        else
            GameOverUI.ShowLoss(level + 1, Tally.TotalPoint, Levels.currtenTargetData, !Tally.IsTimed && !game.Board.IsStuck);
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Scene, LevelShell.AskToExit);

    void BindButtons()
    {
        LevelMenu.m_LobbyButton.Clicked += LevelShell.CloseGame;
        LevelMenu.m_SettingButton.Clicked += LevelShell.ShowSettings;
        LevelMenu.SelectionPopUp.PlayChosen += PlayLevel;
        LevelMenu.SelectionPopUp.Declined += SelectionPopUpHide;

        GamePlayUI.m_BackButton.Clicked += LevelShell.AskToExit;
        GamePlayUI.m_BoosterShopMenu.OnBoosterBuy += game.SetExtraBooster;
        GamePlayUI.m_BoosterShopMenu.Declined += game.CloseBoosterShop;
        foreach (var booster in GamePlayUI.m_BoosterButtons)
            booster.Button.Clicked += () => game.PressBooster(booster);

        GameOverUI.completedMenu.Buttons.Main.Clicked += game.NextLevel;
        GameOverUI.failedMenu.Buttons.Main.Clicked += game.RetryLevel;
        GameOverUI.m_OutOfMovesMenu.Buttons.Main.Clicked += game.SetExtraMove;
    }

    void Follow(BoardEvents events)
    {
        events.Cue += CandyMatchAudioManager.Play;
        events.ScoreChanged += () => GamePlayUI.Plate.Score = Tally.TotalPoint;
        events.CounterChanged += () => GamePlayUI.MoveOrTimeUpdate(Tally);
        events.StarsChanged += () => GamePlayUI.StarUpdate(Tally);
        events.GoalsChanged += () => GamePlayUI.GoalUI.UpdateGoal(Levels.currtenTargetData);
        events.MoveMade += GamePlayUI.Lesson.Dismiss;
        events.Shuffling += GamePlayUI.ShowShufflingText;
        events.Settled += () =>
        {
            GamePlayUI.BoosterBackgroundShow(null);
            CandyMatchAudioManager.Instance?.EndCascade();
        };
    }

    void ShowLevelPopup(int level)
    {
        selectionLevel = level;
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
        GameManager.CurrentLevel = selectionLevel;
        game.PlayLevel();
    }
}

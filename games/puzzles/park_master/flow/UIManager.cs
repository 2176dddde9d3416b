/*
 * Joins the header, buttons and panels over the lot to the GameController, which does the work
 * behind them. OnStarted hooks the handlers up once; after that the clicks call into the game, and
 * the game's side calls back through UpdateCoinText and ShowComplete.
 */
using Tavo.Kit;
using TavoKit.Utility;

namespace ParkMaster;

/// <summary>All that lies over the lot, and what its buttons do.</summary>
sealed class UIManager : Singleton<UIManager>
{
    public required LevelHeader header;
    public required Pill coinText;
    public required Completion completion;
    public required ComingSoonPanel coomingSoonPanel;
    public required Lesson tutorialPanel;
    public required UndoButton undoButton;
    public required LevelJump levelJump;

    public static UIManager? instance => Instance;

    public LevelEndPanel gameCompletePanel => completion.Panel;

    public Label levelText => header.Title;

    public Label fpsText => levelJump.FrameRate;

    public TextField inputField => levelJump.Field;

    /// <summary>
    /// The controller must exist before OnStarted runs: handlers such as Game.ReloadGame are bound
    /// there to the instance found at that moment.
    /// </summary>
    static GameController Game => GameController.instance!;

    public void ShowExitWindow() => GameShell.AskToExit();

    public void ShowSettingMenu() => GameShell.ShowSettings();

    public void OnUndoClick() => Game.ResetLevel(false);

    /// <summary>The game gives no hints.</summary>
    public void OnHintClick() { }

    public void OnClickDebugPlay()
    {
        // Text that is neither empty nor a whole number is ignored without a message.
        if (inputField.Text == "")
            ToastNotification.Instance?.Show("No Input to process!");
        else if (int.TryParse(inputField.Text, out int level))
            Game.ResetCurrentLevelValueTo(level);
    }

    public void UpdateCoinText(int _totalCoin)
    {
        // The first total appears without a pop, since there is no earlier number that it changes.
        if (coinText.Text != "")
            coinText.Pop();
        coinText.Text = $"{_totalCoin}";
    }

    public void ShowComplete()
    {
        // Switched off before the fade, so that a click during that quarter of a second cannot
        // reset the level just won.
        undoButton.Interactive = false;
        undoButton.FadeTo(0, .25f);
        // Cars parked at Z -3 and 1 average -1 and so count as near. Average throws on an empty
        // sequence, so at least one car must have reached its destination.
        completion.Show(areCarsNear: Game.Cars.Where(pack => pack.destinationReached).Average(pack => pack.car.WorldPosition.Z) < 0);
    }

    protected override void OnStarted()
    {
        (header.OnBack, header.OnSettings) = (ShowExitWindow, ShowSettingMenu);
        undoButton.Button.Clicked += OnUndoClick;
        coomingSoonPanel.Button.Clicked += Game.ReloadGame;
        gameCompletePanel.OnContinue = () =>
        {
            // A second click must not skip a level.
            gameCompletePanel.LetsTouchesThrough = true;
            Game.LoadNextLevel();
        };

        levelJump.AddButton("Go", OnClickDebugPlay, Game.LoadGameWithCheck);
        levelJump.AddButton("1", Game.ResetCurrentLevelValue, Game.ReloadGame);
        levelJump.AddButton("50", Game.ResetCurrentLevelValueTo50, Game.ReloadGame);
        levelJump.AddButton("100", Game.ResetCurrentLevelValueTo100, Game.ReloadGame);
        levelJump.AddButton("150", Game.ResetCurrentLevelValueTo150, Game.ReloadGame);
    }
}

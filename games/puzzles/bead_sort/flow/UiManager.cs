/*
 * Leads the player through a level by switching panels in answer to GameManager's events. A loaded
 * level brings the head, a button for each dish's colour and the start panel; the first press
 * swaps that panel for the buttons and the progress bar. Completion hides the controls and runs
 * Celebrate, which ends by showing the next button. Next and retry share one path, which clears
 * the screens and asks for a level again.
 */
using Tavo.Kit;

namespace BeadSort;

/// <summary>The screens of a level: the start, the colour buttons and the bar, the celebration, and the ways on and out.</summary>
sealed class UiManager : Component, ILevelled
{
    const float LeastProgress = .12f;

    public string[] levelCompleteText =
        ["COOL", "AWESOME", "SPLENDID", "TREMENDOUS", "FABULOUS", "EXCEPTIONAL", "AMAZING", "STUPENDOUS", "LEGENDARY", "ASTOUNDING"];

    public required LevelHeader header;
    public required Row selectionPanel;
    public required Node gameStartPanel, confetti, confetti1;
    public required Button nextLevelButton, retryButton;
    public required Lettering levelendText;
    public required Bar slider;

    public Node inGamePanel => header.Plate;

    public Label levelText => header.Title;

    static GameManager Game => GameManager.instance;

    public static void GoBackToMainMenu()
    {
        // GameManager changed the view's ambient light at its creation, so it is put back before
        // leaving.
        Game.ResetLightingSettings();
        GameShell.CloseGame();
    }

    public void SetGameStartPanel(bool isEnable)
    {
        gameStartPanel.Active = isEnable;
        if (isEnable)
            return;
        selectionPanel.Active = true;
        // A bar already on the screen must not pop in again.
        if (slider.Active)
            return;
        slider.PopIn();
        inGamePanel.Box = new(148, 22, 424, 116);
    }

    /// <summary>
    /// The bar shows at least 12 percent: 3 beads of 50 are .06, but fill it to .12.
    /// </summary>
    public void SetSliderValue(float value) => slider.FillTo(Math.Clamp(value, LeastProgress, 1));

    public void SetBeadSucker(bool isEnable) => Game.levelManager.SetBeadSucker(isEnable);

    public void SetLevelText(int levelNum) => levelText.Text = $"Level {levelNum}";

    public void ShowExitWindow() => ConfirmationPanel.instance?.AskToExit(GoBackToMainMenu, "casual", "color sort");

    public void ShowSettingMenu() => GameShell.ShowSettings();

    public void OnNextButtonClick()
    {
        // Held beads go back before the new level draws from the pools.
        Game.EmptySucker();
        SetGameStartPanel(false);
        SetSliderValue(0);
        // Follows SetGameStartPanel(false), which has just switched the selection panel on.
        foreach (var node in (Node[])[confetti, confetti1, nextLevelButton, inGamePanel, retryButton, selectionPanel])
            node.Active = false;
        Utility.ClearChildren(selectionPanel);
        Game.LoadLevel();
    }

    /// <summary>
    /// The stored number grows only on completion, so in mid-level this loads the same level again.
    /// </summary>
    public void OnRetryLevel()
    {
        SetBeadSucker(false);
        OnNextButtonClick();
    }

    public void OpenLevel(int level)
    {
        // Levels count from 1 here and from 0 in the preferences: 5 is stored as 4, and the
        // reloaded scene reads it.
        Game.levelManager.currentLevelNumber = level - 1;
        GameShell.ReloadScene();
    }

    protected override void OnStarted()
    {
        Game.onLevelLoaded += OnLevelLoaded;
        Game.onBeadSelectionChange += OnBeadSelectionChange;
        Game.onLevelComplete += OnLevelComplete;
        (header.OnBack, header.OnSettings) = (ShowExitWindow, ShowSettingMenu);
        Bind(nextLevelButton, OnNextButtonClick);
        Bind(retryButton, OnRetryLevel);
        inGamePanel.Active = false;
    }

    static void Bind(Pressable button, Action action)
    {
        button.Silent = true;
        // Handlers run in the order they are added, so the click sounds before the action.
        button.Clicked += Game.ButtonSfx;
        button.Clicked += action;
    }

    void OnLevelLoaded()
    {
        SetBeadSucker(true);
        SetLevelText(Game.currentLevelNumbr + 1);
        foreach (var type in Game.levelManager.currentLevelBeadTypes)
        {
            var button = selectionPanel.Add(new SelectionButton(type));
            Bind(button, button.OnSelectionButtonClick);
        }
        // Presses the first button for the player, so that play opens with a colour of this level;
        // it needs at least one dish.
        selectionPanel.Children.OfType<SelectionButton>().First().OnSelectionButtonClick();
        inGamePanel.PopIn();
        retryButton.PopIn();
        SetGameStartPanel(true);
        gameStartPanel.PopIn();
    }

    void OnBeadSelectionChange(BeadType type)
    {
        foreach (var button in selectionPanel.Children.OfType<SelectionButton>())
        {
            // Writes only where the state differs, so a button that keeps its state is not set
            // again.
            if (button.isSelected != (button.beadType == type))
                button.isSelected = !button.isSelected;
        }
    }

    void OnLevelComplete()
    {
        selectionPanel.Active = false;
        SetBeadSucker(false);
        StartRoutine(Celebrate());
    }

    IEnumerable<Wait> Celebrate()
    {
        // Goes first, so that the level cannot be restarted from it during the celebration.
        retryButton.Active = false;
        levelendText.Text = $"{Chance.Pick(levelCompleteText)}!!!";
        levelendText.Warm();
        yield return Wait.Seconds(.5f);

        Game.PlayConfettiClip();
        confetti.Active = levelendText.Active = true;
        confetti1.PopIn();
        // Starts at five times its size and shrinks to normal in .3 seconds.
        levelendText.Scale = new(5);
        yield return Wait.For(levelendText.ScaleTo(1, .3f));

        Game.PlayLevelClearClip();
        yield return Wait.For(levelendText.ScaleTo(0, .5f).SetDelay(1).SetEase(Ease.InOutBounce));

        levelendText.Active = false;
        nextLevelButton.PopIn();
    }
}

/// <summary>Goes at the first press, which already moves the head.</summary>
sealed class GameStartPanel(UiManager uiManager) : Component
{
    protected override void OnFrame()
    {
        // A press begun before the panel appeared closes it too.
        if (GameInput.WentDown || GameInput.IsDown)
            uiManager.SetGameStartPanel(false);
    }
}

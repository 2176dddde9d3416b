using Tavo.Kit;

namespace Where_is_the_floor;

/// <summary>The header, the lesson, the end of a level, and the fades between which the ball may be touched.</summary>
sealed class floor_UIManager : Singleton<floor_UIManager>
{
    const float FadeSeconds = .3f;

    /// <summary>The winner's paper waits while the picture moves up by so much, to keep the finish in sight.</summary>
    const float RoomForPaper = 250, WinPause = .7f, LossPause = .45f;

    public required LevelHeader header;
    public required LevelEndPanel LevelEndScreen;
    public required LessonPill lesson;
    public required Veil Transition;
    public required Camera3 camera;

    public static floor_UIManager? instance => Instance;

    /// <summary>The scene has faded in.</summary>
    public event Action? PlayBegan;

    public Label LevelIndexText => header.Title;

    public Button LevelEndButton => LevelEndScreen.TapToContinueButton;

    public void OnLevelStart(int index) => LevelIndexText.Text = $"Level {index + 1}";

    public void OnLevelComplete()
    {
        this.TweenValue(() => camera.Shift, shift => camera.Shift = shift, new Vector2(0, RoomForPaper), 1).SetEase(Ease.InOutSine);
        End(GameResult.Win, WinPause);
    }

    public void OnLevelFailed() => End(GameResult.Lose, LossPause);

    public void FadeOut()
    {
        Transition.Active = true;
        Transition.FadeTo(0, FadeSeconds).OnComplete(() =>
        {
            Transition.Active = false;
            PlayBegan?.Invoke();
        });
    }

    public void FadeIn()
    {
        LevelEndButton.Interactive = false;
        Transition.Active = true;
        Transition.FadeTo(1, FadeSeconds).OnComplete(GameShell.ReloadScene);
    }

    public void GoToMenu() => GameShell.AskToExit();

    public void ShowSettingsPanel() => GameShell.ShowSettings();

    protected override void OnStarted()
    {
        (header.OnBack, header.OnSettings) = (GoToMenu, ShowSettingsPanel);
        LevelEndScreen.OnContinue = FadeIn;

        // Once the paper shows, a tap anywhere does what its button does.
        LevelEndScreen.CatchesTouches = false;
        LevelEndScreen.Touch.Clicked += _ =>
        {
            if (LevelEndButton.IsUsable)
                FadeIn();
        };
        FadeOut();
    }

    void End(GameResult result, float pause)
    {
        lesson.Dismiss();
        LevelEndScreen.EndScreenShowingDelay = pause;
        LevelEndScreen.End(result);
    }
}

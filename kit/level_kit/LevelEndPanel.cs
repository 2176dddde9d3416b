namespace Tavo.Kit;

public enum GameResult { Win, Lose }

/// <summary>
/// The plain end of a level. After a pause the won or the lost paper shows; after another its button wakes, and by default
/// reloads the scene. Only the first result counts. Move the papers to keep in sight what matters behind them.
/// </summary>
public sealed class LevelEndPanel : Node
{
    const float CaptionSeconds = .8f, TransitionSeconds = .3f;

    public float EndScreenShowingDelay = 1, TapToPlayButtonAppearingDelay = .6f;

    /// <summary>Played as the paper shows; none for a game that has played its own.</summary>
    public SoundClip? WonSound = Sounds.MatchWon, LostSound = Sounds.MatchLost;

    public Action OnContinue = GameShell.ReloadScene;

    readonly Panel wonPanel, lostPanel;
    readonly Veil TransitionImage = new() { Darkness = 1, Opacity = 0, Active = false };

    /// <param name="grand">See <see cref="LevelWonPaper"/>.</param>
    public LevelEndPanel(bool grand = false)
    {
        (FillsParent, IgnoresStrokes) = (true, true);
        Won = new LevelWonPaper(grand);
        wonPanel = Add(new Panel(PanelClip.Pop, "Won") { Silent = true, Content = [new Confetti(), Won] });
        lostPanel = Add(new Panel(PanelClip.Sink, "Lost") { Silent = true, Content = [Lost] });
        wonPanel.Add(Spotlight).Index = wonPanel.Body.Index;
        Add(TransitionImage);

        foreach (var button in new[] { Won.Button, Lost.Button })
        {
            button.Interactive = false;
            button.LabelOpacity = 0;
            button.Clicked += () => OnContinue();
        }
    }

    /// <summary>As the paper begins to show.</summary>
    public event Action<GameResult>? Shown;

    public LevelWonPaper Won { get; }

    public LevelLostPaper Lost { get; } = new();

    /// <summary>As large as the screen: what hangs here stays lit above the veil of a win.</summary>
    public Node Spotlight { get; } = new("Spotlight") { FillsParent = true };

    public Veil WonVeil => wonPanel.Veil;

    /// <summary>None until the level is decided.</summary>
    public GameResult? Result { get; private set; }

    public Button TapToContinueButton => Result == GameResult.Lose ? Lost.Button : Won.Button;

    /// <summary>For a program that plays: the button, once it can be pressed.</summary>
    public IEnumerable<Gesture> SensibleMoves() => TapToContinueButton.IsUsable ? [Gesture.Tap(TapToContinueButton)] : [];

    public void End(GameResult result)
    {
        if (Result != null)
            return;

        Result = result;
        if (result == GameResult.Win)
            Won.Face.Play(Chance.Range(0, 100) < 51 ? ReactionFace.Laugh : ReactionFace.Cool);
        (result == GameResult.Win ? Won.Face : Lost.Face).Warm();
        SceneRenderer.Warm(result == GameResult.Win ? wonPanel : lostPanel);
        StartRoutine(Show(result));
    }

    /// <summary>Covers the scene that is about to go, and takes all touches from it.</summary>
    public void FadeOut()
    {
        TapToContinueButton.Interactive = false;
        TransitionImage.Active = true;
        TransitionImage.FadeTo(1, TransitionSeconds);
    }

    IEnumerable<Wait> Show(GameResult result)
    {
        yield return Wait.Seconds(EndScreenShowingDelay);
        (result == GameResult.Win ? wonPanel : lostPanel).Open();
        (result == GameResult.Win ? WonSound : LostSound)?.Play();
        Log.Contain(Shown, result);

        yield return Wait.Seconds(TapToPlayButtonAppearingDelay);
        var button = TapToContinueButton;
        button.Interactive = true;
        button.TweenValue(0, 1, CaptionSeconds, opacity => button.LabelOpacity = opacity);
    }
}

/*
 * Takes over the screen when a level ends. ShowWin and ShowLoss both call Begin, which stores the
 * title and score and brings up the backdrop, and then open a menu after a pause. A loss leads to
 * the offer of more moves or straight to the failed menu, where quitting the offer leads too. The
 * player's choices leave as events, and Hide clears the screen for play to go on.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>The completed, out-of-moves and failed menus over their common backdrop.</summary>
sealed class GameOverUI : Node
{
    const float PauseSeconds = .5f, PopSeconds = .3f;

    public readonly StarsWonPanel completedMenu = new(Ramp.Pink, new Picture(CandyArt.Symbol("feast")));
    public readonly VideoOfferPanel m_OutOfMovesMenu = new("Out of moves!", MoreMoves(), "Continue")
    {
        Reward = "5 more moves",
        IgnoresStrokes = true,
    };

    public readonly StarsLostPanel failedMenu;

    readonly GoalUI GoalUI = new();
    readonly Veil _backgroundImage = new() { Darkness = .9f };
    string levelName = "";
    int _score;

    /// <summary>More moves are offered once in a scene.</summary>
    bool _isOutOfMoves = true;

    public GameOverUI()
    {
        (FillsParent, Active) = (true, false);
        // Created here because it takes GoalUI, and a field initializer cannot use another
        // instance field.
        failedMenu = new("", GoalUI, "Your Score", PanelClip.Pop);
        m_OutOfMovesMenu.Buttons.AddSecond(new Button("Quit", Ramp.Red) { TextSize = 32, OnClick = ShowFailedMenu });
        failedMenu.Buttons.AddBack(() => OnGoBackLevelMenu?.Invoke());
        completedMenu.Buttons.Main.Clicked += () => OnNextLevel?.Invoke();
        failedMenu.Buttons.Main.Clicked += () => OnRetryLevel?.Invoke();
        m_OutOfMovesMenu.Buttons.Main.Clicked += () => OnContinueGame?.Invoke();

        Add(_backgroundImage);
        // The menus' own veils get no darkness, as the common backdrop darkens the board for all
        // three.
        foreach (var menu in new Panel[] { completedMenu, m_OutOfMovesMenu, failedMenu })
            (Add(menu).Silent, menu.Veil.Darkness, menu.OpenSeconds) = (true, 0, PopSeconds);

        completedMenu.Opened += () => CandyMatchAudioManager.Play(Clip.WIN);
        m_OutOfMovesMenu.Opened += () => CandyMatchAudioManager.Play(Clip.OUT_OF_MOVES);
        failedMenu.Opened += () => CandyMatchAudioManager.Play(Clip.LOSE);
    }

    /// <summary>
    /// The buttons just raise these; nothing in this class calls Hide, so taking the screen down is
    /// up to the caller.
    /// </summary>
    public event Action? OnNextLevel, OnRetryLevel, OnContinueGame, OnGoBackLevelMenu;

    public void ShowWin(int level, int score, int star)
    {
        Begin(level, score);
        After(PauseSeconds, () => completedMenu.Open(levelName, star, score));
    }

    public void ShowLoss(int level, int score, TargetData targetData, bool wouldMovesHelp)
    {
        Begin(level, score);
        // Filled in even when the offer comes first, because Quit opens the failed menu without
        // any new target data.
        GoalUI.ShowVerdicts(targetData);
        if (_isOutOfMoves && wouldMovesHelp)
            After(PauseSeconds, () => m_OutOfMovesMenu.Open());
        else
            After(PauseSeconds, ShowFailedMenu);
        // Cleared after the test and in both cases, so a second loss goes straight to the failed
        // menu.
        _isOutOfMoves = false;
    }

    public void Hide()
    {
        m_OutOfMovesMenu.Hide();
        Active = false;
    }

    public void Warm()
    {
        SceneRenderer.Warm(completedMenu, m_OutOfMovesMenu, failedMenu);
        failedMenu.Face.Warm();
    }

    static Node MoreMoves() => new()
    {
        Children =
        [
            new Picture(CandyArt.Symbol("orange")) { Size = new(84), Position = new(-138, -44), Rotation = 14 },
            new Picture(CandyArt.Symbol("green")) { Size = new(86), Position = new(138, -40), Rotation = -14 },
            new Rosette("+5", "Moves", Ramp.Blue) { Position = new(0, 6) },
        ],
    };

    /// <summary>The backdrop takes all touches at once, and darkens after a last look at the board.</summary>
    void Begin(int level, int score)
    {
        (levelName, _score, Active, _backgroundImage.Opacity) = ($"Level {level}", score, true, 0);
        _backgroundImage.FadeTo(1, .2f).SetDelay(PauseSeconds);
    }

    /// <summary>
    /// Reached from ShowLoss as well as from Quit, so the offer may not be open when it is closed
    /// here. The pause lets the offer go first; on the direct way it adds to the one in ShowLoss,
    /// and the menu opens a full second after the loss.
    /// </summary>
    void ShowFailedMenu()
    {
        m_OutOfMovesMenu.Close();
        failedMenu.Stall.Title = levelName;
        After(PauseSeconds, () => failedMenu.Open(_score));
    }
}

/*
 * Runs one puzzle from its first showing to its answer. OnStarted wires the buttons, restores the
 * saved level and shows its puzzle; the Submit button, the field and the Enter key then all lead
 * to CheckAnswer. A right answer goes to OnSolved, which advances the level at once, and a wrong
 * one locks the pad until ReTry. Next reloads the scene, and OnStarted finds the next puzzle by
 * the saved level.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TrickyPuzzle;

/// <summary>Shows the current puzzle, judges the answers and keeps the level.</summary>
sealed class PuzzleGameManager : Component
{
    public const string LevelKey = "PuzzleGameLevelNum";

    const int MostPuzzles = 100;
    const float WrongSeconds = 1, WinEffectDelay = .5f, WrongVolume = .8f;

    static readonly PerRun<int> m_LevelNum = new(() => 0);

    public IReadOnlyList<Puzzle> Puzzles = [];
    public SoundClip m_RightClip = Clip("right"), m_WrongClip = Clip("wrong");

    public required LevelHeader header;
    public required PuzzleStall stall;
    public required AnswerPad pad;
    public required Node ResultRight, m_WinEffect, allSolved;
    public required Button NextButton;

    /// <summary>Counts from 0, and is one beyond the last puzzle once that is solved.</summary>
    public int LevelNum
    {
        get => m_LevelNum.Value;
        // Saves on every assignment, then sets the title. The title counts from 1 and is capped:
        // of 30 puzzles, value 29 and value 30 both read "Level 30".
        set
        {
            Preferences.SetInt(LevelKey, m_LevelNum.Value = value);
            header.Title.Text = $"Level {Math.Min(value + 1, Puzzles.Count)}";
        }
    }

    public Puzzle? CurrentPuzzle { get; private set; }

    public bool IsSolved { get; private set; }

    public void GenerateLevel(Puzzle puzzle)
    {
        m_WinEffect.Active = false;
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, LevelNum);
        CurrentPuzzle = puzzle;
        stall.Show(puzzle);
        pad.UserInput.Placeholder = LevelNum == 0 ? "Each picture stands for a number"
            : puzzle.puzzleLines.Any(line => line.TurnsOnPrecedence) ? "Multiply and divide first"
            : "Type or tap the missing number";
    }

    public void CheckAnswer()
    {
        // Several inputs lead here, so a call that follows a judged answer must not judge again or
        // schedule a second ReTry.
        if (IsSolved || pad.ShowsWrong || CurrentPuzzle == null)
            return;

        // An empty field ends here and costs no attempt: nothing is reported and the pad stays
        // open.
        if (!int.TryParse(pad.UserInput.Text, out int answer))
        {
            pad.UserInput.Refuse();
            return;
        }

        if (answer == CurrentPuzzle.answer)
        {
            OnSolved(answer);
            return;
        }

        m_WrongClip.Play(WrongVolume);
        pad.ShowsWrong = true;
        stall.RefuseAnswer();
        After(WrongSeconds, ReTry);
    }

    /// <summary>
    /// Closes the failed attempt and opens a new one on the same level, as LevelNum has not moved.
    /// </summary>
    public void ReTry()
    {
        SystemAnalyticsHandler.OnGameComplete(-1, GameModes.GMODE_1P, LevelNum);
        pad.ShowsWrong = false;
        pad.UserInput.Text = "";
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, LevelNum);
    }

    public void WinEffect()
    {
        m_WinEffect.Active = true;
        m_WinEffect.Opacity = 0;
        m_WinEffect.FadeTo(1, .2f);
    }

    public void Next()
    {
        // Matters only after the last puzzle: of 30, level 30 goes back to 29, which replays that
        // puzzle. Otherwise OnSolved has already advanced the level.
        LevelNum = Math.Min(LevelNum, Puzzles.Count - 1);
        GameShell.ReloadScene();
    }

    public void BackButtonPassed() => GameShell.AskToExit();

    public void SettingButtonPassed() => GameShell.ShowSettings();

    public void ResetLevel() => LevelNum = 0;

    protected override void OnStarted()
    {
        header.OnBack = BackButtonPassed;
        header.OnSettings = SettingButtonPassed;
        pad.SubmitAns.Clicked += CheckAnswer;
        pad.UserInput.Submitted += _ => CheckAnswer();
        NextButton.Clicked += Next;

        // The saved level may be one beyond the last puzzle, hence the upper bound. There must be
        // at least one puzzle, as Math.Clamp throws when that bound is -1.
        LevelNum = Math.Clamp(Preferences.GetInt(LevelKey), 0, Puzzles.Count - 1);
        GenerateLevel(Puzzles[LevelNum]);
        if (Puzzles.Count > MostPuzzles)
            ResetLevel();
    }

    protected override void OnFrame()
    {
        if (!GameInput.KeyWentDown(Key.Enter))
            return;

        // Who answers with the keyboard goes on with it, but not by a second stroke that was meant for the answer.
        if (m_WinEffect.Active)
            NextButton.Click();
        else
            CheckAnswer();
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/tricky_puzzles/sounds/tricky_puzzles.sound", name);

    void OnSolved(int answer)
    {
        IsSolved = true;
        pad.Active = false;
        stall.ShowAnswer(answer);
        ResultRight.PopIn();
        NextButton.PopIn();

        // Reported before the level moves on, so that it names the solved puzzle.
        SystemAnalyticsHandler.OnGameComplete(1, GameModes.GMODE_1P, LevelNum);
        m_RightClip.Play();
        After(WinEffectDelay, WinEffect);
        if (++LevelNum < Puzzles.Count)
            return;

        // Nothing follows the last puzzle: the button only shows it again.
        allSolved.PopIn().SetDelay(WinEffectDelay);
        (NextButton.Text, NextButton.Sign) = ("Replay this puzzle", Signs.Restart);
    }
}

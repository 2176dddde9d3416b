using Tavo.Kit;

namespace TrickyPuzzle;

/// <summary>Tells a program that plays the game what can be touched: the next key on the way to the right answer.</summary>
sealed class PuzzlePlayable(PuzzleGameManager game) : Component, IPlayable, ILevelled
{
    public int Progress { get; private set; }

    public int RoundsFinished => game.IsSolved ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves() => NextKey() is { IsUsable: true } key ? [Gesture.Tap(key)] : [];

    public void OpenLevel(int level)
    {
        game.LevelNum = level - 1;
        GameShell.ReloadScene();
    }

    protected override void OnStarted() => game.pad.UserInput.Changed += _ => Progress++;

    Button NextKey()
    {
        var pad = game.pad;
        var (typed, answer) = (pad.UserInput.Text, $"{game.CurrentPuzzle?.answer}");
        return game.IsSolved ? game.NextButton
            : typed == answer ? pad.SubmitAns
            : answer.StartsWith(typed, StringComparison.Ordinal) ? pad.DigitKeys[answer[typed.Length] - '0']
            : pad.EraseKey;
    }
}

/*
 * Reports the pieces placed and whether the round is over, and offers taps on what the frame names
 * or, when that is null, on the open columns while the game awaits one.
 */
namespace Connect4;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class C4Playable(C4GameManager manager) : Component, IPlayable
{
    public int Progress => manager.game?.board.PieceCount ?? 0;

    public int RoundsFinished => manager.game is { gameFinish: true } ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves() => (manager.frame.WaysToPlay ?? OpenColumns()).Select(Gesture.Tap);

    IEnumerable<Node> OpenColumns() => manager.game is { AwaitsColumn: true } game
        ? game.board.OpenColumns.Select(column => manager.inputManager.Buttons[column])
        : [];
}

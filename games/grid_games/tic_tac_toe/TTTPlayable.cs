/*
 * Offers an automatic player the nodes worth tapping and counts pieces and finished rounds from
 * the game's events. Choices takes the first that applies: the menu's buttons, the button for the
 * next round, then the free cells.
 */
namespace TicTacToe;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class TTTPlayable(TTTGameManager game) : Component, IPlayable
{
    public int Progress { get; private set; }

    public int RoundsFinished { get; private set; }

    public IEnumerable<Gesture> SensibleMoves() => Choices(game.uiManager).Select(Gesture.Tap);

    /// <summary>
    /// The manager's Init clears its observers, so this has to start after it.
    /// </summary>
    protected override void OnStarted()
    {
        game.OnGamePiecePlaceObservers += (_, _, _, _) => Progress++;
        game.OnRoundEndObservers += _ => RoundsFinished++;
    }

    /// <summary>
    /// A next button still at scale zero does not count, even when it is active.
    /// </summary>
    IEnumerable<Node> Choices(TTTUIManager screens) => screens switch
    {
        { frame.WaysToPlay: { } buttons } => buttons,
        { gamePlayUiBtnNext: { Active: true, Scale.X: > 0 } } => [screens.gamePlayUiBtnNext],
        _ when game._canTakeClientMove => game.FreeCells.Select(screens.inputManager.ButtonAt),
        _ => [],
    };
}

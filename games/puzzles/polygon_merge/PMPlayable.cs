/*
 * Reads the state of the game for an automatic player and offers the gestures that fit it: a tap
 * on Retry at the end, nothing while input is locked, otherwise a tap and a drag for each empty
 * cell.
 */
namespace PolygonMarge;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class PMPlayable(PMGameManager game) : Component, IPlayable
{
    public int Progress => game.CardsPlaced;

    public int RoundsFinished => EndScreen.Active ? 1 : 0;

    PMEndScreen EndScreen => game.screens.GameEndScreen;

    /// <summary>
    /// The query is lazy: which cells are empty, and where the current card lies, is read while the
    /// moves are enumerated.
    /// </summary>
    public IEnumerable<Gesture> SensibleMoves() =>
        EndScreen.Active ? [Gesture.Tap(EndScreen.RetryButton)]
        : game.InputLocked ? []
        : game.Board.AllCells.Where(cell => !cell.IsFilled).SelectMany(WaysTo);

    IEnumerable<Gesture> WaysTo(PMCell cell) =>
        [Gesture.Tap(cell.Hollow), Gesture.Drag(game.GetLatestCard().DesignPosition, cell.Hollow.DesignPosition)];
}

/*
 * Offers gestures by reading the game's state: the buttons when the frame shows some, else a
 * winning swipe alone, else taps and swipes for the points that invite a touch.
 */
namespace ThreeBeads;

/// <summary>Tells a program that plays the game where to touch.</summary>
sealed class TBPlayable(TBGameManager game) : Component, IPlayable
{
    /// <summary>
    /// GameCount outlives a reload of the scene, so RoundsFinished subtracts what was there at the
    /// start.
    /// </summary>
    readonly int gamesBefore = TBUIManager.GameCount;

    public int Progress => game.MovesMade;

    public int RoundsFinished => TBUIManager.GameCount - gamesBefore;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (game.screens.frame.WaysToPlay is { } buttons)
            return buttons.Select(Gesture.Tap);

        // Invites is false while input is locked, so nothing is offered during a slide.
        var inviting = Array.FindAll(game.board.Grid.AllPoints, point => point.Invites);
        var beads = Array.FindAll(inviting, point => point.AssignedBead != null);
        if (Array.Find(beads, point => point.Find3Match(game.CurrentTurn) != SwipeDirection.None) is { } winner)
            return [Swipe(winner, winner.GetPointOnDir(winner.Find3Match(game.CurrentTurn))!)];

        return [.. inviting.Select(Gesture.Tap), .. beads.Select(from => Swipe(from, from.FindNearbyEmptyPoints()[0]))];
    }

    static Gesture Swipe(Point from, Point to) => Gesture.Drag(from.DesignPosition, to.DesignPosition);
}

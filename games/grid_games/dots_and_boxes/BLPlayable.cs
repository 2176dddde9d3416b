namespace BoxLine;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class BLPlayable(BLUIManager screens) : Component, IPlayable
{
    public int Progress => Board.LinesDrawn;

    public int RoundsFinished => Board.LinesDrawn > 0 && !Board.matchStarted ? 1 : 0;

    BLBoardManager Board => screens.board;

    public IEnumerable<Gesture> SensibleMoves() => screens.frame.WaysToPlay?.Select(Gesture.Tap) ?? (Board.AwaitsLine ? Lines() : []);

    /// <summary>The lines that win a box, if there are any; else all.</summary>
    IEnumerable<Gesture> Lines()
    {
        var free = Board.Grid.FreeLines.ToList();
        var winning = free.FindAll(line =>
            line.Box.Phase == BLPhase.ThreeBooked || line.Box.GetBoxOnDir(line.Side)?.Phase == BLPhase.ThreeBooked);
        return (winning.Count > 0 ? winning : free)
            .Select(line => Gesture.Tap(Board.view.LocalToDesign(Board.view.MiddleOfSide(line.Box, line.Side))));
    }
}

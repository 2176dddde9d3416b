namespace ZandolMatch3;

/// <summary>Plays the lesson's moves, then the computer's, and between matches takes the shortest way to the next.</summary>
sealed class ZandolPlayable(ZI_GamePlayLoop loop) : Component, IPlayable
{
    /// <summary>The first of these that can be reached is pressed.</summary>
    static readonly string[] WaysOn = ["Collect", "Play again", "Play", "Spin", "Watch ad", "Save", "Store back", "Close"];

    // Apart from the game's chance, so that asking changes no deal.
    readonly Random whim = new(1);

    public int Progress => loop.TurnsBegun + ZI_SpinSystem.instance!.SpinCounter;

    public int RoundsFinished => loop.uIManager.m_ScoreCard.IsShown ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves()
    {
        var buttons = HitTest.Tappable().Select(tappable => tappable.Node).ToList();
        if (WaysOn.Select(name => buttons.Find(button => button.Name == name)).FirstOrDefault(button => button != null) is { } wayOn)
            return [Gesture.Tap(wayOn)];
        var (person, board) = (loop.m_AllPlayers[0], loop.m_Board);
        if (GameInput.IsCovered || !person.AwaitsDrag)
            return [];
        return (person.ScriptedMove(board) ?? board.BestPlacement(person.GetCards(), whim)) is var (card, cell)
            ? [Gesture.Drag(card.Node.DesignPosition, cell.DesignPosition)]
            : [];
    }
}

namespace SixteenBeads;

/// <summary>Tells a program that plays the game where to touch.</summary>
sealed class BeadsPlayable(GameManager manager) : Component, IPlayable
{
    public int Progress => manager.m_GameBoardPos.MovesShown;

    public int RoundsFinished => manager.GamesEnded;

    public IEnumerable<Gesture> SensibleMoves() => Choices().Select(Gesture.Tap);

    IEnumerable<Node> Choices()
    {
        if (manager.m_Home.Active)
            return [manager.m_Home.ComputerButton, manager.m_Home.TwoPlayersButton];
        if (!GameData.isPlaying)
            return manager.endPanel.FindAll<Button>().Where(button => !button.LeavesGame);

        var targets = GameData.pointIndicators.FindAll(target => target.Active);
        return targets.Count > 0 ? targets : GameData.allBead.Where(bead => bead.isAlive && bead.CanBePicked);
    }
}

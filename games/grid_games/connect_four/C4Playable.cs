namespace Connect4;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class C4Playable(C4GameManager manager) : Component, IPlayable
{
    public int Progress => manager.game?.board.PieceCount ?? 0;

    public int RoundsFinished => manager.game is { gameFinish: true } ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves() => Choices().Select(Gesture.Tap);

    IEnumerable<Node> Choices() => manager switch
    {
        { endPanel.Shown: not null } => manager.endPanel.FindAll<Button>().Where(button => !button.LeavesGame),
        { game: { AwaitsColumn: true } game } => game.board.OpenColumns.Select(column => manager.inputManager.Buttons[column]),
        { gameInitialize: true } => [],
        { choosePanelTrans.IsOpen: true } => manager.choosePanelTrans.Buttons,
        _ => [manager.menuTransform.ComputerButton, manager.menuTransform.TwoPlayersButton],
    };
}

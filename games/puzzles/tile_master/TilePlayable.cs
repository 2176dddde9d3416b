/*
 * Translates the board's state into gestures and progress for an automatic player.
 */
namespace TileMaster;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class TilePlayable(BoardController board) : Component, IPlayable, ILevelled
{
    public int Progress => board.TilesTaken;

    public int RoundsFinished => board.IsDecided ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (board.IsDecided)
            return board.screens.LevelEndPanel.SensibleMoves();
        // No move is offered while a tapped tile is on its way to the tray, or when the board is
        // empty.
        if (!board.TileCanBeTapped || !board.Board.Level.Tiles.Any())
            return [];

        int tile = board.TutorialStarted ? board.TutorialTile : CarefulPlayer.Choose(board.Board, board.Tray);
        return [Gesture.Tap(board.m_TileParentTransform[tile])];
    }

    public void OpenLevel(int level)
    {
        // Must precede the reload, since the new board reads LevelNo when it starts.
        BoardController.LevelNo = level;
        board.RestartGame();
    }
}

/*
 * Offers an automatic player one drag from the middle of the board for each Direction, whether or
 * not it would move a tile, and only a tap on the restart button once the game is over.
 */
namespace Two048;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class Two048Playable(Two048UIManager screens) : Component, IPlayable
{
    const float SwipeLength = 160;

    public int Progress => Game.Moves;

    public int RoundsFinished => Game.mIsGameOver ? 1 : 0;

    GridView Game => screens.m_GridView;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (Game.mIsGameOver)
            return [Gesture.Tap(screens.m_GameOverPanel.RestartButton)];

        var middle = Game.board.DesignPosition;
        return Enum.GetValues<Direction>().Select(direction => Gesture.Drag(middle, middle + SwipeLength * direction.Way()));
    }
}

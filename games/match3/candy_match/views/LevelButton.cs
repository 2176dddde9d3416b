using Tavo.Kit;

namespace CandyMatch;

/// <param name="level">From 0.</param>
sealed class LevelButton(int level) : MapStop(level + 1)
{
    public int Level => level;

    /// <param name="star">Below 0 locked, 0 the level to play, else won with so many stars.</param>
    public void SetStar(int star) =>
        (Stars, State) = (star, star switch { < 0 => MapStopState.Locked, 0 => MapStopState.Current, _ => MapStopState.Won });
}

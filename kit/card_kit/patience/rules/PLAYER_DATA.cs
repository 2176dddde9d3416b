namespace VELTO_KIT.Patience;

/// <summary>A player's statistics in one patience, as they are stored.</summary>
public struct PLAYER_DATA
{
    public int gamePlayed;
    public int gameWon;
    public int gameLost;
    public int highScore;

    /// <summary>Of a won game; 0 until there is one.</summary>
    public int lowestMovesTaken;

    /// <summary>In seconds, of a won game; 0 until there is one.</summary>
    public float leastTimeTaken;
}

namespace Tavo.Platform;

/// <summary>What a game tells a program that plays it. One node or component in each of its scenes implements it.</summary>
public interface IPlayable
{
    /// <summary>The touches that make sense right now, in menus and end panels too; none while the player must wait.</summary>
    IEnumerable<Gesture> SensibleMoves();

    /// <summary>Grows with each move that the game accepts.</summary>
    int Progress { get; }

    /// <summary>How many rounds or levels have ended since this scene was loaded.</summary>
    int RoundsFinished { get; }

    /// <summary>Whether the back key would leave the game right now without asking, as in some menus.</summary>
    bool BackKeyLeaves => false;
}

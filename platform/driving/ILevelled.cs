namespace Tavo.Platform;

/// <summary>Lets a program go straight to a level. A node or component of the game's first scene implements it.</summary>
public interface ILevelled
{
    /// <summary>Begins the level as if the player had come so far; the first is 1. It may reload the scene to do so.</summary>
    void OpenLevel(int level);
}

namespace ChessGame;

/// <summary>How the computer's strength follows the player's results.</summary>
/// <param name="Level">A place in the list of strengths.</param>
/// <param name="Counter">Rises with each win and falls with each loss, once the first games are over.</param>
/// <param name="Games">Those won or lost against the computer.</param>
public readonly record struct LevelRecord(int Level, int Counter, int Games)
{
    public const int defeultLevel = 1, defeultLevelUP = 10;
    public const int TopLevel = 4;

    /// <summary>Each of these moves the level at once, to find the player's quickly.</summary>
    const int FirstGames = 10;

    public LevelRecord After(bool won, Random random)
    {
        int step = won ? 1 : -1;
        var next = this with { Games = Games + 1 };
        if (Games < FirstGames)
            return next with { Level = Math.Clamp(Level + step, 0, TopLevel) };

        int counter = Counter + step;
        int floor = random.Range(6, 9), ceiling = random.Range(12, 15);
        int change = counter < floor && Level > 0 ? -1 : counter > ceiling && Level < TopLevel ? 1 : 0;
        return next with { Level = Level + change, Counter = change == 0 ? counter : defeultLevelUP };
    }
}

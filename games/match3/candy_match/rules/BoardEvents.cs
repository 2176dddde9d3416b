namespace CandyMatch;

/// <summary>What a level tells whoever shows it. The rules run the same when nobody listens.</summary>
sealed class BoardEvents
{
    public Action<Clip>? Cue;

    public Action? ScoreChanged, CounterChanged, StarsChanged, GoalsChanged;

    /// <summary>With the praise that the turn before has earned.</summary>
    public Action<ComplimentType?>? TurnBegan;

    public Action? MoveMade, Settled, Shuffling, Ended;

    /// <summary>The candy still has its kind, its cell and its partner.</summary>
    public Action<Candy>? Swapped, CandyDestroyed, SpecialMade, BonusMade, CrossSwept;

    public Action<Candy, BoosterType>? BoosterApplied;

    /// <summary>A colour bomb and the candies that it takes.</summary>
    public Action<Candy, IReadOnlyList<Candy>>? ColourCalled;

    /// <summary>The tile still has its type.</summary>
    public Action<Tile>? TileCracked, TileDestroyed, ChocolateSpread;
}

namespace ChessGame.Computer;

/// <summary>How well the computer plays.</summary>
/// <param name="Careless">The share of its moves that it makes without a look.</param>
/// <param name="Depth">The most half-moves that it looks ahead, exchanges aside.</param>
/// <param name="Positions">The most that one search visits. No clock is asked, so one seed gives one game.</param>
/// <param name="Blur">By how many hundredths of a pawn it may misjudge a full board.</param>
sealed record Strength(int Elo, float Careless, int Depth, int Positions, int Blur)
{
    const int PositionsPerMillisecond = 1200;

    public static readonly Strength[] All =
    [
        new(Elo: -300, Careless: .7f, Depth: 1, Positions: 2_000, Blur: 200),
        new(Elo: 10, Careless: .2f, Depth: 2, Positions: 2_000, Blur: 160),
        new(Elo: 500, Careless: .03f, Depth: 3, Positions: 5_000, Blur: 70),
        new(Elo: 1500, Careless: 0, Depth: Search.Deepest, Positions: 30_000, Blur: 20),
        new(Elo: 2500, Careless: 0, Depth: Search.Deepest, Positions: 2_400_000, Blur: 5),
    ];

    /// <summary>The nearest strength, cut down to what fits into the time.</summary>
    public static Strength Of(int elo, int milliseconds)
    {
        var nearest = All.MinBy(strength => Math.Abs((long)strength.Elo - elo))!;
        return nearest with { Positions = (int)Math.Min(nearest.Positions, (long)milliseconds * PositionsPerMillisecond) };
    }
}

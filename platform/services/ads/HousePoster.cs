namespace Tavo.Platform;

/// <summary>What one house ad says. Its toys are made anew for each showing, placed round the middle of a flower 560 across.</summary>
public sealed record HousePoster(string Title, string Line, Ramp Ramp, Func<IReadOnlyList<Node>> Toys)
{
    public static HousePoster Plain { get; } =
        new("Tavo", "Cards, boards and puzzles in one place", Ramp.Purple, () => [new Wreath(170), new Lettering("Play", Ramp.Red)]);
}

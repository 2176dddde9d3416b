namespace DropBalls;

/// <summary>The pieces know each other by the names of their nodes. A ball changes its name as it is coloured and potted.</summary>
static class Names
{
    public const string GreyBall = "b", ColoredBall = "cb", PottedBall = "pb", Bomb = "bm", Spike = "sp", Pot = "pt";

    /// <summary>A ball that has yet to reach the pot.</summary>
    public static bool IsLooseBall(string name) => name is GreyBall or ColoredBall;
}

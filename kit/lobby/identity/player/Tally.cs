/*
 * Sums match results: counts come in through one of two factories, tallies combine with +, and the
 * total is worked out anew on each reading, so it always agrees with its three parts.
 */
namespace IdentityAndSocial;

/// <summary>Matches won, lost and drawn.</summary>
public readonly record struct Tally(int Wins, int Losses, int Draws)
{
    public int Plays => Wins + Losses + Draws;

    public static Tally Of(GameStat stat) => new(stat.WinCount, stat.LoseCount, stat.DrawCount);

    /// <summary>
    /// Any status other than WIN or LOSE is booked as a draw.
    /// </summary>
    public static Tally Of(GameResultStatus status, int count) => status switch
    {
        GameResultStatus.WIN => new(count, 0, 0),
        GameResultStatus.LOSE => new(0, count, 0),
        _ => new(0, 0, count),
    };

    public static Tally operator +(Tally left, Tally right) =>
        new(left.Wins + right.Wins, left.Losses + right.Losses, left.Draws + right.Draws);
}

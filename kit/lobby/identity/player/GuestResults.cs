/*
 * Counts guests' wins, losses and draws per game and saves them after every change.
 * LeaderBoardHandler adds results here and removes them one by one as the back end accepts them.
 */
namespace IdentityAndSocial;

/// <summary>Matches that ended while nobody was signed in. They are kept on the device until an account has taken them.</summary>
public static class GuestResults
{
    const string FileName = "guest_results.json";

    static readonly PerRun<OrderedDictionary<string, Tally>> kept = new(Load);

    public static IReadOnlyDictionary<string, Tally> ByGameId => kept.Value;

    public static void Add(string gameId, GameResultStatus status) => Change(gameId, Tally.Of(status, 1));

    public static void Remove(string gameId, GameResultStatus status) => Change(gameId, Tally.Of(status, -1));

    static OrderedDictionary<string, Tally> Load() => Records.Load<OrderedDictionary<string, Tally>>(
        FileName, results => results.Values.All(tally => tally is { Wins: >= 0, Losses: >= 0, Draws: >= 0, Plays: > 0 })) ?? [];

    static void Change(string gameId, Tally change)
    {
        var tally = ByGameId.GetValueOrDefault(gameId) + change;
        // An entry without plays is removed, because Load's check demands more than zero. Taking
        // back a single win leaves 0 plays, and the game goes.
        if (tally.Plays > 0)
            kept.Value[gameId] = tally;
        else
            kept.Value.Remove(gameId);
        Records.SaveBehind(FileName, kept.Value);
    }
}

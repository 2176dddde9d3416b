/*
 * Answers the named cloud functions from the local account. Run picks the function by its exact
 * name, and the answer is either JSON or a ScriptError. UpdateGameResult counts a game's outcome
 * in account.resultsByGameId; PlayerLogin reads the same counts back, together with the pool of
 * games.
 */
namespace Tavo.Platform;

/// <summary>The cloud functions of the <see cref="LocalBackend"/>.</summary>
sealed class LocalFunctions(LocalAccount account, IReadOnlyList<BackendGame> games)
{
    const int UnspecifiedSex = 2;
    const int UnknownAge = -1;

    public FunctionResult Run(string name, string? argument) => name switch
    {
        "playerLogin" => PlayerLogin(),
        "UpdateGameResult" => UpdateGameResult(argument),
        _ => Failure("FunctionNotFound", $"There is no function {name}"),
    };

    static FunctionResult Failure(string name, string message) => new(null, new ScriptError(name, message));

    FunctionResult PlayerLogin()
    {
        account.userData["Configured"] = "true";
        return new FunctionResult(Records.ToJson(new
        {
            DisplayName = account.displayName,
            AvatarUrl = account.avatarUrl,
            CountryCode = Device.Region,
            XP = account.resultsByGameId.Values.Sum(results => results.Score),
            Sex = UnspecifiedSex,
            Age = UnknownAge,
            GameStats = games.Where(game => account.resultsByGameId.ContainsKey(game.Id)).Select(Statistics),
            GamePool = games.Select(game => new
            {
                GameName = game.Name,
                GameId = game.Id,
                LeaderBoardNames = new[] { LocalBackend.BoardName },
            }),
        }));
    }

    FunctionResult UpdateGameResult(string? argument)
    {
        // Status is compared exactly, so "win" is refused. GameId is left to the pool lookup
        // below.
        if (!Records.TryFromJson<Report>(argument, out var report) || report.Status is not ("WIN" or "LOSE" or "DRAW"))
            return Failure("InvalidArgument", "A result needs a GameId and a Status");
        if (games.FirstOrDefault(game => game.Id == report.GameId) is not { } game)
            return Failure("UnknownGame", $"Game {report.GameId} is not in the pool");

        // Only a report that passed both checks gets an entry, because PlayerLogin lists
        // statistics for the games that have one. TryAdd keeps the counts of a game reported
        // before.
        account.resultsByGameId.TryAdd(game.Id, new LocalAccount.Results());
        var results = account.resultsByGameId[game.Id];
        if (report.Status == "WIN")
            results.wins++;
        else if (report.Status == "LOSE")
            results.losses++;
        else
            results.draws++;
        return new FunctionResult(Records.ToJson(Statistics(game)));
    }

    object Statistics(BackendGame game)
    {
        // The indexer needs an existing entry: PlayerLogin filters for it, and UpdateGameResult
        // adds it first. An Id that does not parse as an int, such as "chess", is reported as
        // GameId 0.
        var results = account.resultsByGameId[game.Id];
        return new
        {
            GameName = game.Name,
            GameId = int.TryParse(game.Id, out var number) ? number : 0,
            WinCount = results.wins,
            LoseCount = results.losses,
            DrawCount = results.draws,
            results.Score,
            TimeSpent = 0,
        };
    }

    sealed record Report(string? GameId, string? Status);
}

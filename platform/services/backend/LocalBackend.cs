/*
 * Answers back-end requests from one stored account, posting each answer to the main thread. LogIn
 * loads or creates the account and grants a session, without which the other requests fail. Those
 * go through Read, which checks the session and loads the account; the ones that alter it go
 * through Change, which wraps Read and saves before it reports success. Leaderboards are worked
 * out at each request: Ranking sorts the account among the seeded rivals, and Around cuts out the
 * part near the player.
 */
namespace Tavo.Platform;

/// <summary>A game that accepts results. Its leaderboards are called by its name, "_" and the board's name.</summary>
public sealed record BackendGame(string Id, string Name);

/// <summary>A back end in the data folder: one account with its statistics, among made-up rivals who never change.</summary>
public sealed class LocalBackend : IBackend
{
    public const string BoardName = "Wins";

    /// <summary>
    /// Every seventh rival counts as a friend: those at index 6, 13, 20 and so on.
    /// </summary>
    const int FriendSpacing = 7;

    /// <summary>
    /// The one session that Read accepts, null until a login. It is held in memory only, so a
    /// session from an earlier run is refused.
    /// </summary>
    BackendSession? granted;

    /// <summary>The game pool. The app fills it from its catalogue before the first login.</summary>
    public IReadOnlyList<BackendGame> Games { get; set; } = [];

    public void LogIn(string socialToken, Action<BackendLogin> done, Action<BackendError> failed) => MainThread.Post(() =>
    {
        if (string.IsNullOrEmpty(socialToken))
        {
            failed(new BackendError(nameof(LogIn), 400, "InvalidToken", "The social token is empty"));
            return;
        }

        var known = LocalAccount.Load();
        var account = known ?? new LocalAccount { created = Clock.UtcNow };

        // Other players see an account's id. Earlier builds gave it the device's, by which the player could be impersonated.
        if (known == null || known.id == Device.UniqueId)
        {
            // A stored account that gets a new id here keeps its results and other data, and is
            // not reported as newly created.
            account.id = Guid.NewGuid().ToString("N");
            if (!Records.Save(LocalAccount.FileName, account))
            {
                failed(NotStored(nameof(LogIn)));
                return;
            }
        }

        // Logging in again to the same account hands out the same session, so that handles given
        // earlier stay valid.
        if (granted?.AccountId != account.id)
            granted = new BackendSession(account.id, Guid.NewGuid().ToString("N"));
        done(new BackendLogin(granted, NewlyCreated: known == null));
    });

    public void GetAccount(BackendSession session, Action<BackendAccount> done, Action<BackendError> failed) =>
        Read(session, nameof(GetAccount), failed, account =>
            done(new BackendAccount(account.id, account.created, account.created)));

    public void GetUserData(
        BackendSession session, IReadOnlyList<string> keys,
        Action<IReadOnlyDictionary<string, string>> done, Action<BackendError> failed) =>
        Read(session, nameof(GetUserData), failed, account =>
            done(account.userData.Where(pair => keys.Contains(pair.Key)).ToDictionary()));

    public void SetDisplayName(BackendSession session, string name, Action done, Action<BackendError> failed) =>
        Change(session, nameof(SetDisplayName), account => account.displayName = name, _ => done(), failed);

    public void SetAvatarUrl(BackendSession session, string url, Action done, Action<BackendError> failed) =>
        Change(session, nameof(SetAvatarUrl), account => account.avatarUrl = url, _ => done(), failed);

    /// <summary>
    /// A result that carries a ScriptError still goes to done, and the account is saved then too;
    /// failed hears only of the session or the storage.
    /// </summary>
    public void RunFunction(
        BackendSession session, string name, string? jsonArgument, Action<FunctionResult> done, Action<BackendError> failed) =>
        Change(session, nameof(RunFunction), account => new LocalFunctions(account, Games).Run(name, jsonArgument), done, failed);

    public void GetLeaderboard(
        BackendSession session, string statistic, int start, int maxCount, Action<BackendBoard> done, Action<BackendError> failed) =>
        Read(session, nameof(GetLeaderboard), failed, account =>
            done(new BackendBoard([.. Ranking(account, statistic, SeededRivals.Of(statistic)).Skip(start).Take(maxCount)])));

    public void GetLeaderboardAroundPlayer(
        BackendSession session, string statistic, int maxCount, Action<BackendBoard> done, Action<BackendError> failed) =>
        Read(session, nameof(GetLeaderboardAroundPlayer), failed, account =>
            done(Around(account, Ranking(account, statistic, SeededRivals.Of(statistic)), maxCount)));

    public void GetFriendLeaderboardAroundPlayer(
        BackendSession session, string statistic, int maxCount, Action<BackendBoard> done, Action<BackendError> failed) =>
        Read(session, nameof(GetFriendLeaderboardAroundPlayer), failed, account =>
        {
            var friends = SeededRivals.Of(statistic).Where((_, index) => index % FriendSpacing == FriendSpacing - 1);
            done(Around(account, Ranking(account, statistic, friends), maxCount));
        });

    static BackendError NotStored(string endpoint) => new(endpoint, 500, "StorageFailed", "The account cannot be stored");

    static BackendBoard Around(LocalAccount account, List<BackendBoardEntry> ranking, int count)
    {
        var own = ranking.FindIndex(entry => entry.AccountId == account.id);
        // Puts the player in the middle, but shifts the cut at the ends to keep it full: of 20
        // entries with a count of 5, own index 10 gives 8 to 12, and 19 gives 15 to 19. The inner
        // Max serves rankings shorter than the count, where Clamp would throw on a negative upper
        // bound.
        var first = Math.Clamp(own - count / 2, 0, Math.Max(0, ranking.Count - count));
        return new BackendBoard([.. ranking.Skip(first).Take(count)]);
    }

    List<BackendBoardEntry> Ranking(LocalAccount account, string statistic, IEnumerable<BackendBoardEntry> rivals)
    {
        // A board's bare name, without a game's before it, counts the wins of all games.
        var wins = Games
            .Where(game => statistic == BoardName || statistic == $"{game.Name}_{BoardName}")
            .Sum(game => account.resultsByGameId.GetValueOrDefault(game.Id)?.wins ?? 0);
        // The sort is stable and the player is appended last, so a tie goes to the rival: 3 wins
        // against rivals with 5, 3 and 3 give position 3. Positions are set after sorting, so the
        // 0 given here does not last.
        return rivals
            .Append(new BackendBoardEntry(0, account.id, account.displayName, wins, account.avatarUrl, Device.Region))
            .OrderByDescending(entry => entry.StatValue)
            .Select((entry, position) => entry with { Position = position })
            .ToList();
    }

    void Read(BackendSession session, string endpoint, Action<BackendError> failed, Action<LocalAccount> answer) =>
        MainThread.Post(() =>
        {
            // Without the null test, a null session would equal granted before the first login. An
            // account that does not load gives the same 401.
            if (session != null && session == granted && LocalAccount.Load() is { } account)
                answer(account);
            else
                failed(new BackendError(endpoint, 401, "NotAuthenticated", "The session is not valid"));
        });

    void Change<T>(
        BackendSession session, string endpoint, Func<LocalAccount, T> change, Action<T> done, Action<BackendError> failed) =>
        Read(session, endpoint, failed, account =>
        {
            var result = change(account);
            if (Records.Save(LocalAccount.FileName, account))
                done(result);
            else
                failed(NotStored(endpoint));
        });
}

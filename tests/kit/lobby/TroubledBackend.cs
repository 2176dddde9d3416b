/*
 * Stands between the game and a LocalBackend and can disturb what passes. Requests routed through
 * Pass are checked by name, first against Failing and then against Holding, and otherwise run at
 * once; the remaining ones go straight to the local back end. Two of the leaderboard requests also
 * send their answer through EditBoard. Tests change the public collections while the game runs,
 * and each change counts for the requests that follow.
 */
namespace Tavo.Tests.Identity;

/// <summary>The local back end, with requests that can be made to fail or to wait.</summary>
public sealed class TroubledBackend(IReadOnlyList<BackendGame> games) : IBackend
{
    readonly LocalBackend local = new() { Games = games };

    /// <summary>The status with which a request fails, by its name or its cloud function's.</summary>
    public Dictionary<string, int> Failing { get; } = [];

    /// <summary>Requests of these names go to <see cref="Held"/> until the test runs them.</summary>
    public HashSet<string> Holding { get; } = [];

    /// <summary>
    /// In the order they were made. Running one does not take it off the list.
    /// </summary>
    public List<Action> Held { get; } = [];

    /// <summary>
    /// Tokens are noted before the request can fail or be held, so refused and hanging logins are
    /// in the list too.
    /// </summary>
    public List<string> Tokens { get; } = [];

    /// <summary>
    /// Looked up when a board arrives, not when it is asked for, so a held request gets the edit in
    /// force when it is run.
    /// </summary>
    public Func<BackendBoard, BackendBoard> EditBoard { get; set; } = board => board;

    public void LogIn(string socialToken, Action<BackendLogin> done, Action<BackendError> failed)
    {
        Tokens.Add(socialToken);
        Pass(nameof(LogIn), failed, () => local.LogIn(socialToken, done, failed));
    }

    public void GetAccount(BackendSession session, Action<BackendAccount> done, Action<BackendError> failed) =>
        local.GetAccount(session, done, failed);

    public void GetUserData(
        BackendSession session, IReadOnlyList<string> keys,
        Action<IReadOnlyDictionary<string, string>> done, Action<BackendError> failed) =>
        local.GetUserData(session, keys, done, failed);

    public void SetDisplayName(BackendSession session, string name, Action done, Action<BackendError> failed) =>
        Pass(nameof(SetDisplayName), failed, () => local.SetDisplayName(session, name, done, failed));

    public void SetAvatarUrl(BackendSession session, string url, Action done, Action<BackendError> failed) =>
        local.SetAvatarUrl(session, url, done, failed);

    /// <summary>
    /// Checked under the function's own name, such as "UpdateGameResult", not under RunFunction.
    /// </summary>
    public void RunFunction(
        BackendSession session, string name, string? jsonArgument, Action<FunctionResult> done, Action<BackendError> failed) =>
        Pass(name, failed, () => local.RunFunction(session, name, jsonArgument, done, failed));

    public void GetLeaderboard(
        BackendSession session, string statistic, int start, int maxCount, Action<BackendBoard> done, Action<BackendError> failed) =>
        Pass(nameof(GetLeaderboard), failed, () => local.GetLeaderboard(session, statistic, start, maxCount, Edited(done), failed));

    /// <summary>
    /// Not routed through Pass, so it still answers while GetLeaderboard is held or failing.
    /// </summary>
    public void GetLeaderboardAroundPlayer(
        BackendSession session, string statistic, int maxCount, Action<BackendBoard> done, Action<BackendError> failed) =>
        local.GetLeaderboardAroundPlayer(session, statistic, maxCount, Edited(done), failed);

    public void GetFriendLeaderboardAroundPlayer(
        BackendSession session, string statistic, int maxCount, Action<BackendBoard> done, Action<BackendError> failed) =>
        local.GetFriendLeaderboardAroundPlayer(session, statistic, maxCount, done, failed);

    Action<BackendBoard> Edited(Action<BackendBoard> done) => board => done(EditBoard(board));

    /// <summary>
    /// Failing wins when a name is in both collections. The error is posted to the main thread
    /// instead of being raised inside the call, and the status is fixed at the time of the request.
    /// A held request goes to the local back end when run, without a second look at Failing.
    /// </summary>
    void Pass(string name, Action<BackendError> failed, Action request)
    {
        if (Failing.TryGetValue(name, out int status))
            MainThread.Post(() => failed(new BackendError(name, status, "Trouble", "Asked for by the test")));
        else if (Holding.Contains(name))
            Held.Add(request);
        else
            request();
    }
}

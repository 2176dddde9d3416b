namespace Tavo.Platform;

/// <summary>The handle that a login gives and every later request shows.</summary>
public sealed record BackendSession(string AccountId, string Ticket)
{
    /// <summary>Never the ticket, so that it cannot slip into a log.</summary>
    public override string ToString() => $"session of {AccountId}";
}

public sealed record BackendLogin(BackendSession Session, bool NewlyCreated);

public sealed record BackendAccount(string AccountId, DateTime Created, DateTime CreatedInTitle);

public sealed record BackendError(string Endpoint, int HttpCode, string Code, string Message, string Details = "")
{
    public string Report => $"{Endpoint}: {HttpCode} {Code}: {Message} {Details}".TrimEnd();
}

public sealed record ScriptError(string Name, string Message);

/// <summary>What a cloud function returned as JSON, or the error that it ended with.</summary>
public sealed record FunctionResult(string? Json, ScriptError? Error = null);

/// <summary>A line of a leaderboard. The best has position 0.</summary>
public sealed record BackendBoardEntry(
    int Position, string AccountId, string DisplayName, int StatValue, string AvatarUrl, string CountryCode);

public sealed record BackendBoard(IReadOnlyList<BackendBoardEntry> Entries, DateTime? NextReset = null);

/// <summary>Accounts, cloud functions and leaderboards. Each request ends in one of its two callbacks, on the main thread.</summary>
public interface IBackend
{
    /// <summary>Creates the account when the token's owner has none.</summary>
    void LogIn(string socialToken, Action<BackendLogin> done, Action<BackendError> failed);

    void GetAccount(BackendSession session, Action<BackendAccount> done, Action<BackendError> failed);

    void GetUserData(
        BackendSession session, IReadOnlyList<string> keys,
        Action<IReadOnlyDictionary<string, string>> done, Action<BackendError> failed);

    void SetDisplayName(BackendSession session, string name, Action done, Action<BackendError> failed);

    void SetAvatarUrl(BackendSession session, string url, Action done, Action<BackendError> failed);

    void RunFunction(
        BackendSession session, string name, string? jsonArgument, Action<FunctionResult> done, Action<BackendError> failed);

    void GetLeaderboard(
        BackendSession session, string statistic, int start, int maxCount, Action<BackendBoard> done, Action<BackendError> failed);

    void GetLeaderboardAroundPlayer(
        BackendSession session, string statistic, int maxCount, Action<BackendBoard> done, Action<BackendError> failed);

    void GetFriendLeaderboardAroundPlayer(
        BackendSession session, string statistic, int maxCount, Action<BackendBoard> done, Action<BackendError> failed);
}

/*
 * Fetches leaderboards from the back end and hands each reply to a callback.
 * RefreshAllLeaderboards keeps its reply in lastLBFetchResponse, and FetchLeaderboard uses that to
 * judge whether a cached previous board still fits. Fetched previous boards are kept in
 * PreviousBoards and saved once no single-board fetch is under way. Without a player, neither
 * method asks the back end.
 */
namespace QV;

/// <summary>Fetches the player's leaderboards. Callbacks come on the thread that asked, and not at all after a failure.</summary>
public sealed class LBManager
{
    const string Module = "Leaderboards";

    static readonly PerRun<LBManager> lbManager = new(() => new LBManager());

    readonly PreviousBoards previousBoards = new();
    LBFetchResponse? lastLBFetchResponse;
    /// <summary>
    /// The number of FetchLeaderboard requests under way; the one that brings it back to zero saves
    /// the cache.
    /// </summary>
    int fetchLbCallCount;

    static UxoApiCalls BackEnd => UxoApiCalls.GetInstance();

    public static LBManager Get() => lbManager.Value;

    /// <summary>The reply of the last <see cref="RefreshAllLeaderboards"/>.</summary>
    public LBFetchResponse? GetLeaderBoardsData() => lastLBFetchResponse;

    public async void RefreshAllLeaderboards(Action<LBFetchResponse>? onLBResponse = null)
    {
        if (Player() is not { } player)
            return;

        // No caller can catch what leaves an async void method, so the request and the callback
        // both run inside the try.
        try
        {
            var request = new UxoLBFetchRequest { pid = player.pid, accessToken = player.accessToken };
            var reply = await BackEnd.callAsync<UxoLBFetchRequest, LBFetchResponse>(request, "/fetchLeaderboards");
            // Stored before the callback, which can therefore read it through GetLeaderBoardsData.
            // A failed request leaves the earlier reply in place.
            lastLBFetchResponse = reply;
            onLBResponse?.Invoke(reply);
        }
        catch (Exception error)
        {
            ReportFailure(nameof(RefreshAllLeaderboards), error);
        }
    }

    /// <summary>A previous board comes from the cache, at once, when it is the one that the current board follows.</summary>
    public async void FetchLeaderboard(string type, bool previous, Action<LBFetchResponse>? onLBResponse = null)
    {
        if (previous && CachedPredecessor(type) is { } cached)
        {
            Log.Contain(onLBResponse, cached);
            return;
        }
        if (Player() is not { } player)
            return;

        // Comes after the early returns, so that each increment meets the decrement at the end;
        // the catch keeps a failed request from skipping it.
        Interlocked.Increment(ref fetchLbCallCount);
        LBFetchResponse? reply = null;
        try
        {
            var request = new UxoLBSingleFetchRequest
            {
                pid = player.pid,
                accessToken = player.accessToken,
                type = type,
                previous = previous,
            };
            reply = await BackEnd.callAsync<UxoLBSingleFetchRequest, LBFetchResponse>(request, "/fetchLeaderboard");
            onLBResponse?.Invoke(reply);
        }
        catch (Exception error)
        {
            ReportFailure(nameof(FetchLeaderboard), error);
        }

        // The reply is set before the callback runs, so a board is kept even when the callback
        // throws. It is null only when the request failed or brought nothing.
        if (previous && reply != null)
            previousBoards.Keep(type, reply);
        // Of two overlapping fetches, the first to end takes the count from 2 to 1 and leaves the
        // saving to the second.
        if (Interlocked.Decrement(ref fetchLbCallCount) == 0)
            previousBoards.SaveChanges();
    }

    LBFetchResponse? CachedPredecessor(string type)
    {
        // The cache has to be loaded before Find can look in it. Without an earlier refresh, or
        // when that reply lacks this type, the answer is null and the back end is asked. Once a
        // refresh brings a new prev_lbid, the search goes by that one.
        previousBoards.LoadOnce();
        return lastLBFetchResponse?.leaderboards?.GetValueOrDefault(type) is { } current
            ? previousBoards.Find(type, current.lBRef?.prev_lbid)
            : null;
    }

    static QVSDKPlayer? Player()
    {
        var player = UserManager.SharedController().GetPlayerObject<QVSDKPlayer>();
        if (player == null)
            QVLogger.error(Module, "Unable to refresh Leaderboards, player not available");
        return player;
    }

    /// <summary>
    /// The statistics row names the operation and the error in brief, while the log line is the
    /// same for both operations.
    /// </summary>
    static void ReportFailure(string operation, Exception error)
    {
        Utility.sendStats("QVSDK.error", 1, "LBManager." + operation, QVException.Brief(error));
        QVLogger.error(Module, "refresh Leaderboards failed");
    }
}

namespace QV;

/// <summary>What the statistics server said to a post.</summary>
/// <param name="success">None when no readable answer came; <paramref name="error"/> then says why.</param>
sealed record StatsReply(bool? success, string? error)
{
    public static StatsReply Post(string url, string field, string text)
    {
        // A post begun now could be cut off after the server took it, and its rows would go out twice.
        var workers = SdkWorkers.Current;
        if (workers.IsStopped)
            return new StatsReply(null, "The app is quitting");

        var reply = Http.PostForm(url, [(field, text)], workers.HttpOptions).GetAwaiter().GetResult();
        return reply.IsSuccess
            ? new StatsReply(SdkJson.TryRead<StatsReply>(reply.Text)?.success, "The reply is not the server's")
            : new StatsReply(null, reply.Error);
    }
}

namespace QV;

/// <summary>What the statistics server said to a post.</summary>
/// <param name="success">None when no readable answer came; <paramref name="error"/> then says why.</param>
sealed record StatsReply(bool? success, string? error)
{
    public static StatsReply Post(string url, string field, string text)
    {
        var reply = Http.PostForm(url, [(field, text)], SdkWorkers.Current.HttpOptions).GetAwaiter().GetResult();
        return reply.IsSuccess
            ? new StatsReply(SdkJson.TryRead<StatsReply>(reply.Text)?.success, "The reply is not the server's")
            : new StatsReply(null, reply.Error);
    }
}

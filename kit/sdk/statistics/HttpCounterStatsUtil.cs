namespace QV;

public sealed class HttpCounterStatsUtil
{
    static readonly PerRun<int> failures = new(() => 0);

    /// <summary>Posts that failed since the last good one.</summary>
    public static int failedCounterRetry => failures.Value;

    /// <summary>Posts a batch and its heart-beat row, and answers whether the server accepted it. Blocks; never throws.</summary>
    public bool HttpPostCounterStatsAsync(string serializedCounterStats, string statsServerUrl)
    {
        // The server expects the prefix to be counted as a row.
        var heartBeat = HeartBeatStat.GenerateHeartBeatStat(serializedCounterStats.Count('|') + 1, "counter");
        var reply = StatsReply.Post(GlobalVariables.STATS_SERVER_URL, "p", $"{serializedCounterStats}|{heartBeat}");
        if (reply.success == false)
            QVLogger.error("Stats", "Http Post Request for counter stats to Stats server failed");

        failures.Value = reply.success == true ? 0 : failures.Value + 1;
        return reply.success == true;
    }
}

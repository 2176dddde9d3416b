namespace QV;

/// <summary>
/// The row that ends every counter post. It numbers the posts of the run, so the server can tell what it missed.
/// </summary>
public static class HeartBeatStat
{
    static readonly PerRun<Tally> counterPosts = new(() => new Tally());
    static readonly PerRun<Tally> openPosts = new(() => new Tally());

    public static int heartBeatOpenSeqNo => openPosts.Value.Posts;

    public static int heartBeatCounterSeqNo => counterPosts.Value.Posts;

    public static int totalSessionOpenStatCount => openPosts.Value.Rows;

    public static int totalSessionCounterStatCount => counterPosts.Value.Rows;

    public static string GenerateHeartBeatStat(int lastHeartBeatStatCount, string kingdom)
    {
        var tally = (kingdom == "counter" ? counterPosts : openPosts).Value;
        lock (tally)
        {
            tally.Posts++;
            tally.Rows += lastHeartBeatStatCount;
            return StatsBase.JoinFields(
                "heartbeat", tally.Posts, kingdom, tally.Rows, lastHeartBeatStatCount, "Foreground", "", SdkWorkers.UnixSeconds,
                SessionFields());
        }
    }

    static string SessionFields()
    {
        if (StatsController.GetInstance() is { } stats)
        {
            return StatsBase.JoinFields(
                stats.GetCountry(), stats.GetCity(), stats.GetIsp(), stats.GetClientVersion(), stats.GetSessoinId());
        }

        QVLogger.error("Stats", "There is no statistics controller to describe the session");
        return "'','','','',''";
    }

    sealed class Tally
    {
        public int Posts;
        public int Rows;
    }
}

namespace QV;

public sealed class HttpOpenStatsUtil
{
    /// <summary>The form field, and the key under which an entry holds its row.</summary>
    public const string Field = "o";

    static readonly PerRun<int> failures = new(() => 0);

    /// <summary>Posts that failed since the last good one.</summary>
    public static int failedOpenRetry => failures.Value;

    /// <summary>Posts the text and the entries' rows; answers the rows to keep when that failed. Blocks; never throws.</summary>
    public List<string>? HttpPostOpenStats(string url, List<Dictionary<string, string>>? postValues, string serializedOpenStats)
    {
        var rows = postValues?.ConvertAll(entry => entry[Field]) ?? [];
        var text = serializedOpenStats + string.Concat(rows);
        if (text == "")
            return null;

        var reply = StatsReply.Post(url, Field, text);
        if (reply.success == true)
        {
            failures.Value = 0;
            return null;
        }

        failures.Value++;
        if (reply.success == false)
            QVLogger.error("Stats", "requestFailed for uploading stats");
        else
            QVLogger.error("Stats", "requestFailed for uploading open Stats " + reply.error);
        return rows;
    }
}

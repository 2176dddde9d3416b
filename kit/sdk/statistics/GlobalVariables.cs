namespace QV;

public static class GlobalVariables
{
    public const char STATS_FIELD_SEPARATOR = ',';
    public const char STATS_VALUE_SEPARATOR = ':';
    public const int STATS_COUNTER_COLUMN_LENGTH = 50;
    public const int MIN_QUEUE_SIZE_FOR_FLUSH_TO_FILE = 10;
    public const int MAX_STATS_IN_SESSION = 1_000_000;

    public static readonly char[] INVALID_STATS_CHARS = ['\n', '\r', '|', ',', '"'];

    static readonly PerRun<string> statsServerUrl = new(() => "");

    /// <summary>While it is empty no row is kept and nothing is posted.</summary>
    public static string STATS_SERVER_URL
    {
        get => statsServerUrl.Value;
        set => statsServerUrl.Value = value;
    }
}

/// <summary>Times counted from the start of 1970 in UTC.</summary>
public static class Utils
{
    /// <summary>Whole milliseconds.</summary>
    public static long GetEpochTime(DateTime dateTime)
    {
        // Only a local time is converted; an unspecified kind is counted as if it were UTC.
        var utc = dateTime.Kind == DateTimeKind.Local ? dateTime.ToUniversalTime() : dateTime;
        return (utc - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
    }

    public static long MillisecondsNow() => GetEpochTime(Clock.UtcNow);

    public static long SecondsNow() => MillisecondsNow() / 1000;

    /// <summary>
    /// Takes a moment, not a length; at that exact millisecond the answer is still false.
    /// </summary>
    public static bool HasTimeElasped(long millis) => MillisecondsNow() > millis;
}

using System.Globalization;

namespace QV;

/// <summary>
/// A session id begins with the last eight digits of its start in seconds since 1970, which wrap every three years.
/// </summary>
static class SessionStamp
{
    const long Cycle = 100_000_000;

    public static string NewSessionId() =>
        string.Create(CultureInfo.InvariantCulture, $"{SdkWorkers.UnixSeconds % Cycle:D8}_{Random.Shared.Next(10000, 99999)}");

    /// <summary>
    /// Seconds since the stamp; negative when it lies up to <paramref name="lead"/> ahead, after the clock was set back.
    /// </summary>
    public static long Age(long stamp, long lead)
    {
        var age = ((SdkWorkers.UnixSeconds - stamp) % Cycle + Cycle) % Cycle;
        return Cycle - age < Math.Min(lead, Cycle / 2) ? age - Cycle : age;
    }
}

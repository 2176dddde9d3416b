/*
 * Writes the table's trace to the log, with a tag for each kind of line. All methods but Shoot go
 * through Write, which drops the line while enable is false.
 */
namespace ThreeTwoFive;

/// <summary>The table's trace, which is silent until it is switched on.</summary>
public static class TTFConsole
{
    static readonly PerRun<bool> enabled = new(() => false);

    public static bool enable
    {
        get => enabled.Value;
        set => enabled.Value = value;
    }

    public static void Out(string message) => Write("LOG->", message);

    /// <summary>
    /// Out("ThreeTwoFivePlayer", "SetTrick", 0, 5) gives "TTFCon:Player SetTrick 0 5".
    /// </summary>
    public static void Out(string className, string message, params object[] details) =>
        Write($"TTFCon:{className.Replace("ThreeTwoFive", "")}", string.Join(' ', [message, .. details]));

    public static void Error(string message) => Write("ERROR->", message);

    public static void Special(string message) => Write("NOTED->", message);

    public static void Special01(string message) => Special(message);

    /// <summary>Writes also while the trace is off.</summary>
    public static void Shoot(string message) => Log.Info($"LOG-> {message}");

    /// <summary>
    /// The caller has built the message by now, so a silent trace still costs the formatting.
    /// </summary>
    static void Write(string tag, string message)
    {
        if (enable)
            Log.Info($"{tag} {message}");
    }
}

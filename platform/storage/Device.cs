using System.Reflection;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Tavo.Platform;

/// <summary>What the program knows of itself and of the machine it runs on.</summary>
public static partial class Device
{
    const string UniqueIdKey = "device_id";

    static readonly Lock gate = new();
    static bool? pretendedReachability;

    static Device() => DataFolder.Leaving += () => pretendedReachability = null;

    public static string Version { get; } =
        typeof(Device).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    public static string PackageId => AppSettings.Text("packageId", "app.tavo");

    /// <summary>A setting, because players run the same build as developers do.</summary>
    public static bool IsDevelopmentBuild => AppSettings.Flag("developmentBuild");

    public static string SystemName => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public static string SystemVersion => RuntimeInformation.OSDescription;

    public static string Model => $"{SystemName} {RuntimeInformation.OSArchitecture}";

    /// <summary>32 random hex digits, made once for each data folder. They say nothing about the hardware.</summary>
    public static string UniqueId
    {
        get
        {
            lock (gate)
            {
                if (!Preferences.HasKey(UniqueIdKey))
                    Preferences.SetString(UniqueIdKey, Guid.NewGuid().ToString("N"));
                return Preferences.GetString(UniqueIdKey);
            }
        }
    }

    /// <summary>Two capital letters such as "IN", from the settings or the user's locale; empty when neither tells.</summary>
    public static string Region => AppSettings.Text("region") is { Length: > 0 } region
        ? region
        : LocaleRegion().Match(Locale).Value;

    /// <summary>Whether any network is up. Setting it pretends so until the data folder changes.</summary>
    public static bool IsReachable
    {
        get => pretendedReachability ?? NetworkWatch.IsUp;
        set => pretendedReachability = value;
    }

    static string Locale => $"{Environment.GetEnvironmentVariable("LC_ALL")} {Environment.GetEnvironmentVariable("LANG")}";

    [GeneratedRegex(@"(?<=[a-z]_)[A-Z]{2}\b")]
    private static partial Regex LocaleRegion();
}

using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;

namespace Tavo.Platform;

/// <summary>
/// Addresses, keys and switches: the shipped data/settings.json, overlaid by a settings.json in the data folder.
/// Both are one flat object. An empty address means that its service stays quiet.
/// </summary>
public static class AppSettings
{
    const string ShippedPath = "data/settings.json";
    const string FileName = "settings.json";

    static ConcurrentDictionary<string, string>? loaded;

    static AppSettings() => DataFolder.Leaving += () => loaded = null;

    static ConcurrentDictionary<string, string> Values => LazyInitializer.EnsureInitialized(ref loaded, Load);

    public static string Text(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);

    public static bool Flag(string key, bool fallback = false) => bool.TryParse(Text(key), out var flag) ? flag : fallback;

    /// <summary>Overrides a setting until the data folder changes. Nothing is written.</summary>
    public static void Set(string key, object value) => Values[key] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    static ConcurrentDictionary<string, string> Load()
    {
        var values = new ConcurrentDictionary<string, string>();
        if (Assets.Exists(ShippedPath))
            Overlay(Records.FromAsset<Dictionary<string, JsonElement>>(ShippedPath));
        Overlay(Records.Load<Dictionary<string, JsonElement>>(FileName) ?? []);
        return values;

        void Overlay(Dictionary<string, JsonElement> settings)
        {
            foreach (var (key, value) in settings)
                values[key] = value.ToString();
        }
    }
}

using System.Text.Json;

namespace QV;

/// <summary>
/// The SDK's small persistent state: sections of text entries, saved whole after every change. Safe on any thread.
/// </summary>
public sealed class DiskCacheHandler
{
    public const string FileName = "QVSDKCache.txt";

    static readonly PerRun<DiskCacheHandler> instance = new(() => new DiskCacheHandler());

    readonly Lock gate = new();
    readonly Dictionary<string, Dictionary<string, string?>> configObj = [];

    DiskCacheHandler()
    {
        try
        {
            configObj = SdkJson.ReadSections(DataFolder.ReadText(FileName));
        }
        catch (JsonException error)
        {
            QVLogger.error(
                "DiskCacheHandler", new QVException("Unable to configure QVSDK. Error while reading cache file.", error));
            DataFolder.PutAside(FileName, "it is not the SDK's cache");
        }
    }

    public static DiskCacheHandler getInstance() => instance.Value;

    /// <exception cref="QVException">The entry was never stored.</exception>
    public string? Value(string section, string entry)
    {
        lock (gate)
        {
            if (!configObj.TryGetValue(section, out var entries))
                throw new QVException($"Key:{section} not found");
            return entries.TryGetValue(entry, out var found) ? found : throw new QVException($"Key:{entry} not found");
        }
    }

    /// <summary>A missing entry takes the given value, and is written with the next save.</summary>
    public string? Value(string section, string entry, string? value)
    {
        lock (gate)
        {
            configObj.TryAdd(section, []);
            configObj[section].TryAdd(entry, value);
            return configObj[section][entry];
        }
    }

    public void UpdateData(string key, string entryKey, string? value) => UpdateData(key, [(entryKey, value)]);

    /// <summary>Sets several entries with one save, so that the file never holds only some of them.</summary>
    public void UpdateData(string key, IEnumerable<(string Key, string? Value)> entries) => Change(() =>
    {
        configObj.TryAdd(key, []);
        foreach (var entry in entries)
            configObj[key][entry.Key] = entry.Value;
    });

    public void deleteSection(string key) => Change(() => configObj.Remove(key));

    public void deleteSectionEntry(string key, string entryKey) =>
        Change(() => configObj.GetValueOrDefault(key)?.Remove(entryKey));

    internal void SaveToFile()
    {
        lock (gate)
            DataFolder.WriteText(FileName, SdkJson.WriteIndented(configObj));
    }

    void Change(Action change)
    {
        lock (gate)
        {
            change();
            SaveToFile();
        }
    }
}

using System.Text.Json;

namespace QV;

/// <summary>
/// The SDK's configuration: sections of entries. It ships inside the program; a file of the same name in the
/// data folder takes its place, and that is also where changes are written.
/// </summary>
public sealed class ConfigFile
{
    public const string ResourceName = "qvsdk/qvsdkconfig/config.txt";

    static readonly PerRun<ConfigFile> instance = new(() => new ConfigFile());

    readonly Lock gate = new();
    readonly Dictionary<string, Dictionary<string, string?>> configObj;

    ConfigFile()
    {
        try
        {
            configObj = ReadCopy() ?? SdkJson.ReadSections(ReadShipped());
        }
        catch (JsonException error)
        {
            throw new Exception("Unable to configure QVSDK. Error while reading config file.", error);
        }
    }

    public static ConfigFile getInstance() => instance.Value;

    /// <summary>Throws when the section or the entry is missing.</summary>
    public string Value(string section, string entry)
    {
        lock (gate)
        {
            if (!configObj.TryGetValue(section, out var entries))
                throw new Exception($"Key {section} not found");
            return entries.TryGetValue(entry, out var found) ? found ?? "" : throw new Exception($"Key {entry} not found");
        }
    }

    /// <summary>A missing entry takes the given value from now on; a missing section still throws.</summary>
    public string Value(string section, string entry, string value)
    {
        lock (gate)
        {
            if (!configObj.TryGetValue(section, out var entries))
                throw new Exception($"Key {section} is not found");
            entries.TryAdd(entry, value);
            return entries[entry] ?? "";
        }
    }

    public void UpdateData(string key, string entryKey, string value)
    {
        lock (gate)
        {
            configObj.TryAdd(key, []);
            configObj[key][entryKey] = value;
            WriteBack();
        }
    }

    public void deleteSection(string key)
    {
        lock (gate)
        {
            configObj.Remove(key);
            WriteBack();
        }
    }

    void WriteBack() => DataFolder.WriteText(ResourceName, SdkJson.WriteIndented(configObj));

    static Dictionary<string, Dictionary<string, string?>>? ReadCopy()
    {
        try
        {
            if (DataFolder.ReadText(ResourceName) is not { } text)
                return null;
            return SdkJson.ReadSections(text) is { Count: > 0 } sections ? sections : throw new JsonException("It has no sections.");
        }
        catch (JsonException error)
        {
            DataFolder.PutAside(ResourceName, error.Message);
            return null;
        }
    }

    static string ReadShipped()
    {
        try
        {
            return Assets.Text("data/" + ResourceName);
        }
        catch (IOException error)
        {
            QVLogger.fatal("ConfigReader", "Unable to find/load config file as text asset");
            throw new QVException("At ConfigFile Unable to locate config file as test asset", error);
        }
    }
}

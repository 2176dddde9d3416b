using System.Text.Json;
using System.Text.Json.Nodes;

namespace QV;

/// <summary>
/// The configurations that the back end pushes with its replies, kept enciphered between runs. Safe on any thread.
/// </summary>
public sealed class QVServerConfigMgr
{
    public const string FileName = "QVSDKGameConfigs.txt";

    const string Module = "QVServerConfigMgr";

    static readonly PerRun<QVServerConfigMgr> instance = new(() => new QVServerConfigMgr());

    readonly Lock gate = new();
    readonly List<ConfigRegistryEntry> configRegistry = [];
    Dictionary<string, JsonNode?> configObj;

    QVServerConfigMgr()
    {
        Log.Info("inside QVServerConfigMgr constructor " + DataFolder.PathOf(FileName));
        configObj = DataFolder.ReadText(FileName) is { } text ? Parse(Decipher(text)) : [];
    }

    public static QVServerConfigMgr getInstance() => instance.Value;

    /// <summary>Only registered configurations are kept.</summary>
    /// <param name="config">The version that ships with the app; used until the back end pushes another.</param>
    public void registerConfigForVersionUpdateCheck(string key, int nativeVersion, object? config = null)
    {
        lock (gate)
        {
            configRegistry.Add(new ConfigRegistryEntry(key, nativeVersion));
            if (config != null)
                configObj.TryAdd(key, SdkJson.ToNode(config));
        }
    }

    public bool keyExists(string key)
    {
        lock (gate)
            return configObj.ContainsKey(key);
    }

    public TRecord? getConfig<TRecord>(string key)
    {
        lock (gate)
            return SdkJson.Read<TRecord>(configObj[key]);
    }

    public Dictionary<string, int> getCurrentConfigVersions()
    {
        var versions = new Dictionary<string, int>();
        lock (gate)
        {
            foreach (var entry in configRegistry)
                versions[entry.key] = VersionOf(entry);
        }
        return versions;
    }

    /// <exception cref="KeyNotFoundException">A registered configuration is neither pushed nor held; nothing changes.</exception>
    public void updateConfigs(JsonObject? configs)
    {
        lock (gate)
        {
            var merged = new Dictionary<string, JsonNode?>();
            foreach (var key in configRegistry.Select(entry => entry.key))
                merged[key] = configs?.ContainsKey(key) == true ? configs[key]?.DeepClone() : configObj[key];
            configObj = merged;
            saveConfigsToFile();
        }
    }

    int VersionOf(ConfigRegistryEntry entry)
    {
        if (SdkJson.TryRead<ServerConfig>(configObj.GetValueOrDefault(entry.key)?.ToJsonString()) is { } stored)
            return stored.version;

        QVLogger.info(
            "ServerConfigManager",
            $"{entry.key} : config not found in server updated configs : falling back to native version : {entry.nativeVersion}");
        return entry.nativeVersion;
    }

    void saveConfigsToFile()
    {
        try
        {
            if (!DataFolder.WriteText(FileName, QVSecurity.GetInstance().EncryptForGame(SdkJson.Write(configObj))))
                throw new IOException($"Cannot write {FileName}");
        }
        catch (Exception error)
        {
            Services.Analytics.AddCrashLogLine("Something wrong happened while encrypting");
            Services.Analytics.AddCrashLogLine(error.ToString());
        }
    }

    /// <summary>A text that does not decipher may be plain JSON.</summary>
    static string Decipher(string text)
    {
        try
        {
            return QVSecurity.GetInstance().DecryptForGame(text);
        }
        catch (Exception error) when (StringCipher.IsFailure(error))
        {
            QVLogger.error(Module, "Failed to decrypt " + error.Message);
            QVLogger.error(Module, $"Failed to decrypt text\n{text.Length} characters");
            return text;
        }
    }

    static Dictionary<string, JsonNode?> Parse(string json)
    {
        try
        {
            return SdkJson.Read<Dictionary<string, JsonNode?>>(json) ?? [];
        }
        catch (JsonException)
        {
            // The next login brings the configurations back.
            DataFolder.PutAside(FileName, "it is not a configuration store");
            return [];
        }
    }
}

/// <param name="nativeVersion">The version of the configuration that ships with the app.</param>
public sealed record ConfigRegistryEntry(string key, int nativeVersion);

/// <summary>What every pushed configuration has.</summary>
public class ServerConfig
{
    public int version;
}

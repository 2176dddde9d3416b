namespace Tavo.Platform;

public interface IRemoteSettings
{
    string GetString(string key, string fallback);
}

/// <summary>Answers from the app's settings: the key "game_version" is the setting "remote.game_version".</summary>
public sealed class LocalRemoteSettings : IRemoteSettings
{
    public string GetString(string key, string fallback) =>
        AppSettings.Text("remote." + key) is { Length: > 0 } value ? value : fallback;
}

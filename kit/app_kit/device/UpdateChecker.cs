using System.Globalization;

/// <summary>When it starts, compares the app's version with the latest one that the remote settings name.</summary>
public sealed class UpdateChecker : Component
{
    /// <summary>Raised with the update message when a newer version exists.</summary>
    public static event Action<string>? OnNewUpdateAvaiable;

    /// <summary>Compares dot-separated numbers; pieces beyond the remote version's length are not looked at.</summary>
    public static bool IsNewer(string remoteVersion, string ownVersion)
    {
        if (Parse(remoteVersion) is not { } remote || Parse(ownVersion) is not { } own)
        {
            Log.Error("Version code parsing error!");
            return false;
        }
        return remote.Select((piece, index) => piece.CompareTo(own.ElementAtOrDefault(index))).FirstOrDefault(order => order != 0) > 0;
    }

    protected override void OnStarted()
    {
        string remoteVersion = Services.RemoteSettings.GetString("game_version", Device.Version);
        bool isNewer = IsNewer(remoteVersion, Device.Version);
        Log.Info($"NewVersionAvail {isNewer} , current version: {Device.Version}, remote vesrion: {remoteVersion}");
        if (isNewer)
            OnNewUpdateAvaiable?.Invoke(Services.RemoteSettings.GetString("update_message", Device.Version));
    }

    static List<int>? Parse(string version)
    {
        List<int> pieces = [];
        foreach (string text in version.Split('.'))
        {
            if (!int.TryParse(text, CultureInfo.InvariantCulture, out int piece))
                return null;
            pieces.Add(piece);
        }
        return pieces;
    }
}

namespace QV;

// Who is counting: the facts about player, device and session that go into rows and batch prefixes.
public sealed partial class StatsController
{
    volatile string? pid;
    string? country = "";
    string duid = "";
    string sessionId = "";
    string clientVersion = "";
    string osVersion = "";
    string model = "";
    string os = "";
    string carrirer = "";
    string locale = "";
    string language = "";
    string city = "";
    string isp = "";
    string networkState = "";

    /// <summary>Posts what is pending under the id held so far, on a worker, and goes on under the new one.</summary>
    public void setPid(string? pid)
    {
        if (HasServer && !string.IsNullOrEmpty(this.pid) && MayFlush())
        {
            var prefix = GetStaticStatsPrefix();
            var pending = FinishedFileGroups();
            workers.Start(() => PostQueues(prefix, pending, waitForTurn: true));
        }
        this.pid = pid;
    }

    public string? GetPid() => pid;

    /// <summary>What every batch begins with.</summary>
    public string GetStaticStatsPrefix() => $"{pid},{os}";

    public void SetServerUrl(string url) => GlobalVariables.STATS_SERVER_URL = Forward("UpdateServerUrl", url);

    public void SetCountry(string? value) => country = value;

    public string? GetCountry() => country;

    public void SetSessoinId(string value) => sessionId = Forward("UpdateSessionId", value);

    public string GetSessoinId() => sessionId;

    public void setDuid(string value) => duid = Forward("UpdateDuid", value);

    public string GetDuid() => duid;

    public void SetClientVersion(string value) => clientVersion = Forward("UpdateClientVersion", value);

    public string GetClientVersion() => clientVersion;

    public void SetOsVersion(string value) => osVersion = Forward("UpdateOsVersion", SanitizeStatVal(value));

    public string GetOsVersion() => osVersion;

    public void SetModel(string value) => model = Forward("UpdateModel", SanitizeStatVal(value));

    public string GetModel() => model;

    public void SetOs(string value) => os = Forward("UpdateOs", SanitizeStatVal(value));

    public string GetOs() => os;

    public void SetCarrier(string value) => carrirer = Forward("UpdateCarrier", SanitizeStatVal(value));

    public string GetCarrier() => carrirer;

    public void SetLocale(string value) => locale = Forward("UpdateLocale", SanitizeStatVal(value));

    public string GetLocale() => locale;

    public void SetLanguage(string value) => language = Forward("UpdateLanguage", SanitizeStatVal(value));

    public string GetLanguage() => language;

    public void SetCity(string value) => city = Forward("UpdateCity", SanitizeStatVal(value));

    public string GetCity() => city;

    public void SetIsp(string value) => isp = Forward("UpdateIsp", SanitizeStatVal(value));

    public string GetIsp() => isp;

    public void SetNetworkState(string value) => networkState = Forward("UpdateNetworkState", value);

    public string GetNetworkState() => networkState;

    public static void updateJarVariables(string javaClassPath, string variable, string value) =>
        CallUploader(javaClassPath, variable, value);

    public static void updateJarVariablesWithContext(string javaClassPath, string variable, string value) =>
        CallUploader(javaClassPath, variable, Services.Bridge.ApplicationContext, value);

    /// <summary>Tells the background uploader of a new value, and answers that value.</summary>
    static string Forward(string operation, string value)
    {
        updateJarVariables(QVSDK.UploaderClass, operation, value);
        return value;
    }

    static void CallUploader(string javaClassPath, string operation, params object[] arguments)
    {
        try
        {
            Services.Bridge.CallStatic(javaClassPath, operation, arguments);
        }
        catch (Exception error)
        {
            QVLogger.error(Module, $"Unable to update stats {operation}: {error}");
        }
    }
}

/// <summary>The SDK's player id and a device id, kept in the preferences. Main thread only.</summary>
public static class OrinCache
{
    const string PidKey = "qv:t:user_configuration_pid";
    const string DuidKey = "qv:t:secure_unique_device_id";

    static string? pid;

    static OrinCache() => Engine.Stopped += () => (pid, Duid, Inited) = (null, null, false);

    public static bool Inited { get; private set; }

    public static string? Pid
    {
        get => pid;
        set
        {
            if (pid == value)
                return;
            pid = value;
            CacheWriter.Instance.SaveStringToCache(PidKey, value ?? "");
        }
    }

    /// <summary>Setting it writes nothing.</summary>
    public static string? Duid { get; set; }

    public static void Init()
    {
        if (Inited)
            return;

        Services.Analytics.AddCrashLogLine("TAVO Cache Init enter");
        pid = CacheWriter.Instance.GetStringFromCache(PidKey, "");
        Duid = CacheWriter.Instance.GetStringFromCache(DuidKey, "");
        if (string.IsNullOrWhiteSpace(Duid))
            Duid = GenerateDuid();
        Inited = true;
    }

    /// <summary>Only a phone has this id; the platform's own is never blank.</summary>
    public static string GenerateDuid() => OperatingSystem.IsAndroid() ? Device.UniqueId : "";
}

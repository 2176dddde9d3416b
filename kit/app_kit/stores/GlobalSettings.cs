/*
 * Keeps the sound, effects and vibration switches in one shared record, loaded through
 * PlayerSettings on first use, or created with all three on. A toggle flips a field of that
 * record, then saves it and tells the listener. Code that writes a field directly must call
 * saveGlobalSettings itself, or the change is neither stored nor announced.
 */
using TavoKit.Analytics;
using VELTO_KIT;

public sealed class GlobalSettingsData
{
    /// <summary>The sound switch: nothing plays while it is off.</summary>
    public bool MusicOn;
    public bool SFXOn;
    public bool VibrationOn;
}

/// <summary>The player's app-wide switches. There is one record for the run, changed in place, so it may be kept.</summary>
public sealed class GlobalSettings
{
    public const string GLOBAL_SETTINGS_DANA_NAME = "GlobalSettingsData";

    static readonly PerRun<GlobalSettings> _instance = new(() => new GlobalSettings());

    public readonly GlobalSettingsData globalSettingsData;

    /// <summary>Called after every save.</summary>
    public Action<GlobalSettingsData>? OnGlobalSettingsDataUpdate;

    GlobalSettings()
    {
        var stored = PlayerSettings.Load<GlobalSettingsData>(GLOBAL_SETTINGS_DANA_NAME);
        globalSettingsData = stored ?? new GlobalSettingsData { MusicOn = true, SFXOn = true, VibrationOn = true };
        // Stores the defaults at once when nothing was loaded. The callback is still null here, so
        // this first save reaches no listener.
        if (stored == null)
            saveGlobalSettings();
    }

    public static GlobalSettings instance => _instance.Value;

    public GlobalSettingsData globalSettingsDataObject => globalSettingsData;

    public void saveGlobalSettings()
    {
        PlayerSettings.Save(GLOBAL_SETTINGS_DANA_NAME, globalSettingsData);
        OnGlobalSettingsDataUpdate?.Invoke(globalSettingsData);
    }

    public void ToggleMusic() => Toggle(ref globalSettingsData.MusicOn, countAs: "sound");

    public void ToggleVibration() => Toggle(ref globalSettingsData.VibrationOn, countAs: "vibration");

    public void ToggleSFX() => Toggle(ref globalSettingsData.SFXOn, countAs: null);

    /// <summary>
    /// The ref points at the field inside the shared record, so whoever holds the record sees the
    /// flip. A null countAs leaves the switch out of the statistics.
    /// </summary>
    void Toggle(ref bool isOn, string? countAs)
    {
        isOn = !isOn;
        if (countAs != null)
            ButtonStats.Count(countAs, classs: isOn ? "on" : "off");
        saveGlobalSettings();
    }
}

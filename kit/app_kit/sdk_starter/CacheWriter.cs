/// <summary>The preferences, flushed at every write and with booleans.</summary>
public sealed class CacheWriter
{
    /// <summary>
    /// Keeps a boolean apart from a number of the same name: saving "sound" as true writes 1 under
    /// "sound_boolean". Changing the suffix would orphan the values already stored.
    /// </summary>
    public const string BoolModifier = "_boolean";

    public static CacheWriter Instance { get; } = new();

    public void SaveBoolToCache(string keyname, bool value) => SaveIntToCache(keyname + BoolModifier, value ? 1 : 0);

    /// <summary>
    /// The default travels as 1 or 0 too, and any stored number other than 1 reads as false.
    /// </summary>
    public bool GetBoolFromCache(string keyname, bool defaultValue) =>
        GetIntFromCache(keyname + BoolModifier, defaultValue ? 1 : 0) == 1;

    public void SaveIntToCache(string keyname, int value)
    {
        Preferences.SetInt(keyname, value);
        Preferences.Save();
    }

    public int GetIntFromCache(string keyname, int defaultValue) => Preferences.GetInt(keyname, defaultValue);

    public void SaveFloatToCache(string keyname, float value)
    {
        Preferences.SetFloat(keyname, value);
        Preferences.Save();
    }

    public float GetFloatFromCache(string keyname) => Preferences.GetFloat(keyname);

    public void SaveStringToCache(string keyname, string value)
    {
        Preferences.SetString(keyname, value);
        Preferences.Save();
    }

    public string GetStringFromCache(string keyname, string defaultValue) => Preferences.GetString(keyname, defaultValue);

    /// <summary>
    /// Looks for the name exactly as given, so a boolean is found only when BoolModifier is
    /// appended.
    /// </summary>
    public bool HasKeyInCache(string keyname) => Preferences.HasKey(keyname);
}

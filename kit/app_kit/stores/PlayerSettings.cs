namespace VELTO_KIT;

/// <summary>Keeps one plain record for each key, as a JSON file in the data folder.</summary>
public static class PlayerSettings
{
    public static bool HasKey(string _key) => DataFolder.Exists(FileOf(_key));

    /// <summary>The stored record, or the type's default when there is none. A damaged file is put aside.</summary>
    public static T? Load<T>(string _key)
    {
        if (DataFolder.ReadText(FileOf(_key)) is not { } json)
            return default;
        if (Records.TryFromJson<T>(json, out var record))
            return record;

        DataFolder.PutAside(FileOf(_key), $"it holds no {typeof(T).Name}");
        return default;
    }

    /// <summary>Does not wait for the disk. When that refuses, the older record is still there.</summary>
    public static void Save<T>(string _key, T _gameSettinsData) => Records.SaveBehind(FileOf(_key), _gameSettinsData);

    static string FileOf(string key) => key + ".settings";
}

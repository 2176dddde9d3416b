/*
 * Keeps settings, progress and coins as single values in Preferences, and the level layout and the
 * shop as two records in files of their own. The getters for level and coins clamp what they read,
 * while the setters store what they are given. Each record has an IsSound test that is handed to
 * the loader, and a null from loading means there is nothing to use, so callers need a fallback.
 * Yes-or-no values go through Flag and SetFlag, which store them as 1 and 0.
 */
using System.Globalization;

namespace Huntsman2D;

/// <summary>All that Huntsman keeps between runs.</summary>
static class SaveLoad
{
    public const string isReplayingKey = "Huntsman_IsReplaying", levelCountKey = "Huntsman_LevelCount", isFirstKey = "Huntsman_IsFirst";
    public const string buildVersionKey = "Huntsman_buildVersion", lastPlayedLevelIndexKey = "Huntsman_lastPlayedLevel";
    public const string coinAmountKey = "Huntsman_coinAmount";
    public const string musicKey = "Huntsman_music", sfxKey = "Huntsman_sfx", vibrationKey = "Huntsman_vibration";
    public const string gameplaySaveFilePath = "Huntsman2d.data", shopDataSaveFilePath = "Huntsman2d_ShopData.data";

    /// <summary>
    /// Upper bound for the level and the coins, applied on reading: a stored 2,000,000 comes back
    /// as 999,999.
    /// </summary>
    const int Highest = 999_999;

    /// <summary>The version is read as one number, so "1.0.0" counts as 0.</summary>
    public static bool CheckIfNewUpdateInstalled(string version)
    {
        // The invariant culture makes the dot the decimal sign on every device, so "1.2" reads as
        // 1.2 under a comma locale too.
        if (!float.TryParse(version, NumberStyles.Float, CultureInfo.InvariantCulture, out float build))
            build = 0;
        // HasKey tells a first run from a stored 0. Only equality counts, so going back to an
        // older version also passes as an update.
        if (Preferences.HasKey(buildVersionKey) && Preferences.GetFloat(buildVersionKey) == build)
            return false;

        Preferences.SetFloat(buildVersionKey, build);
        // Brings the lesson back after each change of version.
        SetIsFirst(true);
        return true;
    }

    /// <summary>Whether the lesson is still to come; the key holds the opposite.</summary>
    public static bool IsFirst() => !Flag(isFirstKey, false);

    /// <summary>
    /// SetIsFirst(false) writes 1. A missing key reads as "not yet taught", so deleting the key is
    /// enough to bring the lesson back.
    /// </summary>
    public static void SetIsFirst(bool state) => SetFlag(isFirstKey, !state);

    /// <summary>
    /// A missing key gives level 1, and a stored 0 or less is raised to 1.
    /// </summary>
    public static int GetCurrentLevelIndex() => Math.Clamp(Preferences.GetInt(levelCountKey, 1), 1, Highest);

    public static void SetLevelIndex(int i) => Preferences.SetInt(levelCountKey, i);

    public static int GetLastPlayedLevelIndex() => Preferences.GetInt(lastPlayedLevelIndexKey);

    public static void SetLastPlayedLevelIndex(int index) => Preferences.SetInt(lastPlayedLevelIndexKey, index);

    public static bool IsReplaying() => Flag(isReplayingKey, false);

    public static void SetIsReplaying(bool i) => SetFlag(isReplayingKey, i);

    public static int GetCoinAmount() => Math.Clamp(Preferences.GetInt(coinAmountKey), 0, Highest);

    public static void SetCoinAmount(int value) => Preferences.SetInt(coinAmountKey, value);

    public static bool GetMusicState() => Flag(musicKey, true);

    public static bool GetSFXState() => Flag(sfxKey, true);

    public static bool GetVibrationState() => Flag(vibrationKey, true);

    /// <summary>
    /// Sets the switch to the given state rather than flipping it.
    /// </summary>
    public static void ToggleMusic(bool state) => SetFlag(musicKey, state);

    public static void ToggleSFX(bool state) => SetFlag(sfxKey, state);

    public static void ToggleVibration(bool state) => SetFlag(vibrationKey, state);

    /// <summary>
    /// Hands back the same object it was given, so a caller can save and go on using it in one
    /// expression.
    /// </summary>
    public static GameData SaveCurrentLevel(GameData layout)
    {
        Records.SaveBehind(gameplaySaveFilePath, layout);
        return layout;
    }

    public static GameData? LoadSavedLevel()
    {
        // IsSound compares the indices with the present prop tables, so a layout naming a template
        // that no longer exists fails the test.
        var layout = Records.Load<GameData>(gameplaySaveFilePath, layout => layout.IsSound());
        if (layout == null)
            Log.Warning("Save file not found in ");
        return layout;
    }

    /// <summary>
    /// bodyData is written along with the rest, but ShopData.Load takes back only the selected body
    /// and the unlocked list.
    /// </summary>
    public static void SaveShopData(int currentSelectedBody, ShopData.BodyData[] bodyData, List<int> unlockedIndices) => Records.SaveBehind(
        shopDataSaveFilePath,
        new ShopSaveData { currentSelectedBody = currentSelectedBody, bodyData = bodyData, unlockedIndices = unlockedIndices });

    public static ShopSaveData? LoadShopData()
    {
        var shop = Records.Load<ShopSaveData>(shopDataSaveFilePath, shop => shop.IsSound());
        if (shop == null)
            Log.Info("Shop save file not found in ");
        return shop;
    }

    /// <summary>The build's version and the three switches stay.</summary>
    public static void DeleteAllSavedData()
    {
        foreach (string key in new[] { isReplayingKey, levelCountKey, isFirstKey, lastPlayedLevelIndexKey, coinAmountKey })
            Preferences.DeleteKey(key);
        DataFolder.Delete(shopDataSaveFilePath);
        DataFolder.Delete(gameplaySaveFilePath);
    }

    /// <summary>
    /// The fallback counts only while the key is missing; afterwards any number but 0 is true.
    /// </summary>
    static bool Flag(string key, bool fallback) => Preferences.GetInt(key, fallback ? 1 : 0) != 0;

    static void SetFlag(string key, bool state) => Preferences.SetInt(key, state ? 1 : 0);

    /// <summary>The layout of a generated level. The two lists hold the templates of its obstacles, in the order of their points.</summary>
    public sealed class GameData
    {
        public List<Spawnable> spawnables = [];
        public int groundSpriteIndex;
        public List<int> objSmall = [], objBig = [];

        /// <summary>
        /// Keeps the order of spawnables, on which the pairing in Obstacles rests.
        /// </summary>
        public List<Vector2> PlacesOf(SpawnType type) =>
            [.. spawnables.Where(point => point.Type == type).Select(point => MathHelpers.RoundTransform(point.Point))];

        /// <summary>
        /// The first entry of objSmall belongs to the first OBSTACLE point, and so on. Zip stops at
        /// the shorter side, so unequal counts would drop obstacles silently; IsSound demands equal
        /// ones.
        /// </summary>
        public IEnumerable<(Prop Template, Vector2 Place)> Obstacles() =>
        [
            .. objSmall.Select(index => PropsData.obstacle_SmallPrefabs[index]).Zip(PlacesOf(SpawnType.OBSTACLE)),
            .. objBig.Select(index => PropsData.obstacle_BigPrefabs[index]).Zip(PlacesOf(SpawnType.OBSTACLE_BIG)),
        ];

        /// <summary>
        /// One finite length vouches for both coordinates. The cast to uint turns -1 into
        /// 4,294,967,295, so a single comparison rejects negative indices as well as those past the
        /// end.
        /// </summary>
        public bool IsSound() =>
            spawnables.TrueForAll(point => Enum.IsDefined(point.Type) && float.IsFinite(point.Point.Length()))
            && (uint)groundSpriteIndex < PropsData.groundSprites.Length
            && Names(objSmall, SpawnType.OBSTACLE, PropsData.obstacle_SmallPrefabs)
            && Names(objBig, SpawnType.OBSTACLE_BIG, PropsData.obstacle_BigPrefabs);

        bool Names(List<int> indices, SpawnType type, Prop[] templates) =>
            indices.Count == PlacesOf(type).Count && indices.TrueForAll(index => (uint)index < templates.Length);
    }

    public sealed class ShopSaveData
    {
        public int currentSelectedBody;
        public ShopData.BodyData[] bodyData = [];
        public List<int> unlockedIndices = [];

        /// <summary>
        /// The first body must lead the list, which also rules out an empty one. With [0, 2] a
        /// selection of 2 passes and 1 fails; [2, 0] and [0, 2, 2] fail whatever is selected.
        /// </summary>
        public bool IsSound() =>
            unlockedIndices is [0, ..]
            && unlockedIndices.TrueForAll(index => (uint)index < ShopData.bodyReferences.Length)
            && unlockedIndices.Distinct().Count() == unlockedIndices.Count
            && unlockedIndices.Contains(currentSelectedBody);
    }
}

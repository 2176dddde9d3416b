/*
 * Keeps the player's progress in two stores. Single numbers such as boosters, stars, scores and
 * the furthest level go to Preferences, while statistics, met bubble kinds and generated levels go
 * through Records into files named after a per-device id. A record is taken only if it passes its
 * IsSound check; otherwise a default or a new level is saved in its place. OnStarted clears the
 * boosters and loads the met kinds, and BubbleUIManager asks for the unlocked count and the
 * statistics when its scene starts. Booster and unlock counts are also mirrored in the shared
 * Database, so both copies have to be written together.
 */
using System.Text.RegularExpressions;

namespace BubbleShooter;

/// <summary>All that the game remembers on the device. Levels are numbered from 1 for stars and scores, and from 0 elsewhere.</summary>
sealed partial class OfflineDataHandler : Singleton<OfflineDataHandler>
{
    const string IdKey = "UniqueID", UnlockedKey = "UnlockLevelCount", BombKey = "Bomb", FireKey = "Fire";

    /// <summary>
    /// Empty until LoadSpecialBubble has either replaced it with the stored record or entered the
    /// normal kind.
    /// </summary>
    SpecialBubble known = new();

    /// <summary>The shots that the level began with.</summary>
    public int _thisLevelShootBubbleCount;

    public static OfflineDataHandler init => Instance!;

    /// <summary>One past the last level once that is won.</summary>
    public static int FurthestLevel => Math.Clamp(Preferences.GetInt(Database.LevelKey), 0, BubbleMapManager.NumberOfLevels);

    /// <summary>
    /// Holds defaults until LoadUserInfo finds a sound record, so it should be loaded before
    /// anything saves it or generates a level from it.
    /// </summary>
    public UserInfo Statistics { get; private set; } = new();

    static Database State => Database.Shared;

    static string SpecialBubbleFile => $"{GenerateUniqueUID()}_SpecialBubble.sav";

    static string UserInfoFile => $"{GenerateUniqueUID()}UserInfo.sav";

    /// <summary>Every file name begins with it, so a stored text of another form is replaced.</summary>
    public static string GenerateUniqueUID()
    {
        // Two draws such as 3500 and 9999 make the eight digits that IdForm asks for. A new id
        // changes all file names, so records saved under the old one are no longer found.
        if (!IdForm().IsMatch(Preferences.GetString(IdKey)))
            Preferences.SetString(IdKey, $"TAVO_BubbleShooter_{Chance.Range(3500, 10000)}{Chance.Range(3500, 10000)}");
        return Preferences.GetString(IdKey);
    }

    /// <summary>Notes the first kind that the player has not met. True if there is one to announce.</summary>
    public bool CheckForNewSpecialBubble(IEnumerable<int> specialBubbles)
    {
        // Except keeps the order of the level's kinds. With 0 and 2 known, a level holding 2, 5
        // and 7 yields 5, and 7 is left for a later call.
        if (specialBubbles.Except(known._currentSpecialBubble).ToList() is not [var number, ..])
            return false;

        // The kind counts as met from here on, before its announcement has been shown.
        SaveSpecialBubble(number);
        State.newSpecialBubbleIndexValue = number;
        return true;
    }

    public void LoadUserInfo()
    {
        // When the record is absent or unsound, the current statistics are written out, so the
        // next load finds a file.
        if (Records.Load<UserInfo>(UserInfoFile, record => record.IsSound()) is { } stored)
            Statistics = stored;
        else
            SaveUserInfo();
    }

    public void SaveUserInfo() => Records.SaveBehind(UserInfoFile, Statistics);

    /// <param name="value">The shots that a won level has left.</param>
    public void SetAvarageUsedBubble(int value) => Statistics.NoteShotsUsed(_thisLevelShootBubbleCount - value);

    /// <summary>A level is generated once, and from then on the same.</summary>
    public LevelData LoadProceduralLevelData(int index, PG_Values values) =>
        Records.Load<LevelInfo>(LevelFile(index), record => record.IsSound()) is { } stored
            ? CastLevelInfoToLevelData(stored)
            : GenerateLevel(index, values);

    public LevelData GenerateLevel(int index, PG_Values values)
    {
        // The result depends on the statistics of this moment and on chance, so it can't be made
        // again. Saving it is what keeps the level the same on later visits.
        var level = GridCreator.CreateNewPGLevel(values, Statistics, Chance.Source);
        SaveGeneratedLevelData(level, index);
        return level;
    }

    public int GetBombCount() => Preferences.GetInt(BombKey);

    public int GetFireCount() => Preferences.GetInt(FireKey);

    /// <summary>
    /// The new count is built from the stored value, not from the one in State, and then written to
    /// both. With 2 stored, false leaves 1 in each.
    /// </summary>
    public void SetBombCount(bool _isAdded) => Preferences.SetInt(BombKey, State._bombCount = GetBombCount() + (_isAdded ? 1 : -1));

    public void SetFireCount(bool _isAdded) => Preferences.SetInt(FireKey, State._fireBallCount = GetFireCount() + (_isAdded ? 1 : -1));

    /// <summary>Boosters last only for the level in which they were earned.</summary>
    public void ResetBombFireBallCount()
    {
        Preferences.SetInt(FireKey, State._fireBallCount = 0);
        Preferences.SetInt(BombKey, State._bombCount = 0);
    }

    /// <summary>
    /// FurthestLevel may be one past the last level. With 100 levels all won it is 100, and the cap
    /// brings the unlocked index back to 99, the last that exists.
    /// </summary>
    public void UnlockedLevelDataStore() =>
        State._unlockedLevelCount = Math.Min(Math.Max(Preferences.GetInt(UnlockedKey), FurthestLevel), BubbleMapManager.NumberOfLevels - 1);

    public void SetUnlockedLevelCountvalue() => Preferences.SetInt(UnlockedKey, State._unlockedLevelCount);

    /// <summary>The furthest level only ever moves on.</summary>
    public void ReachLevel(int index)
    {
        // The default of -1 lets level 0 be written when nothing is stored yet.
        if (Preferences.GetInt(Database.LevelKey, -1) < index)
            Preferences.SetInt(Database.LevelKey, index);
    }

    /// <summary>Keeps the best stars and score of a level, and opens the next.</summary>
    public void KeepWin(int index, int stars, int score)
    {
        // The index counts from 0 here. Winning index 4 stores stars and score under number 5, and
        // makes index 5 the furthest level.
        SetLevelStarData(index + 1, stars);
        SetLevelScoreData(index + 1, score);
        ReachLevel(index + 1);
        // Only a win at or beyond the unlocked level opens another. Winning index 2 again with 5
        // unlocked changes nothing, and the last level has none after it to open.
        if (index >= State._unlockedLevelCount && State._unlockedLevelCount + 1 < BubbleMapManager.NumberOfLevels)
        {
            State._unlockedLevelCount++;
            SetUnlockedLevelCountvalue();
        }
    }

    public static (List<string> Stars, List<string> HighScores) ListLevelKeys(int levelCount) =>
        ([.. Enumerable.Range(0, levelCount).Select(StarKey)], [.. Enumerable.Range(0, levelCount).Select(ScoreKey)]);

    /// <summary>
    /// The clamp keeps a damaged stored value from asking for more than three stars or fewer than
    /// none.
    /// </summary>
    public int GetLevelStarData(int LevelIndex) => Math.Clamp(Preferences.GetInt(StarKey(LevelIndex)), 0, 3);

    public int GetLevelScoreData(int LevelIndex) => Preferences.GetInt(ScoreKey(LevelIndex));

    public void SetLevelStarData(int LevelIndex, int starCount) => KeepBest(StarKey(LevelIndex), starCount);

    public void SetLevelScoreData(int LevelIndex, int HighScore) => KeepBest(ScoreKey(LevelIndex), HighScore);

    public void SetAudioToggleValue(bool value) => Preferences.SetInt("IsSoundOn", value ? 1 : 0);

    protected override void OnStarted()
    {
        ResetBombFireBallCount();
        LoadSpecialBubble();
    }

    static string StarKey(int number) => $"Level{number}Star";

    static string ScoreKey(int number) => $"Level{number}HighScore";

    static string LevelFile(int index) => $"{GenerateUniqueUID()}Level{index}.sav";

    /// <summary>
    /// A worse result on a replay leaves the stored value as it was.
    /// </summary>
    static void KeepBest(string key, int value) => Preferences.SetInt(key, Math.Max(Preferences.GetInt(key), value));

    /// <summary>
    /// CastLevelInfoToLevelData is the mirror of this mapping. A field added to one has to be added
    /// to the other, or it is lost when the level is loaded again.
    /// </summary>
    static void SaveGeneratedLevelData(LevelData levelData, int levelIndex) => Records.SaveBehind(LevelFile(levelIndex), new LevelInfo
    {
        bubbleColors = levelData.colors,
        bubbleType = levelData.types,
        counterBubbleNumber = levelData.counterBubbleCount,
        shoot_bubble_number = levelData.totalBubblesToShoot,
        max_point_for_this_level = levelData.maxPointsForLevelCompletion,
        score_for_stars = levelData.scoreToStarValues,
    });

    static LevelData CastLevelInfoToLevelData(LevelInfo levelInfo) => new()
    {
        colors = levelInfo.bubbleColors,
        types = levelInfo.bubbleType,
        counterBubbleCount = levelInfo.counterBubbleNumber,
        totalBubblesToShoot = levelInfo.shoot_bubble_number,
        maxPointsForLevelCompletion = levelInfo.max_point_for_this_level,
        scoreToStarValues = levelInfo.score_for_stars,
    };

    /// <summary>
    /// The anchors \A and \z demand the whole text, without even a trailing line break, and [0-9]
    /// admits plain digits only. The id goes into file names, so nothing else may slip in.
    /// </summary>
    [GeneratedRegex(@"\ATAVO_BubbleShooter_[0-9]{8}\z")]
    private static partial Regex IdForm();

    void LoadSpecialBubble()
    {
        if (Records.Load<SpecialBubble>(SpecialBubbleFile, record => record.IsSound()) is { } stored)
            known = stored;
        else
            SaveSpecialBubble(SpecialBubble.NumberOf(BubbleType.NORMAL));
    }

    void SaveSpecialBubble(int specialBubbleNumber)
    {
        // The set in memory is changed first and then saved whole, so the file holds all kinds met
        // so far.
        known._currentSpecialBubble.Add(specialBubbleNumber);
        Records.SaveBehind(SpecialBubbleFile, known);
    }
}

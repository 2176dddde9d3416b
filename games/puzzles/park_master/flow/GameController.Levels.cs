/*
 * Keeps the number of the level due in the preferences and builds that level when the scene
 * starts. InitLevel reads and clamps the number, clears the containers, has LevelEditor fill them,
 * and then counts the cars that must park. Changing level means storing another number and
 * reloading the scene, so LoadNextLevel and OpenLevel build nothing themselves. A win stores the
 * next number early, while m_CurrentLevel stays with the level on the lot.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Utility;

namespace ParkMaster;

// Which level is due, building it, and the ways to another.
sealed partial class GameController : ILevelled
{
    const string LevelKey = "ParkMasterm_CurrentLevel";

    public IReadOnlyList<ParkMasterLevelData> allLevelDatas = [];
    public int virtualLevelNum = 300;
    public LotLight? directinalLight;
    public Node3? backgroundSprite;
    public IReadOnlyList<Solid[]> allBgs = [];

    public Func<Node3> BasePrefabs = () => new Lot(), WallPrefabs = () => new Wall();
    public Func<Coin> CoinPrefabs = () => new();
    public Func<CarPack> CarPrefabs = () => new();
    public Func<Box> BoxPrefabs = () => new();
    public Func<RoadBlockerTrigger> TriggerPrefabs = () => new();
    public Func<Blocker> BlockerPrefabs = () => new();

    public int m_CurrentLevel;
    public bool checkLvlAvil;

    /// <summary>Counts from 0.</summary>
    public int CurrentLevel
    {
        // Reading also overwrites m_CurrentLevel with the stored number. After KeepWin that is
        // already the next level, so code that means the level on the lot must use the field.
        get => m_CurrentLevel = Preferences.GetInt(LevelKey, 0);
        set
        {
            Preferences.SetInt(LevelKey, m_CurrentLevel = Math.Clamp(value, 0, maxLevel));
            screens.levelText.Text = $"Level {m_CurrentLevel + 1}";
        }
    }

    /// <summary>What stands on the lot.</summary>
    public ParkMasterLevelData Level { get; private set; } = new();

    /// <summary>After the level on the lot. The last is followed by the first.</summary>
    int NextLevel => m_CurrentLevel < maxLevel ? m_CurrentLevel + 1 : 0;

    int maxLevel => LevelNumbers.MaxLevel(virtualLevelNum, allLevelDatas.Count);

    public void InitLevel()
    {
        view.Lighting = view.Lighting with { Ambient = new(.212f, .227f, .259f) };
        SwapBackgroundImage();
        // Not idle: it reads the stored number, clamps it to the present range, saves it and fills
        // the header.
        CurrentLevel = CurrentLevel;
        if (allLevelDatas.Count > 0)
        {
            LevelEditor.ResetLevel(
                levelContainer, mainCamera, directinalLight, allBaseContainer, allCarContainer, allCoinContainer, allWallContainer,
                allBoxContainer, allRoadBlockerContainer, _destroyImmediate: false);
            Level = allLevelDatas[LevelNumbers.AssetFor(CurrentLevel, allLevelDatas.Count, Chance.Source)];
            LevelEditor.LoadLevel(
                Level, levelContainer, mainCamera, directinalLight, backgroundSprite, allBaseContainer, allCarContainer, allCoinContainer,
                allWallContainer, allBoxContainer, allRoadBlockerContainer,
                BasePrefabs, CoinPrefabs, CarPrefabs, BoxPrefabs, WallPrefabs, TriggerPrefabs, BlockerPrefabs);
        }
        // Has to follow LoadLevel, since it counts the cars in the container.
        CalculateTotalDestinationCount();
        ParkMasterGameAnalytics.MatchStart(CurrentLevel);
        AdShow();
        screens.tutorialPanel.Active = CurrentLevel == 0;
        if (CurrentLevel == 0 && Level.allCars is [var first, ..])
            screens.tutorialPanel.Trace(first.Solution, view.Camera);
    }

    public void SwapBackgroundImage()
    {
        if (allBgs.Count > 0)
            backgroundSprite?.Solids = Chance.Pick(allBgs);
    }

    public void AdShow() => AdManager.Instance?.LoadAndShowBannerAd(isOnTop: false, Orientation.Portrait);

    public void LoadNextLevel()
    {
        CurrentLevel = NextLevel;
        // NextLevel is 0 only after the last level, so 0 here means that nothing further is left:
        // the first level is stored, and a panel opens instead of a reload.
        if (CurrentLevel > 0)
        {
            ReloadGame();
            return;
        }
        screens.gameCompletePanel.Active = false;
        screens.coomingSoonPanel.Open();
    }

    public void ReloadGame() => GameShell.ReloadScene();

    public void ResetCurrentLevelValue() => (CurrentLevel, Coin) = (0, 0);

    public void ResetCurrentLevelValueTo50() => CurrentLevel = 49;

    public void ResetCurrentLevelValueTo100() => CurrentLevel = 99;

    public void ResetCurrentLevelValueTo150() => CurrentLevel = 149;

    /// <summary>
    /// Takes the number as the header shows it, counted from 1: 50 stores 49. 0 passes too and is
    /// clamped to the first level. A number out of range leaves the stored level alone, and the
    /// cleared flag keeps LoadGameWithCheck from reloading.
    /// </summary>
    public void ResetCurrentLevelValueTo(int _levelNum)
    {
        checkLvlAvil = _levelNum >= 0 && _levelNum <= maxLevel + 1;
        if (!checkLvlAvil)
        {
            ToastNotification.Instance?.Show("Level out of range!");
            return;
        }
        CurrentLevel = _levelNum - 1;
        if (_levelNum == 1)
            Coin = 0;
    }

    public void LoadGameWithCheck()
    {
        if (!checkLvlAvil)
            return;
        // Spent here, so that one accepted number allows one reload.
        checkLvlAvil = false;
        ReloadGame();
    }

    public void OpenLevel(int level)
    {
        ResetCurrentLevelValueTo(level);
        LoadGameWithCheck();
    }

    /// <summary>Books the win and opens the next level at once; the header keeps the number of the one on the lot.</summary>
    void KeepWin()
    {
        ParkMasterGameAnalytics.MatchComplete(m_CurrentLevel);
        // Written past the property, which would move m_CurrentLevel on and make LoadNextLevel
        // skip a level. With 4 won, 5 is stored now and LoadNextLevel works out 5 again.
        Preferences.SetInt(LevelKey, NextLevel);
    }
}

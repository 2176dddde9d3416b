using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Fills the map with the player's progress, and answers a press on a level.</summary>
sealed class BubbleMapManager(MapScreen MapObject) : Singleton<BubbleMapManager>
{
    /// <summary>Whole copies of the lake.</summary>
    public const int NumberOfLevels = 10 * Lake.LevelsInOneCopy;

    const int LevelsInOneColor = 20;

    static readonly Ramp[] m_MapButtonColors = [Ramp.Red, Ramp.Pink, Ramp.Blue, Ramp.Purple, Ramp.Orange];

    readonly List<LevelButton> _levelButtons = [];

    /// <summary>An open level was chosen.</summary>
    public event Action? onClickMap;

    static Database State => Database.Shared;

    /// <summary>Makes the furthest level the current one.</summary>
    public void UpDateMap()
    {
        State.currentLevel = OfflineDataHandler.FurthestLevel;
        StartMap();
    }

    public void SetMapObject(bool isActive)
    {
        if (isActive)
            FocusOnLastUnlockLevel(State.currentLevel);
        MapObject.Active = isActive;
    }

    /// <param name="_levelIndex">From 1.</param>
    public void OnPress(int _levelIndex)
    {
        if (_levelIndex > NumberOfLevels)
        {
            BubbleUIManager.Instance!.ShowLevelComingSoon();
            return;
        }
        State.currentLevel = _levelIndex - 1;
        LevelClicked();
    }

    // The map is built anew whenever it is shown, so neither change needs passing on.
    public void UnlockLevel(int _levelIndex) { }

    public void UpdateLevelStar(int _levelIndex, int _starCount) { }

    void StartMap()
    {
        OfflineDataHandler.init.UnlockedLevelDataStore();
        GenerateMap(NumberOfLevels, State._unlockedLevelCount);
        FocusOnLastUnlockLevel(State.currentLevel);
    }

    void LevelClicked()
    {
        onClickMap?.Invoke();
        BubbleUIManager.Instance!.ButtonPressed_ShowLevelDataScreen();
    }

    /// <summary>One leaf more than there are levels lies at the end, and says that it is one.</summary>
    void GenerateMap(int totalLevelCount, int lastUnlockedLevelIndex)
    {
        _levelButtons.Clear();
        for (int index = 0; index <= totalLevelCount; index++)
        {
            int number = index + 1;
            var button = new LevelButton(number) { IsFurthest = index == State.currentLevel, OnClick = () => OnPress(number) };
            var color = m_MapButtonColors[(index / LevelsInOneColor + 1) % m_MapButtonColors.Length];
            button.SetUp(color, index <= lastUnlockedLevelIndex, OfflineDataHandler.init.GetLevelStarData(number));
            _levelButtons.Add(button);
        }
        _levelButtons[^1].EndMap();
        MapObject.Way.Lay(_levelButtons.Select((button, index) => ((MapStop)button, Lake.PlaceOf(index))));
    }

    void FocusOnLastUnlockLevel(int _levelIndex)
    {
        if (_levelButtons.ElementAtOrDefault(_levelIndex) is { } button)
            MapObject.Way.FocusOn(button);
    }
}

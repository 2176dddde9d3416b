namespace TileMaster;

/// <summary>Lists the made levels. Trying one out is done in the game itself.</summary>
sealed class LevelTester : Component
{
    public required DropDown m_LevelDropdown;

    public void TestLevel() => Log.Info("Level Tester is not impleted yet");

    protected override void OnStarted() => m_LevelDropdown.Options = [.. LevelText.Made.Select(level => level.Name)];
}

namespace ParkMaster;

/// <summary>There are more levels to play than were made: the later ones are drawn from those.</summary>
static class LevelNumbers
{
    const int FirstLateLevel = 150;

    public static int MaxLevel(int virtualLevelNum, int assets) => Math.Max(0, Math.Abs(virtualLevelNum - assets) + assets - 1);

    public static int AssetFor(int level, int assets, Random chance) =>
        level < assets ? level : Math.Min(assets - 1, level < FirstLateLevel ? chance.Range(20, 100) : chance.Range(101, assets));
}

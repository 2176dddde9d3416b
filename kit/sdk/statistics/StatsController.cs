namespace QV;

/// <summary>Collects the usage statistics of the whole app.</summary>
public sealed partial class StatsController
{
    /// <summary>None until the SDK has started its statistics; callers then count nothing.</summary>
    public static StatsController? GetInstance() => null;

    /// <summary>Records one counter row. Safe on any thread; never blocks and never fails.</summary>
    public void Count(
        string? counter, int count = 1, string? kingdom = "", string? phylum = "", string? classs = "",
        string? family = "", string? genus = "", bool dispatchImmediate = false)
    {
    }
}

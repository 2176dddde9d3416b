using QV;

namespace _QVSDK;

/// <summary>The app's side of the SDK. The app keeps no totals over all its games.</summary>
public sealed class VavavuZidoBridge : IQVSDKBridge
{
    public long GetGamesPlayed() => 0;

    public long GetGamesWon() => 0;
}

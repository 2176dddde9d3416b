using System.Collections.Concurrent;
using QV;

namespace TavoKit.AdsSystem;

/// <summary>
/// The app's ads: a banner, and one interstitial and one rewarded ad loaded ahead of time. The network's notices may come on
/// any thread, and the events here are raised on that thread; whatever must follow them runs in the next frame.
/// </summary>
public sealed partial class AdManager : Singleton<AdManager>
{
    const int MostRetries = 3;

    /// <summary>Has no effect: the house ads are the same on every device.</summary>
    public List<string> m_TestDeviceIds = [];

    readonly ConcurrentQueue<Action> AllEventActions = new();
    readonly IAdNetwork network = Services.Ads;

    /// <summary>The first loaded game scene, or "".</summary>
    public string GetCurrentGameSceneName() =>
        SceneManager.Loaded.Select(scene => scene.Path).FirstOrDefault(name => name.Contains("game_scene"), "");

    protected override void OnStarted()
    {
        if (network is HouseAds house)
            house.Posters = HousePosters.All;
        network.Initialize(() => Log.Info("The ad network is initialised"));
        CreateBanner(AdPosition.Bottom, Orientation.Portrait);
        LoadInterstitialAd();
        LoadRewardedAd();
    }

    protected override void OnFrame()
    {
        RunCoolDown();
        for (int due = AllEventActions.Count; due > 0 && AllEventActions.TryDequeue(out var followUp); due--)
            Log.Contain(followUp);
    }

    protected override void OnDestroyed()
    {
        HideBannerAd();
        DropInterstitial();
        DropRewarded();
    }

    static string Unit(string own, string forTests) => Device.IsDevelopmentBuild || own == "" ? forTests : own;

    static void Count(string outcome, string format, string reason = "") =>
        StatsController.GetInstance()?.Count("ads", 1, outcome, reason, "", format, "", true);

    static bool CountLoadCheck(bool isLoaded, string format)
    {
        if (isLoaded)
            Count("loaded", format);
        else
            Count("faied", format, "failed_reason");
        return isLoaded;
    }

    void Later(Action followUp) => AllEventActions.Enqueue(followUp);

    /// <summary>Queues another try and answers true, unless the tries are used up or the network has simply no ad to give.</summary>
    bool Retry(ref int tryCount, string format, AdError error, Action load)
    {
        if (error.IsNoFill)
            return false;
        if (tryCount < MostRetries)
        {
            tryCount++;
            Later(load);
            return true;
        }

        Log.Warning($"Failed to load {format} ad after {MostRetries} trials");
        tryCount = 0;
        return false;
    }
}

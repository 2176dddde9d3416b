/*
 * Stands in for a real ad network with ads that load, fail, open, pay and close only when told to.
 * Creating an ad stores it in the list for its kind, where the test finds it and triggers the
 * notices that the code under test has subscribed to. An ad keeps its own loading and shown flags,
 * and no timer or thread is involved.
 */
namespace Tavo.Tests.AppKit;

/// <summary>An ad network whose notices the test gives by hand.</summary>
sealed class ScriptedAds : IAdNetwork
{
    public List<Ad> Banners { get; } = [];
    public List<Ad> Interstitials { get; } = [];
    public List<Ad> Rewarded { get; } = [];

    /// <summary>
    /// Reports completion before it returns, so a caller must be ready for the callback inside its
    /// own call.
    /// </summary>
    public void Initialize(Action done) => done();

    public IBannerAd CreateBanner(string unitId, AdSize size, AdPosition position) => Make(Banners, size);

    public IAd CreateInterstitial(string unitId) => Make(Interstitials);

    public IRewardedAd CreateRewarded(string unitId) => Make(Rewarded);

    /// <summary>
    /// New ads go to the end, so the last element of a list is the one most recently requested.
    /// </summary>
    static Ad Make(List<Ad> made, AdSize size = default)
    {
        made.Add(new Ad { Size = size });
        return made[^1];
    }

    public sealed class Ad : IBannerAd, IRewardedAd
    {
        public event EventHandler? Loaded;
        public event EventHandler<AdError>? FailedToLoad;
        public event EventHandler? Opening;
        public event EventHandler? Closed;
        public event EventHandler<AdError>? FailedToShow;
        public event EventHandler<AdReward>? EarnedReward;

        public bool IsLoading { get; private set; }
        public bool IsLoaded { get; private set; }
        public bool IsShown { get; private set; }
        public AdSize Size { get; init; }
        public AdPosition Position { get; set; }

        public void Load() => IsLoading = true;

        /// <summary>
        /// Showing uses up the loaded state, and the flags change before the notice, so a handler
        /// of Opening already sees an ad that needs loading again.
        /// </summary>
        public void Show()
        {
            (IsLoaded, IsShown) = (false, true);
            Opening?.Invoke(this, EventArgs.Empty);
        }

        public void Destroy() => IsShown = false;

        public void Arrive()
        {
            (IsLoading, IsLoaded) = (false, true);
            Loaded?.Invoke(this, EventArgs.Empty);
        }

        /// <summary>
        /// Loading ends before the notice goes out, so a handler may call Load at once and the flag
        /// stays set.
        /// </summary>
        public void Fail()
        {
            IsLoading = false;
            FailedToLoad?.Invoke(this, new AdError("no network"));
        }

        public void Break() => FailedToShow?.Invoke(this, new AdError("broken"));

        public void Pay() => EarnedReward?.Invoke(this, new AdReward("coins", 1));

        /// <summary>
        /// Only raises the notice: IsShown stays true until the receiver calls Destroy.
        /// </summary>
        public void Close() => Closed?.Invoke(this, EventArgs.Empty);
    }
}

/*
 * Makes banners and full-screen ads out of the posters, with no network behind them. Load posts
 * its answer to the main thread, where IsOffered decides between Loaded and FailedToLoad. Show
 * then puts a HouseBanner or a HouseAdScreen among the kept nodes, and a full-screen ad turns the
 * screen's Watched and Left into its own posted events. The ads share their HouseAds, which holds
 * the poster counter and the latest full-screen ad's screen.
 */
namespace Tavo.Platform;

/// <summary>Our own ads. Rewarded ones are part of play and always there; the others only when the settings ask for them.</summary>
public sealed class HouseAds : IAdNetwork
{
    public const string BannersSetting = "bannerAds";
    public const string InterstitialsSetting = "interstitialAds";

    HouseAdScreen? screen;
    int postersShown;

    /// <summary>Shown in turn.</summary>
    public IReadOnlyList<HousePoster> Posters { get; set; } = [HousePoster.Plain];

    public void Initialize(Action done) => MainThread.Post(done);

    public IBannerAd CreateBanner(string unitId, AdSize size, AdPosition position) =>
        new BannerAd(this, size) { Position = position };

    public IAd CreateInterstitial(string unitId) => new FullScreenAd(this, pays: false);

    public IRewardedAd CreateRewarded(string unitId) => new FullScreenAd(this, pays: true);

    /// <summary>
    /// Banners and full-screen ads draw on the same counter: with two posters, showings get 0, 1,
    /// 0. Posters must not be empty, since a remainder by zero throws.
    /// </summary>
    HousePoster NextPoster() => Posters[postersShown++ % Posters.Count];

    abstract class Ad : IAd
    {
        public event EventHandler? Loaded;
        public event EventHandler<AdError>? FailedToLoad;
        public event EventHandler? Opening;
        public event EventHandler? Closed;

        public bool IsLoading { get; protected set; }

        public bool IsLoaded { get; protected set; }

        protected abstract bool IsOffered { get; }

        public void Load()
        {
            IsLoading = true;
            MainThread.Post(FinishLoading);
        }

        public abstract void Show();

        protected void ReportOpening() => MainThread.Post(() => Opening?.Invoke(this, EventArgs.Empty));

        protected void ReportClosed() => MainThread.Post(() => Closed?.Invoke(this, EventArgs.Empty));

        void FinishLoading()
        {
            // Destroying a banner clears the flag, so an answer still on its way is dropped. Two
            // calls of Load in a row likewise end in one event.
            if (!IsLoading)
                return;

            IsLoading = false;
            IsLoaded = IsOffered;
            if (IsLoaded)
                Loaded?.Invoke(this, EventArgs.Empty);
            else
                FailedToLoad?.Invoke(this, new AdError("none", isNoFill: true));
        }
    }

    sealed class BannerAd(HouseAds house, AdSize size) : Ad, IBannerAd
    {
        HouseBanner? strip;

        public AdSize Size => size;

        public AdPosition Position { get; set; }

        protected override bool IsOffered => AppSettings.Flag(BannersSetting);

        public override void Show()
        {
            // A second Show keeps the strip and uses up no poster, as ??= then skips its right
            // side.
            if (IsLoaded)
                strip ??= SceneManager.Kept.Add(new HouseBanner(house.NextPoster(), this));
        }

        public void Destroy()
        {
            IsLoading = IsLoaded = false;
            strip?.Destroy();
            strip = null;
        }
    }

    sealed class FullScreenAd(HouseAds house, bool pays) : Ad, IRewardedAd
    {
        public event EventHandler<AdError>? FailedToShow;
        public event EventHandler<AdReward>? EarnedReward;

        protected override bool IsOffered => pays || AppSettings.Flag(InterstitialsSetting);

        public override void Show()
        {
            if (!IsLoaded || house.screen is { IsAlive: true })
            {
                // Made now and not in the posted call, because IsLoaded may have changed by then.
                var error = new AdError(IsLoaded ? "Another ad is on the screen" : "The ad is not loaded");
                MainThread.Post(() => FailedToShow?.Invoke(this, error));
                return;
            }

            // Each showing needs a Load of its own. A refused Show returns above and leaves a
            // loaded ad loaded.
            IsLoaded = false;
            ReportOpening();
            house.screen = SceneManager.Kept.Add(new HouseAdScreen(house.NextPoster(), pays));
            house.screen.Left += ReportClosed;
            if (pays)
                house.screen.Watched += () => MainThread.Post(() => EarnedReward?.Invoke(this, new AdReward("reward", 1)));
        }
    }
}

/*
 * Carries a single banner ad through creation, loading, showing, hiding and reloading.
 * LoadAndShowBannerAd starts the load, and the banner appears once the follow-up queued by
 * BannerLoaded runs in a later frame. CreateBanner attaches the handlers for the network's notices
 * and HideBannerAd detaches them. A null _bannerAd means hidden, and queued work checks for it
 * before it acts.
 */
namespace TavoKit.AdsSystem;

public sealed partial class AdManager
{
    static readonly AdSize LandscapeBannerSize = new(400, 40);

    IBannerAd? _bannerAd;
    int _bannerLoadTryCount;

    public event EventHandler? OnBannerAdLoaded;
    public event EventHandler<AdError>? OnBannerAdFailedToLoad;
    public event EventHandler? OnBannerAdOpening;
    public event EventHandler? OnBannerAdClosed;

    public bool IsBannerLoaded { get; private set; }
    public bool LastBannerAdPosOnTop { get; private set; }
    public Orientation LastSceneOrientation { get; private set; }

    /// <summary>Asks for a banner and shows it once it has loaded. One that is loaded stays where it is.</summary>
    public void LoadAndShowBannerAd(bool isOnTop, Orientation orientation)
    {
        Count("complete", "banner");
        if (IsBannerLoaded)
            return;

        // Kept for ReloadBanner, which repeats the request with the same values after a failure or
        // a close.
        LastBannerAdPosOnTop = isOnTop;
        LastSceneOrientation = orientation;
        var position = isOnTop ? AdPosition.Top : AdPosition.Bottom;
        // An existing banner is reused, so the orientation decides the size only when a new one is
        // created.
        var banner = _bannerAd ?? CreateBanner(position, orientation);
        // A load that is under way is not started twice, but the new position still applies to it.
        if (!banner.IsLoading)
            banner.Load();
        banner.Position = position;
    }

    public void HideBannerAd()
    {
        IsBannerLoaded = false;
        if (_bannerAd is not { } banner)
            return;

        // The handlers come off before Destroy, so that nothing the banner raises while it goes
        // can reach this manager.
        banner.Loaded -= BannerLoaded;
        banner.FailedToLoad -= BannerFailedToLoad;
        banner.Closed -= BannerClosed;
        banner.Opening -= BannerOpening;
        banner.Destroy();
        _bannerAd = null;
    }

    public void RepositionBannerAd(AdPosition position) => _bannerAd?.Position = position;

    IBannerAd CreateBanner(AdPosition position, Orientation orientation)
    {
        // Lets go of the previous banner first, so that two never report to the same handlers.
        HideBannerAd();
        var size = orientation == Orientation.Portrait ? AdSize.Adaptive : LandscapeBannerSize;
        var banner = network.CreateBanner(Unit(Constants.BANNER_AD_ID, Constants.DEBUG_BANNER_AD_ID), size, position);
        banner.Loaded += BannerLoaded;
        banner.FailedToLoad += BannerFailedToLoad;
        banner.Closed += BannerClosed;
        banner.Opening += BannerOpening;
        return _bannerAd = banner;
    }

    void ReloadBanner()
    {
        // A banner that was hidden in the meantime must not come back.
        if (_bannerAd != null)
            LoadAndShowBannerAd(LastBannerAdPosOnTop, LastSceneOrientation);
    }

    void BannerLoaded(object? sender, EventArgs e)
    {
        Later(() =>
        {
            Log.Info("BannerAdLoaded event received");
            // The banner may have been hidden between the notice and this frame.
            if (_bannerAd == null)
                return;

            IsBannerLoaded = true;
            _bannerLoadTryCount = 0;
            _bannerAd.Show();
        });
        OnBannerAdLoaded?.Invoke(sender, e);
    }

    void BannerFailedToLoad(object? sender, AdError error)
    {
        Log.Info("BannerAdFailedToLoad event received");
        IsBannerLoaded = false;
        // Listeners hear of a failure only when no retry was queued: at once for no fill,
        // otherwise on the fourth failure in a row, after three retries.
        if (!Retry(ref _bannerLoadTryCount, "banner", error, ReloadBanner))
            OnBannerAdFailedToLoad?.Invoke(sender, error);
    }

    void BannerClosed(object? sender, EventArgs e)
    {
        Log.Info("BannerAdClosed event received");
        IsBannerLoaded = false;
        Later(ReloadBanner);
        OnBannerAdClosed?.Invoke(sender, e);
    }

    void BannerOpening(object? sender, EventArgs e)
    {
        Log.Info("BannerAdOpening event received");
        OnBannerAdOpening?.Invoke(sender, e);
    }
}

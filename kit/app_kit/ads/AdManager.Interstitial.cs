/*
 * Keeps one interstitial ad loaded ahead of time and spaces out its showings with a cool-down.
 * LoadInterstitialAd requests an ad when none is at hand, and RunCoolDown, called from OnFrame,
 * decides when ShowInterstitialAdIfAllowed may show it. ShowInterstitialAdForced passes over that
 * check. When the ad closes, a queued follow-up restarts the cool-down and requests the next ad.
 */
namespace TavoKit.AdsSystem;

public sealed partial class AdManager
{
    /// <summary>Seconds of the cool-down that <see cref="ShowInterstitialAdIfAllowed"/> obeys.</summary>
    public int m_MinimumTimeBetweenIAds = 120;

    IAd? _interstitialAd;
    int _interstitialLoadTryCount;
    bool interstitialIsShowing;
    /// <summary>
    /// Starts false, so one full cool-down must pass after the start before an ad is allowed.
    /// </summary>
    bool _safeToShowInterstitialAd;
    float _timer;

    public event EventHandler? OnInterstitialAdLoaded;
    public event EventHandler<AdError>? OnInterstitialAdFailedToLoad;
    public event EventHandler? OnInterstitialAdOpening;
    public event EventHandler? OnInterstitialAdClosed;

    /// <summary>True when one is ready to be shown; otherwise sees to it that one is on its way.</summary>
    public bool LoadInterstitialAd()
    {
        bool isLoaded = _interstitialAd is { IsLoaded: true };
        // An ad that is on the screen must not be replaced: DropInterstitial would detach its
        // Closed handler, and interstitialIsShowing would then stay true and block further
        // requests.
        if (!isLoaded && !interstitialIsShowing && _interstitialAd is not { IsLoading: true })
            RequestInterstitial();
        return CountLoadCheck(isLoaded, "interstitial");
    }

    public void ShowInterstitialAdIfAllowed()
    {
        if (_safeToShowInterstitialAd)
            ShowInterstitial();
    }

    public void ShowInterstitialAdForced()
    {
        if (ShowInterstitial())
            _timer = 0;
    }

    /// <summary>Replaces a delayed show that is still pending.</summary>
    public void ShowShowInterstitialAdDelay(float delayTime)
    {
        CancelCalls(ShowInterstitialAdForced);
        After(delayTime, ShowInterstitialAdForced);
    }

    /// <summary>Starts the cool-down again.</summary>
    public void ResetInteristitial()
    {
        _safeToShowInterstitialAd = false;
        _timer = 0;
    }

    void RunCoolDown()
    {
        // Time is counted only until the ad is allowed; the permission then holds until
        // ResetInteristitial takes it back.
        if (_safeToShowInterstitialAd)
            return;

        _timer += Clock.Delta;
        // With the default of 120 and frames of half a second, the limit is reached on the 240th
        // frame.
        if (_timer >= m_MinimumTimeBetweenIAds)
        {
            _safeToShowInterstitialAd = true;
            _timer = 0;
        }
    }

    bool ShowInterstitial()
    {
        if (_interstitialAd is not { IsLoaded: true } ad)
            return false;

        // Set before Show, so that a load check made while the ad opens does not request another.
        interstitialIsShowing = true;
        ad.Show();
        Count("complete", "interstitial");
        return true;
    }

    void RequestInterstitial()
    {
        DropInterstitial();
        _interstitialAd = network.CreateInterstitial(Unit(Constants.INTERSTITIAL_AD_ID, Constants.DEBUG_INTERSTITIAL_AD_ID));
        _interstitialAd.Loaded += InterstitialLoaded;
        _interstitialAd.FailedToLoad += InterstitialFailedToLoad;
        _interstitialAd.Closed += InterstitialClosed;
        _interstitialAd.Opening += InterstitialOpening;
        _interstitialAd.Load();
    }

    void DropInterstitial()
    {
        if (_interstitialAd is not { } ad)
            return;

        ad.Loaded -= InterstitialLoaded;
        ad.FailedToLoad -= InterstitialFailedToLoad;
        ad.Closed -= InterstitialClosed;
        ad.Opening -= InterstitialOpening;
        _interstitialAd = null;
    }

    void InterstitialLoaded(object? sender, EventArgs e)
    {
        Later(() => Log.Info("InterstitialAdLoaded event received"));
        OnInterstitialAdLoaded?.Invoke(sender, e);
    }

    void InterstitialFailedToLoad(object? sender, AdError error)
    {
        Log.Info("InterstitialAdFailedToLoad event received");
        // The retry goes through LoadInterstitialAd, so its checks are made again when the queued
        // call runs, and an ad that has been requested since is left alone.
        if (!Retry(ref _interstitialLoadTryCount, "interstitial", error, () => LoadInterstitialAd()))
            OnInterstitialAdFailedToLoad?.Invoke(sender, error);
    }

    void InterstitialClosed(object? sender, EventArgs e)
    {
        Later(() =>
        {
            Log.Info("InterstitialAdClosed event received");
            // Must be cleared before LoadInterstitialAd below, which requests nothing while an ad
            // counts as showing.
            interstitialIsShowing = false;
            ResetInteristitial();
            LoadInterstitialAd();
        });
        OnInterstitialAdClosed?.Invoke(sender, e);
    }

    void InterstitialOpening(object? sender, EventArgs e)
    {
        Log.Info("InterstitialAdOpening event received");
        OnInterstitialAdOpening?.Invoke(sender, e);
    }
}

namespace TavoKit.AdsSystem;

public sealed partial class AdManager
{
    /// <summary>What the player is told when a video was asked for and none is ready.</summary>
    public const string NoVideo = "Sorry, ad not available now. Try Later!";

    IRewardedAd? _rewardedAd;
    int _rewardedLoadTryCount;
    bool rewardedIsShowing;
    Action? OnRewardAdComplete;
    Action? OnRewardAdCanceled;

    public event EventHandler? OnRewardedAdLoaded;
    public event EventHandler<AdError>? OnRewardedAdFailedToLoad;
    public event EventHandler<AdError>? OnRewardedAdFailedToShow;
    public event EventHandler? OnRewardedAdOpening;
    public event EventHandler? OnRewardedAdClosed;
    public event EventHandler<AdReward>? OnRewardedAdUserEarnedReward;

    /// <summary>Whether the ad being shown has paid.</summary>
    public bool UserGetsReward { get; private set; }

    /// <summary>Shows a rewarded ad, as <see cref="ShowRewardedAd"/> does. False when none is ready; then one is loaded.</summary>
    public static bool TryVideo(Action paid, Action? closed = null)
    {
        if (Instance is not { } ads || !ads.LoadRewardedAd())
            return false;

        ads.ShowRewardedAd(paid, closed);
        return true;
    }

    /// <summary>True when one is ready to be offered; otherwise sees to it that one is on its way.</summary>
    public bool LoadRewardedAd()
    {
        // Replacing an ad that is on the screen would lose its reward.
        bool isLoaded = _rewardedAd is { IsLoaded: true };
        if (!isLoaded && !rewardedIsShowing && _rewardedAd is not { IsLoading: true })
            RequestRewarded();
        return CountLoadCheck(isLoaded, "rewarded");
    }

    /// <summary>Exactly one of the two actions runs, on the main thread. With no ad loaded nothing happens at all.</summary>
    /// <param name="onRewardAdShown">Grants the reward.</param>
    /// <param name="onRewardAdCanceled">Runs when the ad closes without a reward or cannot be shown.</param>
    public void ShowRewardedAd(Action? onRewardAdShown, Action? onRewardAdCanceled = null)
    {
        if (_rewardedAd is not { IsLoaded: true } ad)
            return;

        OnRewardAdComplete = onRewardAdShown;
        OnRewardAdCanceled = onRewardAdCanceled;
        rewardedIsShowing = true;
        ad.Show();
        Count("complete", "rewarded");
    }

    void RequestRewarded()
    {
        DropRewarded();
        UserGetsReward = false;
        _rewardedAd = network.CreateRewarded(Unit(Constants.REWARD_AD_ID, Constants.DEBUG_REWARD_AD_ID));
        _rewardedAd.Loaded += RewardedLoaded;
        _rewardedAd.FailedToLoad += RewardedFailedToLoad;
        _rewardedAd.Closed += RewardedClosed;
        _rewardedAd.Opening += RewardedOpening;
        _rewardedAd.EarnedReward += RewardEarned;
        _rewardedAd.FailedToShow += RewardedFailedToShow;
        _rewardedAd.Load();
    }

    void DropRewarded()
    {
        if (_rewardedAd is not { } ad)
            return;

        ad.Loaded -= RewardedLoaded;
        ad.FailedToLoad -= RewardedFailedToLoad;
        ad.Closed -= RewardedClosed;
        ad.Opening -= RewardedOpening;
        ad.EarnedReward -= RewardEarned;
        ad.FailedToShow -= RewardedFailedToShow;
        _rewardedAd = null;
    }

    /// <summary>Runs one of the two kept actions and forgets both.</summary>
    void Answer(Action? answer)
    {
        OnRewardAdComplete = OnRewardAdCanceled = null;
        Log.Contain(answer);
    }

    void EndRewardedShow()
    {
        rewardedIsShowing = false;
        Answer(OnRewardAdCanceled);
    }

    void RewardedLoaded(object? sender, EventArgs e)
    {
        Later(() => Log.Info("RewardedAdLoaded event received"));
        OnRewardedAdLoaded?.Invoke(sender, e);
    }

    void RewardedFailedToLoad(object? sender, AdError error)
    {
        Log.Info("RewardedAdFailedToLoad event received");
        if (!Retry(ref _rewardedLoadTryCount, "rewarded", error, () => LoadRewardedAd()))
            OnRewardedAdFailedToLoad?.Invoke(sender, error);
    }

    void RewardEarned(object? sender, AdReward reward)
    {
        Log.Info("Watched Rewarded AD >>>>>>>>>>>");
        Later(() =>
        {
            Log.Info("RewardedAdUserEarnedReward event received");
            UserGetsReward = true;
            Answer(OnRewardAdComplete);
            ResetInteristitial();
        });
        OnRewardedAdUserEarnedReward?.Invoke(sender, reward);
    }

    void RewardedClosed(object? sender, EventArgs e)
    {
        Later(() =>
        {
            Log.Info("RewardedAdClosed event received");
            EndRewardedShow();
            LoadRewardedAd();
        });
        OnRewardedAdClosed?.Invoke(sender, e);
    }

    void RewardedOpening(object? sender, EventArgs e)
    {
        Log.Info("RewardedAdOpening event received");
        OnRewardedAdOpening?.Invoke(sender, e);
    }

    void RewardedFailedToShow(object? sender, AdError error)
    {
        Log.Info("RewardedAdFailedToShow event received");
        Later(EndRewardedShow);
        OnRewardedAdFailedToShow?.Invoke(sender, error);
    }
}

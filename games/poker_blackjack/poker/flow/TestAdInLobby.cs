using TavoKit.AdsSystem;

namespace PokerCardGame;

/// <summary>For trying the ads out: put into a scene, it shows a banner and then an interstitial.</summary>
public sealed class TestAdInLobby : Component
{
    const float InterstitialSeconds = 5;

    public void ShowInterstitial()
    {
        if (AdManager.Instance is not { } ads)
            return;

        if (ads.LoadInterstitialAd())
            ads.ShowInterstitialAdForced();
        else
            ads.OnInterstitialAdLoaded += ShowInterstitialAd;
    }

    protected override void OnStarted()
    {
        AdManager.Instance?.LoadAndShowBannerAd(false, Orientation.Portrait);
        After(InterstitialSeconds, ShowInterstitial);
    }

    protected override void OnDestroyed() => AdManager.Instance?.OnInterstitialAdLoaded -= ShowInterstitialAd;

    void ShowInterstitialAd(object? sender, EventArgs loaded) => AdManager.Instance?.ShowInterstitialAdForced();
}

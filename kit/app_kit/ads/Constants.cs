namespace TavoKit.AdsSystem;

/// <summary>The ad units: the network's test units, and the app's own from the settings.</summary>
public static class Constants
{
    public const string DEBUG_BANNER_AD_ID = "test/banner";
    public const string DEBUG_INTERSTITIAL_AD_ID = "test/interstitial";
    public const string DEBUG_REWARD_AD_ID = "test/rewarded";

    public static string BANNER_AD_ID => AppSettings.Text("bannerAdUnit");
    public static string INTERSTITIAL_AD_ID => AppSettings.Text("interstitialAdUnit");
    public static string REWARD_AD_ID => AppSettings.Text("rewardedAdUnit");
}

/*
 * Checks the house ads behind the ad service: which events they raise, in what order, and how they
 * treat game time. LoadAndShow() subscribes, loads and shows an ad, and the notices list gathers
 * the events as words to compare.
 */
namespace Tavo.Tests.StandIns;

public sealed class HouseAdsTests : SceneTest
{
    readonly List<string> notices = [];

    [Theory]
    [InlineData(false, "loaded opening earned closed")]
    [InlineData(true, "loaded opening closed")]
    public void ARewardedAdPaysOnlyThoseWhoStay(bool leavesEarly, string expected)
    {
        // With game time stopped, the ad must still run to its end by real time.
        Clock.TimeScale = 0;
        var ad = Services.Ads.CreateRewarded("");
        ad.EarnedReward += (_, _) => notices.Add("earned");
        LoadAndShow(ad);

        Driver.Wait(1);
        // Escape after one second leaves before the reward is due.
        if (leavesEarly)
            Driver.Key(Key.Escape);
        Driver.Wait(8);

        Assert.Equal(expected, string.Join(' ', notices));
        // A shown ad is used up and has to be loaded again.
        Assert.False(ad.IsLoaded);
        Assert.Null(SceneManager.Find("HouseAd"));
    }

    [Theory]
    [InlineData(false, "none none")]
    [InlineData(true, "loaded loaded opening closed")]
    public void BannersAndInterstitialsComeOnlyWhenTheSettingsAsk(bool asked, string expected)
    {
        AppSettings.Set(HouseAds.BannersSetting, asked);
        AppSettings.Set(HouseAds.InterstitialsSetting, asked);
        var banner = Services.Ads.CreateBanner("", AdSize.Adaptive, AdPosition.Bottom);

        LoadAndShow(banner);
        LoadAndShow(Services.Ads.CreateInterstitial(""));
        Driver.Wait(8);

        // Unasked, both ads fail with the message "none" and Show opens nothing. Asked, the banner
        // only loads, while the interstitial also opens and closes.
        Assert.Equal(expected, string.Join(' ', notices));
        Assert.Equal(asked, SceneManager.Find("HouseBanner") != null);
        banner.Destroy();
        Assert.Null(SceneManager.Find("HouseBanner"));
    }

    [Fact]
    public void GameTimeStandsStillBehindAnAd()
    {
        LoadAndShow(Services.Ads.CreateRewarded(""));
        float before = Clock.Time;
        Driver.Wait(2);
        Assert.Equal(before, Clock.Time);

        Driver.Wait(8);
        Assert.True(Clock.Time > before);
    }

    void LoadAndShow(IAd ad)
    {
        ad.Loaded += (_, _) => notices.Add("loaded");
        ad.FailedToLoad += (_, error) => notices.Add(error.Message);
        ad.Opening += (_, _) => notices.Add("opening");
        ad.Closed += (_, _) => notices.Add("closed");
        ad.Load();
        // Lets the answer to Load arrive before Show is called.
        Driver.Frames();
        ad.Show();
    }
}

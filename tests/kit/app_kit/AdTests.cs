/*
 * Drives the ad manager against a scripted network whose ads arrive, pay, break, fail or close
 * only when a test says so. The tests then read the callbacks, the requests made and whether an ad
 * is shown. Frames are run after a notice wherever the manager's reaction to it is awaited.
 */
using TavoKit.AdsSystem;
using TavoKit.Analytics;

namespace Tavo.Tests.AppKit;

public sealed class AdTests : ShellTest
{
    readonly ScriptedAds network = new();

    public AdTests()
    {
        // Has to come before Start, so that the app comes up with the scripted network.
        Services.Ads = network;
        Start();
    }

    static AdManager Ads => AdManager.Instance!;

    [Theory]
    [InlineData("pay close", "reward")]
    [InlineData("close", "cancel")]
    [InlineData("break close", "cancel")]
    public void ARewardedAdGivesExactlyOneAnswer(string notices, string expected)
    {
        List<string> answers = [];
        // False here means that no ad is ready yet, but the call has still requested one, which
        // the next line picks up.
        Assert.False(Ads.LoadRewardedAd());
        var ad = Assert.Single(network.Rewarded);
        ad.Arrive();
        Ads.ShowRewardedAd(() => answers.Add("reward"), () => answers.Add("cancel"));
        Assert.False(Ads.LoadRewardedAd());

        foreach (string notice in notices.Split(' '))
        {
            (notice == "pay" ? ad.Pay : notice == "break" ? ad.Break : (Action)ad.Close)();
            Driver.Frames();
        }
        // A payment followed by closing gives only the reward, not a cancel as well. By then the
        // next ad is already loading.
        Assert.Equal([expected], answers);
        Assert.True(network.Rewarded[^1].IsLoading);
    }

    [Fact]
    public void ALoadIsTriedFourTimesBeforeItIsGivenUp()
    {
        int failures = 0;
        Ads.OnInterstitialAdFailedToLoad += (_, _) => failures++;
        // The limit of 9 ends the loop if the retries never stop.
        while (network.Interstitials[^1].IsLoading && network.Interstitials.Count < 9)
        {
            network.Interstitials[^1].Fail();
            Driver.Frames();
        }
        Assert.Equal((4, 1), (network.Interstitials.Count, failures));
    }

    [Fact]
    public void AnInterstitialWaitsForTheCoolDown()
    {
        var ad = network.Interstitials[0];
        ad.Arrive();
        // The two waits, 119 and then 120.5 seconds in all, lie on either side of the cool down.
        Driver.Wait(119);
        Ads.ShowInterstitialAdIfAllowed();
        Assert.False(ad.IsShown);
        Driver.Wait(1.5f);
        Ads.ShowInterstitialAdIfAllowed();
        Assert.True(ad.IsShown);
    }

    [Fact]
    public void ADueInterstitialStaysDueUntilOneIsLoaded()
    {
        Open("table");
        SystemAnalyticsHandler.OnLeadComplete();
        SystemAnalyticsHandler.OnLeadComplete();
        network.Interstitials[0].Arrive();
        // The second lead finds no loaded ad, and the one that arrives afterwards is not shown by
        // itself, so the count stays at 2 until the game is complete.
        Assert.Equal(2, SystemAnalyticsHandler.InteristitialAdCounter);

        SystemAnalyticsHandler.OnGameComplete(1, AnalyticsEventsExtras.GameModes.GMODE_1P, 3);
        Assert.True(network.Interstitials[0].IsShown);
        Assert.Equal(0, SystemAnalyticsHandler.InteristitialAdCounter);
    }

    [Fact]
    public void TheBannerStandsWhereTheCatalogueSaysAndLeavesWithTheGame()
    {
        Open("table");
        var banner = network.Banners[^1];
        banner.Arrive();
        Driver.Frames();
        // Position and width are those that the catalogue gives for the game named table.
        Assert.True(banner is { IsShown: true, Position: AdPosition.Top, Size.Width: 400 });

        Manager.CloseGame();
        Settle();
        Assert.False(banner.IsShown || Ads.IsBannerLoaded);
    }
}

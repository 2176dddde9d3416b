/*
 * Covers the frame around the SDK: its start under good and bad configuration, the logger, the
 * configuration file, the main thread queue, in-app updates and links. Configuration entries and
 * damaged files are put in place before Launch or Start, because they are read during the start.
 * Link tests register handlers first, hand in links by several routes, and then call
 * TriggerURIHandlers, which delivers them. QuietSdkTests at the end looks at an SDK that has no
 * server addresses.
 */
using _QVSDK;
using QV;

namespace Tavo.Tests.Sdk;

public sealed class RootTests : SdkTest
{
    [Theory]
    [InlineData("QVSDK", "game_id", null, "Exception at QVSDKDelegate Init")]
    [InlineData("QVLogger", "level", "loud", "Exception at QVSDKDelegate Init")]
    [InlineData("QVSDK", "AppVersion", "1,5", "Error occured while configuring Stats")]
    [InlineData("QV_Stats", "CurrentServerDetails", null, "Error occured while configuring Stats")]
    public void ABadConfigurationEndsTheStartBeforeTheLogin(string section, string entry, string? value, string error)
    {
        Configure(section, entry, value);
        // The start is expected to break off, so there is no login to wait for.
        Launch();

        Assert.False(QVSDKController.instance!.IsInitialized);
        Assert.Null(StatsController.GetInstance());
        // Stopping first makes sure that nothing can still be sent when the requests are checked.
        Engine.Stop();
        Assert.Contains(error, Driver.TakeErrors()[0]);
        Assert.Empty(Server.Web.Requests);
    }

    [Fact]
    public void DamagedFilesAndOddEntriesDoNotStopTheStart()
    {
        DataFolder.WriteText(DiskCacheHandler.FileName, """{"QV_Login":{"pid":nobody,"access_token":"secret-1"}}""");
        DataFolder.WriteText(QVServerConfigMgr.FileName, "[secret-remains");
        Configure("QV_Attribution", "devKey", null);
        // Neither "often" nor "0.5" is a usable interval, so the values fall back to 15 and 30.
        Configure("QV_Stats", "FlushToDisk", "often");
        Configure("QV_Stats", "FlushStatsToServer", "0.5");

        Start();

        Assert.Equal(SdkServer.Pid, Users.GetPid());
        Assert.Equal((15, 30), (Stats.dispatchTimeToDisk, Stats.dispatchTimeToServer));
    }

    [Fact]
    public void TheLoggerWritesFromItsThresholdUp()
    {
        // Level 2 is Warn, as the first line of the log confirms, so info is dropped. The fatal
        // call has no message and writes no line, which leaves one.
        Configure("QVLogger", "level", "2");
        Start();

        QVLogger.info("Test", "hidden");
        QVLogger.warn("Test", "shown");
        QVLogger.fatal("Test", null);

        Assert.Equal("[QVSDK]: All logs with criticality \"Warn\" and above will be recorded", Lines.First());
        Assert.Equal(["[WARN]: [QVSDK/Test]: shown"], Lines.Where(line => line.Contains("/Test")));
    }

    [Fact]
    public void ConfigurationDefaultsStickAndChangesSurviveARestart()
    {
        var config = ConfigFile.getInstance();
        // Asking with a default stores it, so the next call finds the entry without one. This
        // works just for a section that exists; an unknown section throws in spite of the default.
        Assert.Equal("5", config.Value("QVSDK", "lives", "5"));
        Assert.Equal("5", config.Value("QVSDK", "lives"));
        Assert.Equal("Key Shop is not found", Assert.Throws<Exception>(() => config.Value("Shop", "open", "yes")).Message);

        // Unlike Value, this creates the missing section, and the change is still there after a
        // restart.
        config.UpdateData("Shop", "open", "no");
        Driver.Restart();
        Assert.Equal("no", ConfigFile.getInstance().Value("Shop", "open"));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    public void ADamagedCopyOfTheConfigurationGivesWayToTheShippedOne(string copy)
    {
        // Written before the first getInstance, which reads the copy. "null" and "{}" are valid
        // JSON but hold no settings, so they count as damaged too.
        DataFolder.WriteText(ConfigFile.ResourceName, copy);

        Assert.Equal("tavo", ConfigFile.getInstance().Value("QVSDK", "game_id"));
        // The bad copy is kept under another name instead of being lost.
        Assert.True(DataFolder.Exists(ConfigFile.ResourceName + ".damaged"));
    }

    [Fact]
    public void TheMainThreadQueueRunsAtMost101ActionsAFrame()
    {
        Start();
        List<int> ran = [];
        // With 150 actions the first frame runs 101 and the second the other 49, which is also the
        // number counted as overflow. The order must stay that of the queue.
        foreach (var number in Enumerable.Range(0, 150))
            QVSDK.Instance.EnqueueOnMainThread(() => ran.Add(number));

        Driver.Frames();
        Assert.Equal(101, ran.Count);
        Driver.Frames();

        Assert.Equal(Enumerable.Range(0, 150), ran);
        Assert.Equal(61, Counted.First(row => row.kingdom.EndsWith("HighMessages")).count);
        Assert.Equal(49, Counted.Single(row => row.kingdom.EndsWith("Overflow")).count);
    }

    [Fact]
    public void AnInAppUpdateIsCountedStepByStep()
    {
        Start();
        QVSDK.Instance.UpdateStart("FLEXIBLE");
        QVSDK.Instance.UpdateStatus("UpdateFailed 7");
        QVSDK.Instance.UpdateStatus("UpdateDownloaded");
        // The progress is kept on disk between the download and the reload. The reload finishes
        // the update and removes the entry, so reading it at the end throws.
        Assert.Equal("rstarted", DiskCacheHandler.getInstance().Value("QVIAU", "FLEXIBLE"));
        QVSDK.Instance.UpdateStart("RELOADSTARTED");

        // FLEXIBLE is counted as "soft", and this class stays on the later rows although those
        // calls do not name it.
        Assert.Equal(
            ["in_app_update soft", "UpdateFailed 7 soft", "completed soft", "install_start soft",
                "in_app_reload soft", "yes soft"],
            Counted.Select(row => $"{row.kingdom} {row.classs}"));
        Assert.Throws<QVException>(() => DiskCacheHandler.getInstance().Value("QVIAU", "FLEXIBLE"));
    }

    [Theory]
    [InlineData("""{"campaign":"diwali","id":"first","id":"last"}""")]
    [InlineData("""{"campaign":"diwali","ID":"another","id":"last"}""")]
    public void OfAParameterThatALinkRepeatsTheLastValueWins(string link)
    {
        Start();
        List<string> heard = [];
        QVSDK.RegisterURIHandler("diwali", parameters => heard.Add(parameters["id"]));

        // Position 1 is right behind the opening brace, so the address becomes the first entry of
        // the link.
        var withAddress = link.Insert(1, "\"deep_link_value\":\"\",");
        AttributionManager.getInstance().onAppOpenAttribution(withAddress);
        QVSDK.TriggerURIHandlers();
        // The wrapper also has two names that differ only in case, which must not stop the link
        // from being read.
        AttributionManager.getInstance().onDeepLinking($$"""{"status":1,"Status":2,"deepLink":{{withAddress}}}""");
        QVSDK.TriggerURIHandlers();

        Assert.Equal(["last", "last"], heard);
    }

    [Fact]
    public void LinksReachTheirHandlersOnce()
    {
        Start();
        List<string> heard = [];
        QVSDK.RegisterURIHandler("diwali", link => heard.Add(link["deep_link_value"]));
        QVSDK.RegisterURIHandler("/join", link => heard.Add(link["room"]));

        // Has a parameter without a value and a repeated one; the handler must get "last".
        QVSDK.Instance.setAppLaunchURI("tavo://open?campaign=diwali&deep_link_value=first&flag&deep_link_value=last");
        // Comes in while the launch link has not been delivered yet, and it does not reach the
        // handler.
        AttributionManager.getInstance().onAppOpenAttribution("""{"campaign":"diwali","deep_link_value":"too late"}""");
        // The handler is found by the path here, not by a campaign, and the value keeps its second
        // equals sign.
        Services.Bridge.LaunchLink = new Uri("https://example.com/join?room=a=b");
        // The bridge goes on holding the same launch link, so the extra rounds show that it is not
        // delivered again.
        for (var round = 0; round < 3; round++)
            QVSDK.TriggerURIHandlers();
        AttributionManager.getInstance().onDeepLinking("""{"deepLink":{"campaign":"diwali","deep_link_value":5}}""");
        QVSDK.TriggerURIHandlers();

        Assert.Equal(["last", "a=b", "5"], heard);
        // The entry without a value is left out and the repeated one keeps its last value, so a
        // single pair remains.
        Assert.Equal("2", Assert.Single(QVSDK.ParseURIString("a=1&b&a=2")!).Value);
        Assert.Equal("a%20b%2B%26", QVSDK.cleanUrlString("a b+&"));
    }
}

/// <summary>
/// Builds on AppTest, without the test server of the other classes, to show that counting still
/// tells its listeners while no work is started, no login runs and no file is written.
/// </summary>
public sealed class QuietSdkTests : AppTest
{
    [Fact]
    public void WithoutAddressesCountingWorksAndNothingIsStartedOrKept()
    {
        var rows = 0;
        var stats = StatsController.GetInstance()!;
        stats.Counted += _ => rows++;

        stats.Count("button", 1, "queued");
        // Queued or immediate makes no difference to the event: both calls raise it, so two rows
        // are heard.
        stats.Count("button", 1, "immediate", dispatchImmediate: true);

        Assert.Equal(2, rows);
        Assert.True(QVSDKController.instance!.IsInitialized);
        Assert.True(SdkWorkers.Current.IsIdle);
        Assert.False(QVSDK.GetUserMgr().isLoginInProgress());

        // Stopping would be the moment to save what is queued, so the folder and the files are
        // checked after it.
        Engine.Stop();
        Assert.Null(StatsController.GetInstance());
        Assert.False(Directory.Exists(StatsFileHandler.Folder));
        Assert.Empty(Directory.GetFiles(DataFolder.Root, "QVSDK*"));
    }
}

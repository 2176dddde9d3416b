/*
 * Drives the SDK's statistics from a counted row to the batch that the loopback server accepts.
 * Rows wait in queues in memory, go to files under statsDir as the hand-moved clock advances, and
 * are posted from there; an immediate row skips the wait. A test first sets up configuration,
 * leftover files or sabotaged replies, then starts the SDK, since a start reads the configuration
 * and sweeps old files. Pass then runs the timers, Restart stands for a quit and a new run, and
 * the outcome is read from Server.Batches, Server.Kingdoms and StatsFiles.
 */
using QV;

namespace Tavo.Tests.Sdk;

public sealed class StatisticsTests : SdkTest
{
    /// <summary>
    /// Theory data carries just the keys, and the test looks the reply up by name. "error status"
    /// pairs a body that claims success with status 500, so a client that trusts the body alone
    /// would lose the row.
    /// </summary>
    static readonly Dictionary<string, ServerReply> failures = new()
    {
        ["refused"] = ServerReply.Text("""{"success":false}"""),
        ["error status"] = ServerReply.Text("""{"success":true}""", 500),
        ["dropped"] = ServerReply.Drop,
        ["not JSON"] = ServerReply.Text("<html>"),
        ["not HTTP"] = ServerReply.Nonsense,
    };

    public static TheoryData<string> Failures => [.. failures.Keys];

    [Fact]
    public void AnImmediateRowIsCutCleanedAndPostedWithItsHeartBeat()
    {
        // The row is expected to end in 2.1, so 2.10 must be shortened on its way.
        Configure("QVSDK", "AppVersion", "2.10");
        Start();
        // Sixty characters, and the city must arrive whole: the cut at 50 applies to the row's own
        // texts.
        var city = new string('c', 60);
        Stats.SetCity(city);

        // The cut comes before the cleaning. "a,," and 60 k's are cut to 50 characters, which
        // leaves 47 k's, and then the commas go. Cleaning first would have left 49 k's.
        Stats.Count("game_end", -1, "a,," + new string('k', 60), null, "x|y\"z\r\n", "é", "ID", dispatchImmediate: true);
        Settle();

        var session = Stats.GetSessoinId();
        var tail = $"{StartSeconds},IN,{city},,2.1,{session}";
        // The session id starts with the start time modulo 100,000,000, so 1,790,000,000 gives
        // 90000000, and five digits follow.
        Assert.Matches(@"^90000000_\d{5}$", session);
        Assert.Equal(
            [$"player-1,gplay|game_end,-1,a{new string('k', 47)},,xyz,é,ID,{tail}|heartbeat,1,counter,2,2,Foreground,,{tail}"],
            Server.Batches);
    }

    [Fact]
    public void CountsFromManyThreadsBecomeFilesAndThenBatchesWithEveryRowOnce()
    {
        Start();
        var names = Enumerable.Range(0, 4000).Select(number => $"row{number}").ToList();

        // Counting runs off the main thread so that the timers can write files while rows still
        // come in. Every 200th row is immediate, which makes 20 of the 4000 and leaves 3980 for
        // the file.
        var counting = Task.Run(
            () => Parallel.For(0, names.Count, i => Stats.Count("test", 1, names[i], dispatchImmediate: i % 200 == 0)));
        Pass(30);
        Driver.UntilArrived(() => counting.IsCompleted);
        Pass(30);

        var file = Assert.Single(StatsFiles);
        var rows = DataFolder.ReadText("statsDir/" + file)!.Split('|');
        Assert.Equal($"{Stats.GetSessoinId()}_counter_0", file);
        Assert.Equal("player-1,gplay", rows[0]);
        // Seven fields come from the call and six from the session. A row torn or merged by a race
        // would have another number of commas.
        Assert.All(rows[1..], row => Assert.Equal(13, row.Split(',').Length));
        Assert.Equal(3980, rows.Count(row => row.StartsWith("test,")));
        Assert.True(Server.Kingdoms().Count <= 20, "The file that is still being filled must not be posted");

        Pass(60);
        // Threads finish in no fixed order, so both sides are sorted; a lost or doubled row still
        // shows.
        Assert.Equal(names.Order(), Server.Kingdoms().Order());
        Assert.Empty(StatsFiles);
    }

    [Theory, MemberData(nameof(Failures))]
    public void AFailedPostIsSentLaterAndOnlyOnce(string failure)
    {
        Start();
        Server.Sabotage("/stats", failures[failure]);
        Stats.Count("test", 1, "immediate", dispatchImmediate: true);
        Stats.Count("test", 1, "queued");
        Settle();
        Assert.Empty(Server.Batches);

        Pass(15);
        // A sabotaged reply serves one request, so this makes the first retry fail as well.
        Server.Sabotage("/stats", failures[failure]);
        Pass(105);
        Assert.Equal(["immediate"], Server.Kingdoms());
        Assert.Single(StatsFiles);

        Pass(120);
        Restart();
        Assert.Equal(["immediate", "queued"], Server.Kingdoms());
        // Two failed posts and one accepted post came before this one, and the heartbeat numbers
        // it 4, so failures are counted too.
        Assert.Contains("|heartbeat,4,counter,", Server.Batches[1]);
    }

    [Fact]
    public void RowsWaitInMemoryForThePlayerIdAndDuringAHold()
    {
        // With the login dropped there is no player id, and a file's prefix needs one.
        Server.Sabotage("/userLoadOrCreate", ServerReply.Drop);
        Start();
        Stats.Count("test", 1, "early");
        Pass(15);
        Assert.Empty(StatsFiles);

        Stats.setPid("late");
        Stats.PauseCounterStat(20);
        // One hold would be over after 20 seconds, yet no file may exist after 30. The rows must
        // be written by 45.
        Stats.PauseCounterStat(20);
        Pass(30);
        Assert.Empty(StatsFiles);

        Pass(15);
        Assert.StartsWith("late,gplay|", DataFolder.ReadText("statsDir/" + Assert.Single(StatsFiles)));
    }

    [Fact]
    public void ANewPlayerIdSendsWhatIsPendingUnderTheOldOneWithoutWaiting()
    {
        Start();
        Pass(75);

        // Marks a dispatch as under way, so the next lines show that setPid takes effect without
        // waiting for it to end.
        Stats.Set_m_stats_batch_dispatch_in_progress(true);
        Stats.setPid("player-2");
        Assert.Equal("player-2", Stats.GetPid());
        Stats.Set_m_stats_batch_dispatch_in_progress(false);
        // The clock does not move here, so the post comes from the change of id and not from a
        // timer.
        Settle();

        Assert.StartsWith("player-1,gplay|preloader,1,guestlogin,", Assert.Single(Server.Batches));
    }

    [Fact]
    public void APauseSavesTheClosedQueuesAndStopsTheTimers()
    {
        Start();
        Stats.Count("test", 1, "closed");
        // Closes the queue that holds the first row, so the next row lands in a new one. The pause
        // writes closed queues and leaves the current one in memory.
        Stats.AddNewQueueToListOfCounterQueues();
        Stats.Count("test", 1, "current");

        Engine.SetPaused(true);
        Pass(120);
        var saved = DataFolder.ReadText("statsDir/" + Assert.Single(StatsFiles));
        Assert.Contains("closed", saved);
        Assert.DoesNotContain("current", saved);
        Assert.Contains(((DesktopBridge)Services.Bridge).Calls, call => call.Method == "setAppState");

        Engine.SetPaused(false);
        Pass(60);
        Pass(60);
        Assert.Equal(["closed", "current"], Server.Kingdoms());
    }

    [Fact]
    public void QuittingKeepsEveryRowEvenWithoutAPlayerIdAndWithAServerThatHangs()
    {
        Server.Sabotage("/userLoadOrCreate", ServerReply.Silence);
        Server.Sabotage("/stats", ServerReply.Silence);
        // Launch instead of Start, which would wait for a login that gets no answer.
        Launch();
        Stats.Count("test", 1, "on its way", dispatchImmediate: true);
        // The two requests are the login and the first post. Waiting for both ensures that the
        // first row hangs in a post before the next is counted.
        Driver.UntilArrived(() => Server.Web.Requests.Count == 2);
        Stats.Count("test", 1, "waiting", dispatchImmediate: true);
        Stats.Count("test", 1, "queued");
        Stats.Open("launch,", 7, 0, 0);
        SceneManager.Kept.AddComponent(new CountsAtQuit());

        Restart();

        Assert.Equal(["at quit", "on its way", "queued", "waiting"], Server.Kingdoms().Order());
        // Without a player id the prefix falls back to the value of GetDuid.
        Assert.StartsWith($"{QVSDK.GetDuid},gplay|{Device.Model},gplay,", Server.Batches[0]);
        Assert.Contains(",1,,,launch,7,90000000_", Server.Batches[0]);
        Assert.Empty(StatsFiles);
    }

    [Fact]
    public void AQuitLetsThePostUnderWayEndAndStartsNoOther()
    {
        DataFolder.WriteText("statsDir/89999000_12345_counter_0", "p,gplay|test,1,first");
        DataFolder.WriteText("statsDir/89999000_12345_counter_1", "p,gplay|test,1,second");
        // Taken before the launch, so the server's listener watches the workers of this run.
        var workers = SdkWorkers.Current;
        var isPosted = false;
        Server.Accepted += () =>
        {
            // Must be set before the wait below, or the test would not reach Engine.Stop, which is
            // what ends that wait. The reply is held back until the workers have stopped, so the
            // quit falls in the middle of the post.
            isPosted = true;
            SpinWait.SpinUntil(() => workers.IsStopped, TimeSpan.FromSeconds(10));
        };
        Launch();
        Driver.UntilArrived(() => isPosted);

        Engine.Stop();

        Assert.Equal(["first"], Server.Kingdoms());
        Assert.DoesNotContain("89999000_12345_counter_0", StatsFiles);
        Assert.Contains("89999000_12345_counter_1", StatsFiles);
    }

    [Fact]
    public void ACutThroughAnEmojiCostsNoRow()
    {
        Start();
        // The emoji takes two UTF-16 units, at places 50 and 51, so the cut at 50 leaves half of
        // it. That half cannot be encoded and becomes U+FFFD.
        var name = new string('n', 49);
        Stats.Count("test", 1, name + "🎲");
        Stats.Count("test", 1, "beside it");

        Restart();

        Assert.Equal([name + "\uFFFD", "beside it"], Server.Kingdoms());
    }

    [Fact]
    public void AFileLeftEmptyByAFailedWriteStillGetsItsPrefix()
    {
        Start();
        var file = $"statsDir/{Stats.GetSessoinId()}_counter_0";
        // The session's first file exists but is empty, so the prefix must depend on the content
        // and not on whether the file exists.
        DataFolder.WriteText(file, "");

        Pass(15);

        Assert.StartsWith("player-1,gplay|preloader,", DataFolder.ReadText(file));
    }

    [Fact]
    public void TheFilesOfAnotherWindowAreLeftToItWhileItRuns()
    {
        DataFolder.WriteText("statsDir/89999000_12345_counter_0", "p,gplay|test,1,theirs");
        // The claim is held during the start alone, which is when leftover files are looked for.
        // Its release afterwards does not bring the file back into play until the next start.
        using (SessionClaim.Take("89999000_12345"))
            Start();
        Assert.Empty(Server.Batches);
        Pass(15);
        Assert.Null(SessionClaim.Take(Stats.GetSessoinId()));

        Restart();

        Assert.Equal(["theirs"], Server.Kingdoms());
        Assert.Empty(StatsFiles);
    }

    [Fact]
    public void AKilledRunsFilesAreSentAtTheNextStartThatReachesTheServer()
    {
        Start();
        Stats.Count("test", 1, "written");
        Pass(15);
        Stats.Count("test", 1, "lost");
        // Drops the controller without a save, as a kill would, so the row still in memory is
        // gone.
        Stats.ReleaseReference();

        Server.Sabotage("/stats", ServerReply.Drop);
        Restart();
        Assert.Single(StatsFiles);

        Restart();
        Assert.Equal(["written"], Server.Kingdoms());
        Assert.Empty(StatsFiles);
    }

    [Theory]
    [InlineData(StartSeconds)]
    [InlineData(1_800_000_250)] // The stamps have just wrapped.
    [InlineData(1_800_864_000)]
    public void TheSweepSendsTheSixNewestSessionsAndDeletesTheRest(long now)
    {
        Time.SetUtcNow(DateTimeOffset.FromUnixTimeSeconds(now));
        // Stamps are taken modulo 100,000,000. At 1,800,000,250 an age of 100 gives 00000150 and
        // an age of 300 gives 99999950, so sorting by the bare number would take the older one for
        // the newer. An age of -50 is a stamp slightly in the future, which must count as newest.
        foreach (var age in (int[])[700, 100, 900_000, 300, -50, 200, 500, 400, 600])
            DataFolder.WriteText($"statsDir/{(now - age) % 100_000_000:D8}_12345_counter_0", $"p,gplay|test,1,{age}");
        DataFolder.WriteText("statsDir/notes.txt", "not ours");

        Start();

        Assert.Equal(["-50", "100", "200", "300", "400", "500"], Server.Kingdoms());
        Assert.Equal(["notes.txt"], StatsFiles);
    }

    [Fact]
    public void FilesPastTheMaximumAgeAreDeletedUnsent()
    {
        // The start stamp is 90000000 and ten days are 864,000 seconds, so this file is exactly at
        // the limit and is deleted. The next one, at 863,999 seconds, is still sent.
        DataFolder.WriteText("statsDir/89136000_12345_counter_0", "p,gplay|test,1,ten days");
        DataFolder.WriteText("statsDir/89136001_12345_counter_0", "p,gplay|test,1,a second less");

        Start();

        Assert.Equal(["a second less"], Server.Kingdoms());
        Assert.Empty(StatsFiles);
    }

    sealed class CountsAtQuit : Component
    {
        /// <summary>
        /// Counts while the quit is already running, so the row is kept only if the statistics are
        /// saved after this handler.
        /// </summary>
        protected override void OnAppQuit() => Stats.Count("test", 1, "at quit", dispatchImmediate: true);
    }
}

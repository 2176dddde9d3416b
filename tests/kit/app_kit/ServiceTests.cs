/*
 * Tests the services behind the games: stored files, event reports, rewarded ads, vibration,
 * connection notices, shakes, slides and version comparison. The constructor does not start the
 * shell, unlike in the other shell tests, because some cases need files in place or a listener
 * attached before Start. Timed services are driven by waiting in simulated seconds or frames and
 * then looking at what was recorded.
 */
using System.Text;
using TavoKit.AdsSystem;
using TavoKit.GameManagementSystem;
using TavoKit.MatchID;

namespace Tavo.Tests.AppKit;

public sealed class ServiceTests : ShellTest
{
    [Fact]
    public void DamagedFilesArePutAsideAndDefaultsTakeOver()
    {
        // One file is read when the shell starts, the other when Tricks opens, so both must be
        // damaged before Start.
        string[] files = ["GlobalSettingsData.settings", "tavoKitGameData_tricks_sessionData.sav"];
        foreach (string file in files)
            DataFolder.WriteText(file, "{\"MusicOn\":fal");
        Start();
        Open("tricks");
        DataManager.Instance!.SetString("key", "text");

        // The key holds text, so reading it as a number falls back to the given 5 rather than
        // failing.
        Assert.Equal(("text", 5), (DataManager.Instance.GetString("key", ""), DataManager.Instance.GetInt("key", 5)));
        Assert.Equal("""{"MusicOn":true,"SFXOn":true,"VibrationOn":true}""", DataFolder.ReadText(files[0]));
        Assert.All(files, file => Assert.True(DataFolder.Exists(file + ".damaged")));
    }

    [Fact]
    public void ASaveCutOffAtAnyByteLosesNothingOlder()
    {
        Start();
        Open("tricks");
        var store = DataManager.Instance!;
        store.SetInt("chips", 70);
        string file = store.GetFileLocation();
        byte[] older = File.ReadAllBytes(file);

        // A handle opened before the save sees whether any byte of the older file was written to.
        using (var held = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete))
        {
            store.SetInt("chips", 900);
            Assert.Equal(Encoding.UTF8.GetString(older), new StreamReader(held).ReadToEnd());
        }

        // Has to match the name under which the store writes a new version before it replaces the
        // old one; it includes the thread id, so the test must save from this same thread.
        string beside = $"{file}.{Environment.CurrentManagedThreadId}.new";
        byte[] newer = File.ReadAllBytes(file);
        File.WriteAllBytes(file, older);
        // Simulates a save that stopped after any number of bytes, from none to the full length.
        // The file beside must be ignored in every case, even when complete, because the
        // replacement never took place. Reading 70 again also shows that the value comes from the
        // file and not from memory.
        for (int written = 0; written <= newer.Length; written++)
        {
            File.WriteAllBytes(beside, newer[..written]);
            Assert.Equal(70, store.GetInt("chips"));
        }
        // The leftover from the loop still lies there and must not block the next save.
        store.SetInt("chips", 5);
        Assert.Equal(5, store.GetInt("chips"));

        // A folder in its way fails the save before its first byte.
        Directory.CreateDirectory(beside);
        store.SetInt("chips", 6);
        Assert.NotEmpty(Driver.TakeErrors());
        Assert.Equal(5, store.GetInt("chips"));
    }

    [Fact]
    public void PlayTimeAndTheRunAreReported()
    {
        List<string> reports = [];
        // Listens before Start, as the user report comes during start-up. The finally block
        // detaches it, since the log outlives the test.
        Log.Written += Hear;
        try
        {
            Start();
            Open("tricks");
            Manager.RestartCurrentGameLevel();
            Driver.Wait(6);
            Manager.CloseGame();
            Settle();
            Driver.Restart();
            Start();
            Driver.Wait(6);
        }
        finally
        {
            Log.Written -= Hear;
        }
        // The restart of the level does not split the play time, so Tricks is reported once. The
        // run's own time follows at the restart, and the second start finds the stored user and
        // reports get_user instead of create_user.
        Assert.Equal(["user_load - create_user", "session_time - tricks", "session_time - TAVO", "user_load - get_user"], reports);

        void Hear(Severity severity, string line)
        {
            if (line.StartsWith("Event : "))
                reports.Add(line["Event : ".Length..]);
        }
    }

    /// <summary>
    /// The back key after 2 s comes too early and cancels; after 5.3 s the ad counts as watched and
    /// pays. Just one of the two callbacks may run.
    /// </summary>
    [Theory]
    [InlineData(2, "cancel")]
    [InlineData(5.3f, "reward")]
    public void OutOfTheBoxOnlyTheRewardedAdIsOfferedAndItPaysWhenWatched(float secondsUntilBackKey, string expected)
    {
        Start();
        var ads = AdManager.Instance!;
        string answer = "";
        Assert.False(ads.LoadInterstitialAd());
        Assert.True(ads.LoadRewardedAd());
        ads.ShowRewardedAd(() => answer += "reward", () => answer += "cancel");
        Driver.Wait(secondsUntilBackKey);
        Driver.Key(Key.Escape);
        // Passes the load method itself as the condition, polling until another rewarded ad is
        // ready.
        Driver.Until(ads.LoadRewardedAd, within: 1);

        Assert.Equal(expected, answer);
        // The ad must have taken the back key, or the shell would now be asking whether to exit.
        Assert.False(ConfirmationPanel.Instance!.IsOpen);
    }

    [Fact]
    public void AVibrationDuringAnotherIsDropped()
    {
        Start();
        // The calls fall at 0, 0.1 and 0.25 s. The first runs for 200 ms, so the second is dropped
        // and the third goes through, giving two requests. The long last pause ensures that the
        // next call can be refused only because vibration is switched off.
        foreach (float pause in new[] { .1f, .15f, 1 })
        {
            VibrationSystem.instance!.Vibrate(VibrationSystem.DurationType.MEDIUM);
            Driver.Wait(pause);
        }
        GlobalSettings.instance.ToggleVibration();
        VibrationSystem.instance!.Vibrate(VibrationSystem.DurationType.MAX);

        Assert.Equal([200, 200], ((StillVibrator)Services.Vibrator).Requests);
    }

    [Fact]
    public void OnlyChangesOfTheConnectionAreAnnounced()
    {
        Start();
        List<bool> heard = [];
        InternetChecker.Instance!.OnInternetAvailable += heard.Add;
        // The first state is unreachable and stays silent, the repeated true adds nothing, and so
        // two notices remain from four states.
        foreach (bool reachable in new[] { false, true, true, false })
        {
            Device.IsReachable = reachable;
            Driver.Wait(1.1f);
        }
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void AShakeEndsWithThePictureAtRest()
    {
        Start();
        ShakeController.instance!.SetRippleEffect(Vector2.Zero, 1);
        // The shake is still visible after 21 frames and must be exactly at rest on the next one,
        // not merely close to it.
        Driver.Frames(21);
        Assert.False(SceneRenderer.Jolt.IsIdentity);
        Driver.Frames();
        Assert.True(SceneRenderer.Jolt.IsIdentity);
    }

    [Fact]
    public void AnInterruptedSlideJumpsToItsEndAndComesBack()
    {
        var menu = new SlideMenu { m_PositionAnimationProp = new(new(300, 0)) };
        var node = new Node { Position = new(-50, 0), Components = [menu] };
        Driver.Show(new Node { Children = [node] });
        menu.Show(false);
        Driver.Frames();
        // Hide arrives one frame into the slide. The node first jumps to the end at 300 and then
        // travels back to where it started, -50, instead of turning round halfway.
        menu.Hide(false);
        Assert.Equal(300, node.Position.X);
        Driver.Wait(1);
        Assert.Equal(-50, node.Position.X);
    }

    /// <summary>
    /// Pieces count as whole numbers: 1.10 is newer than 1.9 because 10 is more than 9. When the
    /// shared pieces are equal, the version with a further piece wins.
    /// </summary>
    [Theory]
    [InlineData("1.9", "1.10", true)]
    [InlineData("1.2", "1.2.1", true)]
    [InlineData("1.2.1", "1.2", false)]
    [InlineData("2.0", "1.9.9", false)]
    public void VersionsAreComparedPieceByPiece(string own, string remote, bool isNewer) =>
        Assert.Equal(isNewer, UpdateChecker.IsNewer(remote, own));
}

/*
 * Checks three small services around the table: the reminder scheduled while the app is paused,
 * the player of named sounds and the coin purse. The first two run as components in a shown scene,
 * the purse without one.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Tavo.Tests.CardKit;

public sealed class TableServiceTests : SceneTest
{
    [Fact]
    public void OneReminderWaitsWhileThePlayerIsAway()
    {
        Driver.Show(new Node { Components = [new PullNotifyManager()] });
        Driver.Frames();
        // Fetched once and read again after every change, so it has to be a live view.
        var pending = ((SilentNotifications)Services.Notifications).Pending;

        Engine.SetPaused(true);
        Assert.Equal(Clock.Now.AddHours(12), Assert.Single(pending).Value.FireTime);
        Engine.SetPaused(false);
        Assert.Empty(pending);

        Driver.Restart();
        Assert.Single(pending);
    }

    [Fact]
    public void ANamedSoundIsNotRestartedWhileItPlays()
    {
        Sound win = new() { name = "win", audioClip = Sounds.Win };
        Driver.Show(new Node { Children = [new Node { Components = [new BasicAudioManager { allSounds = [win] }] }] });

        BasicAudioManager.instance!.Play("unknown");
        Assert.False(win.source!.IsPlaying);

        BasicAudioManager.instance.Play("win");
        Driver.Wait(Sounds.Win.Length - .2f);
        // Comes .2 seconds before the sound ends. Had it started over, the sound would still be
        // playing after the .4 seconds below.
        BasicAudioManager.instance.Play("win");
        Assert.True(win.source.IsPlaying);
        Driver.Wait(.4f);
        Assert.False(win.source.IsPlaying);
    }

    /// <summary>
    /// 701 coins lose 200, but 600 lose only 100 and stop at 500.
    /// </summary>
    [Theory]
    [InlineData(600, 500)]
    [InlineData(701, 501)]
    public void ThePurseNeverRunsDry(int coins, int left)
    {
        new CoinSystem { TotalCoins = coins }.DeductCoins();
        Assert.Equal(left, Preferences.GetInt("CoinData"));
    }
}

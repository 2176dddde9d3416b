/*
 * Plays the bubble shooter through the running app, with a Driver that opens the game, taps
 * buttons by their label and waits for conditions. Open can set the stored progress before it
 * enters a level, AwaitLauncher holds a test until a shot can be fired, and Shoot and Win play
 * from there. Outcomes are read from the shared Database, the panels and the saved records. Levels
 * count from 1 on screen and from 0 in currentLevel, so LEVEL 2 is currentLevel 1.
 */
using BubbleShooter;
using QV;
using TavoKit.SceneManagementSystem;

namespace Tavo.Tests.Bubbles;

public sealed class BubbleSceneTests : AppTest
{
    static Database State => Database.Shared;

    /// <summary>
    /// Looked up at each use, since a restart or a new scene can bring in another controller.
    /// </summary>
    static PlayerShootController Launcher => PlayerShootController.Instance!;

    static BubblePanels Panels => SceneManager.Find<BubblePanels>()!;

    static Vector2 Upwards => new(10, 100);

    [Fact]
    public void AWonLevelIsReportedLeadsOnAndKeepsItsStarsAfterTheApp()
    {
        List<StatsCounter> counted = [];
        StatsController.GetInstance()!.Counted += counted.Add;
        Open();
        Win();
        int stars = State.currentLevelStarCount;
        Assert.InRange(stars, 1, 3);
        Assert.Equal(2, counted.Count(row => row.classs == "bubble_pop" && row.genus.Contains("-BUBBLE_POP-")));

        Choose("Next");
        Assert.True(Driver.Shows("LEVEL 2"));
        Choose("Long aim line", "Play");
        AwaitLauncher();
        Assert.Equal((1, true), (State.currentLevel, State.shortRay));

        // The app starts anew, so the stars shown on the map have to come from storage.
        Driver.Restart();
        Driver.StartApp();
        Open();
        Choose("Back", "Quit", "Level 1");
        Assert.Equal(stars, Panels.LevelStars.Count);
        Choose("Play");
        AwaitLauncher();
        Choose("Settings", "Restart");
        AwaitLauncher();
        Assert.Equal((0, 1), (State.currentLevel, Preferences.GetInt(Database.LevelKey)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RetryPlaysTheLostLevelThoughItIsNotTheFurthest(bool oneClick)
    {
        Open(level: 4, oneClick);
        // Open stored 3 as the furthest level. Index 2 is played instead, so that a retry which
        // went by the furthest level would show up as 3.
        State.currentLevel = 2;
        Driver.Do(BubbleUIManager.Instance!.RestertGame);
        AwaitLauncher();
        State.currentLevelBubbleCounter = 1;
        Driver.Tap(Upwards);
        Driver.Until(() => Panels.Lost.IsOpen, within: 5);

        Choose(oneClick ? ["Retry"] : ["Retry", "Play"]);
        AwaitLauncher();
        Assert.Equal((2, 3, 1), (State.currentLevel, OfflineDataHandler.FurthestLevel, OfflineDataHandler.init.Statistics.levelsFailed));
    }

    [Fact]
    public void AQuickNextInOneClickPlayStartsTheNextLevel()
    {
        Open(oneClick: true);
        Win();
        // Win returns as soon as the panel is open, and the click follows without the second that
        // Choose waits, so it can arrive while the panel is still coming in.
        Driver.Do(Panels.Won.Buttons.Main.Click);
        AwaitLauncher();
        Assert.Equal(1, State.currentLevel);
    }

    [Fact]
    public void AVideoBuysTenShotsOnceAndNothingIsShotBehindItsPanel()
    {
        Open(level: 4);
        // Two shots take the counter from 12 to 11 and 10, and the offer appears at 10. Closing
        // the video early pays nothing, the tap behind the panel costs nothing, and the full video
        // lifts 10 to 20.
        State.currentLevelBubbleCounter = 12;
        Shoot();
        Assert.False(Driver.CanTap("Shots"));
        Shoot();
        Choose("Shots");
        Choose("Watch", "CloseAd");
        Assert.True(Driver.Shows("Watch to the end for 10 more shots"));
        Driver.Tap(new Vector2(0, 380));
        Assert.Equal(10, State.currentLevelBubbleCounter);

        // However far a press wanders over the button.
        var button = Panels.Offer.Buttons.Main.DesignPosition;
        Driver.Drag(button, button + new Vector2(60, 0));
        Driver.Until(() => !GameInput.IsCovered, within: 10);
        Assert.Equal(20, State.currentLevelBubbleCounter);
        Shoot();
        Assert.False(Driver.CanTap("Shots"));
    }

    [Fact]
    public void BoostersAndPanelsAnswerOnlyWhileAShotRestsInTheLauncher()
    {
        Open(level: 4);
        OfflineDataHandler.init.SetBombCount(true);
        OfflineDataHandler.init.SetFireCount(true);
        var colors = (Launcher.Colors.Current, Launcher.Colors.Next);
        Choose("Swap");
        Assert.Equal(colors, (Launcher.Colors.Next, Launcher.Colors.Current));

        // The later choice replaces the earlier one. The taps on Bomb and Back then come in
        // mid-flight and must change nothing.
        Choose("Bomb", "Fire ball");
        Assert.False(Driver.CanTap("Swap"));
        Driver.Tap(Upwards);
        Driver.Tap("Bomb");
        Driver.Tap("Back");
        Assert.Equal((ShootBubbleType.FIRE, false), (State.shootBubbleType, Panels.Quit.IsOpen));

        AwaitLauncher();
        Assert.Equal((ShootBubbleType.NORMAL, 0, true), (State.shootBubbleType, State._fireBallCount, State._bombCount > 0));
    }

    [Fact]
    public void AWinIsKeptInFullBeforeItsCelebrationBegins()
    {
        Open();
        new ImpatientPlayer(Driver).FinishRound();
        var saved = OfflineDataHandler.init;
        // Read before the panel opens; taken any later, the values could have been saved along
        // with the celebration.
        var kept = (OfflineDataHandler.FurthestLevel, saved.GetLevelStarData(1), saved.GetLevelScoreData(1));
        Assert.False(Panels.Won.IsOpen);

        Driver.Until(() => Panels.Won.IsOpen, within: 10);
        Assert.Equal((1, State.currentLevelStarCount, Panels.Won.Score.Score), kept);
    }

    [Fact]
    public void ARestartInMidFlightWinsNothing()
    {
        Open();
        Driver.Tap(Upwards);
        Driver.Do(BubbleUIManager.Instance!.RestertGame);
        AwaitLauncher();
        Assert.Equal((0, 0), (State.currentLevel, OfflineDataHandler.init.Statistics.levelsPlayed));
    }

    [Fact]
    public void AGeneratedLevelStaysTheSameUntilItsFifthReplayOrItsFileIsDamaged()
    {
        Open(level: 41);
        string first = Bubbles();
        // The first four replays show the same bubbles and the fifth a new set, which then stays
        // for the next replay. Overwriting the level's file with a record that holds a single
        // colour entry forces another set.
        for (int replay = 1; replay <= 5; replay++)
            Assert.Equal(replay < 5, Replay() == first);

        string easier = Bubbles();
        Assert.Equal(easier, Replay());
        Records.Save($"{OfflineDataHandler.GenerateUniqueUID()}Level40.sav", new LevelInfo { bubbleColors = [9] });
        Assert.NotEqual(easier, Replay());

        string Replay()
        {
            Driver.Do(BubbleUIManager.Instance!.RestertGame);
            AwaitLauncher();
            return Bubbles();
        }

        static string Bubbles() => string.Concat(State.activeBubbleList.Select(cell => cell.Bubble.Look));
    }

    [Fact]
    public void AfterTheLastLevelTheGameOpensOnTheEndOfTheMap()
    {
        Preferences.SetInt(Database.LevelKey, BubbleMapManager.NumberOfLevels);
        Driver.OpenGame("bubble_shooter");
        Driver.Wait(2);
        Assert.True(Driver.Shows("All levels completed!"));

        Choose("Close");
        Driver.Tap("Level 201");
        Assert.True(Panels.ComingSoon.IsOpen);
        Choose("Level 200", "Play");
        AwaitLauncher();
        Assert.Equal(199, State.currentLevel);
    }

    void Open(int level = 0, bool oneClick = false)
    {
        if (oneClick)
        {
            Driver.Restart();
            AppSettings.Set("oneClickGamePlay", true);
            Driver.StartApp();
        }
        if (level > 0)
            Preferences.SetInt(Database.LevelKey, level - 1);
        Driver.OpenGame("bubble_shooter");
        AwaitLauncher();
    }

    /// <summary>Panels take a second to bounce in, and so does the fade between two screens.</summary>
    void Choose(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            Driver.Until(() => Driver.CanTap(button), within: 3);
            Driver.Wait(1);
            Driver.Tap(button);
            Driver.Wait(1.6f);
        }
    }

    /// <summary>
    /// During a fade the launcher of the old scene may still be ready, so the loader has to be idle
    /// as well.
    /// </summary>
    void AwaitLauncher() =>
        Driver.Until(() => !SceneLoader.Instance!.IsBusy && PlayerShootController.Instance is { IsReady: true }, within: 10);

    void Shoot()
    {
        Driver.Tap(Upwards);
        // Not ready right after the tap means that the shot was taken. Without this check a tap
        // that does nothing would pass unseen.
        Assert.False(Launcher.IsReady);
        AwaitLauncher();
    }

    void Win()
    {
        new ImpatientPlayer(Driver).FinishRound();
        Driver.Until(() => Panels.Won.IsOpen, within: 10);
    }
}

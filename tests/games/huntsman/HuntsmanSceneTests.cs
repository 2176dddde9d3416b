/*
 * Plays the hunting game in its running scenes: a driver taps, waits and loads levels, while the
 * tests read the game's shared managers and saved data. Saved bodies and coins have to be written
 * before Driver.GoTo loads a level, and play begins once Start is chosen. Begin, PostGuard and
 * WinThirtyCoins bring the game to a known state, and ImpatientPlayer plays whole rounds where the
 * course of play itself is under test.
 */
using Huntsman2D;
using TavoKit.SceneManagementSystem;
using static Huntsman2D.Managers;
using Shell = TavoKit.GameManagementSystem.GameManager;
using State = Huntsman2D.EnemyEntity.State;

namespace Tavo.Tests.Huntsman;

public sealed class HuntsmanSceneTests() : BoardGameTest("huntsman")
{
    /// <summary>
    /// Index of a body that throws; it must be in the saved list of unlocked bodies when it is
    /// selected.
    /// </summary>
    const int Fox = 2;

    /// <summary>
    /// Looked up at each use, so a level reload in the middle of a test leaves no old player
    /// behind.
    /// </summary>
    static Player Hunter => Game.player!;

    [Fact]
    public void TheLessonIgnoresTheGroundAndLeadsToTheStartScreen()
    {
        Driver.Wait(1.5f);
        var start = Hunter.Position;
        Driver.Tap(new Vector2(-200, -300));
        Driver.Wait(.5f);
        Assert.Equal(start, Hunter.Position);

        new ImpatientPlayer(Driver).FinishRound();
        Driver.Until(() => Driver.CanTap("Start"), within: 4);

        Assert.Equal((false, 1), (SaveLoad.IsFirst(), SaveLoad.GetCurrentLevelIndex()));
    }

    /// <summary>
    /// Five seconds pass inside the exit question and one after it. If the guard's turn were timed
    /// through the question, the hint would already be up.
    /// </summary>
    [Fact]
    public void TheLessonWaitsForTheGuardToTurnHoweverLongTheExitQuestionIsRead()
    {
        var player = new ImpatientPlayer(Driver);
        player.PlayCalmly(() => Driver.Shows("Another is coming! Tap here to hide"));
        player.PlayCalmly(() => !Controls.hasControl);
        Driver.Key(Key.Escape);
        Driver.Wait(5);
        Driver.Key(Key.Escape);
        Driver.Wait(1);

        Assert.False(Driver.Shows("He has turned his back. Tap him!"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(Fox)]
    public void TheHunterWinsEveryMadeLevelAndOneOfEachBlock(int body)
    {
        SaveLoad.SaveShopData(body, [], [0, 1, 2]);
        // Twelve made levels come first, then blocks of twenty, so the last five numbers fall in
        // blocks 0 to 4; 112 - 12 = 100 is the very end of block 4.
        foreach (int level in Enumerable.Range(1, 12).Concat([20, 40, 60, 80, 112]))
        {
            Driver.GoTo(level: level);
            // A hunter who keeps losing would play for ever. After 600 seconds the loop gives up
            // and the level comparison below fails instead.
            float end = Clock.RealTime + 600;
            new ImpatientPlayer(Driver).PlayCalmly(() => SaveLoad.GetCurrentLevelIndex() > level || Clock.RealTime > end);
            Assert.Equal((level + 1, body), (SaveLoad.GetCurrentLevelIndex(), ShopData.Shared.currentSelectedBody));
        }
    }

    [Fact]
    public void AGuardSeesShootsSearchesAndCalmsDownAndAnotherAnswersTheShot()
    {
        Begin(level: 10);
        // The last guard gets the hunter in front of him; the first one sees nothing and can be
        // roused by the shot alone.
        var (watcher, other) = (Enemies.enemyEntities[^1], Enemies.enemyEntities[0]);
        var seenAt = StandBefore(watcher);
        Driver.Frames(2);
        Assert.Equal((State.Attacking, State.Idle), (watcher.enemyState, other.enemyState));

        Driver.Until(() => Hunter.playerHealthSystem.currentHealth == 4, within: .3f);
        Assert.Equal(State.Alert, other.enemyState);

        Driver.Frames(2);
        // Thirty units away the hunter is out of sight, yet the last known place must be where he
        // stands now, not where he was seen.
        Hunter.Position = seenAt + new Vector2(-30, 0);
        Driver.Frames(2);
        Assert.Equal((State.Alert, Hunter.Position), (watcher.enemyState, Enemies.lastKnowPlayerPosition));
        // The search still runs after 9.9 seconds; the generous limit below leaves both guards
        // time to become idle again.
        Driver.Wait(9.9f);
        Assert.Equal(State.Alert, watcher.enemyState);
        Driver.Until(() => watcher.enemyState == State.Idle && other.enemyState == State.Idle, within: 30);
    }

    [Fact]
    public void ADeathAndARestartOfTheAppKeepLayoutCoinsAndBodiesAndADamagedLayoutLosesNothingElse()
    {
        SaveLoad.SaveShopData(1, [], [0, 1]);
        SaveLoad.SetCoinAmount(40);
        Driver.GoTo(level: 200);
        var layout = Obstacles();
        Choose("Start");

        // Full health is five, so five hits kill.
        for (int shot = 0; shot < 5; shot++)
            Hunter.playerHealthSystem.TakeDamage(Enemies.enemyEntities[0]);
        // Killing the guards after the hunter's death must not turn the loss into a win, which is
        // why the rows below expect game_end -1 and a new start of level 200. ToList makes a copy,
        // so the loop holds even if a dying guard leaves the list.
        Enemies.enemyEntities.ToList().ForEach(guard => guard.Die());
        Driver.Wait(2.5f);
        Driver.Settle();
        var rows = Counted("huntsman").Skip(1).Select(row => $"{row.counter} {row.count}");
        Assert.Equal(["game_start 200", "game_end -1", "game_start 200"], rows);
        Assert.Equal(layout, Obstacles());

        Reopen();
        Assert.Equal(layout, Obstacles());

        // The damaged layout is replaced by a new one, while level, coins and body must survive.
        DataFolder.WriteText(SaveLoad.gameplaySaveFilePath, """{ "spawnables": [], "objBig": [7] }""");
        Reopen();
        Assert.NotEqual(layout, Obstacles());
        Assert.Equal((200, 40, 1), (Game.levelIndex, Game.totalCoinAmount, ShopData.Shared.currentSelectedBody));
    }

    /// <summary>
    /// The price is 100 and nothing above it is carried over: 90 + 30 unlocks the body and leaves
    /// 0, while 40 + 30 leaves 70 and the body locked.
    /// </summary>
    [Theory]
    [InlineData(90, "100/100", 0)]
    [InlineData(40, "70/100", 70)]
    [InlineData(130, "100/100", 0)]
    public void ThirtyCoinsAreCountedTowardsTheNextBody(int balance, string shown, int kept)
    {
        WinThirtyCoins(balance);

        Assert.True(Driver.Shows(shown));
        Assert.Equal((kept, kept == 0), (SaveLoad.GetCoinAmount(), ShopData.Shared.bodyData[1].isUnlocked));
        Assert.Equal(kept > 0, Driver.CanTap("Bonus"));
        // Choosing the body while it is locked must leave body 0 selected in the saved data.
        Choose("Bamboo");
        Assert.Equal(kept == 0 ? 1 : 0, SaveLoad.LoadShopData()!.currentSelectedBody);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 70)]
    public void OnlyAWatchedAdPaysAndEitherWayItIsOfferedOnce(bool watches, int kept)
    {
        WinThirtyCoins(balance: 40);
        Choose("Bonus");
        // Escape leaves the advertisement early: the balance stays at 40 + 30 = 70. Watching to
        // the end brings the body within reach and empties the balance.
        if (!watches)
            Driver.Key(Key.Escape);
        Driver.Until(() => Driver.CanTap("Next"), within: 9);

        Assert.Equal((kept, watches), (SaveLoad.GetCoinAmount(), ShopData.Shared.bodyData[1].isUnlocked));
        Assert.False(Driver.CanTap("Bonus"));
    }

    [Fact]
    public void WithEveryBodyUnlockedNothingIsCountedOrOffered()
    {
        // All eight bodies are unlocked, so there is no next one to save for and Next must be
        // ready within 1.7 seconds.
        SaveLoad.SaveShopData(0, [], [.. Enumerable.Range(0, 8)]);
        Begin(level: 1);
        Enemies.enemyEntities[0].Die();
        Driver.Wait(1.7f);

        Assert.Equal((true, false), (Driver.CanTap("Next"), Driver.CanTap("Bonus")));
    }

    [Fact]
    public void AThrowerChosenOnTheStartScreenThrows()
    {
        SaveLoad.SaveShopData(0, [], [0, 1, 2]);
        Driver.GoTo(level: 1);
        Choose("Fox", "Start");

        new ImpatientPlayer(Driver).FinishRound();

        Assert.True(Game.isLevelComplete);
        Assert.Equal(WeaponType.Shuriken, Hunter.weaponManager.currentWeaponType);
    }

    /// <summary>
    /// The hunter starts four units below the guard. Heading 270 looks down at him, and 90 looks
    /// away.
    /// </summary>
    [Theory]
    [InlineData(90, false)]
    [InlineData(270, true)]
    public void AChargeFromTheFrontCostsHealthAndOneFromBehindNone(float heading, bool isHurt)
    {
        var guard = PostGuard(new(.25f, .25f), heading);
        Hunter.Position = new(.25f, -3.75f);

        Driver.Do(() => Controls.onClickEnemy!(guard));
        Driver.Until(() => guard.isDead, within: 2);

        Assert.InRange(Hunter.playerHealthSystem.currentHealth, isHurt ? 3 : 5, isHurt ? 4 : 5);
    }

    [Fact]
    public void AThrowerWalksOnWhereHisStarsWouldStrikeACorner()
    {
        SaveLoad.SaveShopData(Fox, [], [0, 1, 2]);
        var guard = PostGuard(new(-.05f, 2.25f), heading: 270);
        Hunter.Position = new(-.05f, 0);

        Driver.Do(() => Controls.onClickEnemy!(guard));
        // HasLevelEnded is true after a loss as well, so the win has to be checked separately.
        Driver.Until(() => Game.HasLevelEnded, within: 6);

        Assert.True(Game.isLevelComplete);
    }

    [Fact]
    public void FrostBlindsAndHoldsTheGuardsForTenSecondsOfPlay()
    {
        Begin(level: 6);
        Driver.Wait(4);
        Hunter.Position = PowerManager.Instance!.powerUpTransform!.Position;
        Driver.Frames(2);
        var guard = Enemies.enemyEntities[0];
        var (place, state) = (guard.Position, guard.enemyState);
        StandBefore(guard);

        // Ten seconds of frost must not run while the settings are open: 5 + 9 seconds have passed
        // when the guard is still held, and .8 more of play lets him attack.
        Choose("Settings");
        Driver.Wait(5);
        Choose("Close");
        Driver.Wait(9);
        Assert.Equal((place, state), (guard.Position, guard.enemyState));
        Driver.Wait(.8f);
        Assert.Equal(State.Attacking, guard.enemyState);
    }

    [Fact]
    public void ThePauseCanBeClosedRightAfterAnExitQuestionThatWasReadForAWhile()
    {
        Begin(level: 1);
        Driver.Wait(4);
        Choose("Settings", "Exit");
        Driver.Wait(2);
        Driver.Tap("No");
        // The short wait is the point of the test: the pause panel must accept Close at once,
        // however long the question above it was open.
        Driver.Wait(.2f);
        Choose("Close");

        Assert.False(SceneManager.Find<PausePanel>() is { IsOpen: true });
        Assert.True(Clock.Delta > 0);
    }

    [Fact]
    public void OpeningAnotherGameEndsTheManagerAndItsWaitingReload()
    {
        Begin(level: 1);
        // The reload is still waiting when the other game opens. If it went ahead, this game's
        // manager would exist again at the end.
        Screens.LoadNextLevel(loadDelay: .1f, fadeInDelay: 0);
        Driver.Do(() => Shell.Instance!.OpenGame(Shell.Instance.AllGames.First(game => game.UniqueName == "dots_and_boxes")));
        Driver.Until(() => !SceneLoader.Instance!.IsBusy, within: 1);

        Assert.Null(Huntsman2D.GameManager.Instance);
    }

    /// <summary>
    /// Puts the hunter .6 units ahead of the guard, along his heading, and answers that place.
    /// </summary>
    static Vector2 StandBefore(EnemyEntity guard) =>
        Hunter.Position = guard.Position + MathHelpers.GetVectorFromAngle(guard.Rotation) * .6f;

    /// <summary>
    /// Template and place of the obstacles in the order they are found; the comparisons are
    /// ordered, so a restored layout has to keep that order too.
    /// </summary>
    static List<(Prop, Vector2)> Obstacles() =>
        [.. Level.Yard.Obstacles.FindAll<ObstacleEntity>().Select(one => (one.Template, one.Position))];

    void Begin(int level)
    {
        Driver.GoTo(level: level);
        Choose("Start");
    }

    /// <summary>Posts the first level's guard somewhere: he sees, but does not wander.</summary>
    EnemyEntity PostGuard(Vector2 place, float heading)
    {
        Driver.GoTo(level: 1);
        var guard = Enemies.enemyEntities[0];
        // The flag must be off when Start is pressed and on again once the guard has his new place
        // and heading. Starting him first would let him wander off.
        guard.activeOnStart = false;
        Choose("Start");
        (guard.Position, guard.Rotation, guard.activeOnStart) = (place, heading, true);
        return guard;
    }

    void WinThirtyCoins(int balance)
    {
        // The balance is kept both in the saved data and in the running game, so both are set
        // before the level begins.
        SaveLoad.SetCoinAmount(Game.totalCoinAmount = balance);
        Begin(level: 4);
        Enemies.enemyEntities.ToList().ForEach(guard => guard.Die());
        Driver.Until(() => Driver.CanTap("Next"), within: 5);
        // The count on the panel has to finish before a test reads it.
        Driver.Settle();
    }

    void Reopen()
    {
        Driver.Restart();
        Driver.StartApp();
        Open();
    }
}

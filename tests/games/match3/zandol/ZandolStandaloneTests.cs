/*
 * Tests the card game outside its host app, with its own lobby, chip stake, prize wheel and store.
 * Open switches the mode before it launches the game, and Reopen restarts the app to show what
 * stored data brings back. Several tests write preferences before Open, so that the game meets
 * short, damaged or odd records on loading. Spins are checked by comparing the chips with the
 * prize that the stopped wheel points at.
 */
using VELTO_KIT;
using ZandolMatch3;

namespace Tavo.Tests;

public sealed class ZandolStandaloneTests : ZandolTest
{
    static ZI_SpinSystem Wheel => ZI_SpinSystem.instance!;

    /// <summary>The prizes are painted clockwise from the top, so an anticlockwise turn brings them up in order.</summary>
    static int PrizeUnderPointer => Wheel.chartValues[(int)MathF.Round(Wheel.panel.Wheel.Angle / 45) % 8];

    [Fact]
    public void AVisitGoesFromTheLobbyToTheScoreCardAndOnToTheNextRival()
    {
        SkipTutorial();
        Open();
        Driver.TapAndSettle("Profile");
        Driver.Tap("Picture 2");
        Driver.TapAndSettle("Save");
        Driver.Tap("Play");
        AwaitTurn();
        // The match has taken its stake of 200 from 3000 chips. A win pays back 400, which gives
        // the 3200 below, and a defeat leaves 2800.
        Assert.Equal((2800, ZI_Profile.instance!.profilePics[2]), (Chips, Person.ProfileSprite));

        new ImpatientPlayer(Driver).FinishRound();
        int balance = Person.Score >= Bot.Score ? 3200 : 2800;
        Assert.Equal(balance, Chips);

        Driver.Settle();
        Driver.TapAndSettle("Play again");
        AwaitTurn();
        Assert.Equal(balance - 200, Chips);
        Assert.False(PlayerSettings.Load<GameSaveData>(ZI_GameManager.SavingKey)!.IsWasInGame);
    }

    [Fact]
    public void WhoPlaysAgainWithoutChipsCanPlayAfterASpin()
    {
        // One chip short of the stake, with the saved flag set. No tap opens the wheel here,
        // unlike in the other tests, so it has to come up by itself.
        Preferences.SetInt("ZandolGold_Chips", 199);
        PlayerSettings.Save(ZI_GameManager.SavingKey, new GameSaveData { IsWasInGame = true });
        Open();
        Driver.Wait(1.5f);
        SpinAndCollect();

        Driver.Tap("Play");
        AwaitTurn();
    }

    [Fact]
    public void TheWheelPaysWhatItPointsAtAndKeepsItsLockOverARestart()
    {
        Open();
        for (int spin = 0; spin < 2; spin++)
        {
            // The first tap opens the wheel, and the one in SpinAndCollect turns it. After two
            // such spins, a further one takes an ad.
            Driver.TapAndSettle("Spin");
            SpinAndCollect();
        }
        var lockEnd = Wheel.EscapeTime;

        Reopen();
        Driver.TapAndSettle("Spin");
        Assert.False(Driver.CanTap("Spin"));
        Driver.Tap("Watch ad");
        SpinAndCollect();
        Assert.Equal((SpinState.USER_MUST_WATCH_AD, lockEnd), (Wheel.CurrentState, Wheel.EscapeTime));

        // With 90.5 minutes to go, the text shows 1 hour 30 minutes, so the half minute is
        // dropped. The word stored next is no date, and the wheel must then unlock and not stay
        // shut.
        Clock.UtcNow = lockEnd.AddMinutes(-90.5);
        Driver.TapAndSettle("Spin");
        Assert.True(Driver.Shows("FREE SPIN AVAILABLE IN 1 HRS 30 MINS"));
        Preferences.SetString("<EscapeTime>", "teatime");
        Driver.Frames();
        Assert.Equal((SpinState.USER_CAN_SPIN, 0), (Wheel.CurrentState, Wheel.SpinCounter));
    }

    [Fact]
    public void APrizeThatWasNotCollectedIsOfferedAgainAndPaidOnce()
    {
        // The expected balance is worked out before the restart, from chips not yet paid and the
        // prize on the wheel. The second restart shows that a collected prize is not offered
        // again.
        Open();
        Driver.TapAndSettle("Spin");
        Driver.Tap("Spin");
        Driver.Wait(2.5f);
        int balance = Chips + PrizeUnderPointer;

        Reopen();
        Driver.Wait(1);
        Driver.Tap("Collect");
        Driver.Wait(1);
        Reopen();

        Assert.Equal((balance, false), (Chips, Driver.Shows("Collect")));
    }

    [Fact]
    public void ADamagedCounterDoesNotLockTheWheelForGood()
    {
        Preferences.SetInt("m_SpinCounter", 7);
        Open();

        Assert.Equal(SpinState.USER_CAN_SPIN, Wheel.CurrentState);
    }

    [Fact]
    public void ChosenSkinsOutlastARestartAndShowInTheNextMatch()
    {
        Open();
        Driver.TapAndSettle("Store");
        Driver.Tap("Dusk");
        Driver.Tap("Cards");
        Driver.Tap("Lotus");

        Reopen();
        Driver.Tap("Play");
        AwaitTurn();

        Assert.Same(Skins.Grounds()[5].storeContentData.ContentVisual, Loop.uIManager.Table.Ground.Sprite);
        Assert.All(Bot.GetCards(), card => Assert.Same(Skins.Backs()[4].ContentVisual, card.CardVisual.BackImage));
    }

    [Fact]
    public void AnOverlongOrOddStoreRecordLeavesOneSkinSelected()
    {
        // The first 0 keeps its place, while 77 comes back as 1, and the later 0s and the null
        // come back as 3. Exactly one tile is thus left with state 0. The ground skin 40 falls
        // back to Plum.
        int[] states = [1, 0, 77, 1, 2, 2, 0, 0];
        var entries = states.Select(state => new StoreContentData { ContentState = (StoreContentState)state });
        PlayerSettings.Save(ZI_Store.CARDContentKey, new StoreContentDataSaving { datas = [.. entries, null] });
        Preferences.SetInt("BGSkin", 40);
        Open();

        Assert.Equal([1, 0, 1, 1, 2, 2, 3, 3, 3], ZI_Store.instance!.PanelRoot.AllCardContents.Select(tile => (int)tile.ContentState));
        Assert.Same(Skins.Plum, ZI_Store.instance.SelectedBGSkin);
    }

    void Open()
    {
        // The mode must be set before the game opens, since the opening decides whether there is a
        // lobby to tap through.
        ZI_GameManager.TavoMode = false;
        Driver.OpenGame("zandol");
        Driver.Settle();
    }

    void Reopen()
    {
        Driver.Restart();
        Driver.StartApp();
        Open();
    }

    void SpinAndCollect()
    {
        // The chips are read before the spin and again a second after collecting. The wheel still
        // stands on its prize by then, so the angle gives the amount due.
        int before = Chips;
        Driver.Tap("Spin");
        Driver.Wait(4.2f);
        Driver.Tap("Collect");
        Driver.Wait(1);
        Assert.Equal(before + PrizeUnderPointer, Chips);
    }
}

/*
 * Plays single turns at the teen patti table and checks the buttons, the dealer's words, the pot
 * and the person's chips. Begin deals the wanted cards, three to a seat from seat 0, and returns
 * shortly after the first turn has started. Tests then tap as a person would, or set the state of
 * other seats directly to reach a rare case. Amounts follow from 50000 chips at the start and an
 * ante of 50 from each of five seats, which makes a pot of 250.
 */
using TavoKit.GameManagementSystem;
using TeenPattie;

namespace Tavo.Tests.TeenPatti;

public sealed class TeenPattiTurnTests : TeenPattiTableTest
{
    /// <summary>
    /// Three of a kind for each of the five seats, aces for the person. A bot with such a hand
    /// neither packs nor asks for a side show, so the bots stay in until the person's turn.
    /// </summary>
    const string Trails = "SA HA CA SK HK CK SQ HQ CQ SJ HJ CJ S9 H9 C9";

    static TeenPattieBidSystem Bets => UI.bidPanel;

    static string Said => UI.Table.DealerTitle.Text;

    static string Rival => UI.Table.Avatars[1].AvatarName.Text;

    [Fact]
    public void TheButtonSaysWhatItPaysAndATurnTakesOneAnswer()
    {
        Begin();
        Assert.Equal(("BLIND\n50", 250), (Bets.bidEditText, Pot));
        Driver.Tap("Plus");
        Assert.Equal("DOUBLE\n100", Bets.bidEditText);
        // Looking at the cards doubles the plain bet from 50 to 100 and drops the doubling chosen
        // before; the next Plus makes it 200.
        Driver.Tap("See cards");
        Assert.Equal("CHAAL\n100", Bets.bidEditText);
        Driver.Tap("Plus");

        // The position is kept because the second tap must hit the same spot, whatever the button
        // shows or does after the first.
        var button = Bets.confirmBtn.DesignPosition;
        Driver.Tap(button);
        Driver.Tap(button);
        Driver.Wait(1);
        // One payment of 200 gives 250 + 200 in the pot and 50000 - 50 - 200 chips; the turn has
        // moved on by one seat.
        Assert.Equal((450, 200, 49750, 49750), (Pot, Bets.playerBid, Stored, UI.ShownChips));
        Assert.Equal(1, UI.teenPattieCallSystem.currentCallingPlayerIndex);
        Assert.Equal("You play a Chaal Double of 200", Said);
    }

    [Fact]
    public void ALookOutOfTurnChangesNothingUntilTheNextTurn()
    {
        Begin(first: 1, Trails);
        Driver.Tap("See cards");
        // The person has looked but counts as blind until the own turn, so the bot's price in
        // between does not change.
        Assert.Equal((50, true), (Bets.playerBid, Person.CountsAsBlind));

        var bot = Game.playerList[1];
        Driver.Until(() => Pot > 250);
        // A seen bot after a blind person pays twice the 50, and doubling doubles either price.
        Assert.Equal((bot.IsBlind ? 50 : 100) * (bot.IsDouble ? 2 : 1), bot.Call);
        Driver.Until(() => UI.IsPersonsTurn);
        Assert.Equal((false, 8), (Person.CountsAsBlind, UI.Table.Meter.Lit));
    }

    [Fact]
    public void ATimeOutPacksAndLeavesTheStake()
    {
        Begin();
        Driver.Tap("See cards");
        // Brackets the limit: the turn survives 14 seconds after the look and is gone half a
        // second later. Packing adds nothing to the pot and leaves the stake at 50.
        Driver.Wait(14);
        Assert.False(Person.IsPacked);
        Driver.Wait(.5f);
        Assert.Equal((true, 50, 250), (Person.IsPacked, Bets.playerBid, Pot));
        Assert.False(Driver.CanTap("Chaal"));
    }

    [Fact]
    public void AfterFourBlindBetsTheCardsAreTurnedUp()
    {
        Begin(deal: Trails);
        // Three blind bets are taken as made, so the next is the fourth. The person stays blind
        // through it, and the cards turn up when the turn comes round again.
        Person.BlindCounter = 3;
        Driver.Tap("Chaal");
        Assert.True(Person.IsBlind);
        Driver.Until(() => UI.IsPersonsTurn);
        Assert.False(Person.IsBlind || Person.cardPool.RevealedCards[0].Flipped);
    }

    [Theory]
    [InlineData("S9 H9 C2 SK H5 C5", "Accept", 1, "You have won the side show")]
    [InlineData("SK H5 C5 S9 H9 C2", "Accept", 0, "{0} has won the side show")]
    [InlineData("S9 H9 C2 D9 C9 H2", "Accept", 1, "You have won the side show")]
    [InlineData("S9 H9 C2 SK H5 C5", "Reject", -1, "You rejected the side show")]
    [InlineData("S9 H9 C2 SK H5 C5", null, -1, "You rejected the side show")]
    public void InASideShowTheWeakerHandOrTheAskerPacks(string deal, string? answer, int packed, string said)
    {
        Begin(deal: deal);
        Driver.Tap("See cards");
        var isOver = false;
        // Seat 1 asks seat 0. In the third case both hold nines with a two, and the tie goes
        // against the asker.
        UI.StartRoutine(UI.SideShowing(1, 0, 0, () => isOver = true));
        Driver.Wait(1.5f);
        Assert.True(Driver.Shows("8s"));

        if (answer != null)
            Driver.Tap(answer);
        // Without an answer the eight-second count has to run out, and that counts as a rejection.
        Driver.Until(() => isOver, within: answer == null ? 8 : 2.5f);
        // FindIndex gives -1 when nobody has packed, as after a rejection.
        Assert.Equal(packed, Game.playerList.FindIndex(seat => seat.IsPacked));
        Assert.Equal(string.Format(said, Rival), Said);
        Assert.Equal(answer != "Accept", Game.playerList[1].cardPool.RevealedCards[0].Flipped);
    }

    [Theory]
    [InlineData("SK H9 C5 DK C9 H5", 150, "You win the match holding High Card")]
    [InlineData("SK S9 S5 DK C9 H5", 300, "You win the match holding Color")]
    [InlineData("SK H9 C5 DK D9 D5", 0, "{0} wins the match holding Color")]
    public void AShowPaysThePotToTheBetterHandOrSplitsIt(string deal, int won, string said)
    {
        Begin(deal: deal);
        Game.winnerPlayerIndex = 1;
        // Two players must be left for a show. With both of them seen it costs 50, so the person
        // is at 50000 - 50 - 50 = 49900 and the pot is 300, or 150 each when the hands tie.
        Game.playerList.Skip(2).ToList().ForEach(bot => bot.IsPacked = true);
        Driver.Tap("See cards");
        Game.playerList[1].IsBlind = false;
        Driver.Tap("SHOW");
        Driver.Until(() => UI.RoundsFinished == 1, within: 6);
        Assert.Equal((49900 + won, 49900 + won), (Stored, UI.ShownChips));
        Assert.Equal(string.Format(said, Rival), UI.Table.Messages[won > 0 ? 0 : 1].Text);

        Driver.Until(() => !UI.Table.Pot.IsSweeping, within: 1.5f);
        Assert.Equal(0, UI.Table.Pot.Count);
        var turns = UI.Progress;
        Driver.Until(() => UI.Progress > turns);
        Assert.Equal((250, 1), (Pot, UI.teenPattieCallSystem.currentCallingPlayerIndex));
    }

    [Theory]
    [InlineData(100, true, 100, 100)]
    [InlineData(100, false, 50, 100)]
    [InlineData(12800, false, 6400, 12800)]
    public void ABlindPlayersShowCostsWhatItsButtonSays(int stake, bool isAfterBlind, int bet, int price)
    {
        Begin();
        Game.playerList.Skip(2).ToList().ForEach(bot => bot.IsPacked = true);
        // With the seats after it packed, seat 1 is the one that played before the person, so its
        // state sets the price: a blind bet after a seen 100 costs 50, but the show costs 100.
        Game.playerList[1].IsBlind = isAfterBlind;
        Bets.SetCurrentChaal(stake);
        // Opens the turn again so that the buttons take up the new stake.
        UI.ExposeBid(0, () => { }, isTvmatch: false, hasWaitTime: false);
        Driver.Wait(.7f);
        Assert.Equal((Numbers.Grouped(bet), Numbers.Grouped(price)), (Bets.confirmBtn.Text, Bets.sideShowBtn.Text));
        Driver.Tap("SHOW");
        Assert.Equal((price, 50000 - 50 - price), (Person.Call, Person.PlayerChips));
    }

    [Fact]
    public void TheDealerSpeaksInSentences()
    {
        Begin();
        // Seat 4 plays before seat 0, and a side show needs both of them seen.
        Game.playerList[4].IsBlind = false;
        Driver.Tap("See cards");
        Driver.Tap("Side show");
        Assert.Equal("You request a side show for 50", Said);

        Game.playerList[1].Call = 1200;
        UI.ShowDealerTitleOnUI(1, null);
        Assert.Equal($"{Rival} plays a Blind of {Numbers.Grouped(1200)}", Said);

        // At the limit the hand is over although several players are still in.
        Game.totalBidAmountInARound = TeenPattieGame.POT_LIMIT;
        Assert.True(UI.teenPattieCallSystem.IsAllHandCompleted());
        Assert.Equal($"The pot has reached its limit of {Numbers.Grouped(51200)}", Said);
    }

    [Fact]
    public void ChipsAreRefilledInATurnAndAtTheStartOfTheNextVisit()
    {
        Begin(first: 4, Trails);
        // The method takes its argument away, which leaves 12800 chips and brings up the offer of
        // a refill.
        UI.UpdatePlayerAmountOnGift(49950 - 12800);
        Driver.Until(() => Driver.CanTap("Yes"));
        // Longer than a turn lasts, so the open offer must hold up the time-out. The refill then
        // makes 12800 + 50000 = 62800.
        Driver.Wait(20);
        Driver.Tap("Yes");
        Driver.Until(() => UI.IsPersonsTurn);
        Assert.Equal((62800, false), (Stored, Person.IsPacked));

        UI.UpdatePlayerAmountOnGift(62900);
        Driver.Wait(2);
        Driver.Do(GameManager.Instance!.CloseGame);
        Driver.WaitForLobby();
        OpenTable();
        Driver.TapAndSettle("Okay");
        // The debt of 100 outlives the visit, and no ante is taken until the refill: -100 + 50000
        // - 50 = 49850.
        Assert.Equal((-100, 0), (Stored, Pot));
        Driver.Tap("Yes");
        Driver.Until(() => UI.Progress > 0);
        Assert.Equal((49850, 49850, 250), (Stored, UI.ShownChips, Pot));
    }
}

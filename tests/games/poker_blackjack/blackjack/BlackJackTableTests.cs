/*
 * Plays blackjack through the real table and checks the stored chips. Open sets the purse before
 * the game loads it, and Play stacks the pack, deals and presses the named buttons until the table
 * asks for a bet or offers a refill. The last test presses at random instead, and works out each
 * hand's gain from the stakes and results to compare it with the purse.
 */
using TAVO_BlackJack;
using VELTO_KIT;

namespace Tavo.Tests.BlackJack;

public sealed class BlackJackTableTests : AppTest
{
    const int Hands = 60;

    static BlackJackGame Game => (BlackJackGame)GameManager.instance!.m_GameController.m_Game;

    static int Stored => Preferences.GetInt("bjchips");

    /// <summary>
    /// The deal button is usable just between hands, so it tells that the last hand has been
    /// settled.
    /// </summary>
    static bool AsksForBet => Game.UI.m_dealButton.IsUsable;

    /// <summary>The person's two cards, the dealer's two, then the draws. The bet is 50.</summary>
    [Theory]
    [InlineData("SK H6 C9 D9 CQ", "Hit", -50)]
    [InlineData("SK HA CA DK", "", 50)]
    [InlineData("S2 H3 CK DK C2 D2 C3 D3", "Hit Hit Hit Hit", 50)]
    [InlineData("SK H9 CK D6 CQ", "Stand", 50)]
    [InlineData("SK H9 CK D9", "Stand", 0)]
    [InlineData("S5 H6 CK D6 SK CQ", "Double", 100)]
    [InlineData("S5 H6 CK D9 S9 C2", "Double", -100)]
    [InlineData("SK H9 CA DK", "Insurance Stand", 0)]
    [InlineData("SK H9 CA D8", "Insurance Stand", -50)]
    [InlineData("SK H9 CA DK CQ", "Insurance Hit", 0)]
    [InlineData("S2 H3 CA DK C2 D2 C3 D3", "Insurance Hit Hit Hit Hit", 100)]
    [InlineData("SA HA C9 D9 SK HK", "Split", 100)]
    [InlineData("S8 H8 C9 D9 SK HK CK DK", "Split Hit Hit", -100)]
    [InlineData("S8 H8 C9 D7 SK HK CK DK", "Split Hit Stand", 0)]
    [InlineData("S9 H9 CK D9 S8 HK", "Split Stand Stand", -50)]
    [InlineData("S9 H9 CK D8 C9 HK DK", "Split Stand Stand", 50)]
    [InlineData("S2 H2 CK DQ C2 H9 D2 C3 D3 S3", "Split Hit Hit Hit Hit Stand", 0)]
    public void EachOutcomePaysOnce(string cards, string presses, int gain)
    {
        // Insurance is a bet of its own: against ace and king, standing on 19 loses 50 and the
        // insurance wins 50, which gives 0. Against ace and eight the hands tie and the insurance
        // is lost, which gives -50.
        Open(5000);
        Play(cards, presses);
        Assert.Equal((5000 + gain, 1), (Stored, Game.RoundsFinished));
        Assert.False(Game.Stakes.IsInsured);
    }

    [Fact]
    public void AHeldButtonKeepsRaisingTheBetAndStopsWhereItIsLetGo()
    {
        Open(5000);
        Driver.Wait(.5f);
        Driver.Tap("Raise bet");
        Assert.Equal(100, Game.Stakes.Bet);

        // The bet is read while the button is still held. Half a second after the release it must
        // be unchanged, so that no repeat is left running.
        var plus = Game.UI.m_increaseButton.DesignPosition;
        Driver.Press(plus);
        Driver.Wait(1.5f);
        var held = Game.Stakes.Bet;
        Driver.Release(plus);
        Driver.Wait(.5f);
        Assert.InRange(held, 500, 1500);
        Assert.Equal(held, Game.Stakes.Bet);
    }

    [Theory]
    [InlineData(99, "Double Stand", 49)]
    [InlineData(100, "Double", 0)]
    public void ADoubleTakesOneMoreBet(int chips, string presses, int left)
    {
        // From 99 chips a bet of 50 leaves 49, too few to double, so the first press has no effect
        // and the hand loses one bet. With 100 the double goes through, 20 loses to the dealer's
        // 21, and nothing is left.
        Open(chips);
        Play("S5 H6 CK D9 S9 C2", presses);
        Assert.Equal(left, Stored);
    }

    [Theory]
    [InlineData(49)]
    [InlineData(-200)]
    [InlineData(50)]
    public void AnEmptyPurseIsRefilled(int chips)
    {
        // Below the bet of 50 the refill window opens at once. With exactly 50, one hand has to be
        // lost first.
        Open(chips);
        if (chips >= 50)
            Play("S5 H6 CK D9", "Stand");
        Assert.False(AsksForBet);
        Assert.Equal(Numbers.Grouped(5000), Game.UI.m_refillWindow.Find<Pill>()!.Text);

        // A refill replaces the game, so the wait holds on to the old object and goes on until
        // another one is there and can deal. The manager may be null in between.
        var table = Game;
        Driver.Wait(1);
        Driver.Tap("Refill");
        Driver.Until(() => GameManager.instance != null && Game != table && Driver.CanTap("Deal"));
        Assert.Equal(5000, Stored);
    }

    [Fact]
    public void RandomPressesAtRandomTimesKeepTheBooks()
    {
        // The refill window's buttons are left out of the random presses, because a refill in
        // mid-hand would upset the sum. The test refills by itself after each check instead.
        Open(400);
        var whim = new Random(9);
        var buttons = Game.UI.FindAll<Button>().Where(button => !button.IsWithin(Game.UI.m_refillWindow)).ToList();
        Clock.TimeScale = 3;
        for (var hand = 1; hand <= Hands; hand++)
        {
            var (before, wasInsured, deadline) = (Stored, false, Clock.Time + 600);
            while (Game.RoundsFinished < hand)
            {
                Assert.True(Clock.Time < deadline, "The hand does not end");
                for (var presses = whim.Next(4); presses > 0; presses--)
                    whim.Pick(buttons).Click();
                // Noted at each step because the insurance is cleared when the hand is settled,
                // and the sum below still needs to know of it.
                wasInsured |= Game.Stakes.IsInsured;
                Engine.Step(.1f);
                Assert.True(Stored >= 0);
            }

            // Insurance wins one bet against a natural and loses one otherwise. The result less
            // one acts as a factor for each played hand: 0 costs the stake, 1 changes nothing and
            // 2 earns it.
            var insurance = !wasInsured ? 0 : HandValue.IsNatural(Game.Dealer.Cards) ? 1 : -1;
            var gain = insurance * Game.Stakes.Bet + Game.Stakes.Hands.Sum(played => played.Stake * ((int)played.Result! - 1));
            Assert.Equal(before + gain, Stored);
            if (Game.Stakes.IsBroke)
                Game.Stakes.Refill();
        }
    }

    void Open(int chips)
    {
        Preferences.SetInt("bjchips", chips);
        Driver.OpenGame("blackjack");
        Driver.Wait(.5f);
    }

    void Play(string cards, string presses)
    {
        // The pack has to be stacked before the deal is tapped, as the dealing draws from it.
        TestCards.Stack(GameManager.instance!.m_Deck.Cards, cards);
        Driver.Tap("Deal");
        foreach (var press in presses.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // A press counts just while moves are offered, so each one waits for that and for a
            // short pause. A row without presses taps nothing, as with a natural.
            Driver.Until(() => Game.Offered != Moves.None);
            Driver.Wait(.4f);
            Driver.Tap(press);
        }
        Driver.Until(() => AsksForBet || Game.UI.m_refillWindow.IsOpen);
    }
}

/*
 * Plays whole hands at the poker table and checks chips, pots, messages and analytics. The
 * constructor opens the game for every test; a test then may stack the cards through Game.Stack or
 * set chips, and acts either by tapping the panel or by calling the users' Player methods
 * directly. Run steps the engine until a condition holds, and Said, the text of the notification
 * bar, often serves as the sign that a stage has been reached. Game state is read afresh through
 * the static properties.
 */
using PokerCardGame;
using TavoKit.Analytics;
using VELTO_KIT;

namespace Tavo.Tests.Poker;

public sealed class PokerTableTests : AppTest
{
    const int Hands = 8;

    public PokerTableTests() => Driver.OpenGame("poker");

    static PokerGame Game => (PokerGame)GameManager.instance!.m_GameController.m_Game;

    static IReadOnlyList<PokerSeat> Seats => Game.Betting.Seats;

    /// <summary>
    /// Offered is set while a user may act, so null means that it is not this seat's turn.
    /// </summary>
    static bool IsPersonsTurn => Game.users[0].Offered != null;

    static string Said => Game.Table.m_NotificationBar.Text;

    [Fact]
    public void ARaiseIsWhatThePanelShowsAndATurnLeftAloneFolds()
    {
        WaitForTurn();
        // The level is read before anything is pressed and the pot before Confirm, because the
        // raise changes both. The person ends up having paid the level plus one pot out of 10000.
        var level = Game.Betting.Level;
        Driver.Tap("Raise");
        Driver.Wait(.4f);
        Driver.Key(Key.Escape);
        Driver.Wait(.4f);
        Driver.Tap("Raise");
        Driver.Wait(.4f);
        Driver.Tap("Full pot");
        var pot = Game.Betting.Pot;
        Driver.Tap("Confirm");
        Assert.Equal(($"You have raised ${pot}", 10000 - level - pot), (Said, Seats[0].Chips));

        WaitForTurn();
        // What a neglected turn leads to depends on the offer, so it is read while the offer is
        // still open.
        var expected = Game.users[0].Offered!.Allows(PlayerActions.CHECK) ? "You have checked." : "You have folded.";
        Run(() => !IsPersonsTurn);
        Assert.Equal(expected, Said);
    }

    [Fact]
    public void AnEmptyPurseIsRefilledAndTheButtonStartsOver()
    {
        // The board helps neither hand: the person is left with king high against a pair of aces,
        // so going all-in is sure to empty the purse.
        Deal("S7 H2", "SA HA", "CK DJ H9 C4 D3");
        WaitForTurn();
        GoAllIn();
        Run(() => Game.m_getMoreChipsPanel.IsOpen);
        Assert.Equal(0, Seats[0].Chips);

        Driver.Wait(1);
        Driver.Tap("Refill");
        Run(() => Said == "Taking blinds and dealing Cards");
        Assert.Equal((10000, 0), (Seats[0].Chips, Game.Betting.DealerIndex));
    }

    [Fact]
    public void TheLastSeatLeftTakesThePotWithoutAShowdown()
    {
        // One pass may not be enough, so the presses are repeated at each new offer until a single
        // active player is left.
        while (Game.GetActivePlayer() > 1)
        {
            Run(() => Game.users.Exists(user => user.Offered != null));
            Game.users[0].PlayerCall();
            Game.users[1..].ForEach(bot => bot.PlayerFold());
        }
        // The person has put in 100 and takes the pot of 250: 10000 - 100 + 250 = 10150.
        Assert.Equal(("You have won $250: all others folded", 10150), (Said, Seats[0].Chips));
        Assert.Equal((1, 0), (SystemAnalyticsHandler.GamesCompleted.Count, SystemAnalyticsHandler.InteristitialAdCounter));
        Run(() => Said == "New Hand Started");
    }

    /// <summary>The first seat wins the pot of all. The fourth wins none, and only gets back what nobody called.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, -1)]
    public void EachSidePotGoesToTheBestHandThatPaidIntoItAndTheHandIsBookedOnce(int person, int result)
    {
        List<(int Result, int Pot)> booked = [];
        // The pot is noted at the moment of the booking. The list would show a second booking as a
        // second entry.
        SystemAnalyticsHandler.UpdateLeaderboard += (_, position) => booked.Add((position, Game.Betting.Pot));
        foreach (var (seat, chips) in Seats.Zip(FromPerson(500, 1500, 3000, 6000, 5000)))
            seat.Chips = chips;
        Game.Stack = cards =>
        {
            // The hole cards of a seat start at four times its index and the board at 21, the same
            // places that Deal uses.
            foreach (var (seat, hole) in FromPerson("SA HA", "SQ HQ", "S10 H10", "S7 H2", "S8 H8").Index())
                TestCards.Stack(cards, hole, from: 4 * seat);
            TestCards.Stack(cards, "CK DJ H6 C4 D3", from: 21);
        };
        while (Game.AllInPlayerCount() < Seats.Count)
        {
            Run(() => Game.users.Exists(user => user.Offered != null));
            Game.users.ForEach(user => user.PlayerAllIn());
        }
        Run(() => Game.RoundsFinished == 1);
        // The pots are 5 x 500 for the aces, 4 x 1000 for the queens, 3 x 1500 for the tens and 2
        // x 2000 for the eights. The last 1000 of the 6000 was matched by nobody and returns to
        // the seven-two. Together that is 16000.
        Assert.Equal(FromPerson(2500, 4000, 4500, 1000, 4000), Seats.Select(seat => seat.Chips));
        Assert.Equal([(result, 16000)], booked);
        Assert.Equal(1, SystemAnalyticsHandler.InteristitialAdCounter);

        // Turns the list so that the place numbered person lands in seat 0. For 3 the seats get
        // 6000, 5000, 500, 1500 and 3000, so the person holds the losing hand.
        IEnumerable<T> FromPerson<T>(params T[] places) => [.. places[person..], .. places[..person]];
    }

    [Fact]
    public void EveryWinnerOfASharedPotIsNamed()
    {
        // The board itself is a royal flush, so all five seats tie whatever they hold.
        Deal("S7 H2", "S3 H4", "CA CK CQ CJ C10");
        while (Game.RoundsFinished == 0)
        {
            // The last press may end the hand with no further offer, so a finished round has to
            // end the wait too.
            Run(() => Game.RoundsFinished > 0 || Game.users.Exists(user => user.Offered != null));
            foreach (var user in Game.users)
            {
                if (user.Offered?.Allows(PlayerActions.CHECK) == true)
                    user.PlayerCheck();
                else
                    user.PlayerCall();
            }
        }

        // A message stays up for many steps, and the set keeps each text once. Five different
        // texts with the same ending therefore mean five named winners.
        var named = new HashSet<string>();
        for (; Said != "Taking away cards"; Engine.Step(.1f))
            named.Add(Said);
        Assert.Equal(5, named.Count(text => text.EndsWith("won $100 with Royal Flush")));
    }

    [Fact]
    public void ATableWithoutOpponentsIsSetUpAnew()
    {
        foreach (var bot in Seats.Skip(1))
            bot.Chips = 0;
        Run(() => Said == "No opponent left with chips.");
        Run(() => Said == "New Hand Started");
        Assert.All(Seats, seat => Assert.Equal(10000, seat.Chips));
    }

    [Fact]
    public void UnderRandomPressesTheChipsChangeOnlyByRefills()
    {
        var whim = new Random(3);
        foreach (var seat in Seats)
            seat.Chips = whim.Next(30, 4000);
        // Hidden buttons are included so that presses also come at the wrong moment. The refill
        // button lies outside Controls and is added by hand.
        var buttons = Game.Controls.FindAll<Button>(includeInactive: true).Append(Game.m_getMoreChipsPanel.YesButton).ToList();
        Clock.TimeScale = 3;
        for (var deadline = Clock.Time + 400 * Hands; Game.RoundsFinished < Hands;)
        {
            Assert.True(Clock.Time < deadline, "A hand does not end");
            // Chips and empty seats are noted before the press, since one step may both refill a
            // seat and move chips into the pot.
            var (before, broke) = (AllChips(), Seats.Where(seat => seat.Chips == 0).ToList());
            whim.Pick(buttons).Click();
            Engine.Step(.1f);
            // A seat counts as refilled if it had nothing before the step and now has 10000 with
            // nothing paid. Each such seat accounts for 10000 new chips; any other change of the
            // total is an error.
            var refills = broke.Count(seat => seat is { Chips: 10000, Paid: 0 });
            Assert.Equal(before + 10000 * refills, AllChips());
            if (Said == "Starting new hand!!")
                Assert.Equal((0, "0"), (Game.Betting.Pot, Game.Table.Pot.Sum.Text));
        }
    }

    static int AllChips() => Game.Betting.Pot + Seats.Sum(seat => seat.Chips);

    /// <summary>
    /// Fixes the cards of the first two seats and the board. The other seats get whatever the pack
    /// holds for them.
    /// </summary>
    static void Deal(string person, string firstBot, string board) => Game.Stack = cards =>
    {
        TestCards.Stack(cards, person);
        TestCards.Stack(cards, firstBot, from: 4);
        TestCards.Stack(cards, board, from: 21);
    };

    /// <summary>
    /// Steps in tenths until the condition holds. After 300 seconds of game time it fails with the
    /// last message, which tells where the table got stuck.
    /// </summary>
    static void Run(Func<bool> done)
    {
        for (var deadline = Clock.Time + 300; !done(); Engine.Step(.1f))
            Assert.True(Clock.Time < deadline, $"The table stays at \"{Said}\"");
    }

    void WaitForTurn()
    {
        Run(() => IsPersonsTurn);
        Driver.Wait(.5f);
    }

    void GoAllIn()
    {
        Driver.Tap("Raise");
        Driver.Wait(.4f);
        Driver.Tap("All-in");
        Driver.Tap("Confirm");
    }
}

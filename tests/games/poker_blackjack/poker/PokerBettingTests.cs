/*
 * Tests poker betting without a table: whose turn it is, which options a stack allows, how pots
 * are layered and split, and how a raise amount is set. Table seats five players and starts a
 * hand. Play runs one street from a fixed list of actions, while PlayOut runs a whole hand with
 * chosen ones. The last test uses PlayOut, pays the pots and checks that the chips add up.
 */
using NineCardGame;
using PokerCardGame;
using static PokerCardGame.PlayerActions;

namespace Tavo.Tests.Poker;

public sealed class PokerBettingTests
{
    const int Hands = 1000;

    [Fact]
    public void TheBigBlindClosesAnUnraisedStreetAndARaiserDoesNotActAgain()
    {
        // Seat 3 opens and seat 2, the big blind, comes last. In the second street seat 1 raises,
        // and the turn goes round to seat 0 and ends there.
        Assert.Equal("34012", Play(Table(), CALL, CALL, CALL, CALL, CHECK));
        Assert.Equal("34012340", Play(Table(), RAISE, CALL, CALL, RAISE, CALL, CALL, CALL, CALL));
    }

    [Fact]
    public void AStreetClosesAfterTheButtonAndTheSeatBeforeItHaveFolded()
    {
        // Seat 0 has the button and folds, and so does seat 4 before it. The next street must
        // still end after seats 1, 2 and 3, though the seat that would normally close it is out.
        var betting = Table();
        Play(betting, CALL, CALL, FOLD, CALL, RAISE, CALL, FOLD, CALL);
        betting.StartNextStreet();
        Assert.Equal("123", Play(betting, CHECK, CHECK, CHECK));
    }

    [Theory]
    [InlineData(550, true, 'B')]
    [InlineData(500, true, 'C')]
    [InlineData(200, false, 'E')]
    [InlineData(201, false, 'B')]
    public void TheOptionsFollowTheStack(int chips, bool isRaised, char letter)
    {
        // Seat 3 acts first, so seat 4, whose stack varies, has to answer it. After the raise, the
        // letter changes between 500 and 550 chips; after a plain call, it changes between 200 and
        // 201.
        var betting = Table(10000, 10000, 10000, 10000, chips);
        betting.Act(isRaised ? RAISE : CALL, 400);
        betting.PassTurn();
        Assert.Equal(letter, betting.GetOptions().Letter);
    }

    [Fact]
    public void FoldedChipsFeedEveryLayerUpToWhatWasPaid()
    {
        var betting = Table(300, 10000, 10000, 1000, 10000);
        Play(betting, ALLIN, CALL, ALLIN, FOLD, CALL);
        betting.StartNextStreet();
        Play(betting, RAISE, CALL);
        betting.StartNextStreet();
        Play(betting, FOLD, FOLD);

        // Seats 0 and 3 are left, all in with 300 and 1000. The first layer takes 300 from four
        // seats and the 50 of folded seat 1, which makes 1250. The second takes 700 from three
        // seats, and the 100 that seats 2 and 4 each paid above 1000, which makes 2300.
        var pots = SidePot.Layers(betting);
        Assert.Equal([(2, 1250), (1, 2300)], pots.Select(pot => (pot.PlayersInthisPot.Count, pot.SidePotAmount)));
    }

    [Fact]
    public void OddChipsGoToTheWinnersAfterTheButton()
    {
        // The seats in hand are listed from the one after the button, so the fifth in the list is
        // seat 0. 1001 among three is 333 each with 2 over, and these go to seats 1 and 2.
        var seats = Table().InHand;
        Assert.Equal(
            [(1, 334), (2, 334), (0, 333)],
            new SidePot(seats, 1001).SplitAmong([seats[0], seats[1], seats[4]]).Select(one => (one.Winner.Index, one.Share)));
    }

    [Fact]
    public void TheRaiseAmountFollowsItsControls()
    {
        // Amounts land on steps of 50, so 175 becomes 200, and a nudge down stops at 100. The
        // whole stack is the exception: 333 stays as it is.
        var raise = new RaiseAmount(10000);
        raise.Nudge(1);
        Assert.Equal((1000, .1f), (raise.Value, raise.Slider));
        raise.Nudge(-1);
        Assert.Equal((100, 0f), (raise.Value, raise.Slider));
        raise.Set(175);
        Assert.Equal((200, .02f), (raise.Value, raise.Slider));

        var small = new RaiseAmount(333);
        small.Nudge(1);
        Assert.Equal(150, small.Value);
        small.Slide(1);
        Assert.Equal(333, small.Value);
    }

    [Fact]
    public void EveryHandEndsAndNoChipIsLost()
    {
        var (pack, chance) = (NineCardDeck.NewPack().ToArray(), new Random(11));
        for (var hand = 0; hand < Hands; hand++)
        {
            // Stacks may be as small as a single chip, which brings many short all-ins and layered
            // pots.
            var stacks = Enumerable.Range(0, 5).Select(_ => chance.Next(1, chance.Pick([200, 2000, 20000]))).ToArray();
            var betting = Table(stacks);
            chance.Shuffle(pack);
            foreach (var seat in betting.Seats)
                seat.Cards = pack[(5 + 2 * seat.Index)..(7 + 2 * seat.Index)];

            PlayOut(betting, chance);
            var evaluator = new HandEvaluator { CardsOnTable = [.. pack[..5]] };
            foreach (var pot in SidePot.Layers(betting))
            {
                foreach (var (winner, share) in pot.SplitAmong(evaluator.GetWinner(pot.PlayersInthisPot)))
                    betting.Pay(winner, share);
            }
            // Once each pot is split and paid, the pot is empty and the seats together hold what
            // they started with.
            Assert.Equal((0, stacks.Sum()), (betting.Pot, betting.Seats.Sum(seat => seat.Chips)));
        }
    }

    static void PlayOut(Betting betting, Random chance)
    {
        // Each pass handles the step that the last call returned. The loop ends when the others
        // have folded or at the showdown, and the cap on steps turns a hand that goes round in
        // circles into a failure.
        var step = betting.Arrive();
        for (var steps = 0; step != Step.WinByFolds && betting.State != PlayerGameState.SHOWDOWN; steps++)
        {
            Assert.True(steps < 2000, "The hand does not end");
            if (step == Step.EndStreet)
            {
                // A street may close when each seat still in has matched the bet or is all in.
                // Where no betting is possible any more, the loop goes straight on to the next
                // street.
                Assert.All(betting.InHand, seat => Assert.True(seat.IsAllIn || betting.ToCall(seat) == 0));
                betting.StartNextStreet();
                step = betting.HasBetting ? betting.Arrive() : Step.EndStreet;
            }
            else if (step == Step.PassTurn)
            {
                step = betting.PassTurn();
            }
            else
            {
                // Seat 0 picks any offered action at random, to reach odd lines of play, while the
                // other seats follow the bot.
                var options = betting.GetOptions();
                var isRandom = betting.Current.Index == 0;
                var action = isRandom ? chance.Pick(options.Actions) : PokerBot.Decide(options, chance.NextSingle(), chance).Action;
                step = betting.Act(action, PokerBot.Raise(betting, chance));
            }
        }
    }

    static Betting Table(params int[] stacks)
    {
        // Stacks must be set before the hand starts on them. Without arguments the seats keep the
        // chips they were created with.
        var betting = new Betting([.. Enumerable.Range(0, 5).Select(seat => new PokerSeat(seat))]);
        foreach (var (seat, chips) in stacks.Index())
            betting.Seats[seat].Chips = chips;
        betting.StartHand();
        return betting;
    }

    /// <summary>Plays a street to its end, and answers which seats acted. A raise is by 100.</summary>
    static string Play(Betting betting, params PlayerActions[] actions)
    {
        var (acted, step) = ("", betting.Arrive());
        foreach (var action in actions)
        {
            // Each action needs a seat that is being asked, and the street has to end right after
            // the last one, so a list that is too long or too short fails.
            Assert.Equal(Step.AskSeat, step);
            acted += betting.Current.Index;
            for (step = betting.Act(action, 100); step == Step.PassTurn;)
                step = betting.PassTurn();
        }
        Assert.Equal(Step.EndStreet, step);
        return acted;
    }
}

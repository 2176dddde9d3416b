/*
 * Checks the rules, the auction and the bots' decisions directly, without opening a table. Cards
 * and Trick turn short strings into cards, which go to the rule methods or into a new Auction,
 * BotBidder or BotPlay, and the answer is compared with the row's. No state passes from one row to
 * the next, and where chance plays a part it has a fixed seed.
 */
using VavavuZido;
using VELTO_KIT;

namespace Tavo.Tests.TwentyNine;

public sealed class TwentyNineRulesTests
{
    /// <summary>
    /// Spades are trump, but only a starred spade cuts: in the fourth row the starred S7 beats the
    /// unmarked SJ. Without a star the best card of the suit led wins, in the order J, 9, A, 10, K.
    /// </summary>
    [Theory]
    [InlineData("HJ S7* H9 S9*", 3)]
    [InlineData("HJ S7 H9 S9*", 3)]
    [InlineData("HJ S7 H9 S9", 0)]
    [InlineData("HJ SJ S7* H9", 2)]
    [InlineData("HK CJ H10 HA", 3)]
    [InlineData("HA H9 HK H10", 1)]
    public void OnlyACardPlayedAsTrumpCuts(string cards, int holder) =>
        Assert.Equal(holder, VavavuZidoUtility.GetMaxCardHolderIndexWRtoTrump(Trick(cards), CardType.SPADE));

    /// <summary>
    /// Suits run spades, diamonds, clubs, hearts, and within a suit the strongest card comes first.
    /// </summary>
    [Fact]
    public void AHandIsHeldBySuitAndRank() =>
        Assert.Equal("S8 D7 CQ HJ H9 HA H10 HK", TestCards.Text(VavavuZidoUtility.Sorted(Cards("HA H10 D7 H9 CQ HJ S8 HK"))));

    /// <summary>
    /// J, 9, A and 10 of one suit are needed with either its K or its Q. Both together, as in the
    /// second row, do not qualify.
    /// </summary>
    [Theory]
    [InlineData("HJ H9 HA H10 HK S7 S8 C7", true)]
    [InlineData("HJ H9 HA H10 HK HQ S8 C7", false)]
    [InlineData("HJ H9 HA HK HQ S7 S8 C7", false)]
    public void ASingleHandNeedsTheFourBestAndOneCourtCard(string hand, bool qualifies) =>
        Assert.Equal(qualifies, VavavuZidoUtility.IsPlayingSingleHand(Cards(hand)));

    /// <summary>
    /// In the first deck the person's packet has no points, so the first packet with a point card,
    /// the hearts, moves to the front and the others shift back. In the second, C7 and CJ change
    /// places between the person and the holder of four Jacks, each going to the end of its new
    /// packet.
    /// </summary>
    [Theory]
    [InlineData("C7 C8 CQ CK D7 D8 DQ DK H7 H8 HQ H9 S7 S8 SQ SA", "H7 H8 HQ H9 C7 C8 CQ CK D7 D8 DQ DK S7 S8 SQ SA")]
    [InlineData("C7 C8 CQ CA D7 D8 DQ DK H7 H8 HQ HK CJ DJ HJ SJ", "C8 CQ CA CJ D7 D8 DQ DK H7 H8 HQ HK DJ HJ SJ C7")]
    public void ThePersonGetsPointsAndNobodyFourJacks(string deck, string dealt) =>
        Assert.Equal(dealt, TestCards.Text(VavavuZidoRules.FirstPackets(Cards(deck)).SelectMany(hand => hand)));

    // Each turn is the seat, the least that it is asked for, and its answer.
    [Theory]
    [InlineData("1:16:16 2:17:17 1:17:17 2:18:0 3:18:0 0:18:0", 1, 17)]
    [InlineData("1:16:0 2:1:16 3:17:20 2:20:19 0:21:28 3:28:28 0:29:0", 3, 28)]
    [InlineData("1:16:0 2:1:0 3:1:15 0:1:0", -1, 0)]
    public void TheAuctionIsADuelAtATime(string turns, int winner, int bid)
    {
        var auction = new Auction(opener: 1);
        foreach (var turn in turns.Split(' ').Select(turn => Array.ConvertAll(turn.Split(':'), int.Parse)))
        {
            // The least depends on who is asked. The standing bidder may hold at an equal bid, so
            // seat 1 answers 17 with 17, while a challenger must top it. An answer below the least
            // is a pass, such as 19 when 20 is asked.
            Assert.Equal((false, turn[0], turn[1]), (auction.IsOver, auction.currentCallingPlayerIndex, auction.MinCall));
            auction.Answer(turn[2], isLimit: false);
        }
        // When the opener passes, the least drops to 1, yet 15 still wins nothing, and the auction
        // ends with seat -1 and bid 0.
        Assert.Equal((true, new CallData(winner, bid)), (auction.IsOver, auction.largestCallData));
    }

    /// <summary>
    /// A limit of 15 lies under the lowest bid, 16, and so means a pass. The same hand that is
    /// worth 20 to 22 gives only 15 when its team stands at -5 or when its partner has already bid
    /// 17.
    /// </summary>
    [Theory]
    [InlineData("HJ H9 SA C7", 16, -1, 0, 0, "15 16")]
    [InlineData("HK HQ H8 H7", 16, -1, 0, 0, "15 16 17 20")]
    [InlineData("HJ H9 HA S7", 16, -1, 0, 0, "20 21 22")]
    [InlineData("HJ H9 SJ CA", 16, -1, 0, 0, "19 20 21 22")]
    [InlineData("HJ H9 HA S7", 16, -1, -5, 0, "15")]
    [InlineData("HJ H9 HA S7", 18, 17, 0, 0, "15")]
    [InlineData("H10 H8 H7 S7", 18, 0, 0, 5, "15 16 17 19")]
    public void ABotsLimitFollowsItsCardsAndTheStanding(string hand, int least, int partner, int own, int opponents, string limits)
    {
        var chance = new Random(1);
        var turn = new BidTurn(least, partner, own, opponents);
        // One seeded generator serves all 300 draws, so they vary but repeat on every run. The
        // distinct results are the whole range that the hand is expected to give.
        var seen = Enumerable.Range(0, 300).Select(_ => new BotBidder().CalculateCall(Cards(hand), turn, chance));
        Assert.Equal(limits, string.Join(' ', seen.Distinct().Order()));
    }

    // Seat 0 has led, hearts are trump, and the bot is next.
    [Theory]
    [InlineData("SJ S7", "SA", 0, false, "SJ", false)]
    [InlineData("S9 S7", "SA", 0, false, "S7", false)]
    [InlineData("S9 S7", "SJ S8", 0, false, "S9", false)]
    [InlineData("CA C7 H8 H7", "SK SJ S8", 0, false, "CA", false)]
    [InlineData("C7 H9 H8", "SK", 0, false, "H8", true)]
    [InlineData("CA C7", "SK", 0, false, "C7", true)]
    [InlineData("CA C7", "SK", 1, false, "C7", false)]
    [InlineData("C7 HJ HA H7", "SK H10*", 0, true, "HA", false)]
    [InlineData("CA H7", "SK H10*", 0, true, "H7", false)]
    [InlineData("CJ C7 HJ H8", "", 0, false, "HJ", false)]
    [InlineData("SJ CJ HJ", "", 0, false, "SJ", false)]
    [InlineData("C9 C7 HJ", "", 1, true, "C7", false)]
    public void ABotPlaysByItsRules(string hand, string down, int bidder, bool isShown, string card, bool callsTrump)
    {
        var trick = Trick(down);
        // The number of cards down is also the bot's seat: after SK SJ S8 it is seat 3, and seat 1
        // is its partner.
        var choice = new BotPlay(trick.playedCards.Count, Cards(hand), new(bidder, CardType.HEART, isShown), [], trick).Choose();
        Assert.Equal((card, callsTrump), (TestCards.Text(choice.Card!), choice.CallsTrump));
    }

    [Fact]
    public void ABotThatPlaysAloneLeadsItsLongSuit()
    {
        var alone = new Contract(1, CardType.NONE, IsSingleHand: true);
        // Hearts are marked as not safe, and the bot must lead HJ from its five hearts all the
        // same.
        var turn = new BotPlay(1, Cards("S7 D8 C7 HJ H9 HA H10 HK"), alone, [], Trick("")) { notSafeCardType = CardType.HEART };
        Assert.Equal("HJ", TestCards.Text(turn.Choose().Card!));
    }

    /// <summary>
    /// The hand is empty and H7 is the only card left. Against SK it cuts, but in the second row
    /// the partner at seat 1 is winning with SJ, so the bot returns no card.
    /// </summary>
    [Theory]
    [InlineData("SK", true)]
    [InlineData("SK SJ S8", false)]
    public void ABotLeftWithItsSeventhCardCutsWithItOrHasNoCard(string down, bool cuts)
    {
        var (trick, seventh) = (Trick(down), Cards("H7")[0]);
        var seat = trick.playedCards.Count;
        var choice = new BotPlay(seat, [], new(seat, CardType.HEART), [], trick) { seventhCard = seventh }.Choose();
        Assert.Equal(new BotChoice(cuts ? seventh : null, cuts), choice);
    }

    [Theory]
    [InlineData(16, 16, 0, false, 1)]
    [InlineData(15, 16, 0, false, -1)]
    [InlineData(15, 16, 1, false, -2)]
    [InlineData(20, 20, 2, false, 4)]
    [InlineData(19, 20, 3, false, -6)]
    [InlineData(28, 16, 0, false, 2)]
    [InlineData(28, 16, 3, false, 7)]
    [InlineData(28, 28, 2, true, 3)]
    [InlineData(9, 28, 3, true, -3)]
    public void TheStrongestChallengeSetsTheGamePoints(int taken, int bid, int raises, bool single, int points)
    {
        // The raises build on each other, so 2 sets both double and redouble. They make the game
        // worth 1, 2, 4 or 6 points, taking all 28 on a lower bid adds one, and a single hand
        // counts 3 whatever the raises.
        var challenges = new Challenges { calldouble = raises > 0, callredouble = raises > 1, callset = raises > 2 };
        challenges.playSingleHand = single;
        Assert.Equal(points, VavavuZidoRules.GamePoints(taken, bid, challenges));
    }

    /// <summary>
    /// Six points win a match and minus six lose it, so the opponents at -6 make the person the
    /// winner even at 0.
    /// </summary>
    [Theory]
    [InlineData(5, -5, false, false)]
    [InlineData(6, 0, true, true)]
    [InlineData(-6, 0, true, false)]
    [InlineData(0, 6, true, false)]
    [InlineData(0, -6, true, true)]
    public void AMatchIsWonAtSixOrByTheOpponentsFall(int own, int opponents, bool isOver, bool isWon) =>
        Assert.Equal((isOver, isWon), (VavavuZidoRules.IsMatchOver(own, opponents), VavavuZidoRules.PersonWins(own, opponents)));

    static List<ICard> Cards(string cards) => TestCards.Of<VavavuZidoCard>(cards);

    /// <summary>A star marks a card as played as trump.</summary>
    static RoundData Trick(string cards)
    {
        var trick = TestCards.Trick<VavavuZidoCard>(cards.Replace("*", ""));
        // Words and cards are paired by position, so the string must list the cards in the order
        // of play. The stars are removed before parsing and read again here.
        foreach (var (card, word) in trick.Cards.Zip(cards.Split(' ')))
            ((VavavuZidoCard)card).playedAsTrump = word.EndsWith('*');
        return trick;
    }
}

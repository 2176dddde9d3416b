/*
 * Checks the spades rules and the bot without a table. Seats 0 and 2 form the person's team
 * against seats 1 and 3, and most tests give what the four seats have won and bid as one line of
 * text, parsed by Tallies. Standing builds an earlier result, so that scoring can be tested with
 * carried points and bags.
 */
using Spades;
using VELTO_KIT;
using static Tavo.Tests.TestCards;

namespace Tavo.Tests.Spades;

/// <summary>Tallies are written as "won/bid" in seat order, with B for a blind nil.</summary>
public sealed class SpadesRulesTests
{
    const string AllShort = "0/3 0/3 0/3 0/3";

    /// <summary>
    /// A team's bids are added: 5/4 and 4/3 win 9 for a bid of 7, giving 70 and 2 bags. Nil is
    /// judged by seat, 100 or 200 if blind: 2/B with 3/4 loses 200, and the team's 5 tricks still
    /// make the bid of 4 for 40 and a bag. The last column holds just the loss from the person's
    /// own failed nil.
    /// </summary>
    [Theory]
    [InlineData("5/4 0/1 4/3 0/1", 70, 2, 0)]
    [InlineData("3/4 0/1 3/3 0/1", -70, 0, 0)]
    [InlineData("0/0 0/1 6/5 0/1", 150, 1, 0)]
    [InlineData("2/B 0/1 3/4 0/1", -160, 1, -200)]
    [InlineData("0/B 0/1 0/0 0/1", 300, 0, 0)]
    [InlineData("1/0 0/1 2/0 0/1", -200, 3, -100)]
    [InlineData("7/1 0/1 6/1 0/1", 10, 1, 0)]
    public void ATeamScores(string tallies, int points, int bags, int personsOwn)
    {
        var result = SpadesRules.Score(null, Tallies(tallies));
        Assert.Equal(((points, bags), personsOwn), (result.GameOf(0), result.scoreOfAllPlayers[0]));
    }

    /// <summary>
    /// The team bids 4 and wins 8, which adds 40 points and 4 bags. With 8 carried that makes 12,
    /// so 10 points and ten bags are taken off, leaving 130 and 2. Exactly 10 bags cost nothing
    /// yet.
    /// </summary>
    [Theory]
    [InlineData(8, 130, 2)]
    [InlineData(6, 140, 10)]
    public void TheEleventhBagCostsTenPoints(int carried, int total, int bags) =>
        Assert.Equal((total, bags), SpadesRules.Score(Standing((100, carried), (0, 0)), Tallies("4/2 3/3 4/2 2/2")).TotalOf(0));

    [Fact]
    public void TheMatchEndsAtFiveHundredAndBagsBreakATie()
    {
        Assert.False(SpadesRules.IsMatchOver(Standing((499, 9), (420, 0))));
        // Either team reaching 500 is enough.
        Assert.True(SpadesRules.IsMatchOver(Standing((-30, 0), (500, 0))));
        // With equal points and bags the person wins; with equal points alone, the team with more
        // bags does.
        Assert.True(SpadesRules.PersonWins(Standing((510, 3), (510, 3))));
        Assert.False(SpadesRules.PersonWins(Standing((510, 3), (510, 4))));
    }

    [Fact]
    public void TheFirstStrongHandAndTheNextGoToThePersonsTeam()
    {
        List<List<ICard>> hands = [Cards("S2"), Cards("S3"), Cards("HA DA CA"), Cards("SA S4 S5 S6")];
        // Each hand is recognised by its first card. The two strong hands land on seats 0 and 2 in
        // either order, the weak ones keep theirs, and nine seeds are enough to see both outcomes.
        var deals = Enumerable.Range(0, 9).Select(seed => Text(SpadesRules.Steer(hands, new Random(seed)).Select(hand => hand[0])));
        Assert.Equal(["HA S2 SA S3", "SA S2 HA S3"], deals.Distinct().Order());
    }

    /// <summary>
    /// The second column is the partner's bid. The weak hand bids nil beside a 3 but 1 beside a
    /// nil, so the partners don't both try it. The same strong hand bids 4 beside a 3 and just 2
    /// beside a 6.
    /// </summary>
    [Theory]
    [InlineData("S6 S4 C2 C3 C4 C5 C6 D2 D3 D4 H2 H3 H4", 3, 0)]
    [InlineData("S6 S4 C2 C3 C4 C5 C6 D2 D3 D4 H2 H3 H4", 0, 1)]
    [InlineData("SA S5 S3 CA C3 C4 C5 DA D3 D4 H2 H3 H4", 3, 4)]
    [InlineData("SA S5 S3 CA C3 C4 C5 DA D3 D4 H2 H3 H4", 6, 2)]
    [InlineData("SA S5 S3 CA C3 C4 C5 D2 D3 D4 H2 H3 H4", 8, 0)]
    [InlineData("SA S5 S3 CK C3 C4 C5 D2 D3 D4 H2 H3 H4", 8, 1)]
    public void TheBotBids(string hand, int partnersBid, int bid) =>
        Assert.Equal(bid, SpadesBot.CalculateCall(Cards(hand), partnersBid, Chance.Source));

    /// <summary>
    /// The tallies steer the choice. H9 replaces HK as the lead once both partners have made their
    /// bids. A bot that bid nil drops HA under the trump S2, and D9 under D10. When seat 0 bid nil
    /// and is winning with H10, its opponent in seat 3 plays H3 and lets it keep the trick.
    /// </summary>
    [Theory]
    [InlineData("", "", "SA HK H9 H2 D3", AllShort, "H2")]
    [InlineData("C2 C3 C4 S5", "", "SA HK H9", AllShort, "SA")]
    [InlineData("HA H3 H4 H5", "", "HK H9 D3", AllShort, "HK")]
    [InlineData("HA H3 H4 H5", "", "HK H9 D3", "3/3 0/3 3/3 0/3", "H9")]
    [InlineData("", "HK S2", "HA H9 H3", AllShort, "H3")]
    [InlineData("", "HK S2", "HA H9 H3", "0/3 0/3 0/0 0/3", "HA")]
    [InlineData("", "HK S4", "SK S5 S3 D2", AllShort, "S5")]
    [InlineData("", "HK S2 HA", "SK S5 D2", "0/3 3/3 0/3 0/4", "D2")]
    [InlineData("", "H5 H10 H2", "HK HJ H3", "0/3 2/3 0/3 0/3", "H3")]
    [InlineData("", "H5 H10 H2", "HK HJ H3", "0/3 3/3 0/3 0/3", "HJ")]
    [InlineData("", "H10 H5 H2", "HK HJ H3", "0/0 0/3 0/3 0/3", "H3")]
    [InlineData("", "D10", "DK D9 D4", "0/3 0/0 0/3 0/3", "D9")]
    [InlineData("", "D10", "S2 HK H3", "0/3 0/0 0/3 0/3", "HK")]
    [InlineData("", "DA D2", "S2 HK H3", AllShort, "H3")]
    public void TheBotPlaysAfterSeatZeroHasLed(string before, string trick, string hand, string tallies, string expected)
    {
        // Seat 0 led, so the number of cards in the trick is the bot's own seat: after HK S2 it is
        // seat 2, the partner of the leader.
        var bot = new SpadesBot(Cards(hand), seat: Cards(trick).Count, Tallies(tallies), [Trick<SpadesCard>(before)]);
        Assert.Equal(expected, Text(bot.ChooseCard(Trick<SpadesCard>(trick))));
    }

    [Fact]
    public void WithoutTheLedSuitThePersonMayPlayAnything() =>
        Assert.Equal("SA D4", Text(SpadesRules.LegalCards(Cards("SA D4"), [], Trick<SpadesCard>("H5"))));

    static List<ICard> Cards(string cards) => Of<SpadesCard>(cards);

    /// <summary>
    /// Reads by position, so won and bid must be one digit each. A blind nil is a bid of 0 with the
    /// flag set.
    /// </summary>
    static List<SpadesTally> Tallies(string seats) =>
    [
        .. from seat in seats.Split(' ')
           let isBlind = seat[2] == 'B'
           select new SpadesTally { winCount = seat[0] - '0', Call = isBlind ? 0 : seat[2] - '0', BlindNilBid = isBlind },
    ];

    /// <summary>
    /// Each pair is points and bags, entered as the total of team 0 or team 1.
    /// </summary>
    static GameData Standing((int, int) own, (int, int) others)
    {
        var result = new GameData();
        result.Enter(0, default, own);
        result.Enter(1, default, others);
        return result;
    }
}

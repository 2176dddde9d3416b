/*
 * Checks the rules of teen patti as plain functions, with no table open. Hands go through Hand or
 * a sorted pack, because the ranking is given sorted cards. The tests cover categories and order
 * of hands, the winner among seats, the prices of a turn, and the bot, whose random choices are
 * measured as shares over many draws.
 */
using TeenPattie;
using VELTO_KIT;
using static TeenPattie.TeenPattieGame;

namespace Tavo.Tests.TeenPatti;

public sealed class TeenPattiRulesTests
{
    [Fact]
    public void EveryHandOfThePackFallsIntoItsCategory()
    {
        var pack = TeenPattieUtility.QuickSort(Card.Pack<TeenPattieCard>());
        // Each index starts past the one before it, so every set of three cards comes up once: 52
        // · 51 · 50 / 6 = 22100 hands, which is also the sum of the counts below.
        var hands =
            from first in Enumerable.Range(0, 52)
            from second in Enumerable.Range(0, 52).Skip(first + 1)
            from third in Enumerable.Range(0, 52).Skip(second + 1)
            select HandRanking.NameOf(HandRanking.CategoryOf([pack[first], pack[second], pack[third]]));

        Assert.Equal(
            new Dictionary<string, int>
            {
                ["Trail"] = 52, ["Straight Flush"] = 48, ["Run"] = 720, ["Color"] = 1096, ["Pair"] = 3744, ["High Card"] = 16440,
            },
            hands.CountBy(name => name).ToDictionary());
    }

    [Fact]
    public void HandsBeatAllThatStandBelowThem()
    {
        // Strongest first. Ace, two, three stands between A K Q and the next run, both in one suit
        // and in mixed suits, and a pair is judged before its side card: nines with a two beat
        // fives with a king.
        string[] ladder =
        [
            "S2 H2 C2", "HA HK HQ", "S2 SA S3", "D4 D3 D2", "SA HK CQ", "S3 H2 CA", "SK HQ CJ", "SK SA S2", "HK H9 H5",
            "SA HA C2", "SK HK CA", "SK HK C2", "SK HQ CQ", "S9 H9 C2", "SK H5 C5", "SA H2 C2",
            "SK HA C2", "SA H4 C2", "SK HQ C10", "SK H9 C5",
        ];
        foreach (var (rung, better) in ladder.Index())
            Assert.All(ladder.Skip(rung + 1), worse => Assert.True(HandRanking.Compare(Hand(better), Hand(worse)) > 0, better));

        // Equal ranks tie, whatever the suits.
        Assert.Equal(0, HandRanking.Compare(Hand("SK H9 C5"), Hand("DK C9 H5")));
        Assert.Equal(14320, HandRanking.OrderValue(Hand("S3 H2 CA")));
    }

    [Theory]
    [InlineData(200, 3, 3)]
    [InlineData(200, 2, 1)]
    [InlineData(300, 3, 1)]
    public void ATieGoesToTheLowerSeatUnlessTheLastWinnerHoldsAHighCard(int strength, int lastWinner, int winner) =>
        Assert.Equal(winner, HandRanking.Winner([-1, strength, 200, strength, -1], [-1, 9920, 7420, 9920, -1], lastWinner));

    [Theory]
    [InlineData(50, true, true, true, 50, 100, 50)]
    [InlineData(50, false, true, false, 100, 200, 100)]
    [InlineData(100, true, false, true, 50, 100, 100)]
    [InlineData(400, false, false, false, 400, 800, 400)]
    [InlineData(6400, true, true, true, 6400, 12800, 6400)]
    [InlineData(6400, false, true, true, 12800, 12800, 12800)]
    [InlineData(6400, false, true, false, 12800, 12800, 12800)]
    [InlineData(12800, true, true, true, 6400, 6400, 12800)]
    [InlineData(12800, true, false, false, 12800, 12800, 12800)]
    public void ATurnCosts(int stake, bool isBlind, bool isAfterBlind, bool isPerson, int chaal, int doubled, int show)
    {
        // A seen player after a blind one pays double the stake, a blind one after a seen one
        // half: 50 becomes 100, and 100 becomes 50. No bet passes 12800, so a seen player after a
        // blind 6400 pays 12800 with or without doubling.
        var turn = new Betting(stake, isBlind, isAfterBlind, isPerson);
        Assert.Equal((chaal, doubled, show), (turn.Chaal, turn.Double, turn.ShowPrice));
        // The chips laid out must add up to the exact bet.
        Assert.Equal(doubled, Betting.ChipsFor(doubled).Sum(face => Kit.Pieces.ChipValues[face]));
    }

    [Theory]
    [InlineData(HandCategory.Trail, 0, 0, .6, 0)]
    [InlineData(HandCategory.StraightFlush, 0, 0, .5, 0)]
    [InlineData(HandCategory.Run, 0, 0, .5, .2)]
    [InlineData(HandCategory.Color, 0, .1, .41, .4)]
    [InlineData(HandCategory.Pair, 0, .1, .41, .5)]
    [InlineData(HandCategory.HighCard, .1, .1, .291, .6)]
    public void ABotPlaysItsHandByTheOdds(HandCategory hand, double packs, double asks, double doubles, double accepts)
    {
        // One seeded source feeds all the draws, so the shares come out the same in each run.
        var chance = new Random(1);
        Assert.Equal(packs, Share(() => TeenPattieBot.Decide(hand, chance) == ChaalMode.pack), .01);
        Assert.Equal(asks, Share(() => TeenPattieBot.Decide(hand, chance) == ChaalMode.sideShow), .01);
        Assert.Equal(doubles, Share(() => TeenPattieBot.Decide(hand, chance) == ChaalMode.doubleChaal), .01);
        Assert.Equal(accepts, Share(() => TeenPattieBot.AcceptsSideShow(hand, chance)), .01);
        Assert.Equal(54 / 117d, Share(() => TeenPattieBot.StaysBlind(chance)), .01);

        // With 40000 draws the standard error is at most .0025, a quarter of the tolerance of .01.
        static double Share(Func<bool> happens) => Enumerable.Range(0, 40000).Average(_ => happens() ? 1 : 0);
    }

    [Theory]
    [InlineData(ChaalMode.pack, true, true, ChaalMode.doubleChaal)]
    [InlineData(ChaalMode.sideShow, false, true, ChaalMode.pack)]
    [InlineData(ChaalMode.sideShow, false, false, ChaalMode.sideShow)]
    public void ADecisionThatCannotBeCarriedOutBecomesAnother(ChaalMode decision, bool isBlind, bool isAfterBlind, ChaalMode action) =>
        Assert.Equal(action, TeenPattieBot.Act(decision, new Betting(100, isBlind, isAfterBlind, IsPerson: false)));

    /// <summary>
    /// Sorting lets the tests write cards in any order, such as "S2 SA S3".
    /// </summary>
    static List<ICard> Hand(string cards) => TeenPattieUtility.QuickSort(TestCards.Of<TeenPattieCard>(cards));
}

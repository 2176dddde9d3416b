/*
 * Checks the rules of Sevens without a table: which unplayed cards extend the runs, what cards
 * left in hand cost, and when the person's total wins. Cards are written as suit letter and rank,
 * such as H7, and compared as text.
 */
using Sevens;
using VELTO_KIT;

namespace Tavo.Tests.Sevens;

public sealed class SevensRulesTests
{
    /// <summary>
    /// With nothing played only H7 opens. Diamonds laid from 7 down to 2 offer DA and D8.
    /// </summary>
    [Theory]
    [InlineData("", "H7")]
    [InlineData("H7", "C7 D7 H6 H8 S7")]
    [InlineData("H7 S7 S8", "C7 D7 H6 H8 S6 S9")]
    [InlineData("H7 D7 D6 D5 D4 D3 D2", "C7 DA D8 H6 H8 S7")]
    [InlineData("H7 D7 D6 D5 D4 D3 D2 DA", "C7 D8 H6 H8 S7")]
    [InlineData("H7 C7 C8 C9 C10 CJ CQ CK", "C6 D7 H6 H8 S7")]
    public void SuitsGrowOutwardFromTheirSevens(string played, string playable)
    {
        var runs = new SuitRuns();
        TestCards.Of<SevenCard>(played).ForEach(card => runs.UnlockCard((SevenCard)card));

        var unplayed = SevenRules.NewPack().FindAll(card => !played.Split(' ').Contains(TestCards.Text(card)));
        Assert.Equal(playable, TestCards.Text(runs.Playable(unplayed)));
    }

    /// <summary>
    /// 1 for the ace, 7 and 13 make 21.
    /// </summary>
    [Fact]
    public void TheAceCostsOne() => Assert.Equal(21, SevenRules.Penalty(TestCards.Of<SevenCard>("CA D7 SK")));

    /// <summary>
    /// A tie at 40 still counts as a win.
    /// </summary>
    [Theory]
    [InlineData(40, true)]
    [InlineData(39, false)]
    public void OnlyALowerTotalBeatsThePerson(float rival, bool wins) => Assert.Equal(wins, SevenRules.PersonWins([40, rival, 55, 60]));
}

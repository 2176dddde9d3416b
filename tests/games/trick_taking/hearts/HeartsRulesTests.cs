/*
 * Checks the hearts rules and the bot on cards written as text, without a table. The state of a
 * deal is given by one of three constants for the earlier tricks, which Finished turns into a
 * list, together with the current trick and a hand. The remaining tests cover passing, scoring,
 * the end of a match and the bid.
 */
using Hearts;
using VELTO_KIT;
using static Tavo.Tests.TestCards;

namespace Tavo.Tests.Hearts;

public sealed class HeartsRulesTests
{
    /// <summary>
    /// Stands for no finished trick at all, which is what brings the special rules of the first
    /// trick into force.
    /// </summary>
    const string FirstTrick = "";
    const string Unbroken = "C2 C3 C4 C5";
    const string Broken = "C2 C3 C4 H5";

    [Fact]
    public void AHandIsHeldAsSpadesDiamondsClubsHearts() =>
        Assert.Equal("S2 DA CK C4 H3", Text(new HandBySuits(Cards("H3 CK S2 DA C4")).Cards));

    /// <summary>
    /// Rows are earlier trick, current trick, hand, legal cards. C2 must open the deal, and no
    /// points may be thrown on the first trick, so SQ HA H4 has no legal card. Hearts can't be led
    /// until one has been played, unless the hand holds nothing else.
    /// </summary>
    [Theory]
    [InlineData(FirstTrick, "", "SA C9 C2 H4", "C2")]
    [InlineData(FirstTrick, "C2", "SQ S3 D4 H4", "S3 D4")]
    [InlineData(FirstTrick, "C2", "SQ HA H4", "")]
    [InlineData(Unbroken, "", "SQ D4 H4", "SQ D4")]
    [InlineData(Unbroken, "", "HA H4", "HA H4")]
    [InlineData(Broken, "", "SQ D4 H4", "SQ D4 H4")]
    [InlineData(Unbroken, "D9 S2", "SQ D4 H4", "D4")]
    [InlineData(Unbroken, "C9", "SQ D4 H4", "SQ D4 H4")]
    public void LegalCards(string before, string trick, string hand, string legal) =>
        Assert.Equal(legal, Text(HeartsRules.LegalCards(Cards(hand), Finished(before), Trick<HeartsCard>(trick))));

    /// <summary>
    /// The bot ducks where it can: under SJ it plays S3, while SK lets it drop SQ without winning.
    /// As last player it takes a trick without points with its highest card, DA, but ducks with D3
    /// once H5 lies in it.
    /// </summary>
    [Theory]
    [InlineData(FirstTrick, "", "S2 C9 C2", "C2")]
    [InlineData(Broken, "", "S5 D2 H9 H2", "D2")]
    [InlineData(Broken, "", "SJ SK H2 H5", "H2")]
    [InlineData(Broken, "", "SJ SK H10 HQ", "SJ")]
    [InlineData(Unbroken, "", "SJ SK DA H2 H5", "SJ")]
    [InlineData(Unbroken, "", "HK H10", "H10")]
    [InlineData(Unbroken, "S2 SJ S4", "SQ S3", "S3")]
    [InlineData(Unbroken, "S2 SK S4", "SQ S3", "SQ")]
    [InlineData(Unbroken, "D2 D5 D4", "DA D3", "DA")]
    [InlineData(Unbroken, "D2 H5 D4", "DA D3", "D3")]
    [InlineData(Unbroken, "SA", "SK SQ S3", "SQ")]
    [InlineData(Unbroken, "SJ", "SK SQ S3", "S3")]
    [InlineData(Unbroken, "C9", "SQ H2 HK", "HK")]
    [InlineData(Unbroken, "C9", "SA SQ D2", "SQ")]
    [InlineData(Unbroken, "C9", "SA S2 DK D7", "D7")]
    [InlineData(FirstTrick, "C2", "S2 DK D7 HA", "D7")]
    [InlineData(FirstTrick, "C2", "SA SK SQ HA", "SK")]
    [InlineData(FirstTrick, "C2", "SQ HA", "")]
    public void TheBotPlays(string before, string trick, string hand, string expected)
    {
        var card = HeartsBot.ChooseCard(Cards(hand), Finished(before), Trick<HeartsCard>(trick), HeartsRules.Nobody);
        Assert.Equal(expected, card == null ? "" : Text(card));
    }

    /// <summary>
    /// One seat needs at least 16 points with nobody else holding a single one before it counts as
    /// a likely shooter. The bot then takes the trick with DA to spoil the shot; otherwise it ducks
    /// with D3.
    /// </summary>
    [Theory]
    [InlineData(16, 0, "DA")]
    [InlineData(15, 0, "D3")]
    [InlineData(16, 1, "D3")]
    public void TheLastBotTakesPointsOnlyToStopAMoonShot(int leadersPoints, int othersPoints, string expected)
    {
        var shooter = HeartsBot.LikelyMoonShooter([leadersPoints, othersPoints, 0, 0]);
        var card = HeartsBot.ChooseCard(Cards("DA D3"), Finished(Broken), Trick<HeartsCard>("DK H5 D4"), shooter);
        Assert.Equal(expected, Text(card!));
    }

    [Fact]
    public void TheBotPassesItsHighestCardsSpadesFirst() =>
        Assert.Equal("SA HA DK", Text(HeartsBot.ChoosePass(Cards("HA HK CK DK SA S2"))));

    [Fact]
    public void ThePassGoesLeftRightAcrossAndRests() =>
        Assert.Equal([3, 1, 2, 0, 3], Enumerable.Range(0, 5).Select(games => HeartsRules.Receiver(0, HeartsRules.PassAfter(games))));

    [Fact]
    public void OnlyTheLedSuitWinsAndTheWinnerPays()
    {
        // Seat 3 leads, so HA belongs to seat 0, CK to seat 1 and SQ to seat 2. HA is not of the
        // led suit, so seat 1 wins and pays 1 + 13.
        var trick = Trick<HeartsCard>("C5 HA CK SQ", leader: 3);
        Assert.Equal((1, 14), (HeartsUtility.GetMaxCardHolderIndex(trick).Seat, HeartsRules.Points(trick)));
    }

    [Fact]
    public void ShootingTheMoonTurnsTheScoresRound()
    {
        // All 26 points become 0 for the shooter and 26 for the others; 25 are left as they are.
        Assert.Equal([26, 26, 0, 26], HeartsRules.Scores([0, 0, 26, 0]));
        Assert.Equal([1, 0, 25, 0], HeartsRules.Scores([1, 0, 25, 0]));
    }

    [Fact]
    public void TheMatchEndsAtAHundredAndTheLowerSeatWinsATie()
    {
        Assert.False(HeartsRules.IsMatchOver([99, 40, 52, 61]));
        Assert.True(HeartsRules.IsMatchOver([0, 100, 0, 0]));
        // Seats 1 and 2 share the lowest total of 60, and the lower seat is taken.
        Assert.Equal(1, HeartsRules.MatchWinner([104, 60, 60, 75]));
    }

    [Fact]
    public void TheBidCountsLongSpadesAndSideAces() =>
        Assert.Equal(6, HeartsBot.CalculateCall(Cards("S2 S3 S4 S5 S6 CA C2 C3 C4 C5 C6 C7 C8"), Chance.Source));

    static List<ICard> Cards(string cards) => Of<HeartsCard>(cards);

    /// <summary>
    /// An empty list and a list with one empty trick are different states, so the first trick is
    /// handled apart.
    /// </summary>
    static List<RoundData> Finished(string trick) => trick == FirstTrick ? [] : [Trick<HeartsCard>(trick)];
}

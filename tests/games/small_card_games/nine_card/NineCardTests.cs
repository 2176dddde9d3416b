/*
 * Tests the nine-card game, in which three seats split nine cards each into three hands. Values,
 * ties, sorting, slots and the chip count are checked directly, partly over games dealt on paper;
 * the other tests open the game and play it by its buttons. Arrange runs the best sort for both
 * kinds. The purse and the pot are reckoned beside the game and compared after each ante, also
 * across draws.
 */
using NineCardGame;
using Tavo.Kit;
using VELTO_KIT;

namespace Tavo.Tests.NineCards;

public sealed class NineCardTests : ArrangingTest
{
    [Fact]
    public void EveryHandFallsIntoItsClass() => AssertEveryHandHasItsClass(NineCardUtil.ValueOf);

    /// <summary>
    /// The ace counts 14. In one suit the highest card counts 10000 and the other two are added, so
    /// K 9 2 gives 130011 and K 8 7 more, 130015. A pair of sevens with a king is 7000 + 7 + 13.
    /// Loose cards weigh 100, 0.1 and 0.01, so A K 2 gives 1401.32; the fraction is why a tolerance
    /// is used.
    /// </summary>
    [Theory]
    [InlineData("S2 H2 D2", 200000000)]
    [InlineData("SA H3 D2", 14000005)]
    [InlineData("SQ HK DA", 14000025)]
    [InlineData("SK HA D2", 1401.32f)]
    [InlineData("S7 H7 DK", 7020)]
    [InlineData("SK HK D7", 13020)]
    [InlineData("SK S9 S2", 130011)]
    [InlineData("SK S8 S7", 130015)]
    public void HandsHaveTheirValues(string hand, float value) => Assert.Equal(value, NineCardUtil.ValueOf(Hand(hand)), .001);

    /// <summary>
    /// Three twos come before A K Q of one suit, as the kind of hand counts before its ranks.
    /// </summary>
    [Theory]
    [InlineData("SA SK SQ H2 D2 C2 H9 D5 C3", "2 2 2 14 13 12 9 5 3")]
    [InlineData("S5 H5 D5 H2 D2 C2 H9 D8 C3", "5 5 5 2 2 2 9 8 3")]
    [InlineData("HA D3 C2 HK HQ HJ S7 C7 D9", "14 13 12 9 7 7 11 3 2")]
    public void TheBestSortPutsTheStrongestHandFirst(string cards, string ranks) =>
        Assert.Equal(ranks, string.Join(' ', Arrange(Hand(cards), false).Select(card => card.Rank)));

    /// <summary>
    /// With keepsSets the three hands change places, strongest first, but no card changes its hand.
    /// S7 C7 D9 even keeps its inner order. IndexPerHand counts from 1, so the sixth card has 3.
    /// </summary>
    [Fact]
    public void ThePersonsHandsAreOnlyPutInOrder()
    {
        var hand = Arrange(Hand("S7 C7 D9 HA HK HQ HJ D3 C2"), true);
        Assert.Equal("HA HK HQ S7 C7 D9 HJ D3 C2", TestCards.Text(hand));
        Assert.Equal(3, hand[5].IndexPerHand);
    }

    /// <summary>
    /// K 9 2 and K 8 3 of one suit both give 130011, so the second card decides, 9 over 8. K 8 7
    /// wins by its value alone, and two equal hands go to the later seat.
    /// </summary>
    [Theory]
    [InlineData("SK HK S7, DK CK D7, S2 H4 D9", 1)]
    [InlineData("SK S9 S2, HK H8 H3", 0)]
    [InlineData("SK S9 S2, HK H8 H7", 1)]
    public void TiesGoCardByCardAndThenToTheLaterSeat(string sets, int winner) =>
        Assert.Equal(winner, NineCardUtil.WinnerOf(RoundOf(sets), NineCardUtil.ValueOf));

    [Fact]
    public void SlotsStandInThreeHands()
    {
        var row = NineCardUtil.GetCardSlots_Division(9).Positions.Select(slot => slot.X).ToList();
        Assert.Equal(-331, row[0]);
        // The wide gaps after the third and sixth card part the three hands.
        Assert.Equal([65, 65, 136.5f, 65, 65, 136.5f, 65, 65], row.Zip(row[1..], (left, right) => right - left));
    }

    /// <summary>
    /// Seat 0 starts with 5 chips, so its first ante would empty the purse, and it is filled to 300
    /// instead.
    /// </summary>
    [Fact]
    public void ChipsAndPotAddUpAlsoOverDrawsAndAnEmptyPurse()
    {
        var (chips, purse, draws) = (new NineCardChips { m_PlayerChipCount = 5 }, 5, 0);
        for (var game = 0; game < 100; game++)
        {
            for (var seat = 0; seat < 3; seat++)
                chips.TakeAnte(seat);
            purse = purse == 5 ? 300 : purse - 5;
            // Three antes of 5 make 15. After a draw the pot stays, so two draws in a row lead to
            // a pot of 45.
            Assert.Equal(15 * (draws + 1), chips.m_LastGameChipCount);

            var rounds = PlayOnPaper(3, 9, Arrange).CountBy(round => NineCardUtil.WinnerOf(round, NineCardUtil.ValueOf));
            var winner = NineCardUtil.WinnerOfGame(rounds.ToDictionary());
            if (winner != NineCardUtil.Nobody)
                chips.PayOut(winner);
            purse += winner == 0 ? 15 * (draws + 1) : 0;
            draws = winner == NineCardUtil.Nobody ? draws + 1 : 0;
            Assert.Equal(purse, chips.m_PlayerChipCount);
        }
    }

    [Fact]
    public void PlayCommitsWhatIsShown()
    {
        Driver.OpenGame("nine_card");
        WaitToArrange();
        AssertPlayCommitsWhatIsShown(["Sort", "Undo"], NineCardUtil.ValueOf, hand => Arrange(hand, true));
    }

    /// <summary>
    /// Plays on until a win, a loss and a draw have been seen, at most 30 games. That costs at most
    /// 150 of the 300 chips, so the purse is not refilled on the way.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GamesAreWonLostAndDrawn(bool isAuto)
    {
        Driver.OpenGame("nine_card");
        Ui.Controls.autoDealToggle.IsOn = isAuto;
        var (shown, endings, purse, pot) = (SceneManager.Find<NineCardPot>()!, new HashSet<string>(), 300, 0);
        for (var game = 1; endings.Count < 3; game++)
        {
            Assert.InRange(game, 1, 30);
            WaitToArrange();
            (purse, pot) = (purse - 5, pot + 15);
            Assert.Equal(($"{purse}", $"{pot}"), (shown.m_PlayerChipText.Text, shown.m_ChipText.Text));

            // The returned list is not used; the call counts only as far as it reorders the cards
            // of the hand in place.
            Arrange(Ui.Hand.Cards, false);
            Press("Play");
            for (var round = 0; round < 3 && !isAuto; round++)
            {
                // Without auto deal each of the three rounds waits for its own "Deal".
                Hurry(() => Ui.Controls.DealBtn.IsUsable && Driver.CanTap("Deal"));
                Driver.Wait(.3f);
                Press("Deal");
            }
            Hurry(() => Ui.RoundsFinished == game);

            var ending = Driver.Shows("Draw") ? "drawn" : Driver.Shows(WinnerPaper.YouWin) ? "won" : "lost";
            // The countdown to a new game is shown after a win or a loss, but not after a draw,
            // when the pot is carried on.
            Assert.Equal(ending != "drawn", Driver.Shows("Starting new game in\n4"));
            (purse, pot) = (purse + (ending == "won" ? pot : 0), ending == "drawn" ? pot : 0);
            endings.Add(ending);
        }
    }

    /// <summary>
    /// With auto deal off, nothing is laid out for three seconds after "Play". Switching it on must
    /// lay the first hand at once and let the game run to its end without "Deal".
    /// </summary>
    [Fact]
    public void SwitchingAutoDealOnReleasesTheWaitingHand()
    {
        Driver.OpenGame("nine_card");
        Ui.Controls.autoDealToggle.IsOn = false;
        WaitToArrange();
        Press("Play");
        Driver.Wait(3);
        Assert.Empty(Ui.Middle.SetOf(0));

        Press("Auto deal");
        Assert.NotEmpty(Ui.Middle.SetOf(0));
        Hurry(() => Ui.RoundsFinished == 1);
    }

    static List<NineCard> Arrange(List<NineCard> hand, bool keepsSets)
    {
        NineCardUtil.ApplyBestCombo(ref hand, keepsSets, iterationCheck: true);
        return hand;
    }
}

/*
 * Tests Ruzido, in which four seats split 13 cards each into sets of 3, 3, 3 and 4. The first
 * tests ask RuzidoUtil directly about values, ties, sorting, slots and points; the later ones open
 * the game and press its buttons. Both kinds use Arrange, the best sort, to work out what a hand
 * should become. Dealing on paper, dragging and waiting come from ArrangingTest.
 */
using NineCardGame;
using Ruzido;
using Tavo.Kit;
using VELTO_KIT;

namespace Tavo.Tests.Rummies;

public sealed class RuzidoTests : ArrangingTest
{
    [Fact]
    public void EveryHandFallsIntoItsClass() => AssertEveryHandHasItsClass(RuzidoUtil.ValueOf);

    /// <summary>
    /// Values are built from ranks with the ace as 14. Three kings give 13 times 100000000, and A Q
    /// K in mixed suits gives 14 times 1000000 plus 13 + 12. Loose cards weigh 100, 10 and 1, so A
    /// K J is 1400 + 130 + 11 = 1541, and a hundred times that in one suit. The 2 beside three
    /// sevens adds nothing.
    /// </summary>
    [Theory]
    [InlineData("SK HK DK", 1300000000)]
    [InlineData("SQ HA DK", 14000025)]
    [InlineData("SA H2 D3", 14000005)]
    [InlineData("SA S2 S3", 140000005)]
    [InlineData("SA SK SJ", 154100)]
    [InlineData("S7 H9 D7", 7009)]
    [InlineData("SA HK SJ", 1541)]
    [InlineData("S7 H2 D7 C7", 700000000)]
    public void SetsHaveTheirValues(string set, int value) => Assert.Equal(value, RuzidoUtil.ValueOf(Hand(set)));

    /// <summary>
    /// Where the values are equal the ranks decide down to the fourth card, so a 3 beats a 2 beside
    /// the same A K Q. Where the ranks are equal too, as in the first case, the later seat wins.
    /// </summary>
    [Theory]
    [InlineData("S8 H8 S5, D8 C8 D5, S2 H4 D9", 1)]
    [InlineData("SA HK DQ S3, HA DK CQ S2", 0)]
    [InlineData("SA HK DQ S2, HA DK CQ S3", 1)]
    public void TiesGoByAllRanksAndThenToTheLaterSeat(string sets, int winner) =>
        Assert.Equal(winner, RuzidoUtil.WinnerOf(RoundOf(sets), RuzidoUtil.ValueOf));

    /// <summary>
    /// The result has three aces, a diamond set and a spade set. The two sets both start with J 8,
    /// so 7 against 5 puts the diamonds first. The fourth ace goes to the last set.
    /// </summary>
    [Fact]
    public void AnArrangementThatNeverSettlesGetsTheBestSort() => Assert.Equal(
        "DA SA CA DJ D8 D7 SJ S8 S5 HA CQ C5 S3",
        TestCards.Text(Arrange(Hand("S8 S3 DA CA D8 HA S5 DJ CQ SA D7 SJ C5"), true)));

    /// <summary>
    /// The twos are worth 200000000, more than a run up to 4, yet C2 is spent on C4 C3 C2 when C3
    /// and C4 are there. So the order of the search decides here, not the value.
    /// </summary>
    [Theory]
    [InlineData("C2 D2 H2 C3 C4 SK HQ D9 S9 H7 S6 DK H10", 2, "Color-Run")]
    [InlineData("C2 D2 H2 S4 D5 SK HQ D9 S9 H7 CJ DK CA", 2, "Troy")]
    public void ThreeTwosAreFoundOnlyAfterTheColourRuns(string cards, int lowest, string name)
    {
        var first = Arrange(Hand(cards), false)[..3];
        Assert.Equal((lowest, name), (first[2].Rank, RuzidoUtil.GetNameByCombo(RuzidoUtil.ValueOf(first))));
    }

    /// <summary>
    /// Four cards cannot fill the sets. The nines still come first, and exactly one error is
    /// logged.
    /// </summary>
    [Fact]
    public void AShortHandIsLoggedAndGetsTheBestSort()
    {
        Assert.Equal("S9 H9 D9 C2", TestCards.Text(Arrange(Hand("C2 S9 H9 D9"), true)));
        Assert.Single(Driver.TakeErrors());
    }

    [Fact]
    public void SlotsStandInSets()
    {
        var row = RuzidoUtil.GetCardSlots_Division(13).Positions.Select(slot => slot.X).ToList();
        Assert.Equal(-496.25f, row[0]);
        // The wider gaps follow the third, sixth and ninth card, which gives sets of 3, 3, 3 and
        // 4.
        Assert.Equal([65, 65, 136.5f, 65, 65, 136.5f, 65, 65, 136.5f, 65, 65, 65], row.Zip(row[1..], (left, right) => right - left));
        Assert.Equal([3f, 1, -1, -3], CardSlots.GetCardSlots_Round(0, 4).Rotations);
    }

    [Fact]
    public void EveryGameGivesOut360Points()
    {
        for (var game = 0; game < 100; game++)
            Assert.Equal(360, PlayOnPaper(4, 13, Arrange).Sum(RuzidoUtil.PointsOf));
    }

    [Fact]
    public void DragsPassNeighboursAndUndoGoesBackToBeforeTheFirstSort()
    {
        Open();
        var dealt = ShownHand();
        Carry(0, 12);
        List<NineCard> carried = [.. dealt[1..], dealt[0]];
        Assert.Equal(carried, ShownHand());
        // A drag alone leaves nothing to undo.
        Assert.False(Ui.Controls.UndoBtn.Interactable);

        Press("Sort");
        Assert.Equal(dealt.Select(card => card.Rank).OrderDescending(), ShownHand().Select(card => card.Rank));
        Press("Sort");
        Assert.Equal(dealt.OrderByDescending(card => card.ColorRank), ShownHand());
        Press("Best sort");
        Carry(7, 2);
        // One Undo passes over both sorts, the best sort and the second drag, back to the order
        // before the first sort, which includes the first drag.
        Press("Undo");
        Assert.Equal(carried, ShownHand());
        Assert.False(Ui.Controls.UndoBtn.Interactable);
    }

    [Fact]
    public void PlayCommitsWhatIsShownAndTheNextGameFollows()
    {
        Open();
        AssertPlayCommitsWhatIsShown(["Sort", "Best sort", "Undo"], RuzidoUtil.ValueOf, hand => Arrange(hand, true));
        Driver.Wait(2);
        Assert.Equal(360, Ui.Table.Avatars.Sum(seat => int.Parse(seat.ScoreText.Text)));
        Press("Continue");
        Assert.True(Driver.Shows("Game 2"));
    }

    [Fact]
    public void TheNoteAtTheWinnersSeatIsWhatItsScoreGains()
    {
        Open();
        Press("Play");
        Hurry(() => Ui.Table.Air.Find<Pill>() != null);
        var note = Ui.Table.Air.Find<Pill>()!;
        // The note does not say whose it is, so the seat nearest to it is taken.
        var winner = Ui.Table.Avatars.MinBy(seat => Vector2.Distance(seat.DesignPosition, note.DesignPosition))!;
        Hurry(() => Ui.Middle.SetOf(0).Count == 0);
        // The gain equals the whole score only because this is the first set of the first game,
        // when the scores start from nothing.
        Assert.Equal(note.Text, "+" + winner.ScoreText.Text);
    }

    /// <summary>
    /// The person is at seat 0. From 600 it can reach at most 960, since a game gives out 360
    /// points, so it cannot win; seat 2 starts above a thousand and does not take the win from a
    /// person who has 1000.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void AMatchIsWonWithAThousandWhateverTheBotsHave(bool isWon, bool isRound)
    {
        Open();
        var totals = SceneManager.Find<RuzidoGame>()!.playerScoreTab;
        (totals[0], totals[2]) = (isWon ? 1000 : 600, 1400);
        if (isRound)
        {
            Press("Card view");
            Press("Round");
            Press("Close");
            Assert.Equal(CardViewOptions.ROUND, Ui.GetCurrentView());
        }

        Press("Play");
        Hurry(() => Ui.RoundsFinished == 1);
        Driver.Wait(1.5f);
        Assert.Equal(isWon, Driver.Shows(WinnerPaper.YouWin));
        Assert.False(Driver.CanTap("Continue"));

        var table = Ui;
        Press("Play again");
        Driver.Until(() => Ui != table && Ui != null);
        WaitToArrange();
        // The new table starts split even if the round view was chosen, while the saved setting
        // keeps that choice: 2 after "Round", 3 otherwise. Choosing "Round" again must still work.
        Assert.Equal(CardViewOptions.SPLIT, Ui.GetCurrentView());
        Assert.Equal(isRound ? 2 : 3, PlayerSettings.Load<RuzidoSettingsData>(RuzidoSettingsData.CLASS_NAME)!.currentCardSetting);

        Press("Card view");
        Press("Round");
        Assert.Equal(CardViewOptions.ROUND, Ui.GetCurrentView());
    }

    /// <summary>
    /// The list is passed by reference and may be replaced, so callers should use the returned one.
    /// </summary>
    static List<NineCard> Arrange(List<NineCard> hand, bool keepsSets)
    {
        RuzidoUtil.ApplyBestCombo(ref hand, keepsSets, iterationCheck: true);
        return hand;
    }

    void Open()
    {
        Driver.OpenGame("ruzido");
        WaitToArrange();
    }
}

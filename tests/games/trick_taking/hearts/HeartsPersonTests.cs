/*
 * Drives a hearts table with taps, the back key and restarts, as a person would. Prepared hands
 * are written to the save file by SaveHands and loaded through Reopen, so a test knows who wins
 * each trick; other tests take the shuffled deal as it comes. AwaitChoice must come before picking
 * cards, because faces can't be chosen while cards are still being dealt or moved. Person is seat
 * 0, and the players come from the table that is open at the moment.
 */
using Hearts;
using VELTO_KIT;
using App = TavoKit.GameManagementSystem.GameManager;

namespace Tavo.Tests.Hearts;

/// <summary>The table through the pointer and the back key.</summary>
public sealed class HeartsPersonTests : HeartsTableTest
{
    const string Clubs = "C2 C3 C4 C5 C6 C7 C8 C9 C10 CJ CQ CK CA";
    const string Diamonds = "D2 D3 D4 D5 D6 D7 D8 D9 D10 DJ DQ DK DA";
    const string Spades = "S2 S3 S4 S5 S6 S7 S8 S9 S10 SJ SQ SK SA";
    const string AllHearts = "H2 H3 H4 H5 H6 H7 H8 H9 H10 HJ HQ HK HA";

    static HeartsPlayer Person => Players[0];

    [Fact]
    public void QuickTapsPickThreeCardsAndOneCanBePutBack()
    {
        AwaitChoice();
        var hand = Person.GetCards().ToList();
        // Four quick taps, but the fourth card must be refused because three are already lifted.
        Pick(hand[0], hand[4], hand[8], hand[12]);
        Assert.Equal([hand[0], hand[4], hand[8]], Person.cardsToPass);
        Assert.Empty(Person.cardPool.ChoosableFaces);

        Driver.Tap(FaceOf(hand[4]));
        // With two cards left the pass can't be made.
        Assert.False(UI.PassButton.Active);
        AwaitChoice();
        Pick(hand[5]);
        var passedFace = FaceOf(hand[5]);
        Driver.Tap(UI.PassButton);
        Driver.Wait(1.5f);
        // Taps a card that has already been given away; the checks below show that this changes
        // nothing.
        Driver.Tap(passedFace);

        // The first pass goes to seat 3. Intersect keeps the order of hand, so the three cards
        // come out as listed.
        Assert.Equal([hand[0], hand[5], hand[8]], hand.Intersect(Players[3].GetCards()));
        Assert.All(Players, seat => Assert.Equal(13, seat.cardPool.RevealedCards.Count));
        Assert.Equal(Person.GetCards().Select(FaceOf), Person.cardPool.RevealedCards);
    }

    [Fact]
    public void QuittingKeepsTheFacesAndNeitherSkipsNorUndoesThePass()
    {
        AwaitChoice();
        var dealt = Situation();
        // Lifted but not passed, so after the resume the hand must again be the dealt one, with
        // the pass still to come.
        Pick(Person.GetCards()[0]);
        QuitAndResume();
        AwaitChoice();
        Assert.Equal(dealt, Situation());
        Assert.True(UI.PassIndicator.Active);

        Pick([.. Person.GetCards()[..3]]);
        Driver.Tap(UI.PassButton);
        // Taken straight after the tap, without waiting for the cards to move, so the exchange
        // itself must be done at once and be in the save.
        var exchanged = Situation();
        QuitAndResume();
        Assert.Equal(exchanged, Situation());
        AwaitChoice();
        Assert.False(UI.PassIndicator.Active);
    }

    [Theory]
    [InlineData(0, "You")]
    [InlineData(2, "Opponent (Top)")]
    public void ShootingTheMoonIsAnnouncedBeforeTheBoard(int shooter, string name)
    {
        // The holder of all clubs leads C2 and wins all thirteen tricks. S2 and H2 are swapped
        // because a hand of nothing but hearts would be dealt again.
        string[] hands = [Clubs, Diamonds, Spades.Replace("S2", "H2"), AllHearts.Replace("H2", "S2")];
        // Rotates the hands so that the clubs come to the shooter: for 2 the order is spades,
        // hearts, clubs, diamonds.
        SitDownWith([.. hands[^shooter..], .. hands[..^shooter]]);
        new ImpatientPlayer(Driver).PlayCalmly(() => UI.CommonPanel.IsOpen);
        Assert.StartsWith(name + " got all the Hearts", UI.CommonPanel.Message);
        Assert.False(UI.ScoreBoard.IsOpen);

        Driver.Wait(.5f);
        Driver.Tap("OK");
        Assert.True(UI.ScoreBoard.IsOpen);
        Assert.All(Players, seat => Assert.Equal(seat.indexInPlayerPool == shooter ? 0 : 26, seat.total));
    }

    [Fact]
    public void AHandOfNothingButPointsIsDealtAgain()
    {
        SitDownWith(AllHearts, Diamonds, Spades, Clubs);
        Driver.Until(() => Driver.CanTap("OK"));
        Assert.Equal("You got no Playable Card !", UI.CommonPanel.Message);

        Driver.Tap("OK");
        // The saved hands counted as passed, so the indicator shows that a new deal has begun.
        Driver.Until(() => UI.PassIndicator.Active);
        // The abandoned deal must not count as a game.
        Assert.Empty(Match.mGameData.AllGameData);
        Assert.All(Players, seat => Assert.Equal(13, seat.cardPool.FindAll<CardVisual>().Count));
    }

    [Fact]
    public void ASavedGameWithACardTooFewIsNotOffered()
    {
        // Cutting three characters removes "H2 " and leaves twelve cards.
        SaveHands(Clubs, Diamonds, Spades, AllHearts[3..]);
        Driver.Restart();
        Driver.Open("hearts");
        // Reached without tapping Resume, so a new game was dealt instead of the saved one.
        Driver.Until(() => UI.PassIndicator.Active, within: 5);
    }

    [Fact]
    public void ATableWithACallSystemAsksForABidFromTwoToEight()
    {
        SitDownWith(Clubs, Diamonds, Spades.Replace("S2", "H2"), AllHearts.Replace("H2", "S2"));
        // The table has no bidding of its own here, so the panel and the call system are added
        // before the game asks for them.
        UI.bidPanel = UI.Table.Add(new BidPanel());
        Game.m_CallSystemObject = UI.Table.AddComponent(new OnceRound());

        Driver.Until(() => UI.bidPanel!.IsOpen);
        // The bid starts at the lower limit, so minus leaves it at 2. Nine presses of plus would
        // give 11 but stop at 8.
        UI.bidPanel!.minusBtn.Click();
        Assert.Equal(2, UI.bidPanel.GetBid());
        for (var press = 0; press < 9; press++)
            UI.bidPanel.plusBtn.Click();
        UI.bidPanel.confirmBtn.Click();
        AwaitChoice();

        Assert.Equal(8, Person.Call);
        Assert.All(Players, seat => Assert.InRange(seat.Call, 2, 8));
    }

    [Fact]
    public void AnImpatientPersonGetsThroughAWholeMatch()
    {
        var person = new ImpatientPlayer(Driver);

        // Touch by touch, since the final board leads on to the next match. During a restart there is no table.
        while (GameManager.instance == null || !IsOver)
        {
            person.Play(seconds: .01f);
            Assert.False(person.IsStalled);
            Assert.Empty(Driver.Errors);
        }

        var totals = Players.ConvertAll(seat => seat.total);
        // An equal lowest total still counts as a win for the person.
        Assert.Equal(totals.Min() == totals[0] ? 1 : 0, UI.FinalScoreBoard.status);
        // The board lists the seats in the order 0, 2, 3, 1.
        Assert.Equal([totals[0], totals[2], totals[3], totals[1]], UI.ScoreBoard.TotalScores.Select(one => float.Parse(one.Text)));
    }

    [Fact]
    public void TheBackKeyAsksOnceBeforeLeaving()
    {
        // Pressed at once, while the table may still be dealing; after No the game must go on to
        // the choice.
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Assert.True(Driver.Shows("Are you sure you want to exit?"));
        Driver.Tap("No");

        AwaitChoice();
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Driver.Tap("Yes");
        Assert.Null(App.Instance!.CurrentGame);
        // Leaving keeps the save, so the match can be resumed.
        Assert.True(DataFolder.Exists(File));
    }

    static CardVisual FaceOf(ICard card) => Person.cardPool.InstantiatedCards[card];

    /// <summary>
    /// Sorts the cards of a seat by suit, so that two moments can be compared whatever the order on
    /// the table. The name is included to show that seats keep their players across a resume.
    /// </summary>
    static List<string> Situation() =>
        Players.ConvertAll(seat => UI.NameOf(seat.indexInPlayerPool) + TestCards.Text(new HandBySuits(HeldAndLifted(seat)).Cards));

    /// <summary>
    /// Read from the faces, because a lifted card still has one.
    /// </summary>
    static List<ICard> HeldAndLifted(HeartsPlayer seat) => [.. seat.cardPool.InstantiatedCards.Keys];

    static void SaveHands(params string[] hands)
    {
        var bySeat = hands.Select(TestCards.Of<HeartsCard>).Index().ToDictionary();
        // Marked as passed, so play starts with exactly these hands.
        var record = new HeartsGameData { NonPlayedCards = bySeat, CardsPassed = true };
        new SessionFile("hearts", typeof(HeartsGameData), typeof(HeartsCard)).Write(record);
    }

    void SitDownWith(params string[] hands)
    {
        SaveHands(hands);
        Reopen(DataFolder.ReadText(File));
    }

    void QuitAndResume()
    {
        Driver.Restart();
        Driver.Open("hearts");
        Driver.Until(() => Driver.CanTap("Resume"), within: 2);
        Driver.Tap("Resume");
    }

    void AwaitChoice()
    {
        Driver.Until(() => Person.cardPool.ChoosableFaces.Any(), within: 10);
        // The faces become choosable slightly before they can be relied on to take a tap, so a
        // short pause follows.
        Driver.Wait(.6f);
    }

    /// <summary>
    /// The taps come without a pause between them; the table gets its time to settle afterwards.
    /// </summary>
    void Pick(params ICard[] cards)
    {
        foreach (var card in cards)
            Driver.Tap(FaceOf(card));
        Driver.Wait(2);
    }

    sealed class OnceRound : Call
    {
        /// <summary>
        /// Asks the first seat and hands it the rest as its continuation, so the seats bid one
        /// after another and the last one calls done. The list must not be empty.
        /// </summary>
        public override void StartCallIteration(List<IPlayerCall> seats, int gameCount, Action done) =>
            seats[0].BidCall(seats.Count == 1 ? done : () => StartCallIteration(seats[1..], gameCount, done));
    }
}

/*
 * Plays prepared deals at the full twenty-nine table and checks what the panels, the game and the
 * saved record show. Deal opens a new match with the given hands and sets each seat's bidding
 * limit; Play then runs frames, letting the scripted person act, until a condition holds. The
 * inherited fields trump and accepts steer that script, so a test sets them before the Play in
 * which they matter. Tests of resuming pass saved text to Reopen and play on from there. Round
 * counts start at zero, so 7 is the last trick.
 */
using VavavuZido;
using VELTO_KIT;

namespace Tavo.Tests.TwentyNine;

/// <summary>Prepared deals.</summary>
public sealed class TwentyNineDealTests : TwentyNineTableTest
{
    // The person wins the first trick in spades. Seat 1, with a strong first packet, calls the trump in the second.
    const string Plain = "SJ S9 HK HQ HJ H9 HA C7 | CJ C9 CA C10 S7 H7 D7 D8 | DJ D9 SA S10 H8 CK DK DQ | DA D10 SK SQ S8 H10 CQ C8";

    // The person holds nothing but winners.
    const string Strong = "SJ S9 SA S10 HJ H9 CJ C9 | D9 SK HK CK S7 H7 D7 D8 | DJ HA CA C10 H8 C7 DK DQ | DA D10 HQ SQ S8 H10 CQ C8";

    /// <summary>
    /// Each row spoils the deal in one way. The four Jacks come together only with the second
    /// packet, and swapping D7 for H10 turns the one-suit hand of seat 3 into two suits, which
    /// leaves seat 1 without a J, 9, A or 10 as the fault. With SEVENTH the trump suit is that of
    /// the person's seventh card, HA or H8. In the last row every seat holds two cards of every
    /// suit.
    /// </summary>
    [Theory]
    [InlineData("SJ HJ C7 C8 CJ DJ S7 H7 | S9 S8 SQ SK H8 HQ D7 D8 | H9 HA H10 HK C9 CA DQ DK | SA S10 C10 CQ CK D9 DA D10",
        TNCardType.HEART, "You got 4 Jacks. Not allowed.")]
    [InlineData("SJ HJ S9 H9 SA HA S10 H10 | S7 S8 H7 H8 C7 C8 SQ HQ | CJ C9 CA C10 CK CQ SK HK | DJ D9 DA D10 DK DQ D8 D7",
        TNCardType.HEART, "Opponent(LEFT) got only One Card Type !")]
    [InlineData("SJ HJ S9 H9 SA HA S10 D7 | S7 S8 H7 H8 C7 C8 SQ HQ | CJ C9 CA C10 CK CQ SK HK | DJ D9 DA D10 DK DQ D8 H10",
        TNCardType.HEART, "Opponent(RIGHT) got no Point Card !")]
    [InlineData("SJ S9 HK HQ HJ H9 HA C7 | CJ C9 CA C10 S7 DK D7 D8 | DJ D9 SA S10 H8 H7 H10 DQ | DA D10 SK SQ S8 CK CQ C8",
        TNCardType.HEART, "The bidder's opponents have no trump")]
    [InlineData("SJ S9 HK HQ CJ C9 HA C7 | HJ H9 CA C10 S7 H7 D7 D8 | DJ D9 SA S10 H8 CK DK DQ | DA D10 SK SQ S8 H10 CQ C8",
        TNCardType.SEVENTH, "The bidder has no other point card in hearts")]
    [InlineData("SJ S9 HK HQ CJ C9 H8 C7 | HJ H9 CA C10 S7 H7 D7 D8 | DJ D9 SA S10 HA CK DK DQ | DA D10 SK SQ S8 H10 CQ C8",
        TNCardType.SEVENTH, "The bidder has no point card in hearts")]
    [InlineData("SJ S9 HJ H9 CJ C9 DA D10 | SA S7 HA H7 CA C7 DJ D9 | SK S8 H10 H8 C10 C8 DK DQ | S10 SQ HK HQ CK CQ D8 D7",
        TNCardType.HEART, "Trump wasn't shown !")]
    public void AGameThatCannotCountIsDealtAgainByTheSameDealer(string hands, TNCardType chosen, string reason)
    {
        Deal(hands, bidder: 0);
        trump = chosen;
        // A game that is counted also ends the wait, so a deal that was wrongly let through fails
        // at the next assertion instead of running on to the frame limit.
        Play(until: () => UI.DRSS_panel.IsOpen || Match.gameCount > 0);
        Assert.Equal(("GAME DISMISSED !", reason), (UI.DRSS_panel.Title, UI.DRSS_panel.Line));

        Play(until: () => UI.NewBidPanel.IsOpen);
        // The same dealer, no counted game and only the first packet of four cards prove a fresh
        // deal, not a resumed one.
        Assert.Equal((0, 3, 4), (Match.gameCount, Game.dealerIndex, Person.cardPool.RevealedCards.Count));
        // The mark sits on the card itself, so one left over from the dismissed game would let
        // that card cut in the next.
        Assert.DoesNotContain(GameManager.instance!.m_Deck.Cards, card => ((VavavuZidoCard)card).playedAsTrump);
    }

    [Fact]
    public void BubblesShowWhatTheAuctionRecordsAndAVoidOneIsDealtAgain()
    {
        // Seat 1 may go up to 24, but nobody bids against it, so its bubble has to read 16, the
        // bid made, and not its limit.
        Deal(Plain, bidder: 1, bid: 24);
        Play(until: () => Players[3].Call == 0 && Game.highestBid > 0);
        Assert.Equal(["PASS", "16", "PASS", "PASS"], UI.BidTextHolder.bidTextList.Select(bubble => bubble.Text));

        // Nobody matches no seat, so all four limits become 0 and everyone passes.
        Deal(Plain, bidder: Seats.Nobody);
        Play(until: () => Players.All(seat => seat.Call == 0));
        Play(until: () => UI.NewBidPanel.IsOpen);
        // The dealer stays, and the call of seat 1 is back to NotAsked, where a leftover 0 would
        // read as a pass.
        Assert.Equal((3, Auction.NotAsked), (Game.dealerIndex, Players[1].Call));
    }

    [Fact]
    public void TheBidPanelNamesTheStandingBidAndNotTheLeastThatTopsIt()
    {
        Deal(Plain, bidder: 1);
        // The sequence is called directly, without an auction, with a standing bid of 18 and a
        // least call of 19. The two differ so that the label shows which one it uses.
        Players[3].Call = 18;
        UI.HandleBidSequence(pIndex: 0, _minCall: 19, () => { }, _isTVMatch: false, _hasDelay: false);
        Driver.Until(() => UI.NewBidPanel.IsOpen);
        Assert.Equal("18", UI.NewBidPanel.FindAll<Label>().Last().Text);
    }

    [Theory]
    [InlineData("", false, "DOUBLE ROUND", 2)]
    [InlineData("Redouble", false, "RE-DOUBLE ROUND", 4)]
    [InlineData("Redouble", true, "FULL SET ROUND", 6)]
    public void ChallengesRaiseTheStake(string accepted, bool botWantsSet, string title, int stake)
    {
        Deal(Plain, bidder: 0, bid: 20);
        accepts = [accepted];
        Play(until: () => UI.TrumpPanel.IsOpen);
        // Set while the trump panel is open, when the auction is over but the challenges are not
        // yet settled.
        Players[3].Bidding.shouldChallengeSet = botWantsSet;
        Play(until: () => UI.DRSS_panel.IsOpen);
        Assert.Equal((title, $"Round is worth {stake} points"), (UI.DRSS_panel.Title, UI.DRSS_panel.Line));

        Play(until: () => Match.gameCount == 1);
        // Either side may win the game, so only the size of the change is checked. The bidder's
        // team, seats 0 and 2, takes all of it and the other team stays at 0.
        Assert.Equal((stake, 0), (Math.Abs(Record.Standing.TopDown), Record.Standing.LeftRight));
    }

    [Fact]
    public void AnOfferTakesOneAnswerAndPassesItselfAfterTenSeconds()
    {
        Deal(Plain, bidder: 1);
        Play(until: () => UI.NewCommonPanel.IsOpen);
        // Just short of ten seconds the offer must still stand, since the layout checks and the
        // clicks below need it open.
        Driver.Wait(9.4f);
        Assert.True(UI.GameScoreKeeper.ScreenBounds.Right < UI.NewCommonPanel.Stall.ScreenBounds.X, "The offer covers the points");
        Assert.True(UI.Shouts.Children[3].ScreenBounds.Right < UI.GameScoreKeeper.ScreenBounds.X, "The left seat's shout covers the points");
        UI.NewCommonPanel.OfferButton.Click();
        // The second click comes in the same frame as the first. A stake of 2 afterwards shows
        // that the double counted and the pass did not.
        UI.NewCommonPanel.passButton.Click();
        Driver.Until(() => Driver.Shows("Single hand?"), within: 10);
        Assert.Equal((2, 8), (Game.gameChallenges.Stake, Person.GetTotalCards()));

        // Nobody acts during this wait, so the single hand offer can only close by its own time
        // limit.
        Driver.Wait(10.2f);
        Assert.True(Person.IsChoosing && !Game.gameChallenges.playSingleHand);
    }

    /// <summary>
    /// A marriage in the person's team lowers its bid by 4 but not below 16: 22 becomes 18, 18
    /// becomes 16, and 16 stays. When seat 3 holds the bid, the person's marriage raises it by 4,
    /// from 16 to 20.
    /// </summary>
    [Theory]
    [InlineData(0, 22, "Bid Reduced to 18")]
    [InlineData(0, 18, "Bid Reduced to 16")]
    [InlineData(0, 16, "Bid stays at 16")]
    [InlineData(3, 16, "Bid Increased to 20")]
    public void AMarriageMovesTheBidAndAnUndoAfterAResumeTakesItBack(int bidder, int bid, string news)
    {
        Deal(Plain, bidder, bid);
        Play(until: () => UI.MarriagePanel.IsOpen);
        Assert.Equal(("You've got Marriage !", news), (UI.MarriagePanel.Title, UI.MarriagePanel.Line));

        Play(until: () => Game.CanUndo);
        Reopen(DataFolder.ReadText(File));
        Driver.Until(() => Game.CanUndo, within: 5);
        Driver.Tap("Undo");
        // The undo goes back to before the trump was shown, in the second trick, so the bid has
        // its old value and nobody holds the marriage.
        Assert.Equal((bid, false, Seats.Nobody, 1), (Game.highestBid, Game.hasTrumpShown, Game.marriageHolderIndex, Game.roundCount));

        Play(until: () => UI.MarriagePanel.IsOpen);
        // The same news proves that the bid was really restored. Had 22 stayed at 18 after the
        // undo, the second marriage would announce 16.
        Assert.Equal(news, UI.MarriagePanel.Line);
        Play(until: () => Person.IsChoosing);
        Assert.False(UI.Tools.UndoButton.Interactable);
    }

    [Fact]
    public void TheSeventhCardLiesAsideThroughAPeekAndAnUndo()
    {
        Deal(Plain, bidder: 0);
        trump = TNCardType.SEVENTH;
        Play(until: () => Person.IsChoosing);
        Assert.False(Game.CanUndo);
        Play(until: () => Game.CanUndo);
        Driver.Tap("Undo");
        Driver.Until(() => Person.IsChoosing, within: 5);
        Driver.Wait(.5f);

        var aside = Person.cardPool.RevealedCards[^1];
        // In Plain the person's seventh card is HA. While it lies aside it is flipped and cannot
        // be chosen, which leaves seven of the eight cards.
        Assert.Equal(("HEART A", true, 7), (aside.Name, aside.Flipped, Person.cardPool.ChoosableFaces.Count()));
        Driver.Tap(aside);
        // Tapping the card only turns it over for a look. The person is still choosing, so it was
        // not played.
        Assert.True(!aside.Flipped && Person.IsChoosing);
        Driver.Wait(2.1f);
        Assert.True(aside.Flipped);

        Play(until: () => Game.hasTrumpShown);
        Assert.Equal((false, false), (aside.Flipped, Person.hasSeventhCard));
    }

    /// <summary>
    /// A nextDealer of -1 stands for the winner of the last trick played, known only at run time.
    /// In the third row seat 1 holds CJ C9 CA C10 CK and goes alone by its own decision, so the
    /// three points are lost by the left and right team.
    /// </summary>
    [Theory]
    [InlineData(Strong, 0, 3, 0, 0)]
    [InlineData(Plain, 0, -3, 0, -1)]
    [InlineData("SJ S9 HK HQ HJ H9 HA C7 | CJ C9 CA C10 CK H7 D7 D8 | DJ D9 SA S10 H8 S7 DK DQ | DA D10 SK SQ S8 H10 CQ C8", 1, 0, -3, -1)]
    public void ASingleHandIsWonWithEveryTrickOrLostAtOnce(string hands, int player, int topDown, int leftRight, int nextDealer)
    {
        Deal(hands, bidder: 2);
        accepts = player == 0 ? ["Single hand"] : [];
        Play(until: () => Game.gameChallenges.playSingleHand);
        // The single hand replaces the auction's result: the lone player becomes the bidder at 28,
        // without a trump, although seat 2 had won the bidding.
        Assert.Equal((player, 28, TNCardType.NONE), (Game.highestBidder, Game.highestBid, Game.trumpCardType));

        var saved = "";
        Play(until: () => Match.gameCount == 1, act: () =>
        {
            // Read before each act, so that saved ends as the last text seen before the game is
            // counted. When there is no file the earlier text is kept.
            saved = DataFolder.ReadText(File) ?? saved;
            Act();
        });
        // Taken now, because the next Play carries the table on towards another game.
        var lastWinner = Game.m_Round.currentRoundData.winnerPlayerIndex;
        Assert.Equal((topDown, leftRight), Record.Standing);
        Play(until: () => Match.mRawGameCount == 1);
        Assert.Equal(nextDealer < 0 ? lastWinner : nextDealer, Game.dealerIndex);

        Reopen(saved);
        Play(until: () => Match.gameCount == 1);
        // Resuming from the last save has to give the same standing, neither missing the points
        // nor adding them twice.
        Assert.Equal((topDown, leftRight), Record.Standing);
    }

    /// <summary>
    /// A lost single hand costs 3 points. From -2 the team falls to -5 and the match goes on; from
    /// -3 it reaches -6, which ends it.
    /// </summary>
    [Theory]
    [InlineData(-2, "Proceed to next Game.")]
    [InlineData(-3, "The match is over.")]
    public void ALostSingleHandSaysWhatFollows(int standing, string line)
    {
        Deal(Plain, bidder: 2);
        Game.allTeamData.TopDownTeamData.gamePoint = standing;
        accepts = ["Single hand"];
        Play(until: () => UI.DRSS_panel is { IsOpen: true, Title: "Single Hand Lost !" });
        Assert.Equal(line, UI.DRSS_panel.Line);
    }

    [Fact]
    public void ASingleHandLeftAfterItsLastTrickIsScored()
    {
        Deal(Strong, bidder: 0);
        accepts = ["Single hand"];
        Play(until: () => Game.roundCount == 7 && Record.CurrentRoundData.playedCards.Count == 4);

        // The save between the last trick and the score is overwritten within its frame.
        Record.PreviousRoundData.Add(Record.CurrentRoundData);
        (Record.CurrentRoundData, Record.NonPlayedCards) = (new(), Player.HandsOf([.. Players]));
        // By now the last trick has moved to the finished ones and the current trick is empty,
        // which is the state this save has to hold.
        Game.WriteInto(Record);
        new SessionFile("twenty_nine", typeof(VavavuZidoGameData), typeof(VavavuZidoCard)).Write(Record);

        Reopen(DataFolder.ReadText(File));
        // No card is left to play, so the game can be counted only if resuming scores the finished
        // tricks by itself.
        Play(until: () => Match.gameCount == 1);
        Assert.Equal((3, 0), Record.Standing);
    }
}

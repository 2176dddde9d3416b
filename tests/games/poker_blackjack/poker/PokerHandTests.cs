/*
 * Checks the poker hand evaluator in three ways: fixed hands with known winners and card marks,
 * random showdowns judged by a second method, and the values and piece counts of the strength
 * meter. Card texts go through Seat and Evaluator, which build the objects that GetWinner and the
 * meter calls work on. Read is the independent judge: it turns seven cards into a word whose
 * alphabetical order is the order of the hands, so the highest words must belong to the winners.
 */
using NineCardGame;
using PokerCardGame;
using VELTO_KIT;

namespace Tavo.Tests.Poker;

public sealed class PokerHandTests
{
    const int Showdowns = 5000;

    /// <summary>
    /// The fourth text joins the indices of the winning seats, so "01" is a split pot. In the flush
    /// row both seats use A K Q J of hearts from the board, and the five of hearts in the first
    /// seat beats the four in the second.
    /// </summary>
    [Theory]
    [InlineData("SA HA", "SK HK", "C2 D2 CQ DQ H7", "0", "Two Pairs")]
    [InlineData("SA H2", "SK HQ", "CA D2 CK DQ H7", "0", "Two Pairs")]
    [InlineData("H5 C2", "H4 C3", "HA HK HQ HJ S9", "0", "Flush")]
    [InlineData("HA H2", "S5 C5", "H3 H4 H5 D5 S9", "0", "Straight Flush")]
    [InlineData("HA C2", "S2 C3", "H5 H6 H7 H8 H9", "01", "Straight Flush")]
    [InlineData("SA C2", "S6 D2", "H3 D4 C5 HK SK", "1", "Straight")]
    [InlineData("SA SK", "H9 D9", "SQ SJ S10 C9 S9", "0", "Royal Flush")]
    public void TheBestFiveWin(string first, string second, string board, string winners, string name)
    {
        var found = Evaluator(board).GetWinner([Seat(first), Seat(second, 1)]);
        Assert.Equal((winners, name), (string.Concat(found.Select(seat => seat.Index)), found[0].winningRankName));
    }

    [Fact]
    public void TheBestFiveAreMarked()
    {
        var seat = Seat("S2 HK");
        Evaluator("CK D9 S3 HA C8").GetWinner([seat]);
        // The best five are the pair of kings with ace, nine and eight. That takes card 1 of the
        // hand and board cards 0, 1, 3 and 4, and leaves out the two and the three.
        Assert.Equal([1], seat.WinningPlayerCards);
        Assert.Equal([0, 1, 3, 4], seat.WinningBoardCards);
    }

    [Fact]
    public void WinnersAgreeWithAPlainReadingOfTheSevenCards()
    {
        // The fixed seed makes a failing showdown come back on the next run.
        var (pack, chance) = (NineCardDeck.NewPack().ToArray(), new Random(5));
        for (var showdown = 0; showdown < Showdowns; showdown++)
        {
            chance.Shuffle(pack);
            var board = pack[..5];
            // Six cards after the board make three seats of two cards, and each seat's index is
            // also its place in readings.
            var seats = pack[5..11].Chunk(2).Select((hole, seat) => new PokerSeat(seat) { Cards = hole }).ToList();
            var readings = seats.ConvertAll(seat => Read([.. seat.Cards, .. board]));
            // Ordinal comparison goes by character code, which Read relies on. Equal words mean a
            // tie, and then all their seats are expected, in seat order.
            var best = readings.Max(StringComparer.Ordinal);
            var winners = new HandEvaluator { CardsOnTable = [.. board] }.GetWinner(seats);
            Assert.Equal(seats.Where(seat => readings[seat.Index] == best), winners);
        }
    }

    [Theory]
    [InlineData("SA HA", "", .8957, 4)]
    [InlineData("SA SK", "", .8174, 4)]
    [InlineData("S7 H2", "", .0870, 1)]
    [InlineData("S7 H2", "CK DJ H9", .3296, 2)]
    [InlineData("H7 H2", "HK HJ S9", .4972, 3)]
    [InlineData("S8 H10", "C2 DJ H9", .4972, 3)]
    [InlineData("SA H2", "C9 D9 H9 S9", .3296, 2)]
    [InlineData("SA H2", "C3 D4 H5", .4808, 3)]
    [InlineData("SA SK", "SQ SJ S10", 1, 5)]
    [InlineData("S7 H2", "C9 D4 H3 S8 CJ", -.0001, 1)]
    public void TheMeter(string hole, string board, double value, int pieces)
    {
        var evaluator = Evaluator(board);
        // Three board cards give FLOP itself, and a fourth moves one street on.
        var street = PlayerGameState.FLOP + evaluator.CardsOnTable.Count - 3;
        var found = board == "" ? evaluator.TwoCardEvaluation(Seat(hole)) : evaluator.PassedCardEvaluation(Seat(hole), street);
        Assert.Equal(value, found, tolerance: .0005);
        // A value just under zero still gives one piece, and a full 1 gives five.
        Assert.Equal(pieces, HandEvaluator.PiecesFor(found));
    }

    static PokerSeat Seat(string cards, int index = 0) => new(index) { Cards = TestCards.Of<NineCard>(cards) };

    static HandEvaluator Evaluator(string board) => new() { CardsOnTable = TestCards.Of<NineCard>(board) };

    /// <summary>A word that sorts as the hand ranks, read off all seven cards at once without trying fives.</summary>
    static string Read(ICard[] cards)
    {
        var values = cards.Select(card => card.Value).OrderDescending().ToList();
        var suited = cards.Where(card => cards.Count(other => other.CardType == card.CardType) >= 5)
            .Select(card => card.Value).OrderDescending().ToList();
        // Values held at least so many times, highest first, because values is already in
        // descending order. A triple therefore turns up in Held(2) as well.
        List<int> Held(int times) => [.. values.Distinct().Where(value => values.Count(other => other == value) >= times)];
        // Gives the top card of the highest straight, or 0 if there is none. Tops run from 5 to
        // 14, and a 1 is looked up as the ace, so A 2 3 4 5 yields 5.
        int Straight(List<int> held) => Enumerable.Range(5, 10)
            .LastOrDefault(top => Enumerable.Range(top - 4, 5).All(value => held.Contains(value == 1 ? 14 : value)));
        int[] With(int kickers, params int[] made) => [.. made, .. values.Where(value => !made.Contains(value)).Take(kickers)];

        // The cases run from the strongest hand down, and the first match counts, so later ones
        // may assume that the stronger hands are absent. With 9 9 9 4 4 4 K the full house is [6,
        // 9, 4], since the second triple serves as the pair. With three pairs, the lowest one can
        // still supply the kicker.
        int[] word =
            Straight(suited) > 0 ? [8, Straight(suited)]
            : Held(4) is [var four] ? [7, .. With(1, four)]
            : Held(3) is [var three, ..] && Held(2).Count > 1 ? [6, three, Held(2).First(value => value != three)]
            : suited.Count > 0 ? [5, .. suited.Take(5)]
            : Straight(values) > 0 ? [4, Straight(values)]
            : Held(3) is [var trips] ? [3, .. With(2, trips)]
            : Held(2) is [var high, var low, ..] ? [2, .. With(1, high, low)]
            : Held(2) is [var pair] ? [1, .. With(3, pair)]
            : [0, .. With(5)];
        // One letter per number keeps 10 to 14 a single character. A pair of kings with A 9 8 is
        // [1, 13, 14, 9, 8] and reads "bnoji", which sorts below any word that starts with c.
        return string.Concat(word.Select(value => (char)('a' + value)));
    }
}

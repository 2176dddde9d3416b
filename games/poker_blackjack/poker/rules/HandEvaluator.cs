using VELTO_KIT;

namespace PokerCardGame;

/// <summary>Judges the hands on one board. This part is the showdown: the best five of seven cards, to the last kicker.</summary>
public sealed partial class HandEvaluator
{
    public enum HandRanks { HIGHCARD, PAIR, DOUBLEPAIR, THREEOFAKIND, STRAIGHT, FLUSH, FULLHOUSE, FOUROFAKIND, STRAIGHTFLUSH, ROYALFLUSH }

    /// <param name="Rank">Higher is better, across all categories.</param>
    /// <param name="User">None for the board alone.</param>
    public sealed record HandRank(HandRanks Category, double Rank, IReadOnlyList<ICard> Cards, PokerSeat? User)
    {
        public string RankName => rankNames[(int)Category];
    }

    const int HandSize = 5, CardsAtShowdown = 7, BitsPerValue = 4;

    static readonly string[] rankNames =
    [
        "High Card", "Pair", "Two Pairs", "Three of a kind", "Straight",
        "Flush", "Full House", "Four of a kind", "Straight Flush", "Royal Flush",
    ];

    readonly List<PokerSeat> winners = [];
    HandRank? currentBestHandRank;

    public List<ICard> CardsOnTable { get; set; } = [];

    /// <summary>The category that the latest evaluation found.</summary>
    public HandRanks playerHandRank { get; private set; }

    /// <summary>The seats with the best hand among those that have not folded, in the order given.</summary>
    public List<PokerSeat> GetWinner(IEnumerable<PokerSeat> players)
    {
        ReInitializeVariable();
        foreach (var seat in players.Where(seat => seat.IsPlayingThisRound))
        {
            if (GetPlayerHandRankAtShowDown(seat) is { } hand)
                StoreBestHand(hand);
        }
        return [.. winners];
    }

    /// <summary>Also tells the seat the name of its hand and which cards make it. None unless there are seven cards.</summary>
    public HandRank? GetPlayerHandRankAtShowDown(PokerSeat user)
    {
        ICard[] cards = [.. user.Cards, .. CardsOnTable];
        if (cards.Length != CardsAtShowdown)
            return null;

        // Of equal hands the first wins, and that has the most hole cards.
        var best = FivesOf(cards).MaxBy(Score)!;
        var hand = Evaluate(best, user);
        (user.winningRankName, user.RankValue) = (hand.RankName, hand.Rank);
        SetWinningCardsForPlayer(user, best);
        return hand;
    }

    public HandRank BoardCardEvaluation() => Evaluate([.. CardsOnTable], null);

    /// <summary>The showdown has marked them already.</summary>
    public void AccessWinningCards(PokerSeat user, HandRanks playerHandRank) { }

    public void ReInitializeVariable()
    {
        (playerHandRank, currentBestHandRank) = (HandRanks.HIGHCARD, null);
        winners.Clear();
    }

    public void ResetHandEvaluator()
    {
        CardsOnTable = [];
        ReInitializeVariable();
    }

    void StoreBestHand(HandRank hand)
    {
        if (currentBestHandRank == null || hand.Rank > currentBestHandRank.Rank)
        {
            currentBestHandRank = hand;
            winners.Clear();
        }
        if (hand.Rank == currentBestHandRank.Rank)
            winners.Add(hand.User!);
    }

    void SetWinningCardsForPlayer(PokerSeat user, ICard[] best)
    {
        user.WinningPlayerCards.Clear();
        user.WinningBoardCards.Clear();
        foreach (var card in best)
        {
            if (CardsOnTable.IndexOf(card) is >= 0 and var place)
                user.AddWinningBoardCardIndexValue(place);
            else
                user.AddWinningPlayerCardIndexValue(card == user.Cards[0] ? 0 : 1);
        }
    }

    HandRank Evaluate(ICard[] five, PokerSeat? user)
    {
        var score = Score(five);
        playerHandRank = (HandRanks)(score >> (HandSize * BitsPerValue));
        return new HandRank(playerHandRank, score, five, user);
    }

    static IEnumerable<ICard[]> FivesOf(ICard[] seven)
    {
        for (var first = seven.Length - 2; first >= 0; first--)
        {
            for (var second = seven.Length - 1; second > first; second--)
                yield return [.. seven[..first], .. seven[(first + 1)..second], .. seven[(second + 1)..]];
        }
    }

    /// <summary>The category, followed by the five values in the order in which they break ties.</summary>
    static int Score(ICard[] five)
    {
        Span<int> copies = stackalloc int[CardValue.Ace + 1];
        var isFlush = true;
        foreach (var card in five)
        {
            copies[card.Value]++;
            isFlush &= card.CardType == five[0].CardType;
        }

        Span<int> values = stackalloc int[HandSize];
        var filled = 0;
        for (var size = 4; size > 0; size--)
        {
            for (var value = CardValue.Ace; value >= 2; value--)
            {
                if (copies[value] != size)
                    continue;
                values.Slice(filled, size).Fill(value);
                filled += size;
            }
        }

        // The largest group and, after a pair or three of a kind, the next one.
        var shape = (copies[values[0]], copies[values[3]]);
        if (values is [CardValue.Ace, 5, 4, 3, 2])
            ((ReadOnlySpan<int>)[5, 4, 3, 2, 1]).CopyTo(values);

        var score = (int)CategoryOf(shape, isFlush, isRun: values[0] - values[^1] == HandSize - 1, top: values[0]);
        foreach (var value in values)
            score = (score << BitsPerValue) | value;
        return score;
    }

    static HandRanks CategoryOf((int, int) shape, bool isFlush, bool isRun, int top) => shape switch
    {
        (4, _) => HandRanks.FOUROFAKIND,
        (3, 2) => HandRanks.FULLHOUSE,
        (3, _) => HandRanks.THREEOFAKIND,
        (2, 2) => HandRanks.DOUBLEPAIR,
        (2, _) => HandRanks.PAIR,
        _ when isFlush && isRun => top == CardValue.Ace ? HandRanks.ROYALFLUSH : HandRanks.STRAIGHTFLUSH,
        _ when isFlush => HandRanks.FLUSH,
        _ => isRun ? HandRanks.STRAIGHT : HandRanks.HIGHCARD,
    };
}

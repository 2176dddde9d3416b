namespace VELTO_KIT;

/// <summary>The deal of the trick games, which spares a seat the dullest hands.</summary>
public static class FairDeal
{
    /// <summary>Cuts the deck into hands of equal size, from the top.</summary>
    public static List<List<ICard>> Cut(IEnumerable<ICard> deck, int cardsEach) =>
        [.. deck.Chunk(cardsEach).Select(hand => hand.ToList())];

    public static (int Aces, int Spades, int HighCards) Count(List<ICard> hand) =>
        (hand.Count(IsAce), hand.Count(IsSpade), hand.Count(IsHigh));

    /// <summary>
    /// A hand with four aces, without a spade or without a card above ten trades one card with the next hand.
    /// There is one pass, so the last hand may undo what was done for the first.
    /// </summary>
    /// <param name="countsOnce">A hand is tested as it was before its own trades, not as each of them leaves it.</param>
    public static void Mend(List<List<ICard>> hands, bool countsOnce = false)
    {
        for (var seat = 0; seat < hands.Count; seat++)
        {
            var hand = hands[seat];
            var neighbour = hands[(seat + 1) % hands.Count];
            var atFirst = Count(hand);

            if (atFirst.Aces >= 4)
                Trade(hand, IsAce, neighbour, card => !IsAce(card));
            if ((countsOnce ? atFirst : Count(hand)).Spades == 0)
                Trade(neighbour, IsSpade, hand, card => !IsSpade(card) && !IsHigh(card));
            if ((countsOnce ? atFirst : Count(hand)).HighCards == 0)
                Trade(neighbour, IsHigh, hand, card => !IsHigh(card));
        }
    }

    /// <summary>Whether a saved game holds exactly the deck, an equal share held or played by each seat.</summary>
    public static bool IsWhole(IGameData record, List<ICard> deck, int seats)
    {
        return Sorted(record.DealtCards).SequenceEqual(Sorted(deck))
            && record.PreviousRoundData.All(trick => trick.playedCards.Count == seats)
            && Enumerable.Range(0, seats).All(seat => Held(seat) + Played(seat) == deck.Count / seats);

        int Held(int seat) => record.NonPlayedCards.GetValueOrDefault(seat)?.Count ?? 0;

        int Played(int seat) => record.Rounds.Count(trick => trick.playedCards.GetValueOrDefault(seat) is [_]);

        static IEnumerable<(CardType, int)> Sorted(IEnumerable<ICard> cards) =>
            cards.Select(card => (card.CardType, card.Value)).Order();
    }

    static bool IsAce(ICard card) => card.Value == CardValue.Ace;

    static bool IsSpade(ICard card) => card.CardType == CardType.SPADE;

    static bool IsHigh(ICard card) => card.Value > 10;

    /// <summary>Each hand gives its first fitting card; if either has none, both stay as they are.</summary>
    static void Trade(List<ICard> one, Predicate<ICard> oneGives, List<ICard> other, Predicate<ICard> otherGives)
    {
        if (one.Find(oneGives) is not { } given || other.Find(otherGives) is not { } returned)
            return;

        one.Remove(given);
        other.Remove(returned);
        one.Add(returned);
        other.Add(given);
    }
}

using Cards = System.Collections.Generic.List<Rummy.RummyCard>;

namespace Rummy;

/// <summary>A card that was laid off at one end of the other seat's meld.</summary>
/// <param name="Beside">The meld's first or last card.</param>
public readonly record struct LayOff(RummyCard Card, RummyCard Beside, bool GoesFirst);

/// <summary>Melds and lay-offs. A meld counts only where its cards lie side by side.</summary>
public static class RummyUtility
{
    const int ShortestMeld = 3;

    public static Cards SortCard(Cards cardsList) => [.. cardsList.OrderBy(card => card.cardType).ThenBy(card => card.cardValue)];

    public static Cards GroupCard(Cards cardsList) => [.. cardsList.OrderBy(card => card.cardValue)];

    /// <summary>The cards of each three neighbours that are a meld, so the inner cards of a longer one come twice.</summary>
    public static Cards CheckCardMatch(Cards cardsList)
    {
        Cards found = [];
        var last = -1;
        for (var first = 0; first + ShortestMeld <= cardsList.Count; first++)
        {
            // No card counts in two melds that meet end to end.
            var window = cardsList.GetRange(first, ShortestMeld);
            if (first == last || !IsMeld(window))
                continue;
            found.AddRange(window);
            last = first + ShortestMeld - 1;
        }
        return found;
    }

    /// <summary>Whether the cards are one meld after another, with none left over.</summary>
    public static bool AreMelds(Cards cards) => GetGroupMatchCardList(cards).Sum(meld => meld.Count) == cards.Count;

    /// <summary>The melds of cards that lie in a row.</summary>
    public static List<Cards> GetGroupMatchCardList(Cards AllmatchCardList) =>
        JoinToMelds(AllmatchCardList.ConvertAll(card => new Cards { card }));

    /// <summary>Joins neighbouring pieces of a row to melds, so that as many cards as possible lie in one.</summary>
    public static List<Cards> JoinToMelds(List<Cards> pieces)
    {
        if (pieces.Count == 0)
            return [];

        // A card that a run and a set could share goes to the run, which has more use for it.
        var ways =
            from count in Enumerable.Range(1, pieces.Count)
            let meld = pieces[..count].SelectMany(piece => piece).ToList()
            where IsMeld(meld)
            orderby IsRun(meld) ? -count : count
            select (List<Cards>)[meld, .. JoinToMelds(pieces[count..])];
        return ways.Append(JoinToMelds(pieces[1..])).MaxBy(melds => melds.Sum(meld => meld.Count))!;
    }

    /// <summary>The melds and then, unless the seat has gin, its unmatched cards.</summary>
    public static void AddMatchEndCards(RummyHand player)
    {
        player.matchCardList.AddRange(player.Melds);
        if (!player.HasGin)
            player.matchCardList.Add(player.playableCardList);
    }

    /// <summary>The second seat lays off on the melds of the first. A card that is laid off does not make a meld longer.</summary>
    public static List<LayOff> CheckEndMatchcard(RummyHand player0, RummyHand player1)
    {
        List<LayOff> laid = [];
        var loose = player1.LooseAtEnd;
        foreach (var meld in player0.MeldsAtEnd)
        {
            foreach (var card in loose.ToList())
            {
                if (Fit(card, meld) is not { } layOff)
                    continue;
                loose.Remove(card);
                laid.Add(layOff);
            }
        }
        return laid;
    }

    /// <summary>What each seat gains from a hand: the one with fewer unmatched points gets the difference.</summary>
    public static (int Person, int Bot) Gains(int personsPoints, int botsPoints) =>
        (Math.Max(0, botsPoints - personsPoints), Math.Max(0, personsPoints - botsPoints));

    /// <summary>The end of a meld at which a card would lengthen it.</summary>
    public static LayOff? Fit(RummyCard card, Cards meld) =>
        IsMeld([card, .. meld]) ? new(card, meld[0], GoesFirst: true)
        : IsMeld([.. meld, card]) ? new(card, meld[^1], GoesFirst: false)
        : null;

    static bool IsMeld(Cards cards) =>
        cards.Count >= ShortestMeld && (IsRun(cards) || cards.TrueForAll(card => card.cardValue == cards[0].cardValue));

    static bool IsRun(Cards cards) => cards.Zip(cards.Skip(1)).All(pair => pair.First.IsNextTo(pair.Second));
}

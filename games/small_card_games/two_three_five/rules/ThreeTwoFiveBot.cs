using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The computer's choices. It sees its own hand and the cards played, as a person would.</summary>
/// <param name="hand">Of equal values, the order of the hand decides.</param>
/// <param name="trace">Hears the reasons for a play.</param>
public sealed class ThreeTwoFiveBot(List<ICard> hand, CardType trump, List<RoundData> finishedTricks, Action<string>? trace = null)
{
    /// <summary>The suit whose values add up to the most; of equal sums, the one met first.</summary>
    public static CardType ChooseTrump(IEnumerable<ICard> cards) =>
        cards.GroupBy(card => card.CardType).MaxBy(suit => suit.Sum(card => card.Value))?.Key ?? CardType.NONE;

    /// <summary>The place of the card to give back: the last of the lowest side cards, or any of a hand of trumps.</summary>
    public static int GetLowestNonTrumpCard(List<ICard> hand, CardType trump, Random chance)
    {
        var anyCard = chance.Next(hand.Count);
        return Lowest(hand.Where(card => card.CardType != trump).Reverse()) is { } lowest ? hand.IndexOf(lowest) : anyCard;
    }

    public ICard ChooseCard(RoundData trick)
    {
        if (hand.Count == 0)
            throw new InvalidOperationException("A seat without cards cannot play");
        if (Noted(trick.IsEmpty, "Yep It's My Lead: ", "Nah Not My Lead: "))
            return Lead();

        var following = Held(trick.LedSuit);
        if (!Noted(following.Count > 0, "Yep have same suit: ", "Nah don't have same suit: "))
            return TrumpOrDiscard(trick);

        var playsLast = trick.playedCards.Count == ThreeTwoFiveRules.Seats - 1;
        return Noted(playsLast, "Yep it's my last turn: ", "Yep it's my second turn: ")
            ? PlayLast(following, trick)
            : PlaySecond(following);
    }

    /// <summary>Whether no other seat can hold a higher card of the suit.</summary>
    /// <param name="isTrump">A trump below the ace also fails when there is no other trump left to draw.</param>
    public bool IsIHaveTheHighestCard(ICard card, bool isTrump = false)
    {
        if (card.Value == CardValue.Ace)
            return true;

        var known = hand.Concat(finishedTricks.SelectMany(trick => trick.Cards)).Where(other => other.CardType == card.CardType);
        var lowest = ThreeTwoFiveRules.LowestOf(card.CardType);
        var outstanding = Enumerable.Range(lowest, CardValue.Ace - lowest + 1).Except(known.Select(other => other.Value)).ToList();
        return outstanding.TrueForAll(value => value < card.Value) && !(isTrump && outstanding.Count == 0);
    }

    static ICard? Lowest(IEnumerable<ICard> cards) => cards.MinBy(card => card.Value);

    static ICard Highest(List<ICard> cards) => cards.MaxBy(card => card.Value)!;

    /// <summary>The cheapest card above a value, or else the lowest of all.</summary>
    static ICard JustAbove(List<ICard> cards, int value) => Lowest(cards.Where(card => card.Value > value)) ?? Lowest(cards)!;

    static int HighestValue(RoundData trick, CardType suit) =>
        trick.Cards.Where(card => card.CardType == suit).Select(card => card.Value).DefaultIfEmpty().Max();

    ICard Lead()
    {
        var trumps = Held(trump);
        if (Noted(trumps.Count > 0, "Yep have Trump: ", "Not have Trump: ") && Wins(Highest(trumps), isTrump: true))
            return Highest(trumps);

        var sideCards = hand.FindAll(card => card.CardType != trump);
        var winner = IsOtherSuitExist(sideCards);
        Noted(winner != null, "Yep have Other suit: ", "Don't have Other suit: ");
        return winner ?? Lowest(sideCards) ?? Lowest(hand)!;
    }

    /// <summary>The highest side card that no other seat can top; of equal values, the last in the hand.</summary>
    ICard? IsOtherSuitExist(List<ICard> sideCards) =>
        sideCards.OrderBy(card => card.Value).LastOrDefault(card => IsIHaveTheHighestCard(card));

    ICard PlaySecond(List<ICard> following) => Wins(Highest(following)) ? Highest(following) : Lowest(following)!;

    ICard PlayLast(List<ICard> following, RoundData trick)
    {
        var best = Highest(following);
        var highestOfAnySuit = trick.Cards.Max(card => card.Value);
        var topsTrick = Noted(
            best.Value > highestOfAnySuit, "Yep I have highest same suit card: ", "Nah I don't have highest same suit card: ");
        return JustAbove(following, topsTrick && Wins(best) ? HighestValue(trick, trick.LedSuit) : highestOfAnySuit);
    }

    ICard TrumpOrDiscard(RoundData trick)
    {
        var trumps = Held(trump);
        return Noted(trumps.Count > 0, "Yep have trump suit: ", "Damn don't have any trump suit: ")
            ? JustAbove(trumps, HighestValue(trick, trump))
            : Lowest(hand)!;
    }

    List<ICard> Held(CardType suit) => hand.FindAll(card => card.CardType == suit);

    bool Wins(ICard card, bool isTrump = false) =>
        Noted(IsIHaveTheHighestCard(card, isTrump), "Yes i'h got highest card: ", $"Nah i don't have highest card: {card} ");

    bool Noted(bool answer, string yes, string no)
    {
        trace?.Invoke(answer ? yes : no);
        return answer;
    }
}

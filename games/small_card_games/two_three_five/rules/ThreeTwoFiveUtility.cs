using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>Ordering cards.</summary>
public static class ThreeTwoFiveUtility
{
    /// <summary>Clubs, diamonds, hearts and spades, each from its lowest card.</summary>
    public static List<ICard> SortCard(IEnumerable<ICard> cards) => [.. cards.OrderBy(card => card.CardType).ThenBy(card => card.Value)];

    public static int ShortInt(int a, int b) => a.CompareTo(b);

    /// <summary>From the highest value down, whatever the suit.</summary>
    public static List<ICard> QuickSort(IEnumerable<ICard> cards) => [.. cards.OrderByDescending(card => card.Value)];

    /// <summary>Appends each card to the list of its suit, and joins the four.</summary>
    public static List<ICard> ArrangeCards(
        List<ICard> cards, List<ICard> clubs, List<ICard> diamonds, List<ICard> hearts, List<ICard> spades)
    {
        foreach (var (suit, list) in Card.Suits.Zip([clubs, diamonds, hearts, spades]))
            list.AddRange(cards.Where(card => card.CardType == suit));
        return AddCardList(clubs, diamonds, hearts, spades);
    }

    public static List<ICard> AddCardList(List<ICard> clubs, List<ICard> diamonds, List<ICard> hearts, List<ICard> spades) =>
        [.. spades, .. diamonds, .. clubs, .. hearts];

    /// <summary>Changes the card itself into the next higher one; null when the pack has none.</summary>
    public static ICard? GetNextOrder(ICard card) => ++card.Value <= CardValue.Ace ? card : null;

    /// <summary>Changes the card itself into the next lower one; null when the pack has none.</summary>
    public static ICard? GetPreviousOrder(ICard card) => --card.Value >= ThreeTwoFiveRules.LowestOf(card.CardType) ? card : null;
}

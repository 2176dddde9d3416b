namespace VELTO_KIT;

/// <summary>A hand laid out by suit, each suit from its highest card to its lowest.</summary>
public sealed class HandBySuits
{
    public readonly List<ICard> clubList = [];
    public readonly List<ICard> diamondList = [];
    public readonly List<ICard> heartList = [];
    public readonly List<ICard> spadeList = [];

    public HandBySuits(IEnumerable<ICard> cards)
    {
        ArrangeCards(QuickSort(cards));
        Cards = AddCardList();
    }

    /// <summary>As it is held: spades, diamonds, clubs, hearts.</summary>
    public List<ICard> Cards { get; }

    public List<ICard>[] Suits => [clubList, diamondList, heartList, spadeList];

    /// <summary>All but spades.</summary>
    public List<ICard>[] SideSuits => [clubList, diamondList, heartList];

    public List<ICard> this[CardType suit] => Suits[(int)suit];

    public static bool Holds(List<ICard> suit, int value) => suit.Exists(card => card.Value == value);

    static IEnumerable<ICard> QuickSort(IEnumerable<ICard> cards) => cards.OrderByDescending(card => card.Value);

    void ArrangeCards(IEnumerable<ICard> sorted)
    {
        var bySuit = Suits;
        foreach (var card in sorted)
            bySuit[(int)card.CardType].Add(card);
    }

    // Black and red take turns.
    List<ICard> AddCardList() => [.. spadeList, .. diamondList, .. clubList, .. heartList];
}

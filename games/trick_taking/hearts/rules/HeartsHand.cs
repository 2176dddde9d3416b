using VELTO_KIT;

namespace Hearts;

/// <summary>A hand laid out by suit, each suit from its highest card to its lowest.</summary>
public sealed class HeartsHand
{
    public readonly List<ICard> clubList = [];
    public readonly List<ICard> diamondList = [];
    public readonly List<ICard> heartList = [];
    public readonly List<ICard> spadeList = [];

    public HeartsHand(List<ICard> cards) =>
        Cards = HeartsUtility.ArrangeCards(HeartsUtility.QuickSort(cards), clubList, diamondList, heartList, spadeList);

    /// <summary>As it is held: spades, diamonds, clubs, hearts.</summary>
    public List<ICard> Cards { get; }

    public List<ICard>[] Suits => [clubList, diamondList, heartList, spadeList];

    public List<ICard> this[CardType suit] => Suits[(int)suit];
}

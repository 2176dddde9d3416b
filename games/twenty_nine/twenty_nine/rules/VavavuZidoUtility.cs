using VELTO_KIT;

namespace VavavuZido;

/// <summary>The card arithmetic of the game.</summary>
public static class VavavuZidoUtility
{
    /// <summary>Who holds the trick: the first card played as trump takes it from the led suit, and then rank decides.</summary>
    public static int GetMaxCardHolderIndexWRtoTrump(RoundData trick, CardType trump)
    {
        if (trick.Cards.First().IsPlaceholder)
            trick.playedCards.RemoveAt(0);

        var (holder, best) = (trick.playedCards.GetAt(0).Key, trick.Cards.First());
        foreach (var (seat, played) in trick.playedCards)
        {
            var card = played[0];
            if (card.CardType == best.CardType ? card.Rank > best.Rank : card.Cuts(trump))
                (holder, best) = (seat, card);
        }
        return holder;
    }

    public static int GetTotalPoints(RoundData trick) => VavavuZidoRules.Points(trick.Cards);

    public static (int Jacks, int Points) CalculateData(List<ICard> cards) =>
        (cards.Count(card => card.IsJack), VavavuZidoRules.Points(cards));

    /// <summary>Shuffles as people do in the hand: again and again a run of cards goes to the top.</summary>
    public static void ShuffleCards(List<ICard> cards, int cuts, int cutSize, Random chance)
    {
        var size = cards.Count < cutSize ? cards.Count / 2 - 1 : cutSize;
        for (var cut = 0; cut < cuts; cut++)
            MoveToTop(cards, chance.Range(0, cards.Count - size), size);
    }

    public static void CutDeckInHalf(List<ICard> cards) => MoveToTop(cards, cards.Count - cards.Count / 2, cards.Count / 2);

    /// <summary>Descending by "VALUE" or "POINT"; equal cards keep their order.</summary>
    public static List<ICard> QuickSort(List<ICard> cards, string key) =>
        [.. cards.OrderByDescending(card => key == "POINT" ? card.CardPoint : card.Value)];

    /// <summary>A hand as it is held: grouped by suit, the strongest card of each first.</summary>
    public static List<ICard> Sorted(List<ICard> hand) => ArrangeCards(QuickSort(QuickSort(hand, "VALUE"), "POINT"));

    public static List<ICard> ArrangeCards(List<ICard> cards) => AddCardList(
        cards.OfSuit(CardType.CLUB), cards.OfSuit(CardType.DIAMOND), cards.OfSuit(CardType.HEART), cards.OfSuit(CardType.SPADE));

    public static List<ICard> AddCardList(List<ICard> clubs, List<ICard> diamonds, List<ICard> hearts, List<ICard> spades) =>
        [.. spades, .. diamonds, .. clubs, .. hearts];

    public static bool IsPlayingSingleHand(List<ICard> hand) =>
        Card.Suits.Any(suit => CheckSingleHandStatePrimary(hand, suit) && CheckSingleHandStateSecondary(hand, suit));

    /// <summary>Jack, nine, ace and ten of the suit, and either its king or its queen.</summary>
    public static bool CheckSingleHandStatePrimary(List<ICard> hand, CardType suit) =>
        new[] { CardValue.Jack, 9, CardValue.Ace, 10 }.All(value => Holds(hand, suit, value))
        && Holds(hand, suit, CardValue.King) != Holds(hand, suit, CardValue.Queen);

    public static bool CheckSingleHandStateSecondary(List<ICard> hand, CardType suit) =>
        Holds(hand, suit, CardValue.Jack) && Holds(hand, suit, 9) && (Holds(hand, suit, CardValue.Ace) || Holds(hand, suit, 10));

    /// <summary>The first of the strongest cards outside a suit; 0 when there is none.</summary>
    public static int GetMaxCardIndex(List<ICard> cards, CardType leftOut = CardType.NONE) =>
        cards.Where(card => card.CardType != leftOut).MaxBy(card => card.Rank) is { } strongest ? cards.IndexOf(strongest) : 0;

    public static bool HasTrumpWithPoint(List<ICard> cards, CardType trump) => VavavuZidoRules.Points(cards.OfSuit(trump)) > 0;

    public static void PrintPowerCards(List<ICard> cards)
    {
        foreach (var (index, card) in cards.Index())
        {
            if (index > 0 && index % VavavuZidoRules.Tricks == 0)
                Log.Info("----------------");
            Log.Info($"{card.CardPoint} {CardValue.Label(card.Value)} {card.CardType}");
        }
    }

    /// <summary>Stacks a deck for a fixed trial deal.</summary>
    public static void ForcedCard(List<ICard> deck)
    {
        string[] hands = ["S7 S8 S9 SJ D9 H7 H8 HQ", "SQ SK SA D10 DQ DA C8 C10", "C7 CQ CK D7 D8 DJ DK S10", "H9 H10 HJ HK HA C9 CJ CA"];
        var dealt = hands
            .Select(hand => deck.FindAll(card => hand.Split(' ').Contains($"{card.CardType}"[0] + CardValue.Label(card.Value))))
            .ToList();
        deck.Clear();
        deck.AddRange(dealt.SelectMany(hand => hand[..VavavuZidoRules.Packet]));
        deck.AddRange(dealt.SelectMany(hand => hand[VavavuZidoRules.Packet..]));
    }

    public static CardType GetNotSafeCardType(List<ICard> cards) => CardType.NONE;

    public static float Norm(float value, float min, float max) => value.Remap(min, max, 0, 1);

    public static float Lerp(float norm, float min, float max) => float.Lerp(min, max, norm);

    public static float Map(float value, float sourceMin, float sourceMax, float destMin, float destMax) =>
        value.Remap(sourceMin, sourceMax, destMin, destMax);

    static bool Holds(List<ICard> hand, CardType suit, int value) => hand.Exists(card => card.CardType == suit && card.Value == value);

    static void MoveToTop(List<ICard> cards, int start, int count)
    {
        var run = cards.GetRange(start, count);
        cards.RemoveRange(start, count);
        cards.InsertRange(0, run);
    }
}

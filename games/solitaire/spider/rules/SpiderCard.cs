using VELTO_KIT;
using VELTO_KIT.Patience;

namespace Spider;

public enum CARDS
{
    SPADE_ACE, SPADE_2, SPADE_3, SPADE_4, SPADE_5, SPADE_6, SPADE_7, SPADE_8, SPADE_9, SPADE_10,
    SPADE_JACK, SPADE_QUEEN, SPADE_KING, SPADE_JOKER,
}

public sealed class SpiderCard : PatienceCard
{
    public SpiderCard() => CardType = CardType.SPADE;

    public static SpiderCard Of(CARDS rank) => new() { Value = ValueAt((int)rank) };

    /// <summary>The joker stands for no rank, here and in the two below.</summary>
    public static CARDS GetCardEnumByICard(ICard? card) => (CARDS)PlaceOf(card?.Value ?? -1);

    /// <summary>The rank above.</summary>
    public static CARDS GetPreviousOrder(CARDS rank) => rank < CARDS.SPADE_KING ? rank + 1 : CARDS.SPADE_JOKER;

    /// <summary>The rank below.</summary>
    public static CARDS GetNextOrder(CARDS rank) => rank is > CARDS.SPADE_ACE and <= CARDS.SPADE_KING ? rank - 1 : CARDS.SPADE_JOKER;
}

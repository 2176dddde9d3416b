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

    public static SpiderCard Of(CARDS rank) => new() { Rank = (int)rank + 1 };
}

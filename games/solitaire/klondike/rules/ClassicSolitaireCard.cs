/*
 * Translates both ways between the deal's enums and the table's cards; Of builds a table card from
 * a dealt one by way of the two translations into table values.
 */
using VELTO_KIT;
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>A card on the table, and its translation from and into the deal's record.</summary>
public sealed class ClassicSolitaireCard : PatienceCard
{
    public static ClassicSolitaireCard Of(CS_CARD card) =>
        new() { CardType = GetCardTypeByEnumCardType(card.type), Value = GetCardValueByCardsEnum(card.value) };

    public static int GetCardValueByCardsEnum(CARDS _card) => ValueAt((int)_card);

    public static CARDS GetCardsEnumByCardValue(int _card) => (CARDS)PlaceOf(_card);

    /// <summary>
    /// The cast needs both enums to number the four suits alike. What lies outside them, such as
    /// NULLTYPE, becomes NONE.
    /// </summary>
    public static CardType GetCardTypeByEnumCardType(CARD_TYPE _type) =>
        _type is >= CARD_TYPE.CLUB and <= CARD_TYPE.SPADE ? (CardType)_type : CardType.NONE;

    public static CARD_TYPE GetEnumCardTypeByCardType(CardType _type) =>
        _type is >= CardType.CLUB and <= CardType.SPADE ? (CARD_TYPE)_type : CARD_TYPE.NULLTYPE;
}

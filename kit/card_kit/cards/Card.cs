namespace VELTO_KIT;

/// <summary>The base of a game's card class, which adds whatever else the game prints on its cards.</summary>
public abstract class Card : ICard
{
    public static readonly IReadOnlyList<CardType> Suits = [CardType.CLUB, CardType.DIAMOND, CardType.HEART, CardType.SPADE];

    public CardType CardType { get; set; }
    public int Value { get; set; }

    /// <summary>A new pack: clubs, diamonds, hearts and spades, each from <paramref name="lowest"/> up to the ace.</summary>
    public static List<ICard> Pack<TCard>(int lowest = 2) where TCard : ICard, new() =>
    [
        .. from suit in Suits
           from value in Enumerable.Range(lowest, CardValue.Ace - lowest + 1)
           select (ICard)new TCard { CardType = suit, Value = value },
    ];

    public override string ToString() => $"{CardType} {Value}";
}

using VELTO_KIT;

namespace NineCardGame;

/// <summary>One pack of <see cref="NineCard"/>s.</summary>
public class NineCardDeck : Deck
{
    const int SuitLength = 13;

    /// <summary>Clubs, diamonds, hearts and spades. The ace comes first in its suit, but ranks highest.</summary>
    public static List<ICard> NewPack() =>
    [
        .. from suit in Card.Suits
           from place in Enumerable.Range(0, SuitLength)
           let value = place == 0 ? CardValue.Ace : place + 1
           select new NineCard
           {
               CardType = suit,
               Value = value,
               Rank = value,
               ColorRank = SuitLength * (int)suit + value - 1,
               IndexPerHand = place,
           },
    ];

    protected override List<ICard> Build() => NewPack();
}

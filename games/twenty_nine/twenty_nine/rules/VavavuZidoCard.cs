using VELTO_KIT;

namespace VavavuZido;

/// <summary>The choice of a trump. <see cref="NONE"/> is what the screen calls the joker.</summary>
public enum TNCardType { NONE = -1, CLUB = 0, DIAMOND = 1, HEART = 2, SPADE = 3, SEVENTH = 4 }

public sealed class VavavuZidoCard : Card
{
    public const int LowestValue = 7;

    /// <summary>The values of a suit from high to low.</summary>
    public static readonly int[] cardSequenceInVal = [CardValue.Jack, 9, CardValue.Ace, 10, CardValue.King, CardValue.Queen, 8, 7];

    /// <summary>Played off suit with the trump shown. Only such a card cuts a trick.</summary>
    public bool playedAsTrump;

    /// <summary>What the partner of a single-hand player puts down in place of a card.</summary>
    public static VavavuZidoCard Placeholder() => new() { CardType = CardType.NONE };
}

public static class CardWorth
{
    extension(ICard card)
    {
        public int CardPoint => card.Value switch
        {
            CardValue.Jack => 3,
            9 => 2,
            CardValue.Ace or 10 => 1,
            _ => 0,
        };

        /// <summary>Higher is stronger: points first, then the value.</summary>
        public int Rank => card.CardPoint * (CardValue.Ace + 1) + card.Value;

        public bool IsJack => card.Value == CardValue.Jack;

        public bool IsPlaceholder => card.CardType == CardType.NONE;

        public bool Cuts(CardType trump) => card.CardType == trump && card is VavavuZidoCard { playedAsTrump: true };
    }
}

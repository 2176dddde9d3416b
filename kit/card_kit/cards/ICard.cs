namespace VELTO_KIT;

public enum CardType { NONE = -1, CLUB = 0, DIAMOND = 1, HEART = 2, SPADE = 3 }

/// <summary>One piece of cardboard. Cards are compared by identity: two packs hold two different queens of spades.</summary>
public interface ICard
{
    CardType CardType { get; set; }

    /// <summary>2 to 10, or one of <see cref="CardValue"/>.</summary>
    int Value { get; set; }
}

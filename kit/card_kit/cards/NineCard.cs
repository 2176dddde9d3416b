using VELTO_KIT;

namespace NineCardGame;

/// <summary>The card of nine card, poker and blackjack.</summary>
public class NineCard : Card
{
    /// <summary>What the card is compared by: its value.</summary>
    public int Rank { get; set; }

    /// <summary>1 for the two of clubs up to 52 for the ace of spades: the order by suits, and a number for the card.</summary>
    public int ColorRank { get; set; }

    /// <summary>The card's slot in its holder's hand. In a new pack it is the card's place within its suit.</summary>
    public int IndexPerHand { get; set; }
}

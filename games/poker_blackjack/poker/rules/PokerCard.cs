using VELTO_KIT;

namespace PokerCardGame;

/// <summary>A card with the numbers of the pack's own. The table deals the kit's.</summary>
public sealed class PokerCard : Card
{
    public int Rank { get; set; }
    public int ColorRank { get; set; }
    public int IndexPerHand { get; set; }
}

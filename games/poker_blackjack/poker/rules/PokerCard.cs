using NineCardGame;

namespace PokerCardGame;

/// <summary>The table's own name for the kit's card, which is what it deals.</summary>
public sealed class PokerCard : NineCard;

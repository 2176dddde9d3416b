using NineCardGame;

namespace TAVO_BlackJack;

/// <summary>The table's own name for the kit's card, which is what it deals.</summary>
public sealed class BlackJackCard : NineCard;

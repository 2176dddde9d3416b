/*
 * Uses the nine-card deck for blackjack and adds nothing to it.
 */
using NineCardGame;

namespace TAVO_BlackJack;

public sealed class BlackJackDeck : NineCardDeck;

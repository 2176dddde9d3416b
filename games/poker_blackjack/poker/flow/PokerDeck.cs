/*
 * Gives the poker table its own deck type, adding nothing to NineCardDeck.
 */
using NineCardGame;

namespace PokerCardGame;

public sealed class PokerDeck : NineCardDeck;

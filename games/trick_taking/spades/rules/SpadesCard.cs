/*
 * Gives spades a card type of its own, adding nothing to Card.
 */
using VELTO_KIT;

namespace Spades;

public sealed class SpadesCard : Card;

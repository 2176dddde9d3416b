/*
 * Gives this game its own card type, adding nothing to Card.
 */
using VELTO_KIT;

namespace TeenPattie;

public sealed class TeenPattieCard : Card;

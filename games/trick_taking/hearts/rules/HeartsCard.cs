/*
 * Gives hearts its own card type and adds nothing to Card.
 */
using VELTO_KIT;

namespace Hearts;

public sealed class HeartsCard : Card;

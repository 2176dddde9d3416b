/*
 * Gives call break its own card type, adding nothing to Card.
 */
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakCard : Card;

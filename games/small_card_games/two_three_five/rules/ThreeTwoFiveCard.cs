/*
 * Gives the pack its own card type, adding nothing to Card.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

public sealed class ThreeTwoFiveCard : Card;

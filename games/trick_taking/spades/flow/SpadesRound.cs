/*
 * Gives spades a round type of its own, adding nothing to TrumpRound.
 */
using VELTO_KIT;

namespace Spades;

public sealed class SpadesRound : TrumpRound;

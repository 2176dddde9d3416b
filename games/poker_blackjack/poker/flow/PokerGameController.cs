/*
 * Gives the poker table its own controller type, adding nothing to EndlessGameController.
 */
using VELTO_KIT;

namespace PokerCardGame;

public sealed class PokerGameController : EndlessGameController;

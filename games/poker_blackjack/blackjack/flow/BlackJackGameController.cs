/*
 * Gives blackjack its own controller type and adds nothing to the endless one.
 */
using VELTO_KIT;

namespace TAVO_BlackJack;

public sealed class BlackJackGameController : EndlessGameController;

/*
 * Names how a match stands; Playing is the default value.
 */
namespace Connect4;

enum C4Status { Playing, PlayerHasFour, OpponentHasFour, Tie }

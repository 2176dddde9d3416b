/*
 * Gives the game's messages a console of their own, reached through static calls such as
 * TTTConsole.Out.
 */
using Tavo.Kit;

namespace TicTacToe;

sealed class TTTConsole() : ColouredConsole<TTTConsole>("TTTCon:", "ThreeTwoFive");

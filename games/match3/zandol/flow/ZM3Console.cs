/*
 * Gives the game a console of its own, under its own prefix.
 */
using Tavo.Kit;

namespace ZandolMatch3;

public sealed class ZM3Console() : ColouredConsole<ZM3Console>("ZM3Con:", nameof(ZandolMatch3));

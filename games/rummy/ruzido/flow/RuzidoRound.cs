/*
 * Plays rounds by the shared arranging rules, rating sets with RuzidoUtil.ValueOf.
 */
using VELTO_KIT;

namespace Ruzido;

public sealed class RuzidoRound(RuzidoUiManager ui) : ArrangingRound(ui, RuzidoUtil.ValueOf);

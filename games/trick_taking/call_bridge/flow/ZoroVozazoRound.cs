/*
 * Plays the tricks of call bridge just as TrumpRound does.
 */
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class ZoroVozazoRound : TrumpRound;

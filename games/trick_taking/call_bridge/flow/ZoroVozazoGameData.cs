/*
 * Is the saved record of call bridge, adding nothing to TrumpGameData.
 */
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class ZoroVozazoGameData : TrumpGameData;

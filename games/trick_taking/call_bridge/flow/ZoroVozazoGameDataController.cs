/*
 * Creates the ZoroVozazoGameData record in which a call bridge match is kept.
 */
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class ZoroVozazoGameDataController : GameDataController
{
    public override IGameData PrepareData() => new ZoroVozazoGameData();
}

/*
 * Fills the call bridge seats with players that share one UI manager.
 */
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class ZoroVozazoPlayerPool : TrumpPlayerPool
{
    public required ZorovozazoUIManager uiManager;

    protected override TrumpPlayer NewSeat() => new ZoroVozazoPlayer(uiManager);
}

/*
 * Supplies the empty TeenPattieGameData that the game controller's SetExtraData later casts to and
 * fills.
 */
using VELTO_KIT;

namespace TeenPattie;

public sealed class TeenPattieGameDataController : GameDataController
{
    public override IGameData PrepareData() => new TeenPattieGameData();
}

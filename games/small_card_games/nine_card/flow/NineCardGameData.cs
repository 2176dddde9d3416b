/*
 * Gives the session nine card's own record type, a new one from each PrepareData call.
 */
using VELTO_KIT;

namespace NineCardGame;

public sealed class NineCardGameData : SessionRecord;

public sealed class NineCardGameDataController : GameDataController
{
    public override IGameData PrepareData() => new NineCardGameData();
}

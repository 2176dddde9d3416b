/*
 * Creates the HeartsGameData record in which a hearts match is kept.
 */
using VELTO_KIT;

namespace Hearts;

public sealed class HeartsGameDataController : GameDataController
{
    public override IGameData PrepareData() => new HeartsGameData();
}

/*
 * Supplies the empty record, whose type the casts to ThreeTwoFiveGameData need.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

public sealed class ThreeTwoFiveGameDataController : GameDataController
{
    public override IGameData PrepareData() => new ThreeTwoFiveGameData();
}

/*
 * Makes the game's record a SpadesGameData, the type that SpadesGameController casts to.
 */
using VELTO_KIT;

namespace Spades;

public sealed class SpadesGameDataController : GameDataController
{
    public override IGameData PrepareData() => new SpadesGameData();
}

/*
 * Makes a new SevenGameData for each record that is prepared.
 */
using VELTO_KIT;

namespace Sevens;

public sealed class SevenGameDataController : GameDataController
{
    public override IGameData PrepareData() => new SevenGameData();
}

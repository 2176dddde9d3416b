/*
 * Gives the shared data controller a new CallBreakGameData as its record.
 */
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakGameDataController : GameDataController
{
    public override IGameData PrepareData() => new CallBreakGameData();
}

/*
 * Makes each seat a CallBreakPlayer that shares this pool's game and UI manager.
 */
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakPlayerPool : TrumpPlayerPool
{
    public required CallBreakGame game;
    public required CallbreakUIManager uiManager;

    protected override TrumpPlayer NewSeat() => new CallBreakPlayer(game, uiManager);
}

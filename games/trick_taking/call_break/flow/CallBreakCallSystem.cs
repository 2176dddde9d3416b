/*
 * Runs the bidding through BiddingRound, with its PauseSeconds set to 1.
 */
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakCallSystem : BiddingRound
{
    protected override float PauseSeconds => 1;
}

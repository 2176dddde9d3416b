/*
 * Sorts finished sends by duration with interlocked counters and reports the slow ones with a
 * tally; each RecordLatency must follow one RecordSendAttempt, or pendingSends drifts.
 */
using QV;

namespace mg.sdk;

/// <summary>How long one socket's sends take. Safe on any thread.</summary>
public sealed class SendStats
{
    const int DelayedSeconds = 4;

    public int pendingSends;
    public int countBelow3Sec;
    public int countBet3To6Sec;
    public int countAbove6Sec;
    public int errorCount;

    public void RecordSendAttempt() => Interlocked.Increment(ref pendingSends);

    public void RecordLatency(int seconds, bool success, string type, string roomIdIfAvailable)
    {
        Interlocked.Decrement(ref pendingSends);
        // 2 seconds count as below 3, 3 to 6 as the middle and 7 as above. Failed sends are sorted
        // in as well.
        Interlocked.Increment(ref seconds < 3 ? ref countBelow3Sec : ref seconds <= 6 ? ref countBet3To6Sec : ref countAbove6Sec);
        if (!success)
            Interlocked.Increment(ref errorCount);

        if (seconds >= DelayedSeconds)
        {
            var tally = $"{pendingSends}:{errorCount}:{countBelow3Sec}:{countBet3To6Sec}:{countAbove6Sec}";
            Utility.sendStats("debug", seconds, "MGSocket.SendMsg.Delayed", roomIdIfAvailable, type, tally);
        }
    }
}

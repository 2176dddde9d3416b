using System.Diagnostics;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>Holds a loop to a steady number of rounds a second.</summary>
sealed class Pace
{
    long next = Stopwatch.GetTimestamp();

    /// <param name="precisely">Spins through the last moment: even steps for what moves, at the cost of processor time.</param>
    public void Wait(int perSecond, bool precisely)
    {
        long period = Stopwatch.Frequency / perSecond;
        long now = Stopwatch.GetTimestamp();

        // After a long frame there is no rush of short ones to catch up.
        next = Math.Max(next + period, now - period / 4);
        if (next <= now)
            return;

        ulong nanoseconds = (ulong)Stopwatch.GetElapsedTime(now, next).TotalNanoseconds;
        if (precisely)
            SDL_DelayPrecise(nanoseconds);
        else
            SDL_DelayNS(nanoseconds);
    }
}

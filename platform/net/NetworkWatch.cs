using System.Net.NetworkInformation;

namespace Tavo.Platform;

/// <summary>Asking the system about its networks is too dear for a frame, so all but the first answer come from another thread.</summary>
static class NetworkWatch
{
    const long FreshMilliseconds = 2000;

    static volatile bool isUp = NetworkInterface.GetIsNetworkAvailable();
    static long askedAt = Environment.TickCount64;

    /// <summary>The last answer; an old one is renewed for the next caller.</summary>
    public static bool IsUp
    {
        get
        {
            if (Environment.TickCount64 - askedAt > FreshMilliseconds)
            {
                askedAt = Environment.TickCount64;
                Task.Run(static () => isUp = NetworkInterface.GetIsNetworkAvailable());
            }
            return isUp;
        }
    }
}

using System.Runtime.InteropServices;

namespace Tavo.Platform;

static partial class NativeHeap
{
    const int TrimThreshold = -1;
    const int TopPad = -2;

    /// <summary>
    /// Keeps freed memory in the process. A software renderer frees and allocates for every draw call,
    /// and runs five times slower when the C library hands that memory back to the system each time.
    /// </summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            mallopt(TrimThreshold, 512 << 20);
            mallopt(TopPad, 16 << 20);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other C libraries have neither the habit nor the switch.
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}

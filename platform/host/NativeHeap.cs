using System.Runtime.InteropServices;

namespace Tavo.Platform;

static partial class NativeHeap
{
    const int TrimThreshold = -1;
    const int TopPad = -2;
    const int MostArenas = -8;

    /// <summary>
    /// Keeps freed memory in the process. A software renderer frees and allocates for every draw call,
    /// and runs five times slower when the C library hands that memory back to the system each time.
    /// </summary>
    public static void Keep() => OnLinux(() =>
    {
        mallopt(TrimThreshold, 512 << 20);
        mallopt(TopPad, 16 << 20);

        // Each thread that paints would otherwise keep a heap of its own.
        mallopt(MostArenas, 2);
    });

    /// <summary>Hands back what is free, for the moments when much has gone for good.</summary>
    public static void Trim() => OnLinux(() => malloc_trim(0));

    static void OnLinux(Action call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            call();
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other C libraries have neither the habit nor the switch.
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nuint padding);
}

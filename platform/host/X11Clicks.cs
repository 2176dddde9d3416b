using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>
/// An X server reports each click twice: from the mouse, and from the pointer that it moves. A window manager holds the second
/// report back while it looks at it, and when a short click is over by then, SDL takes it for another one. Only the server's
/// time tells them apart, and that is gone once SDL has made its own events of them.
/// </summary>
static unsafe partial class X11Clicks
{
    const int GenericEvent = 35, ButtonPress = 4, ButtonRelease = 5;

    /// <summary>The server's milliseconds of the button's event that SDL is looking at.</summary>
    static uint? now;

    static uint? lastPress, lastRelease;

    public static void CountOnce()
    {
        if (SDL_GetCurrentVideoDriver() != "x11")
            return;

        (now, lastPress, lastRelease) = (null, null, null);
        SDL_SetX11EventHook(&ReadTime, 0);
        SDL_SetEventFilter(&IsNews, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static byte ReadTime(nint context, Notice* notice)
    {
        bool isButton = notice->Type == GenericEvent && notice->Kind is ButtonPress or ButtonRelease && notice->Report != 0;
        now = isButton ? (uint)((Report*)notice->Report)->Time : null;
        return 1;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool IsNews(nint context, SDL_Event* happened) => happened->Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN => IsNewerThan(ref lastPress),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP => IsNewerThan(ref lastRelease),
        _ => true,
    };

    static bool IsNewerThan(ref uint? last)
    {
        // The server's time starts anew after seven weeks.
        if (now is { } time && last is { } before && (int)(time - before) <= 0)
            return false;

        last = now ?? last;
        return true;
    }

    [LibraryImport("SDL3")]
    private static partial void SDL_SetX11EventHook(delegate* unmanaged[Cdecl]<nint, Notice*, byte> hook, nint context);

    // Xlib's XGenericEventCookie and the beginning of its XIDeviceEvent.
    readonly record struct Notice(int Type, nuint Serial, int IsSent, nint Display, int Extension, int Kind, uint Cookie, nint Report);

    readonly record struct Report(int Type, nuint Serial, int IsSent, nint Display, int Extension, int Kind, nuint Time);
}

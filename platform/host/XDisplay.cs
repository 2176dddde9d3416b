using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>What an X server really shows of a window, whatever the program believes to have drawn.</summary>
static unsafe partial class XDisplay
{
    const string Library = "libX11.so.6";
    const int PixelsAsTheyAre = 2;

    /// <summary>The library's record of an image begins with four short numbers, which fill two long ones.</summary>
    const int PixelsAfter = 2;

    /// <summary>The window must lie in full on the display.</summary>
    public static ImageTarget Read(SDL_Window* window, Vector2 pixels)
    {
        var properties = SDL_GetWindowProperties(window);
        nint display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0)
            throw new InvalidOperationException("Only under X11 can the display be read");

        nuint id = (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        var picture = new ImageTarget((int)pixels.X, (int)pixels.Y);
        nint* image = XGetImage(display, id, 0, 0, (uint)pixels.X, (uint)pixels.Y, nuint.MaxValue, PixelsAsTheyAre);
        nint data = image[PixelsAfter];
        picture.Copy(data);
        XFree(data);
        XFree((nint)image);
        return picture;
    }

    [LibraryImport(Library)]
    private static partial nint* XGetImage(nint display, nuint window, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport(Library)]
    private static partial int XFree(nint data);
}

/*
 * Paints a flower on a tile into an off-screen image at run time and hands its pixels to SDL as
 * the window's icon.
 */
using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>A marigold on the night.</summary>
static unsafe class WindowIcon
{
    const int Side = 128;

    public static void Set(SDL_Window* window)
    {
        using var target = new ImageTarget(Side, Side);
        Draw(target.Painter);
        fixed (byte* pixels = target.Pixels)
        {
            // The surface borrows the pixels instead of copying them, so it must be destroyed
            // before the pin and the target end. A row takes 128 * 4 = 512 bytes.
            var icon = SDL_CreateSurfaceFrom(Side, Side, SDL_PIXELFORMAT_RGBA32, (nint)pixels, Side * 4);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
        }
    }

    /// <summary>
    /// Paints from back to front: each later shape is smaller and leaves a rim of the one beneath.
    /// </summary>
    static void Draw(Painter painter)
    {
        var tile = new Rect(0, 0, Side, Side).Grown(-4);
        painter.Fill(tile, 30, Ramp.Peacock.Deep);
        painter.Fill(tile.Grown(-4), 26, Brush.Vertical(Ramp.Peacock.Light, Ramp.Peacock.Shade));
        painter.Fill(Shape.Flower(64, 66, 44, 9, .16f), Ramp.Orange.Shade, Ramp.Orange.Deep, 4);
        painter.Fill(Shape.Flower(64, 63, 38, 9, .16f), Ramp.Orange.Base);
        painter.Fill(Shape.Flower(64, 62, 26, 7, .18f), Ramp.Gold.Light);
        painter.Circle(64, 61, 9, Ramp.Orange.Shade);
    }
}

using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>GL without a display, for photographs of solids. It opens when the first of them is taken.</summary>
public static unsafe class OffscreenGl
{
    static readonly Lazy<SolidRenderer?> renderer = new(Open);

    /// <summary>Off, photographs show no solids and the process needs no GL libraries.</summary>
    public static bool IsAllowed { get; set; }

    internal static SolidRenderer? Renderer() => IsAllowed && !Desktop.HasWindow ? renderer.Value : null;

    static SolidRenderer? Open()
    {
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            GlSurface.RequestFormat();
            var window = SDL_CreateWindow("Solids", 16, 16, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
            if (window != null && SDL_GL_CreateContext(window) != null)
                return new SolidRenderer(skia: null);
        }
        Log.Error($"A picture of a 3D scene needs OpenGL through EGL; install libegl1 and libgl1 ({SDL_GetError()})");
        return null;
    }
}

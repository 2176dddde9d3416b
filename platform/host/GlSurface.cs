using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>A window's OpenGL context with a painter on it. Everything in here must be freed on the drawing thread.</summary>
sealed unsafe class GlSurface : IDisposable
{
    const int StencilBits = 8;
    const uint Rgba8 = 0x8058;

    readonly SDL_GLContextState* context;
    readonly GRContext skia;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    Painter? painter;
    SolidRenderer? solids;

    GlSurface(SDL_GLContextState* context, GRContext skia)
    {
        this.context = context;
        this.skia = skia;
        skia.SetResourceCacheLimit(256 << 20);
    }

    /// <summary>Must come before the window is made.</summary>
    public static void RequestFormat()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
    }

    public static GlSurface? Open(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null)
            return null;

        // Under X11 any name at all gets an address, and Skia would call the false ones.
        using var functions = GRGlInterface.CreateOpenGl(name =>
            name.StartsWith("gl", StringComparison.Ordinal) && !name.StartsWith("glX", StringComparison.Ordinal)
                ? SDL_GL_GetProcAddress(name)
                : 0);
        if (functions != null && GRContext.CreateGl(functions) is { } skia)
            return new GlSurface(context, skia);
        SDL_GL_DestroyContext(context);
        return null;
    }

    /// <summary>The painter for the window at its present size.</summary>
    public Painter PainterFor(Vector2 pixels)
    {
        var (width, height) = ((int)pixels.X, (int)pixels.Y);
        if (painter != null && target?.Width == width && target.Height == height)
            return painter;

        FreeSurface();
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return painter = new Painter(surface.Canvas, SpriteMode.Moving) { Solids = () => solids ??= new SolidRenderer(skia) };
    }

    public void Submit(bool wait) => skia.Flush(submit: true, synchronous: wait);

    /// <summary>Frees the textures that no picture needs any more, which would wait for a use until the cache is full.</summary>
    public void DropSpareTextures() => skia.PurgeUnlockedResources(scratchResourcesOnly: true);

    public void Dispose()
    {
        solids?.Dispose();
        FreeSurface();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }

    void FreeSurface()
    {
        surface?.Dispose();
        target?.Dispose();
    }
}

using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>The one window: it shows the screen, follows its orientation, and can fill the display.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    // Leaves room for the title bar and a little air.
    const float ShareOfDisplay = .92f;
    const int SmallestSide = 270;

    // Sprites get exact pixels some frames after they have come to rest, and a still screen is seldom looked at.
    const int FramesToRest = 12;

    // A graphics card puts a frame on the display some time after it was handed over.
    const int MillisecondsToArrive = 100;

    // So many that all are done before the first loading screen has gone.
    const int WarmUpsPerFrame = 3;

    readonly GlSurface surface;
    readonly StillWatch watch = new();
    readonly Queue<Action<Painter>> warmUps = new(ShaderWarmUp.Steps);
    readonly WindowPlaces places = new();
    Orientation orientation = Screen.Orientation;
    int tidiedScene;

    GameWindow(SDL_Window* handle, GlSurface surface)
    {
        Handle = handle;
        this.surface = surface;
        WaitsForDisplay = SDL_GL_SetSwapInterval(1);
        SDL_SetWindowMinimumSize(handle, SmallestSide, SmallestSide);
        WindowIcon.Set(handle);
        Desktop.HasWindow = true;
        Refresh();
    }

    public Vector2 Pixels { get; private set; }

    internal SDL_Window* Handle { get; }

    internal bool WaitsForDisplay { get; }

    internal float RefreshRate { get; private set; }

    /// <summary>Pixels to one of the system's window units.</summary>
    internal float Density => SDL_GetWindowPixelDensity(Handle);

    internal bool FullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(Handle, value);
    }

    Rect Bounds
    {
        get
        {
            int x, y, width, height;
            SDL_GetWindowPosition(Handle, &x, &y);
            SDL_GetWindowSize(Handle, &width, &height);
            return new Rect(x, y, width, height);
        }
    }

    /// <summary>Opens the window, or says in one line why it can't be.</summary>
    public static GameWindow? Open(string title, out string problem)
    {
        NativeHeap.Keep();
        SDL_SetAppMetadata(title, (string?)null, title.ToLowerInvariant());
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        GameWindow? opened = null;
        try
        {
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO) || IsUnwantedStandIn())
            {
                problem = "no display was found.";
                return null;
            }

            X11Clicks.CountOnce();
            GlSurface.RequestFormat();
            var size = SizeOn(SDL_GetPrimaryDisplay(), wanted: null);
            var handle = SDL_CreateWindow(title, (int)size.X, (int)size.Y,
                SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
            if (handle != null && GlSurface.Open(handle) is { } surface)
            {
                problem = "";
                return opened = new GameWindow(handle, surface);
            }

            problem = $"OpenGL 3.3 is missing ({SDL_GetError()}).";
            return null;
        }
        finally
        {
            // This also closes a window that is half open, or it would stay behind the message about the error.
            if (opened == null)
                SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        }
    }

    /// <summary>Draws a frame and waits until the graphics card has finished it, for timing.</summary>
    public void DrawToTheEnd()
    {
        var painter = surface.PainterFor(Pixels);
        WarmUp(painter);
        SceneRenderer.Draw(painter, Pixels);
        surface.Submit(wait: true);
        TidyAfterSceneChange();
    }

    /// <summary>Puts what was drawn on the display.</summary>
    public void Present() => SDL_GL_SwapWindow(Handle);

    /// <summary>Takes the shape of the screen's orientation, unless the window fills the display.</summary>
    public void FollowOrientation()
    {
        if (orientation == Screen.Orientation || FullScreen || Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            return;

        places.Leave(orientation, Bounds);
        orientation = Screen.Orientation;

        var display = SDL_GetDisplayForWindow(Handle);
        var next = places.Enter(orientation, SizeOn(display, places.SizeIn(orientation)), RoomOn(display));
        SDL_SetWindowSize(Handle, (int)next.Width, (int)next.Height);
        SDL_SetWindowPosition(Handle, (int)next.X, (int)next.Y);
        SDL_SyncWindow(Handle);
        places.Arrive(Bounds);
        Refresh();
    }

    /// <summary>Shows a frame, unless it would look just like the last one.</summary>
    public bool ShowIfChanged()
    {
        var painter = surface.PainterFor(Pixels);
        if (watch.HasSeenAFrame)
            WarmUp(painter);
        if (!watch.DrawIfChanged(painter, Pixels))
            return false;
        surface.Submit(wait: false);
        Present();
        TidyAfterSceneChange();
        return true;
    }

    /// <summary>Reads back what the display shows of this moment when nothing more is being painted for it.</summary>
    public ImageTarget Photograph()
    {
        for (int frame = 0; frame < FramesToRest; frame++)
        {
            RasterStore.AwaitPainting();
            ShowIfChanged();
        }
        SDL_Delay(MillisecondsToArrive);
        return XDisplay.Read(Handle, Pixels);
    }

    public void Dispose()
    {
        Desktop.HasWindow = false;
        surface.Dispose();
        SDL_DestroyWindow(Handle);

        // Quitting all of SDL would free the sound streams under their owner.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    internal void Stir() => watch.Stir();

    /// <summary>The system has changed or uncovered the window.</summary>
    internal void Refresh()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(Handle, &width, &height);
        Pixels = Vector2.Max(new Vector2(width, height), Vector2.One);

        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Handle));
        RefreshRate = mode == null ? 0 : mode->refresh_rate;
        watch.Forget();
        SceneRenderer.ExpectNewPictures();
    }

    void WarmUp(Painter painter)
    {
        for (int i = 0; i < WarmUpsPerFrame && warmUps.TryDequeue(out var warmUp); i++)
        {
            using (painter.Save())
                warmUp(painter);
            surface.Submit(wait: false);
        }
    }

    /// <summary>The first frame of a scene has let go of the old pictures, and the loading overlay still hides it.</summary>
    void TidyAfterSceneChange()
    {
        if (tidiedScene == RasterStore.Scene)
            return;

        tidiedScene = RasterStore.Scene;
        surface.DropSpareTextures();
        Task.Run(NativeHeap.Trim);
    }

    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(Handle) & flag) != 0;

    /// <summary>Without a display SDL may fall back to a driver that shows nothing; that is only for those who ask for it.</summary>
    static bool IsUnwantedStandIn() =>
        SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" && string.IsNullOrEmpty(SDL_GetHint(SDL_HINT_VIDEO_DRIVER));

    /// <summary>The size that the player chose, else the design size; either as far as the display has room.</summary>
    static Vector2 SizeOn(SDL_DisplayID display, Vector2? wanted)
    {
        var size = wanted ?? Screen.Size * Math.Max(1, SDL_GetDisplayContentScale(display));
        var room = RoomOn(display).Size * (wanted == null ? ShareOfDisplay : 1);
        return Vector2.Round(size * Math.Min(1, Math.Min(room.X / size.X, room.Y / size.Y)));
    }

    static Rect RoomOn(SDL_DisplayID display)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(display, &room) ? new Rect(room.x, room.y, room.w, room.h) : new Rect(Screen.Size);
    }
}

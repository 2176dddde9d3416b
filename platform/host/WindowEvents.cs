/*
 * Drains SDL's event queue and passes events on as calls to Engine, Input and the window, with
 * positions turned into screen coordinates and keys into KeyStrokes. Host's loop calls Pump before
 * it steps the engine and ShowInputState after, so a frame acts on fresh input and the system then
 * shows what that frame asked for. While the engine is paused, the loop calls Await instead. The
 * object must be disposed before the window, which shuts down SDL's video.
 */
using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>Hands what happens at the window to the engine and to <see cref="Input"/>, and shows what input wants in return.</summary>
sealed unsafe class WindowEvents(GameWindow window) : IDisposable
{
    /// <summary>
    /// A signal handler can ask to quit while the paused loop sleeps, so this bounds how long the
    /// loop goes without checking QuitRequested.
    /// </summary>
    const int LongestSleepMilliseconds = 250;

    /// <summary>
    /// Made on first use and kept until Dispose. Pointers can't be type arguments, hence nint.
    /// </summary>
    readonly Dictionary<PointerCursor, nint> cursors = [];
    PointerCursor cursor;
    Rect? textArea;
    bool staysAwake;

    public void Pump()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            // Comes before Handle and without a condition, so even an event that Handle ignores
            // stirs the window.
            window.Stir();
            Handle(happened);
        }
    }

    /// <summary>Sleeps until something happens.</summary>
    public void Await()
    {
        // Given null, SDL leaves the event in its queue, where Pump then finds it.
        SDL_WaitEventTimeout(null, LongestSleepMilliseconds);
        Pump();
    }

    /// <summary>
    /// Compares with what was last passed on, so SDL is called only on a change. The fields start
    /// with no text area and not staying awake.
    /// </summary>
    public void ShowInputState()
    {
        if (Input.Cursor != cursor)
            ShowCursor(cursor = Input.Cursor);
        if (Input.TextArea != textArea)
            ShowTextArea(textArea = Input.TextArea);
        if (Screen.StaysAwake != staysAwake)
            _ = (staysAwake = Screen.StaysAwake) ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    public void Dispose()
    {
        foreach (nint made in cursors.Values)
            SDL_DestroyCursor((SDL_Cursor*)made);
    }

    // The first finger arrives as the left mouse button, so finger events are left out.
    void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Engine.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Engine.SetPaused(true);
                break;
            // A minimized window may come back maximized, so either event ends the pause.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                Engine.SetPaused(false);
                window.Refresh();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                window.Refresh();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.LoseFocus();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Input.LeavePointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.MovePointer(OnScreen(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.PressPointer(OnScreen(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.ReleasePointer(OnScreen(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                TurnWheel(new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                PressKey(KeyMap.Stroke(happened.key), happened.key.key);
                break;
            // The guard drops keys that have no counterpart, as PressKey does for presses.
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyMap.Stroke(happened.key).Key is not Key.None and var key:
                Input.ReleaseKey(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.TypeText(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.Compose(happened.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>With Shift held, a mouse's only wheel turns sideways.</summary>
    static void TurnWheel(Vector2 notches)
    {
        // A notch of (0, 1) with Shift becomes (-1, 0); a turn that already has a sideways part
        // passes unchanged.
        bool isSideways = notches.X == 0 && (SDL_GetModState() & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
        Input.TurnWheel(isSideways ? new Vector2(-notches.Y, 0) : notches);
    }

    void PressKey(KeyStroke stroke, SDL_Keycode code)
    {
        // F11 is matched by its code because KeyMap gives it Key.None. Enter needs Alt alone: with
        // Control held too, it goes on to Input.
        if (code == SDL_Keycode.SDLK_F11 || stroke is { Key: Key.Enter, Modifiers: KeyModifiers.Alt })
        {
            // Holding the keys down would otherwise flip the window back and forth; the repeats
            // end here and don't reach Input.
            if (!stroke.IsRepeat)
                window.FullScreen = !window.FullScreen;
        }
        else if (stroke.Key != Key.None)
        {
            Input.PressKey(stroke.Key, stroke.Modifiers, stroke.IsRepeat);
        }
    }

    /// <summary>
    /// SDL reports window units, while Viewport works in pixels: at a density of 2, (100, 50) is
    /// pixel (200, 100) before it is mapped to the screen.
    /// </summary>
    Vector2 OnScreen(float x, float y) => Viewport.Fit(window.Pixels).ToScreen(new Vector2(x, y) * window.Density);

    void ShowCursor(PointerCursor shape)
    {
        // SDL keeps visibility apart from shape, so Hidden still goes on to set the default
        // cursor, unseen.
        _ = shape == PointerCursor.Hidden ? SDL_HideCursor() : SDL_ShowCursor();
        if (!cursors.TryGetValue(shape, out nint made))
        {
            cursors[shape] = made = (nint)SDL_CreateSystemCursor(shape switch
            {
                PointerCursor.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                PointerCursor.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            });
        }
        SDL_SetCursor((SDL_Cursor*)made);
    }

    void ShowTextArea(Rect? onScreen)
    {
        if (onScreen is not { } area)
        {
            SDL_StopTextInput(window.Handle);
            return;
        }

        var view = Viewport.Fit(window.Pixels);
        // Starts at the area's Max.Y, so the rectangle begins where the area ends vertically.
        // Dividing by the density reverses the step in OnScreen: a width of 100 at scale 1.5 and
        // density 2 gives 75 window units.
        var corner = view.ToPixel(new Vector2(area.X, area.Max.Y)) / window.Density;
        var size = area.Size * view.Scale / window.Density;
        var rect = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)size.X, h = (int)size.Y };
        SDL_SetTextInputArea(window.Handle, &rect, 0);
        // When the area only moves, input is already active and the new rectangle is enough.
        if (!SDL_TextInputActive(window.Handle))
            SDL_StartTextInput(window.Handle);
    }
}

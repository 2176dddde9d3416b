/*
 * Turns SDL key events into KeyStrokes for WindowEvents. Stroke folds the held modifiers into
 * flags and takes the key from KeyOf, where a code without an arm becomes Key.None.
 */
using SDL;
using static SDL.SDL_Keycode;

namespace Tavo.Platform;

/// <summary>The system's keys as ours.</summary>
static class KeyMap
{
    public static KeyStroke Stroke(in SDL_KeyboardEvent happened)
    {
        var held = happened.mod;
        // Each mask matches the left or the right key, and the GUI key counts as Control.
        var modifiers = ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((held & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 ? KeyModifiers.Control : 0)
            | ((held & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
        return new KeyStroke(KeyOf(happened.key), modifiers, happened.repeat);
    }

    /// <summary>
    /// Ranges map by offset, so Key must keep its letters and digits in unbroken order: SDLK_C lies
    /// 2 past SDLK_A and gives Key.A + 2. Keypad 0 needs its own arm because SDL numbers it after
    /// keypad 9.
    /// </summary>
    static Key KeyOf(SDL_Keycode code) => code switch
    {
        >= SDLK_A and <= SDLK_Z => Key.A + (int)(code - SDLK_A),
        >= SDLK_0 and <= SDLK_9 => Key.Digit0 + (int)(code - SDLK_0),
        >= SDLK_KP_1 and <= SDLK_KP_9 => Key.Digit1 + (int)(code - SDLK_KP_1),
        SDLK_KP_0 => Key.Digit0,
        SDLK_ESCAPE or SDLK_AC_BACK => Key.Escape,
        SDLK_RETURN or SDLK_KP_ENTER => Key.Enter,
        SDLK_SPACE => Key.Space,
        SDLK_TAB => Key.Tab,
        SDLK_BACKSPACE => Key.Backspace,
        SDLK_DELETE => Key.Delete,
        SDLK_LEFT => Key.Left,
        SDLK_RIGHT => Key.Right,
        SDLK_UP => Key.Up,
        SDLK_DOWN => Key.Down,
        SDLK_HOME => Key.Home,
        SDLK_END => Key.End,
        SDLK_PAGEUP => Key.PageUp,
        SDLK_PAGEDOWN => Key.PageDown,
        _ => Key.None,
    };
}

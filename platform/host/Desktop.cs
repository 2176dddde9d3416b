using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>The desktop around the window. Without a window nothing leaves the program.</summary>
public static class Desktop
{
    static string ownClipboard = "";

    public static string Clipboard
    {
        get => HasWindow ? SDL_GetClipboardText() ?? "" : ownClipboard;
        set
        {
            ownClipboard = value;
            if (HasWindow)
                SDL_SetClipboardText(value);
        }
    }

    /// <summary>Raised for every address that <see cref="Open"/> accepts, with a window or without.</summary>
    public static event Action<string>? Opening;

    public static bool HasWindow { get; internal set; }

    /// <summary>The system's own message box, for when there is no window of ours. Without a display it shows nothing.</summary>
    internal static unsafe void ShowMessage(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, message, null);

    /// <summary>Opens a web or mail address. False when nothing opened: then show the address.</summary>
    public static bool Open(string address)
    {
        // Addresses come from servers too, and other schemes could start programs.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
            return false;
        Log.Contain(Opening, address);
        return HasWindow && SDL_OpenURL(uri.AbsoluteUri);
    }
}

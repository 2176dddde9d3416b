namespace Tavo.Platform;

public enum ShareOutcome
{
    /// <summary>The system's chooser has taken over.</summary>
    Offered,

    /// <summary>The text is on the clipboard, and the player should be told so.</summary>
    Copied,
}

public interface ISharing
{
    ShareOutcome Share(string chooserTitle, string subject, string text);
}

/// <summary>A desktop has no chooser; the player pastes the text where it should go.</summary>
public sealed class ClipboardSharing : ISharing
{
    public ShareOutcome Share(string chooserTitle, string subject, string text)
    {
        Desktop.Clipboard = $"{subject} {text}".Trim();
        return ShareOutcome.Copied;
    }
}

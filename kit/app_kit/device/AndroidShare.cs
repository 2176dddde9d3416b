/*
 * Runs the share as a routine started by the button, and confirms with a toast only when the
 * outcome is that the text was copied.
 */
using TavoKit.Utility;

/// <summary>Passes the app's link on. Bind <see cref="OnAndroidShareButtonClicked"/> to a button.</summary>
public sealed class AndroidShare : Component
{
    public string m_Message = "Play Tavo with me!";
    public string m_AppUrl = GameConstants.GAME_URL_GPLAY;

    Routine? sharing;

    bool shareProcessRunning => sharing is { IsRunning: true };

    public void OnAndroidShareButtonClicked()
    {
        // A tap during a running share is dropped, so this button never has two under way.
        if (!shareProcessRunning)
            sharing = StartRoutine(ShareAndroidText());
    }

    public IEnumerable<Wait> ShareAndroidText()
    {
        yield return Wait.EndOfFrame;
        if (Services.Sharing.Share("Share Via", m_Message, m_AppUrl) == ShareOutcome.Copied)
            ToastNotification.Instance?.Show("Copied. Paste it to a friend!", sign: ToastSign.Success);
    }
}

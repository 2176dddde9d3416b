using TavoKit.Utility;

/// <summary>Passes the app's link on. Bind <see cref="OnAndroidShareButtonClicked"/> to a button.</summary>
public sealed class AndroidShare : Component
{
    public string m_Message = "Play Tavo with me!";
    public string m_AppUrl = GameConstants.GAME_URL_GPLAY;

    Routine? sharing;

    public void OnAndroidShareButtonClicked()
    {
        if (sharing is not { IsRunning: true })
            sharing = StartRoutine(Share());
    }

    IEnumerable<Wait> Share()
    {
        yield return Wait.EndOfFrame;
        if (Services.Sharing.Share("Share Via", m_Message, m_AppUrl) == ShareOutcome.Copied)
            ToastNotification.Instance?.Show("Copied. Paste it to a friend!", sign: ToastSign.Success);
    }
}

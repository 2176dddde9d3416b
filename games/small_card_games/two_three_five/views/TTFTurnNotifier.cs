namespace ThreeTwoFive;

/// <summary>Calls the person to play. Each of its two texts is shown and hidden with its parent.</summary>
/// <param name="notificationText">For the style with running dots.</param>
/// <param name="notificationTextNew">For the plain style.</param>
public sealed class TTFTurnNotifier(Pill notificationText, Pill notificationTextNew) : Singleton<TTFTurnNotifier>
{
    public float speed = 1;
    public int totalDot = 10;

    /// <summary>The style with running dots.</summary>
    public bool old;

    readonly RunningDots dots = new();

    public static TTFTurnNotifier? instance => Instance;

    /// <summary>A notice that shows already keeps its words.</summary>
    public void Notify(string msg, bool enable)
    {
        var notice = old ? notificationText : notificationTextNew;
        if (notice.Parent!.Active == enable)
            return;

        dots.Restart(notice.Text = msg);
        notice.Parent.Active = enable;
    }

    protected override void OnFrame()
    {
        if (!old || !notificationText.IsActiveInScene)
            return;

        dots.Run(speed, totalDot);
        notificationText.Text = dots.Text;
    }
}

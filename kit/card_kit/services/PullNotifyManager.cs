/// <summary>
/// Schedules a local notification when the app is paused or quits, and cancels it when the app
/// resumes. The number that scheduling returns is kept in a field, which links the two steps. The
/// channel registered at start is the one that scheduling names.
/// </summary>
public sealed record NotificationInfo(string title, string message);

/// <summary>Leaves a reminder behind when the player goes, and takes it back when the player returns.</summary>
public sealed class PullNotifyManager : Component
{
    public const string N_ENGAGE_ID = "notify_engage";
    public const string APP_LARGE_ICON_ID = "app_large_icon";

    const string IntentData = """{"title": "Engagement 1", "data": "200"}""";
    const int NonePending = -1;

    /// <summary>The number of pictures, named from "char_0" on.</summary>
    public int m_HighestCharIndex = 6;

    /// <summary>
    /// Hours from leaving until the reminder is due; a development build ignores this and uses one
    /// minute.
    /// </summary>
    public int m_HourInterval = 12;

    public NotificationInfo[] m_NotificationInfos =
    [
        new("Your seat is free", "The cards are shuffled and the table is waiting for you."),
        new("Time for one more?", "Take a short break with a game of cards."),
        new("The fair is open", "Come in and see what luck has dealt you today."),
    ];

    int m_LastPendingNotificationNum = NonePending;

    protected override void OnStarted()
    {
        // The pending number lives only in memory, so a reminder from an earlier run can't be
        // cancelled by number.
        Services.Notifications.CancelAll();
        Services.Notifications.RegisterChannel(
            new(N_ENGAGE_ID, "reminder", "Engagement Notifications", NotificationImportance.High));
    }

    protected override void OnAppPaused(bool paused)
    {
        if (paused)
            ScheduleReminder();
        else
            CancelReminder();
    }

    protected override void OnAppQuit()
    {
        // A pause may already have scheduled one; scheduling again first would overwrite its
        // number and leave two pending.
        CancelReminder();
        ScheduleReminder();
    }

    void ScheduleReminder()
    {
        var info = Chance.Pick(m_NotificationInfos);
        var delay = Device.IsDevelopmentBuild ? TimeSpan.FromMinutes(1) : TimeSpan.FromHours(m_HourInterval);
        // With a count of zero or less, the app's large icon is used.
        var icon = m_HighestCharIndex > 0 ? "char_" + Chance.Range(0, m_HighestCharIndex) : APP_LARGE_ICON_ID;
        var reminder = new Notification(info.title, info.message, Clock.Now + delay, icon, IntentData);
        m_LastPendingNotificationNum = Services.Notifications.Schedule(reminder, N_ENGAGE_ID);
    }

    void CancelReminder()
    {
        if (m_LastPendingNotificationNum != NonePending)
            Services.Notifications.Cancel(m_LastPendingNotificationNum);
        // Forgetting the number makes a repeated cancel do nothing.
        m_LastPendingNotificationNum = NonePending;
    }
}

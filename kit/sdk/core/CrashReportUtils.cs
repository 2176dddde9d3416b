namespace QV;

public static class CrashReportUtils
{
    public static void sendCrashLogs(CrashReport_Action action, string message) =>
        QVLogger.sendCrashLogs($"{action}_{message}");
}

/// <summary>The area that a crash report is about.</summary>
public enum CrashReport_Action
{
    Login = 1,
    DLC,
    Stats,
    EventListener,
    Permission,
    LocalNotif,
    PushNotif,
    WormHole,
    Friends,
    Chest,
    Equipment,
    UserEngagement,
    CrossPromo,
}

/// <summary>Carries a remark for the crash reports; never thrown.</summary>
public sealed class CrashInfoException(string message) : Exception(message);

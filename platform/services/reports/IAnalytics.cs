namespace Tavo.Platform;

public enum AnalyticsStatus { Available, Disabled, Unavailable }

public sealed class PushToken(string token) : EventArgs
{
    public string Token => token;
}

public sealed class PushMessage(string from) : EventArgs
{
    public string From => from;
}

/// <summary>Analytics events, push messages and the crash log.</summary>
public interface IAnalytics
{
    event EventHandler<PushToken>? TokenReceived;
    event EventHandler<PushMessage>? MessageReceived;

    void CheckAvailability(Action<AnalyticsStatus> done);

    void SetUserId(string id);

    void LogEvent(string name, params (string Name, int Value)[] parameters);

    /// <summary>Adds a line to what would be sent with a crash. Any thread may call it.</summary>
    void AddCrashLogLine(string line);
}

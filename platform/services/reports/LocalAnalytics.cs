/*
 * Keeps the user id, events and crash log lines in memory instead of sending them, and lets a
 * caller play the push service. Deliver raises the matching event through the main thread, as
 * CheckAvailability does with its answer.
 */
namespace Tavo.Platform;

/// <summary>Always available; nothing leaves the machine.</summary>
public sealed class LocalAnalytics : IAnalytics
{
    public event EventHandler<PushToken>? TokenReceived;
    public event EventHandler<PushMessage>? MessageReceived;

    public string UserId { get; private set; } = "";

    public Recent<(string Name, (string Name, int Value)[] Parameters)> Events { get; } = new();

    public Recent<string> CrashLog { get; } = new();

    public void CheckAvailability(Action<AnalyticsStatus> done) => MainThread.Post(() => done(AnalyticsStatus.Available));

    public void SetUserId(string id) => UserId = id;

    public void LogEvent(string name, params (string Name, int Value)[] parameters) => Events.Add((name, parameters));

    public void AddCrashLogLine(string line) => CrashLog.Add(line);

    /// <summary>Acts as if the push service had sent this.</summary>
    public void Deliver(PushToken token) => MainThread.Post(() => TokenReceived?.Invoke(this, token));

    /// <summary>
    /// Subscribers are looked up when the posted action runs, so one added before then still hears
    /// the message.
    /// </summary>
    public void Deliver(PushMessage message) => MainThread.Post(() => MessageReceived?.Invoke(this, message));
}

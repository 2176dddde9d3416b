/*
 * Defines how notifications are scheduled and cancelled, with an implementation that only stores
 * them. SilentNotifications hands out an id for each one scheduled and keeps the notification in
 * Pending until that id or all are cancelled; FireTime is not acted on.
 */
namespace Tavo.Platform;

public enum NotificationImportance { Low, Default, High }

public sealed record NotificationChannel(string Id, string Name, string Description, NotificationImportance Importance);

public sealed record Notification(string Title, string Text, DateTime FireTime, string LargeIcon = "", string IntentData = "");

public interface INotifications
{
    void RegisterChannel(NotificationChannel channel);

    /// <summary>Answers the id, 0 or more, by which it can be cancelled.</summary>
    int Schedule(Notification notification, string channelId);

    void Cancel(int id);

    void CancelAll();
}

/// <summary>Keeps the books, but a closed desktop program reminds nobody.</summary>
public sealed class SilentNotifications : INotifications
{
    readonly Dictionary<string, NotificationChannel> channels = [];
    readonly Dictionary<int, Notification> pending = [];
    int nextId;

    public IReadOnlyDictionary<string, NotificationChannel> Channels => channels;

    public IReadOnlyDictionary<int, Notification> Pending => pending;

    public void RegisterChannel(NotificationChannel channel) => channels[channel.Id] = channel;

    public int Schedule(Notification notification, string channelId)
    {
        // The id is the counter before its increment: 0 for the first, 1 for the second.
        pending[nextId] = notification;
        return nextId++;
    }

    public void Cancel(int id) => pending.Remove(id);

    /// <summary>
    /// nextId runs on, so an id from before cannot cancel a later notification.
    /// </summary>
    public void CancelAll() => pending.Clear();
}

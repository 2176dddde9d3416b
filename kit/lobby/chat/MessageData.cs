namespace WebSocketChat;

public enum MessageStatus { IsNone, IsCompleted, IsCanceled, IsFaulted }

/// <summary>One message, as it travels.</summary>
public sealed class MessageData
{
    /// <summary>The sender's account.</summary>
    public string ID = "";

    public string Name = "";

    /// <summary>Despite its name, the number of the sender's colour.</summary>
    public string PhotoUrl = "";

    public string Message = "";
}

public sealed class MessageDataList
{
    public List<MessageData> MessageDatas = [];
}

namespace WebSocketChat;

public enum MessageStatus { IsNone, IsCompleted, IsCanceled, IsFaulted }

/// <summary>One message, as it travels.</summary>
public sealed class MessageData
{
    const int LongestText = 1000, LongestName = 60;

    /// <summary>The sender's account.</summary>
    public string ID = "";

    public string Name = "";

    /// <summary>Despite its name, the number of the sender's colour.</summary>
    public string PhotoUrl = "";

    public string Message = "";

    /// <summary>Drops what no bubble has room for. Others may send a megabyte, and a hundred messages are kept.</summary>
    public void Shorten() => (ID, Name, PhotoUrl, Message) = (Cut(ID), Cut(Name, LongestName), Cut(PhotoUrl), Cut(Message));

    static string Cut(string text, int length = LongestText) =>
        text.Length <= length ? text : text[..(char.IsLowSurrogate(text[length]) ? length - 1 : length)] + "…";
}

public sealed class MessageDataList
{
    public List<MessageData> MessageDatas = [];
}

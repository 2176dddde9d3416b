namespace WebSocketChat;

/// <summary>The lobby's chat. It stays active and listens; only its <see cref="Page"/> is shown and hidden.</summary>
public sealed class ChatScreen : Node
{
    public ChatScreen()
    {
        FillsParent = true;
        Page = Add(new ChatPage { Active = false });
        Manager = AddComponent(new ChatManager(Page, AddComponent(new ChatWebSocket())));
    }

    public ChatPage Page { get; }

    public ChatManager Manager { get; }
}

/*
 * Links the chat page to the socket. ConnectToChat takes the identity from the signed-in profile
 * and opens the connection; MessageSent sends the field's text, and MessageReceived turns what
 * arrives into bubbles, for one's own messages too. OnStarted hooks these to the events of page,
 * socket and profile. The private State, worked out afresh at each use from address, sign-in and
 * server readiness, decides what the page shows, so a change to one of these is followed by
 * page.Show(State).
 */
using IdentityAndSocial;
using Tavo.Kit;
using TavoKit.Utility;

namespace WebSocketChat;

/// <summary>Speaks in the chat as the signed-in player, and keeps the page's bubbles.</summary>
public sealed class ChatManager(ChatPage page, ChatWebSocket socket) : Component
{
    const string NameKey = "userName", IdKey = "userID", ColourKey = "colorIndex";
    const int MostBubbles = 100;

    /// <summary>Whoever has scrolled up further than this is reading, and is not pulled down by news.</summary>
    const float FollowingDistance = 200;

    /// <summary>The number of others' messages that came while the page was hidden.</summary>
    public Action<int>? OnUnreadChanged;

    /// <summary>The messages that are shown, oldest first.</summary>
    public readonly List<MessageData> AllMessageData = [];

    string _userName = "", _userId = "";
    /// <summary>
    /// Null until the server has first reported, which State shows as Connecting; false after that
    /// is Interrupted.
    /// </summary>
    bool? isServerReady;
    bool isSending;

    int Unread
    {
        get;
        set
        {
            if (field != value)
                OnUnreadChanged?.Invoke(field = value);
        }
    }

    ScrollView List => page.Messages;

    /// <summary>
    /// The order matters: a missing address outranks a missing sign-in, and a guest stays Guest
    /// even when the server is ready.
    /// </summary>
    ChatState State =>
        !ChatWebSocket.HasAddress ? ChatState.Unavailable
        : PlayerProfile.SignedIn == null ? ChatState.Guest
        : isServerReady switch { null => ChatState.Connecting, true => ChatState.Open, false => ChatState.Interrupted };

    public void ConnectToChat()
    {
        if (PlayerProfile.SignedIn is not { } profile)
            return;

        Log.Info("OnProfileUpdated  WebSocketChat------------ ");
        (_userName, _userId) = (profile.DisplayName, profile.BackendId);
        Preferences.SetString(NameKey, _userName);
        // The default of -1 marks that no colour is stored yet. One is picked then and kept, so
        // the player's colour is the same at the next connection.
        if (Preferences.GetInt(ColourKey, -1) < 0)
            Preferences.SetInt(ColourKey, Chance.Range(0, ChatMessage.profileImageBgColors.Count));
        Preferences.SetString(IdKey, _userId);
        // Comes last, because MessageReceived compares incoming IDs with _userId to tell own
        // messages from others'.
        socket.ConnectWebSocket();
    }

    /// <summary>
    /// The own bubble appears when the server sends the message back. Words that can't be sent stay in the field.
    /// </summary>
    public void MessageSent()
    {
        var input = page.InputField;
        string text = input.Text;
        // One message is under way at a time; a second press before the answer is ignored, and so
        // is blank text.
        if (isSending || string.IsNullOrWhiteSpace(text))
            return;

        // Set before the call, so that it is cleared correctly even if the answer comes at once.
        isSending = true;
        string colour = $"{Preferences.GetInt(ColourKey)}";
        var message = new MessageData { ID = _userId, Name = _userName, PhotoUrl = colour, Message = text };
        // The answer works with the text as it was sent, not with the field as it is by then: if
        // "hello" was sent and the field now reads "hello you", " you" remains.
        socket.MessageSent(message, status =>
        {
            isSending = false;
            if (status != MessageStatus.IsCompleted)
            {
                input.Refuse();
                Sounds.Refused.Play();
                ToastNotification.Instance?.Show("Message not sent", true, 2, ToastSign.Failure);
                return;
            }

            // What was typed meanwhile is the start of the next message.
            if (input.Text.StartsWith(text, StringComparison.Ordinal))
                input.Text = input.Text[text.Length..];
            List.GlideTo(List.Range);
        });
        input.Activate();
    }

    /// <summary>A list of more than one message is the whole history.</summary>
    public void MessageReceived(List<MessageData> messageDatas)
    {
        Log.Info("MessageReceived-----------------------  :  " + messageDatas.Count);
        bool isHistory = messageDatas.Count > 1;
        // Measured before bubbles are removed or added, since both change the list's range.
        float toEnd = List.Range.Y - List.Goal.Y;
        bool isFollowing = toEnd < FollowingDistance;
        if (isHistory)
        {
            DestroyOldMessage();
            AllMessageData.Clear();
        }

        AllMessageData.AddRange(messageDatas);
        // Drops the oldest beyond 100: 98 held and 5 new make 103, so 3 go. Math.Max keeps the
        // count from going negative while there is still room.
        AllMessageData.RemoveRange(0, Math.Max(0, AllMessageData.Count - MostBubbles));
        // Bubbles are checked after each addition, so there is at most one too many at a time,
        // which is what MessageContentUpdate removes.
        foreach (var message in messageDatas.TakeLast(MostBubbles))
        {
            GenerateChatMessage(message.ID != _userId, message.Message, message.Name, message.PhotoUrl);
            MessageContentUpdate();
        }
        page.Show(State);

        // After a reload, a reader who was 500 from the end is put 500 from the new end, and a
        // follower right at it. A single message goes to Present; an empty list changes no
        // bubbles.
        if (isHistory)
            List.Offset = List.Range - new Vector2(0, isFollowing ? 0 : toEnd);
        else if (messageDatas is [var news])
            Present(news, isFollowing);
    }

    public void ServerReady(bool isReady)
    {
        Log.Info("ChatManager  ServerReady   :  " + isReady);
        isServerReady = isReady;
        page.Show(State);
    }

    public void GenerateChatMessage(bool isLeft, string mess, string userName, string proUrl) =>
        List.Content.Add(new ChatMessage()).SetMessage(userName, proUrl, mess, isLeft);

    /// <summary>Drops the oldest bubble when there are too many; the others stay where they are on the screen.</summary>
    public void MessageContentUpdate()
    {
        if (List.Content.Children is not { Count: > MostBubbles } bubbles)
            return;

        // Read before the bubble is destroyed; the shift then makes up for the height lost above
        // the others.
        float height = bubbles[0].Size.Y;
        bubbles[0].Destroy();
        List.Shift(new(0, -height));
    }

    public void DestroyOldMessage() => List.Content.DestroyChildren();

    protected override void OnStarted()
    {
        socket.OnMessageReceived += MessageReceived;
        socket.OnServerReady += ServerReady;
        PlayerProfile.instance?.OnProfileUpdated += OnProfileUpdated;
        page.SendButton.Clicked += MessageSent;
        // Submitting goes through the button's click, so both ways of sending share one path.
        page.InputField.Submitted += _ => page.SendButton.Click();
        page.LogInButton.Clicked += () => AuthenticationManager.Instance?.ShowLoginPanel();
        page.Shown += OnPageShown;
        page.Show(State);
    }

    protected override void OnDestroyed()
    {
        socket.OnMessageReceived -= MessageReceived;
        socket.OnServerReady -= ServerReady;
        PlayerProfile.instance?.OnProfileUpdated -= OnProfileUpdated;
    }

    void Present(MessageData news, bool isFollowing)
    {
        bool isOwn = news.ID == _userId;
        if (!page.IsActiveInScene)
        {
            // Own messages, and those that come while nobody is signed in, add nothing.
            Unread += isOwn || State == ChatState.Guest ? 0 : 1;
            return;
        }

        // MessageReceived has just added the bubble for this message, so it is the last child.
        var bubble = List.Content.Children[^1];
        bubble.Opacity = 0;
        bubble.FadeTo(1, .2f);
        // Own words bring the list to its end even when the player had scrolled up.
        if (isFollowing || isOwn)
            List.GlideTo(List.Range);
    }

    void OnPageShown()
    {
        Unread = 0;
        page.Show(State);
        List.VerticalPosition = 0;
    }

    void OnProfileUpdated(object? sender, PlayerProfileUpdateArgs? update)
    {
        // Without details the page is only refreshed; ConnectToChat itself returns when nobody is
        // signed in.
        if (update != null)
            ConnectToChat();
        page.Show(State);
    }
}

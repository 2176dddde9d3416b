/*
 * Runs the real chat page against a local socket server that sends each message on to all who are
 * connected. Join sets the address, starts the app, logs in from the chat page and returns once
 * both ends are connected. From there the tests either type with Say, send raw frames through
 * server.Peers, or hand messages straight to the manager with Hear. Socket traffic arrives in its
 * own time, so results are awaited with UntilArrived.
 */
using WebSocketChat;

namespace Tavo.Tests.Identity;

public sealed class ChatTests : IdentityTest
{
    readonly LoopbackServer server = new();

    /// <summary>
    /// The sender is among the listeners, so a client's own message comes back to it too. The
    /// brackets turn the single object into the JSON array that clients read.
    /// </summary>
    public ChatTests() => server.RouteSocket("/chat", peer => peer.Received += message =>
    {
        foreach (var listener in server.Peers.Where(listener => listener.IsOpen))
            listener.Send($"[{message}]");
    });

    /// <summary>
    /// Inactive bubbles are included because some tests count them while the page is closed.
    /// </summary>
    IReadOnlyList<ChatMessage> Bubbles => Chat.Page.Messages.FindAll<ChatMessage>(includeInactive: true);

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    [Fact]
    public void WithoutAnAddressTheChatSaysSo()
    {
        Start();
        Driver.Tap("Chat");
        Assert.True(Driver.Shows("Chat is not available"));
        Assert.False(Driver.CanTap("Send"));
    }

    [Fact]
    public void TwoClientsHearEachOther()
    {
        Join();
        List<MessageData> heard = [];
        // A second client on the same connection address, which only collects what it hears.
        var other = Chat.AddComponent(new ChatWebSocket { OnMessageReceived = heard.AddRange });
        other.ConnectWebSocket();
        Driver.UntilArrived(() => other.IsServerReady && server.Peers.Count == 2);

        Say("<b>Hi</b> \"all\"");
        Driver.UntilArrived(() => heard.Count == 1 && Bubbles.Count == 1 && Chat.Page.InputField.Text == "");
        // The photo field carries the player's colour index as text, not an address.
        Assert.Equal((Player.BackendId, "Player", $"{Preferences.GetInt("colorIndex", -1)}"),
            (heard[0].ID, heard[0].Name, heard[0].PhotoUrl));
        Assert.True(Driver.Shows("<b>Hi</b> \"all\""));
        // With rich text off the tags are shown as typed and cannot style the bubble.
        Assert.DoesNotContain(Bubbles[0].FindAll<Label>(), label => label.Rich);

        int unread = 0;
        Chat.Manager.OnUnreadChanged += count => unread = count;
        // Closes the page, because a message counts as unread only while nobody looks.
        Driver.Key(Key.Escape);
        other.MessageSent(new MessageData { ID = "2", Name = "Zoe", PhotoUrl = "5", Message = "Hello" }, null);
        Driver.UntilArrived(() => unread == 1);
        // The player's own bubble is on the right and the other client's on the left.
        Assert.Equal([(false, 460f), (true, 300f)], Bubbles.Select(bubble => (bubble.IsLeft, bubble.Bubble.Width)));
        Assert.Equal((Colour.Hex(0x2196F3), "Z"), (Bubbles[1].PictureColour, Bubbles[1].Initial));
    }

    [Fact]
    public void AHistoryReplacesAllBadFramesAreSkippedAndAHundredBubblesStay()
    {
        Join();
        var history = Enumerable.Range(1, 130)
            .Select(number => new MessageData { Name = "Dev", PhotoUrl = "9", Message = $"m{number}" });
        // The array of 130 replaces "old", and the two bad frames are skipped. With "last" there
        // are 131 messages, of which the newest 100 stay: m32 to m130 and "last".
        string[] frames =
            ["""[{"Message":"old"}]""", Records.ToJson(history), "not json", "[null]", """[{"Name":null,"Message":"last"}]"""];
        foreach (string frame in frames)
            server.Peers[0].Send(frame);

        Driver.UntilArrived(() => Driver.Shows("last"));
        Driver.Wait(2);
        Assert.Equal(100, Bubbles.Count);
        Assert.True(Driver.Shows("m32") && !Driver.Shows("m31") && !Driver.Shows("old"));
        Assert.Equal(0, Chat.Page.Messages.VerticalPosition, 3);

        Say("Still here");
        Driver.UntilArrived(() => Chat.Page.InputField.Text == "");
        // Still the first connection, so the bad frames did not cost it.
        Assert.Single(server.Peers);
    }

    [Fact]
    public void WhoIsAtTheEndStaysThereAndWhoReadsIsLeftAlone()
    {
        Join();
        var view = Chat.Page.Messages;
        Hear(count: 98);
        Driver.Wait(1);
        Assert.Equal(0, view.VerticalPosition, 3);

        view.VerticalPosition = .5f;
        Driver.Frames();
        var read = Bubbles.First(bubble => bubble.DesignPosition.Y < 0);
        float place = read.DesignPosition.Y;
        // 98 and 5 make 103, so three bubbles are dropped at the top. The one being read must keep
        // its place although the content above it changes.
        Hear(count: 5);
        Driver.Wait(1);
        Assert.Equal(place, read.DesignPosition.Y, .5f);
    }

    [Fact]
    public void OnlyWhatIsShownIsKept()
    {
        Join();
        // Two texts of 300,000 characters stay below the frame limit of 1 << 20, so the message is
        // accepted but must be stored much shortened.
        string frame = Records.ToJson(new[] { new MessageData { Name = new('n', 300_000), Message = new('m', 300_000) } });
        for (int message = 0; message < 101; message++)
            server.Peers[0].Send(frame);
        server.Peers[0].Send("""[{"Message":"last"}]""");
        Driver.UntilArrived(() => Driver.Shows("last"));

        var kept = Chat.Manager.AllMessageData;
        Assert.Equal(100, kept.Count);
        Assert.InRange(kept[0].Name.Length + kept[0].Message.Length, 1000, 1100);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAnyEndTheWordsAreKeptAndTheConnectionComesBack(bool saysGoodbye)
    {
        Join();
        // The connection ends either by a goodbye from the server or by a frame one character over
        // the limit of 1 << 20.
        if (saysGoodbye)
            server.Peers[0].Close();
        else
            server.Peers[0].Send(new string('x', (1 << 20) + 1));
        Driver.UntilArrived(() => Driver.Shows("No connection"));

        Say("Still there?");
        Driver.UntilArrived(() => Driver.Shows("Message not sent"));
        Driver.Wait(3);
        Driver.UntilArrived(() => ChatWebSocket.Instance!.IsServerReady);
        // Nothing is typed again: the unsent words must still be in the input field, and this tap
        // sends them.
        Driver.Tap("Send");
        Driver.UntilArrived(() => Bubbles.Count == 1);
        Assert.True(Driver.Shows("Still there?"));
    }

    [Fact]
    public void ASilentEchoServiceCountsAsABadConnection()
    {
        Join();
        // The echo path has no route yet, while the chat socket itself stays open. The failing
        // echo alone must raise the notice, and it goes once the route exists.
        AppSettings.Set(ChatWebSocket.EchoSetting, server.SocketUrl("/echo"));
        Driver.Wait(3);
        Driver.UntilArrived(() => Driver.Shows("No connection"));

        server.RouteSocket("/echo");
        Driver.Wait(3);
        Driver.UntilArrived(() => !Driver.Shows("No connection"));
    }

    void Join()
    {
        // Set before the start; without an address the page only says that chat is not available.
        AppSettings.Set(ChatWebSocket.AddressSetting, server.SocketUrl("/chat"));
        Start();
        Driver.Tap("Chat");
        Driver.Wait(.5f);
        Driver.Tap("Social login");
        Driver.Wait(.6f);
        Driver.UntilArrived(() => ChatWebSocket.Instance!.IsServerReady && server.Peers.Count == 1);
    }

    /// <summary>All in one frame, each a frame of the server's.</summary>
    void Hear(int count) => Driver.Do(() =>
    {
        for (int message = 0; message < count; message++)
            Chat.Manager.MessageReceived([new MessageData { Name = "Zoe", Message = $"Hello {message}" }]);
    });

    /// <summary>
    /// Relies on the input field having the focus, and Enter sends the text.
    /// </summary>
    void Say(string text)
    {
        Driver.Type(text);
        Driver.Key(Key.Enter);
    }
}

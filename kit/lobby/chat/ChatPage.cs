using Tavo.Kit;

namespace WebSocketChat;

public enum ChatState { Unavailable, Guest, Connecting, Open, Interrupted }

/// <summary>The bubbles over the field to write in; or, while there are none, the reason why.</summary>
public sealed class ChatPage : Node
{
    const int LongestMessage = 300;

    readonly PageNotice notice;
    readonly Node composer;
    readonly Pill m_BadConnectionMenu = new("No connection. Trying again...", Ramp.Red)
    {
        Size = new(420, 46),
        Place = Place.At(360, 182),
    };

    public ChatPage()
    {
        FillsParent = true;
        notice = Add(new PageNotice(onPaper: false, Friends(), LogInButton));
        Add(Messages);
        composer = Add(new Node("Composer") { FillsParent = true, Children = [InputField, SendButton] });
        Add(m_BadConnectionMenu);
    }

    public event Action? Shown;

    /// <summary>Its content holds the bubbles, oldest first. It reaches up behind the garland.</summary>
    public ScrollView Messages { get; } = new()
    {
        Box = new(0, 112, 720, 930),
        Content = new Column { Padding = new Insets(0, 48, 0, 0) },
    };

    public TextField InputField { get; } =
        new("Message") { Box = new(27, 1060, 568, 60), Placeholder = "Type a message", Limit = LongestMessage };

    public Button SendButton { get; } = new(Signs.Send, Ramp.Green, 80) { Name = "Send", Place = Place.At(656, 1090) };

    public Button LogInButton { get; } = new("Log In", Ramp.Green, Signs.Profile) { Name = "Join the chat", Size = new(400, 96) };

    public void Show(ChatState state)
    {
        bool takesPart = state is not (ChatState.Unavailable or ChatState.Guest);
        bool joins = takesPart && !composer.Active;
        composer.Active = takesPart;
        if (joins && IsActiveInScene)
            InputField.Activate();
        Messages.Active = takesPart && Messages.Content.Children.Count > 0;
        m_BadConnectionMenu.Active = state == ChatState.Interrupted && Messages.Active;
        notice.Active = !Messages.Active;
        notice.Place = Place.At(360, takesPart ? 590 : 630);
        LogInButton.Parent?.Active = state == ChatState.Guest;

        var (heading, explanation) = state switch
        {
            ChatState.Unavailable =>
                ("Chat is not available", "This copy of Tavo is not connected to a chat. All the games work without it."),
            ChatState.Guest => ("Join the chat", "Log in to talk with the other players."),
            ChatState.Connecting => ("Connecting...", "The others will be here in a moment."),
            ChatState.Interrupted => ("No connection", "The chat can't be reached. Trying again..."),
            _ => ("Nobody has spoken yet", "Be the first to say hello."),
        };
        notice.Say(heading, explanation);
    }

    protected override void OnEnabled()
    {
        Opacity = 0;
        this.FadeTo(1, .3f).SetEase(Ease.InQuad);
        Shown?.Invoke();
        if (composer.Active)
            InputField.Activate();
    }

    static Node Friends() => new("Friends")
    {
        Size = new(560, 540),
        Children =
        [
            new Glow(420),
            new FlowerStand(Ramp.Teal, radius: 236),
            new Portrait(Portraits.Men[0], 200) { Position = new(-104, -66) },
            new Portrait(Portraits.Women[0], 200) { Position = new(104, -40) },
            new Picture(Emotions.Laugh[0]) { Size = new(104), Position = new(96, 146), Rotation = -10 },
            new Drawing((painter, box) => painter.Sign(Signs.Chat, box.Centre, box.Width, Ramp.Teal.Deep))
            {
                Size = new(150),
                Position = new(-70, 122),
                Rotation = 8,
            },
        ],
    };
}

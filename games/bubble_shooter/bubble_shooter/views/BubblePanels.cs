/*
 * Builds the panels, ribbons and falling words that appear over a level or the map, and holds them
 * in public fields for the game to open and close. Field initialisers make what stands alone; the
 * constructor then fills the panels whose contents use other fields or raise events, and makes
 * them all children. Play and back choices leave through the two events, while other buttons are
 * reached through their fields.
 */
using Tavo.Kit;
using TavoKit.UI;
using static BubbleShooter.BubbleColor;

namespace BubbleShooter;

/// <summary>All that opens over the level or the map.</summary>
sealed class BubblePanels : Node
{
    const string ScoreCaption = "YOUR SCORE";
    const PanelClip FromSide = PanelClip.SlideFromRight;

    public readonly PopMessage StartMessage = new(Ramp.Blue), WinMessage = new(Ramp.Green, "Well done!");
    public readonly FallingWords m_ShotsLeftText = new("10 shots left!"), m_ExtraShotsAddedText = new("+10 shots!");
    public readonly MenuButtonPanel m_MenuButtonPanel = new();
    public readonly GiftMessage Gift = new();
    public readonly Announcement Announcement = new();
    public readonly StarsWonPanel Won = Bouncing(new StarsWonPanel(Ramp.Blue, Lotus.Emblem(), ScoreCaption, FromSide));
    public readonly StarsLostPanel Lost = Bouncing(new StarsLostPanel("Level Failed", "Out of shots", ScoreCaption, FromSide));
    public readonly LevelStartPanel LevelData;
    public readonly StarArch LevelStars = new(76, onPaper: true) { Place = Place.Top.Down(220) };
    public readonly ToggleButton LongAimLine = new("Long aim line", BubbleArt.Aim) { Box = new(40, 338, 520, 88) };
    public readonly Panel Quit = Bouncing(new Panel(PanelClip.SlideFromTop, "Quit panel"), seconds: .5f);
    public readonly PanelButtons QuitButtons = new("Keep playing", Signs.Play) { Place = Place.Bottom.Up(96) };
    public readonly Panel AllCompleted = Bouncing(new Panel(FromSide, "All completed"));
    public readonly Stall AllCompletedStall;
    public readonly Button LobbyButton = new("More games", Ramp.Green, Signs.Home) { Box = new(40, 496, 520, 96), LeavesGame = true };
    public readonly Panel ComingSoon = new(FromSide, "Coming soon") { Modal = false, OpenSeconds = .2f, CloseSeconds = .2f };

    /// <summary>
    /// The picture comes from a static method because a field initialiser cannot call an instance
    /// one.
    /// </summary>
    public readonly VideoOfferPanel Offer = new("More shots", MoreShots(), clip: PanelClip.SlideFromTop)
    {
        Reward = $"{GameManager.ExtraShots} more shots",
        OpenSeconds = .3f,
        CloseSeconds = .2f,
    };

    public BubblePanels()
    {
        FillsParent = true;
        // The lambdas look the events up when a button is pressed. Passing the events themselves
        // would hand over null here, as nobody can have subscribed during construction.
        LevelData = Bouncing(new LevelStartPanel(Heap(), play: () => PlayChosen?.Invoke(), close: () => BackChosen?.Invoke(), FromSide));
        LevelData.Stall.Add(LevelStars);
        LevelData.Stall.Add(LongAimLine);
        Quit.Body.Add(QuitStall());
        AllCompleted.Body.Add(new Confetti());
        // The stall is kept as well as added, so that callers can reach it without searching the
        // panel's body.
        AllCompletedStall = AllCompleted.Body.Add(CompletedStall());
        ComingSoon.Body.Add(new Ribbon("The lake ends here!", Ramp.Blue, height: 96));
        // Later children are painted over earlier ones, so the messages lie beneath the panels and
        // the coming-soon panel lies over the level's data.
        Children =
        [
            StartMessage, WinMessage, m_ShotsLeftText, m_ExtraShotsAddedText, Gift, m_MenuButtonPanel,
            Announcement, Offer, Quit, Won, Lost, LevelData, AllCompleted, ComingSoon,
        ];
    }

    /// <summary>From the level's data.</summary>
    public event Action? PlayChosen;

    /// <summary>From the level's data, or the screen after the last level.</summary>
    public event Action? BackChosen;

    /// <summary>Has them painted in the order in which a level may need them.</summary>
    public void Warm()
    {
        // The order matters if warming is cut short or spread out: what a level can need first
        // comes first. The start message, the last-level panel and the coming-soon panel are not
        // in the list.
        SceneRenderer.Warm(Announcement, Gift, Quit, Offer, WinMessage, Won, Lost, LevelData);
        Lost.Face.Warm();
    }

    /// <summary>What they would have led to does not happen.</summary>
    public void HideMessages()
    {
        // Only messages are ended here. The falling words hide themselves when their sequence
        // ends, and the panels with choices stay as they are.
        StartMessage.Cancel();
        WinMessage.Cancel();
        Gift.Hide();
        Announcement.Hide();
    }

    /// <summary>
    /// Sets the bouncing arrival and returns the same panel under its own type, so it can wrap a
    /// constructor call in a field initialiser. The seconds apply to opening only: the quit panel
    /// opens in .5 s and the others in 1 s, but closing takes .5 s for each.
    /// </summary>
    static T Bouncing<T>(T panel, float seconds = 1) where T : Panel
    {
        (panel.Arrival, panel.OpenSeconds, panel.CloseSeconds) = (Ease.OutBounce, seconds, .5f);
        return panel;
    }

    /// <summary>
    /// The outer bubbles come first and the large yellow one last, so that it is painted in front
    /// of its neighbours.
    /// </summary>
    static Node Heap() => new()
    {
        Children =
        [
            BubbleView.Toy(GREEN, -186, 0, 36),
            BubbleView.Toy(RED, 184, 0, 38),
            BubbleView.Toy(SKYBLUE, -112, -26, 50),
            BubbleView.Toy(BLUE, 112, -24, 48),
            BubbleView.Toy(YELLOW, 0, -44, 66),
        ],
    };

    /// <summary>
    /// The rosette comes last to lie over the bubbles, and takes its number from the same constant
    /// as the offer's reward text, so the two agree.
    /// </summary>
    static Node MoreShots() => new()
    {
        Children =
        [
            BubbleView.Toy(PINK, -140, 46, 40),
            BubbleView.Toy(GREEN, 140, 46, 40),
            BubbleView.Toy(YELLOW, -168, -30, 24),
            BubbleView.Toy(RED, 170, -34, 26),
            new Rosette($"+{GameManager.ExtraShots}", "Shots", Ramp.Blue) { Place = Place.Centre.Up(6) },
        ],
    };

    /// <summary>
    /// An instance method, because it places the QuitButtons field in the stall. It is meant to run
    /// once, from the constructor, since that one node cannot serve two stalls.
    /// </summary>
    Stall QuitStall() => new("Quit level?", Ramp.Red)
    {
        Size = new(600, 540),
        Children =
        [
            new Picture(Emotions.Sad) { Size = new(180), Place = Place.Top.Down(222) },
            new Label("This level's score will be lost", TextStyle.OnCream(27)) { Place = Place.Top.Down(344) },
            QuitButtons,
        ],
    };

    /// <summary>
    /// Closing this stall raises the same event as closing the level's data, so a subscriber to
    /// BackChosen must cope with both. It holds the one LobbyButton, so it too is called once.
    /// </summary>
    Stall CompletedStall() => new("All levels completed!", Ramp.Blue)
    {
        Size = new(600, 640),
        OnClose = () => BackChosen?.Invoke(),
        Children =
        [
            new Rays(150) { Place = Place.Top.Down(262), Colour = Ramp.Gold.Base.WithAlpha(.35f) },
            new Picture(Pieces.Trophy) { Size = new(220), Place = Place.Top.Down(262) },
            new Label("You have crossed the whole lake", TextStyle.OnCream(28, FontWeight.ExtraBold)) { Place = Place.Top.Down(412) },
            new Label("Play any level again for its stars", TextStyle.SecondOnCream(23)) { Place = Place.Top.Down(452) },
            LobbyButton,
        ],
    };
}

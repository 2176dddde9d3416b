/*
 * Shows a dialog with a social login button, a guest button and a close button. Show takes the
 * login action and opens the panel; closing it leaves that action attached until the next Show or
 * the node's end. A tap on the veil closes it too, but after a delay measured from Show. The guest
 * button closes the panel and then tells AuthenticationManager's listeners.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using WebSocketChat;

namespace IdentityAndSocial;

/// <summary>Asks whether to log in or to go on as a guest.</summary>
public sealed class LoginPanel : Node
{
    /// <summary>Seconds before a tap beside the panel closes it, so that a double tap doesn't.</summary>
    public float TapToHideDelay = 1;

    readonly Button m_LoginWithFacebookButton;
    readonly Panel panel;
    float showingTimeStamp;

    public LoginPanel()
    {
        FillsParent = true;
        var stall = new Stall("Welcome", Ramp.Green)
        {
            Size = new(600, 740),
            Children =
            [
                new FBLogInBackground { Box = new(40, 142, 520, 216) },
                new Label(Pitch, TextStyle.OnCream(24, FontWeight.SemiBold)) { Box = new(40, 376, 520, 104), Wrap = true },
                m_LoginWithFacebookButton = new Button("Log In", Ramp.Green, Signs.Profile)
                {
                    Name = "Social login",
                    Box = new(40, 494, 520, 96),
                },
                new Button("Play as guest", Ramp.Blue) { Box = new(40, 612, 520, 76), OnClick = GuestButtonClicked },
            ],
            OnClose = Hide,
        };
        panel = Add(new Panel(PanelClip.Pop, "Login") { Content = [stall] });
        panel.Veil.Touch.Clicked += _ => OnBlackBackgroundClicked();
    }

    public bool shown => panel.IsOpen;

    /// <summary>
    /// The constructor reads this once for the label, so the words about the chat depend on whether
    /// an address is known at that moment.
    /// </summary>
    static string Pitch =>
        $"Log in to climb the leaderboards{(ChatWebSocket.HasAddress ? " and join the chat" : "")}. "
        + "Your results so far come with you.";

    public void Show(Action logIn)
    {
        // The panel is reused, so the action of the previous Show has to go before the new one is
        // added.
        m_LoginWithFacebookButton.RemoveAllListeners();
        m_LoginWithFacebookButton.Clicked += logIn;
        showingTimeStamp = Clock.RealTime;
        panel.Open();
    }

    public void Hide() => panel.Close();

    public void HandleEvent() => panel.Hide();

    public void GuestButtonClicked()
    {
        ButtonStats.Count("guest_login");
        Hide();
        AuthenticationManager.Instance?.OnGuestModeInitialized?.Invoke();
    }

    public void OnBlackBackgroundClicked()
    {
        // With a delay of 1, a panel shown at 10.0 ignores a tap at 10.6 and closes on one at
        // 11.2.
        if (shown && Clock.RealTime > showingTimeStamp + TapToHideDelay)
            Hide();
    }

    /// <summary>
    /// The back key closes the panel without the delay that holds for taps.
    /// </summary>
    protected override void OnCreated() => BackKey.Register(panel, BackRank.Dialog, Hide, () => shown);

    protected override void OnDestroyed() => m_LoginWithFacebookButton.RemoveAllListeners();
}

/*
 * Lays a panel with a turning spinner over the lobby from Show until Hide. Show also starts a
 * timer that opens a second panel, with a guest button, if Hide hasn't come after 30 seconds. The
 * cover doesn't follow the login itself: its owner has to call Hide however the login ends, and
 * this class gives the guest button no action.
 */
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>Covers the lobby while a login runs, and offers a way out of one that hangs.</summary>
public sealed class LoginCover : Canvas
{
    const float PatienceSeconds = 30, TurnsPerSecond = .6f;

    readonly Panel fbLoadingMenu, badConnectionMenu;

    public LoginCover() : base(Layer.TablePanels)
    {
        fbLoadingMenu = Add(new Panel(PanelClip.Fade, "Logging in")
        {
            Content =
            [
                new Portrait(diameter: 150) { Place = Place.Centre.Up(60) },
                new Drawing(DrawSpinner) { Size = new(200), Place = Place.Centre.Up(60) },
                new Label("Logging In...", TextStyle.Plain(36, FontWeight.ExtraBold)) { Place = Place.Centre.Down(90) },
            ],
        });

        fbLoadingMenu.Veil.Darkness = .9f;

        var advice = new Label("The login is taking too long. Check your connection, or play on without it.", TextStyle.OnCream(26))
        {
            Box = new(40, Stall.ContentTop, 520, 116),
            Wrap = true,
        };
        badConnectionMenu = Add(new Panel(PanelClip.Pop, "Bad connection")
        {
            Content = [new Stall("Bad connection", Ramp.Blue) { Size = new(600, 430), Children = [advice, GuestButton] }],
        });
    }

    public Button GuestButton { get; } = new("Play as guest", Ramp.Green) { Box = new(40, 280, 520, 96) };

    public void Show()
    {
        fbLoadingMenu.Open();
        // Drops the timer of an earlier Show, so that a new login gets its full 30 seconds.
        CancelCalls();
        After(PatienceSeconds, () => badConnectionMenu.Open());
    }

    public void Hide()
    {
        // A timer left running would open the bad connection panel after the login has ended.
        CancelCalls();
        fbLoadingMenu.Close();
        badConnectionMenu.Close();
    }

    /// <summary>
    /// The back key works as the guest button for as long as the cover is open, even before that
    /// button shows.
    /// </summary>
    protected override void OnCreated() =>
        BackKey.Register(fbLoadingMenu, BackRank.Dialog, GuestButton.Click, () => fbLoadingMenu.IsOpen);

    static void DrawSpinner(Painter painter, Rect box)
    {
        float radius = box.Width / 2 - 8;
        painter.Ring(box.Centre, radius, Palette.Track, 14);
        // The remainder keeps the part of a turn that is under way: at 2 seconds, 1.2 turns leave
        // .2, which is 72 degrees.
        painter.Arc(box.Centre, radius, Clock.RealTime * TurnsPerSecond % 1 * 360, 100, Ramp.Gold.Light, 9);
    }
}

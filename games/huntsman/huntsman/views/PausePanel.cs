/*
 * Builds the pause stall and, as a child panel over it, the music credits. The switches and
 * buttons are exposed for the owner to wire up; only the credits are handled here.
 * ShowMusicCreditPanel and HideMusicCreditPanel open and close them and raise CreditsTurned.
 * WayBack depends on whether the credits are open, so it must be read afresh after each turn.
 */
using Tavo.Kit;
using TavoKit.UI;

namespace Huntsman2D;

/// <summary>The game's own settings: three switches, then restart, credits and exit. The game plays their sounds itself.</summary>
sealed class PausePanel : Panel
{
    const float FadeSeconds = .2f;

    public readonly ToggleButton musicToggle = Row("Music", Signs.Music, 0);
    public readonly ToggleButton sfxToggle = Row("Sound", Signs.Sound, 1);
    public readonly ToggleButton vibrationToggle = Row("Vibration", Signs.Vibration, 2);

    readonly Panel musicAttributionCanvasGroup = new(PanelClip.Fade, "Credits") { Silent = true };
    readonly Button closeCredits;

    public PausePanel() : base(PanelClip.Pop, "Pause")
    {
        Silent = HoldsGameTime = true;
        // One duration for both panels, opening and closing, so that they fade alike.
        OpenSeconds = CloseSeconds = musicAttributionCanvasGroup.OpenSeconds = musicAttributionCanvasGroup.CloseSeconds = FadeSeconds;
        Restart.RestartsGame = true;
        var credits = Choice("Music credits", Ramp.Purple, Signs.Music, 1);
        credits.Clicked += ShowMusicCreditPanel;
        var stall = Body.Add(new Stall("Paused", Ramp.Blue)
        {
            Size = new(580, 778),
            Children = [musicToggle, sfxToggle, vibrationToggle, Restart, credits, Exit],
        });
        // The callback does nothing; what a press means is left to whoever uses CloseButton.
        CloseButton = stall.AddCloseButton(() => { });

        closeCredits = Add(musicAttributionCanvasGroup).Body.Add(Credits()).AddCloseButton(HideMusicCreditPanel);
        // Row and Choice silence their own buttons, but AddCloseButton makes these two, so they
        // are silenced here. A button left out would sound on top of the game's own sound.
        CloseButton.Silent = closeCredits.Silent = true;
        // The back key takes the same path as the credits' close button, so CreditsTurned is
        // raised either way.
        BackKey.Register(musicAttributionCanvasGroup, BackRank.Dialog, HideMusicCreditPanel);
    }

    /// <summary>
    /// Raised after opening and after closing alike, without saying which; a listener has to look
    /// at WayBack.
    /// </summary>
    public event Action? CreditsTurned;

    public Button CloseButton { get; }

    public Button Restart { get; } = Choice("Restart", Ramp.Green, Signs.Restart, 0);

    public Button Exit { get; } = Choice("Exit", Ramp.Red, Signs.Exit, 2);

    /// <summary>The close button that lies on top.</summary>
    public Button WayBack => musicAttributionCanvasGroup.IsOpen ? closeCredits : CloseButton;

    /// <summary>
    /// The index sets the height, not the order among the children: 0, 1 and 2 stand at 184, 284
    /// and 384.
    /// </summary>
    static ToggleButton Row(string text, Sprite sign, int index) =>
        new(text, sign) { Place = Place.Top.Down(184 + 100 * index), Silent = true };

    /// <summary>
    /// Steps of 98 with a height of 80 leave gaps of 18. Restart, credits and Exit take 492, 590
    /// and 688.
    /// </summary>
    static Button Choice(string text, Ramp ramp, Sprite sign, int index) =>
        new(text, ramp, sign) { Size = new(500, 80), Place = Place.Top.Down(492 + 98 * index), Silent = true };

    /// <summary>
    /// The sign shares the medal's place, 206 down, so the two have to be moved together.
    /// </summary>
    static Stall Credits() => new("Music credits", Ramp.Purple)
    {
        Size = new(540, 470),
        Children =
        [
            new Medal(ramp: Ramp.Gold, radius: 62) { Place = Place.Top.Down(206) },
            new Picture(Signs.Music) { Size = new(60), Place = Place.Top.Down(206), Tint = Ramp.Gold.Deep },
            new Label("Courtyard at Night", TextStyle.OnCream(32, FontWeight.ExtraBold)) { Place = Place.Top.Down(312) },
            new Label("Written for Tavo, and played by its own synthesiser", TextStyle.SecondOnCream(23))
            {
                Size = new(400, 0),
                Wrap = true,
                Place = Place.Top.Down(378),
            },
        ],
    };

    void ShowMusicCreditPanel()
    {
        musicAttributionCanvasGroup.Open();
        CreditsTurned?.Invoke();
    }

    void HideMusicCreditPanel()
    {
        musicAttributionCanvasGroup.Close();
        CreditsTurned?.Invoke();
    }
}

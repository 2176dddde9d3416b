/*
 * Builds the wheel's screen and offers its states as properties, while starting the spin and
 * answering the two main buttons are left to the caller. IsLocked trades the spin button for the
 * video button and its waiting line, and IsBusy holds all three buttons. Both states are kept in
 * the controls themselves, and the constructor sets neither.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The whole screen of the wheel.</summary>
public sealed class WheelPanel : Panel
{
    public readonly PrizeWheel Wheel;
    public readonly Purse Purse = new() { Place = Place.At(128, 102) };
    public readonly Button SpinButton = new("Spin", Ramp.Green) { Box = new(140, 1124, 440, 112), TextSize = 46, Lip = 12 };
    public readonly Button WatchAdButton = new("Watch ad", Ramp.Purple, Signs.Video) { Box = new(140, 1106, 440, 100) };

    readonly Button close = new(Signs.Close, Ramp.Red) { Name = "Close", Place = Place.At(662, 102) };
    readonly Label watchAdMessage = new("", TextStyle.Second(23, FontWeight.Bold)) { Place = Place.At(360, 1240) };
    (int Hours, int Minutes)? shownWait;

    public WheelPanel(IReadOnlyList<int> prizes) : base(PanelClip.Fade, "Wheel")
    {
        Wheel = new PrizeWheel(prizes) { Place = Place.At(360, 664) };
        close.Clicked += () => Close();
        Content =
        [
            new Picture(Skins.Plum) { Tint = new(.66f, .66f, .72f) },
            new Glow(520, Colour.Hex(0xFFD36B, .5f)) { Place = Place.At(360, 660) },
            new Rays(640) { Place = Place.At(360, 660), Colour = Colour.Hex(0xFFF3B8, .25f) },
            new Lettering("Lucky wheel", Ramp.Purple) { Place = Place.At(360, 204), DropsIn = true },
            Wheel,
            Purse,
            close,
            SpinButton,
            WatchAdButton,
            watchAdMessage,
        ];
    }

    /// <summary>The video button and its line take the place of the spin button.</summary>
    public bool IsLocked
    {
        get => WatchAdButton.Active;
        // The three change together, because the two buttons overlap on the screen and may not
        // show at once.
        set => (SpinButton.Active, WatchAdButton.Active, watchAdMessage.Active) = (!value, value, value);
    }

    /// <summary>While the wheel turns, there is nothing to press and no way out.</summary>
    public bool IsBusy
    {
        get => !close.Interactable;
        // The panel does not watch the wheel, so the caller has to set this around SpinTo.
        set => SpinButton.Interactable = WatchAdButton.Interactable = close.Interactable = !value;
    }

    public void ShowWait(int hours, int minutes)
    {
        // Before the first call the stored wait is null, which differs from any time, so that call
        // writes. Afterwards the text is rebuilt only when the hours or minutes change, so
        // frequent calls cost little.
        if (shownWait != (hours, minutes))
            watchAdMessage.Text = $"FREE SPIN AVAILABLE IN {hours} HRS {minutes} MINS";
        shownWait = (hours, minutes);
    }

    /// <summary>
    /// Goes through the close button, so that key and button share one way out.
    /// </summary>
    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, close.Click, () => IsOpen);
}

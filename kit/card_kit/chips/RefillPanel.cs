using Tavo.Kit;
using TavoKit.AdsSystem;

namespace VELTO_KIT;

/// <summary>The offer to a person who has run out of chips: a video for more, or the way out. The game binds its buttons.</summary>
public sealed class RefillPanel : TablePanel
{
    const float Width = 680;

    static readonly Sprite treasure = Sprite.Drawn(new Vector2(280, 150), PaintTreasure, bleed: 8);

    public readonly Button YesButton, NoButton;

    /// <param name="amount">The chips on offer.</param>
    /// <param name="isAdded">They join what the person still has. Otherwise they take its place.</param>
    public RefillPanel(int amount, string title = "Low on chips", string yes = "Refill", string no = "Exit", bool isAdded = true)
        : base(new Stall(title, Ramp.Green) { Size = new(Width, 616) })
    {
        Stall.Add(new Plate
        {
            Bright = true,
            Box = new(44, Stall.ContentTop, Width - 88, 250),
            ClipsChildren = true,
            ClipRadius = 24,
            Children =
            [
                new Rays(320) { Place = Place.Centre.Up(20) },
                new Picture(treasure) { Place = Place.Centre.Up(32) },
                new Pill((isAdded ? "+" : "") + Numbers.Grouped(amount), Ramp.Peacock)
                {
                    Icon = Signs.Coin,
                    Size = new(200, 60),
                    Place = Place.Bottom.Up(46),
                },
            ],
        });
        Stall.Add(new Label("Watch a short video and play on?", TextStyle.OnCream(28)) { Box = new(44, 406, Width - 88, 48) });
        NoButton = Stall.Add(new Button(no, Ramp.Red) { Box = new(44, 472, 210, 92), LeavesGame = true });
        YesButton = Stall.Add(new Button(yes, Ramp.Green, Signs.Video) { Box = new(274, 472, Width - 318, 92) });
    }

    public void ShowPanel() => Present();

    public void HidePanel() => Close();

    /// <summary>Plays a rewarded video, during which the buttons rest. False, and nothing more, when none is ready.</summary>
    /// <param name="closed">The video was closed before it paid.</param>
    public bool TryVideo(Action paid, Action? closed = null)
    {
        if (AdManager.Instance is not { } ads || !ads.LoadRewardedAd())
            return false;

        Stall.Interactive = false;
        ads.ShowRewardedAd(() => Answer(paid), () => Answer(closed));
        return true;
    }

    static void PaintTreasure(Painter painter)
    {
        var (gold, red, blue, green, purple) = (Ramp.Gold, Ramp.Red, Ramp.Blue, Ramp.Green, Ramp.Purple);
        painter.ChipStack(new(100, 76), 76, gold, red, gold, gold, red, gold);
        painter.ChipStack(new(176, 78), 76, green, green, blue, green, blue);
        painter.ChipStack(new(42, 106), 76, blue, blue, purple);
        painter.ChipStack(new(238, 108), 76, red, gold, red);
        painter.ChipStack(new(138, 112), 76, purple, gold, purple, red);
    }

    void Answer(Action? answer)
    {
        Stall.Interactive = true;
        if (IsAlive)
            answer?.Invoke();
    }
}

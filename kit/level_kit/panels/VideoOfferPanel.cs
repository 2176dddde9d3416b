using TavoKit.AdsSystem;
using TavoKit.Utility;

namespace Tavo.Kit;

/// <summary>Something for a video. The game gives it a way to decline: a second button, or the stall's close button.</summary>
public sealed class VideoOfferPanel : Panel
{
    /// <param name="art">What is offered, round its middle; up to 400 x 230.</param>
    public VideoOfferPanel(string title, Node art, string accept = "Watch", PanelClip clip = PanelClip.Pop)
        : base(clip, "Offer")
    {
        art.Place = Place.Top.Down(268);
        Line = new Label("", TextStyle.OnCream(27)) { Size = new(520, 40), Place = Place.Top.Down(446) };
        Buttons = new PanelButtons(accept, Signs.Video) { Place = Place.Top.Down(544) };
        Stall = Body.Add(new Stall(title, Ramp.Green)
        {
            Size = new(600, 640),
            Children =
            [
                new Glow(160, Colour.Hex(0xFFD36B, .6f)) { Place = Place.Top.Down(272) },
                new Rays(155) { Place = Place.Top.Down(272), Colour = Ramp.Gold.Base.WithAlpha(.35f), Count = 14 },
                art,
                Line,
                Buttons,
            ],
        });
    }

    /// <summary>What the video pays, as "5 more moves".</summary>
    public string Reward
    {
        get;
        set => Line.Text = $"Watch a video for {field = value}";
    } = "";

    public Stall Stall { get; }

    public Label Line { get; }

    public PanelButtons Buttons { get; }

    /// <summary>Plays the video. A player who gets no reward reads why.</summary>
    public void PlayVideo(Action paid, Action? missed = null)
    {
        if (!AdManager.TryVideo(paid, () => Miss($"Watch to the end for {Reward}")))
            Miss(AdManager.NoVideo);

        void Miss(string why)
        {
            ToastNotification.Instance?.Show(why);
            missed?.Invoke();
        }
    }
}

using Tavo.Kit;

namespace TavoKit.Utility;

/// <summary>What a loading screen shows: the night under a garland, a hand of cards, the bar and the caption.</summary>
sealed class LoadingView : Node
{
    /// <summary>How long the plain night may last before it has to explain itself.</summary>
    const float PatienceSeconds = 1, RevealSeconds = .25f;

    static readonly Sprite Hand = Sprite.Drawn(new Vector2(480, 320), PaintHand);

    readonly Bar m_Slider = new(Ramp.Gold) { Size = new(440, 30), Place = Place.Centre.Down(170), HasMarigold = true, Active = false };
    readonly Label m_LoadingText = new("", TextStyle.Plain(36, FontWeight.ExtraBold)) { Place = Place.Centre.Down(250) };
    readonly Node report;
    bool isPlain;

    public LoadingView()
    {
        FillsParent = true;
        CatchesTouches = true;
        report = Add(new Node("Report") { FillsParent = true, Children = [m_Slider, m_LoadingText] });
    }

    public string Caption
    {
        get => m_LoadingText.Text;
        set => m_LoadingText.Text = value;
    }

    public float Progress
    {
        get => m_Slider.Value;
        set => m_Slider.Value = value;
    }

    public bool ShowsBar
    {
        get => m_Slider.Active;
        set => m_Slider.Active = value;
    }

    /// <summary>Plain is the night alone: no picture, and bar and caption only when the wait grows long.</summary>
    public void Dress(bool plain)
    {
        isPlain = plain;
        report.KillTweens();
        report.Opacity = plain ? 0 : 1;
        if (plain)
            report.FadeTo(1, RevealSeconds).SetDelay(PatienceSeconds).InRealTime();
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, () => { });

    // One image, so that it is cheap to fade and nothing shows through itself.
    protected override void Draw(Painter painter) => painter.Kept(Area, isPlain, bleed: 0, static (painter, box, isPlain) =>
    {
        painter.Clip(box);
        painter.Night(box);
        if (isPlain)
            return;

        var middle = box.Centre - new Vector2(0, 60);
        painter.Glow(middle, 480, Palette.NightGlow.WithAlpha(.42f));
        painter.Garland(-14, box.Width + 14, 6, swags: (int)MathF.Round(box.Width / 170), sag: 32, radius: 10);
        painter.Draw(Hand, Rect.Around(middle, Hand.Size));
    });

    static void PaintHand(Painter painter)
    {
        (Suit Suit, int Rank)[] cards =
            [(Suit.Spade, CardArt.King), (Suit.Heart, CardArt.Queen), (Suit.Club, CardArt.Jack), (Suit.Diamond, CardArt.Ace)];
        var card = Rect.Around(Vector2.Zero, CardArt.Size * .68f);
        for (int index = 0; index < cards.Length; index++)
        {
            float fromMiddle = index - 1.5f;
            using var placed = painter.At(240 + fromMiddle * 76, 146 + fromMiddle * fromMiddle * 10, degrees: fromMiddle * 13);
            painter.Draw(CardArt.Shadow, card.Moved(0, 5));
            painter.Draw(CardArt.Face(cards[index].Suit, cards[index].Rank), card);
        }
    }
}

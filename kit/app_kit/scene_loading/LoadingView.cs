using Tavo.Kit;

namespace TavoKit.Utility;

/// <summary>What a loading screen shows: the night under a garland, a hand of cards, the bar and the caption.</summary>
sealed class LoadingView : Node
{
    static readonly Sprite Hand = Sprite.Drawn(new Vector2(480, 320), PaintHand);

    readonly Bar bar = new(Ramp.Gold) { Size = new(440, 30), Place = Place.Centre.Down(170), HasMarigold = true, Active = false };
    readonly Label caption = new("", TextStyle.Plain(36, FontWeight.ExtraBold)) { Place = Place.Centre.Down(250) };

    public LoadingView()
    {
        FillsParent = true;
        CatchesTouches = true;
        Add(bar);
        Add(caption);
    }

    public string Caption
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    public float Progress
    {
        get => bar.Value;
        set => bar.Value = value;
    }

    public bool ShowsBar
    {
        get => bar.Active;
        set => bar.Active = value;
    }

    /// <summary>False leaves only the night behind the bar.</summary>
    public bool ShowsPicture { get; set; } = true;

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, () => { });

    // One image, so that it is cheap to fade and nothing shows through itself.
    protected override void Draw(Painter painter) => painter.Kept(Area, ShowsPicture, bleed: 0, static (painter, box, showsPicture) =>
    {
        painter.Clip(box);
        painter.Night(box);
        if (!showsPicture)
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

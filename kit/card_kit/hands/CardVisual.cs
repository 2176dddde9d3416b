using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>What the middle of a number card shows: one large suit sign, or its pips.</summary>
public enum CardStyle { SIMPLE = 0, DETAILED = 1 }

/// <summary>One card on the screen. It turns over, dims and moves, and knows nothing of any game.</summary>
public partial class CardVisual : Node
{
    /// <summary>The shadows of smaller cards would only pile up in their tight fans.</summary>
    const float SmallestShadedScale = .6f;

    /// <summary>Unscaled, a face is as large as a card that lies on the table.</summary>
    public static readonly Vector2 TableSize = new(128, 179.2f);

    public Ease m_FlipPhase0Ease = Ease.InExpo;
    public Ease m_FlipPhase1Ease = Ease.OutExpo;

    Sprite? frontImage;
    Tween? slide;
    Tween? tilt;
    Tween? growth;
    int flipCount;
    bool showsBack;
    float shownWidth = 1;

    public CardVisual()
    {
        Size = TableSize;
        CatchesTouches = true;
    }

    public CardType CardType { get; private set; }

    public int Value { get; private set; }

    /// <summary>Face down. It changes when a turn begins, not when it ends.</summary>
    public bool flipped { get; private set; }

    public bool Flipped => flipped;

    /// <summary>The builder gives it; a game with skins may change it at any time.</summary>
    public Sprite? BackImage { get; set; }

    /// <summary>A card that its pool lays a little higher than the rest of the hand.</summary>
    public bool IsOffered { get; set; }

    /// <summary>Gets a gold rim while the pointer could choose it: for cards that are told apart only by their place.</summary>
    public bool GlowsUnderPointer { get; set; }

    /// <summary>The scale at which a face is so wide.</summary>
    public static Vector2 ScaleFor(float width) => new(width / TableSize.X);

    public void Init(int value, CardType type, Sprite back)
    {
        Name = $"{type} {CardValue.Label(value)}";
        Value = value;
        CardType = type;
        BackImage = back;
        SetCardStyle(CardStyle.DETAILED);
    }

    public void SetCardStyle(CardStyle style) => frontImage = FrontImage(style);

    /// <summary>Turns the card over: the side in sight narrows to nothing, then the other widens.</summary>
    public new void Flip(float duration, Action? completeCallback = null)
    {
        flipped = !flipped;
        var thisFlip = ++flipCount;
        ShowFlip(duration > 0 ? 0 : 1);

        // A turn that a newer one has overtaken shows nothing more, but still calls back.
        this.Animate(duration, share =>
        {
            if (thisFlip == flipCount)
                ShowFlip(share);
        }).SetEase(Ease.Linear).OnComplete(completeCallback);
    }

    /// <summary>Moves the card. Like <see cref="Tilt"/> and <see cref="Grow"/>, it replaces the last order of its kind.</summary>
    /// <param name="arrived">Runs when the time is up, also if a newer order has taken the card elsewhere: turns hang on it.</param>
    public void Slide(Vector2 position, float seconds, float delay = 0, Action? arrived = null)
    {
        Replace(ref slide, this.MoveTo(position, seconds).SetDelay(delay));
        if (arrived != null)
            this.Animate(delay + seconds, static _ => { }).OnComplete(arrived);
    }

    public void Tilt(float degrees, float seconds) => Replace(ref tilt, this.RotateTo(degrees, seconds));

    public void Grow(Vector2 scale, float seconds, float delay = 0, Ease ease = Ease.OutQuad) =>
        Replace(ref growth, this.ScaleTo(scale, seconds).SetDelay(delay).SetEase(ease));

    /// <summary>A template with faces of its own overrides this.</summary>
    protected virtual Sprite FrontImage(CardStyle style)
    {
        if (Value == CardValue.Joker)
            return CardArt.Joker(red: CardType is not (CardType.CLUB or CardType.SPADE));
        if (CardType == CardType.NONE)
            return CardArt.Blank;
        return style == CardStyle.SIMPLE ? CardArt.SimpleFace((Suit)CardType, Value) : CardArt.Face((Suit)CardType, Value);
    }

    /// <summary>For a mark that turns and rises with the card, whose middle is the painter's origin.</summary>
    protected virtual void DrawOnFront(Painter painter, Rect card) { }

    protected override void Draw(Painter painter)
    {
        if ((showsBack ? BackImage : frontImage) is not { } image)
            return;

        var card = Rect.Around(Vector2.Zero, Size);
        painter.Translate(Size.X / 2, Size.Y / 2 - hoverRise);
        painter.Scale(shownWidth, 1);
        if (Scale.X > SmallestShadedScale)
            painter.Draw(CardArt.Shadow, card);
        if (GlowsUnderPointer && hoverRise > 0)
            DrawGlow(painter, card);
        painter.Draw(image, card);
        if (!showsBack)
            DrawOnFront(painter, card);
        if (veilOpacity <= 0)
            return;

        painter.Fade(veilOpacity);
        painter.Draw(CardArt.Veil, card);
    }

    static void Replace(ref Tween? running, Tween next)
    {
        running?.Kill();
        running = next;
    }

    void DrawGlow(Painter painter, Rect card)
    {
        using var faded = painter.Save();
        painter.Fade(hoverRise / HoverHeight);
        painter.Draw(CardArt.Glow, card);
    }

    void ShowFlip(float share)
    {
        var isNarrowing = share < .5f;
        showsBack = isNarrowing ? !flipped : flipped;
        shownWidth = isNarrowing ? 1 - m_FlipPhase0Ease.At(2 * share) : m_FlipPhase1Ease.At(2 * share - 1);
    }
}

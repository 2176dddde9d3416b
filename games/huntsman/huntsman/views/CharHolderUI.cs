/*
 * Draws one body's card and plays its answers to taps and unlocking. Its state is a copy for
 * display: the owner sets it through InitializeCharacterUI, Select and ProgressUnlock, and nothing
 * here changes ShopData. Draw works from back to front: card, outline, coloured figure, title,
 * badge.
 */
using Tavo.Kit;

namespace Huntsman2D;

/// <summary>One body's card. A locked one is slate, and its figure fills with colour from the feet up.</summary>
sealed class CharHolderUI : Pressable
{
    /// <summary>
    /// FigureHeight is in the picture's own units and is scaled along with it, to 180.6 on the
    /// card.
    /// </summary>
    const float FigureScale = .84f, FigureHeight = 215, TapSeconds = .25f;

    public readonly int index;
    public bool isUnlocked;

    readonly ShopData.BodyReferences body;
    readonly Sprite characterImage, bgImage;
    Tween? tapTween;
    float fill;

    public CharHolderUI(int index)
    {
        (this.index, body) = (index, ShopData.bodyReferences[index]);
        (characterImage, bgImage) = (Art.OfBody(index), Art.OfBody(index, "-outline"));
        (Name, Size, Silent, PressScale) = (body.Title, new(172, 264), true, .97f);
    }

    public bool IsSelected { get; private set; }

    /// <param name="fillAmount">The share of its price that has been collected.</param>
    public void InitializeCharacterUI(float fillAmount, bool isSelected, bool _isUnlocked) =>
        (fill, IsSelected, isUnlocked) = (fillAmount, isSelected, _isUnlocked);

    public void Select() => IsSelected = true;

    public void UnSelect() => IsSelected = false;

    /// <summary>Fills the figure further; once it is full, the card opens.</summary>
    public void ProgressUnlock(float value)
    {
        fill = value;
        // Once the card is open, further calls only store the value, so the burst of petals comes
        // once.
        if (value < 1 || isUnlocked)
            return;
        isUnlocked = true;
        // The card swells beyond its bounds, so it has to lie above its neighbours.
        BringToFront();
        this.PunchScale(.3f, TapSeconds);
        Petals.Burst(this, default, 18, scale: 1.3f);
    }

    /// <summary>An open card swells, a locked one shakes.</summary>
    public void AnswerTap()
    {
        // Quick taps would otherwise stack their tweens.
        tapTween?.Kill();
        tapTween = isUnlocked ? this.PunchScale(.1f, TapSeconds) : this.PunchRotation(10, TapSeconds);
    }

    protected override void Draw(Painter painter)
    {
        var ramp = isUnlocked ? body.Card : Ramp.Slate;
        // The static lambda can capture nothing, so all that the look depends on is passed in the
        // tuple. The bleed of 12 leaves room for the golden frame, which reaches 11 beyond the
        // card.
        painter.Kept(Area, (Ramp: ramp, IsSelected), bleed: 12, static (painter, box, look) =>
            PaintCard(painter, box, look.Ramp, look.IsSelected));
        if (HoverShare > 0)
            painter.Fill(Area, 26, Colour.White.WithAlpha(.1f * HoverShare));

        var size = characterImage.Size * FigureScale;
        var figure = new Rect((Size.X - size.X) / 2 + 5, Size.Y - 57 - size.Y, size.X, size.Y);
        // The outline lies beneath, so the part not yet filled still shows the figure's shape.
        if (!isUnlocked)
            painter.Draw(bgImage, figure);
        // Confines the clip to the figure; without it the title and badge would be cut as well.
        using (painter.Save())
        {
            // The clip's top edge rises from the feet: a fill of .5 uncovers the lowest 90.3
            // units.
            if (!isUnlocked)
                painter.Clip(figure with { Y = figure.Bottom - FigureHeight * FigureScale * fill });
            painter.Draw(characterImage, figure);
        }

        painter.Text(body.Title, Size.X / 2, Size.Y - 33, TextStyle.Outlined(26, ramp));
        // A locked card gets the lock and an open one the tick only while selected, so an open
        // card that is not worn has no badge.
        if (IsSelected || !isUnlocked)
            painter.Kept(Rect.Around(new(Size.X - 18, 16), new(50)), isUnlocked, bleed: 1, PaintBadge);
    }

    static void PaintCard(Painter painter, Rect box, Ramp ramp, bool isSelected)
    {
        if (isSelected)
        {
            // Each radius is the card's 26 plus the growth, 37 and 34, which keeps the corners
            // parallel. The slab painted afterwards covers all but the rim.
            painter.Fill(box.Grown(11), 37, Ramp.Gold.Deep);
            painter.Fill(box.Grown(8), 34, Brush.Vertical(Ramp.Gold.Glow, Ramp.Gold.Light, Ramp.Gold.Base));
        }
        painter.Slab(box, ramp, radius: 26, lip: 10);
        painter.Fill(Shape.Flower(box.Centre.X, box.Height * .42f, box.Width * .44f, 12, .1f), ramp.Glow.WithAlpha(.4f));
        painter.Highlight(17, 15);
        painter.Ellipse(box.Centre.X + 4, box.Height - 60, 48, 9, ramp.Deep.WithAlpha(.3f));
    }

    static void PaintBadge(Painter painter, Rect box, bool isTick)
    {
        var ramp = isTick ? Ramp.Green : Ramp.Ink;
        painter.Circle(box.Centre, 25, Colour.White);
        painter.Circle(box.Centre, 21.5f, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Sign(isTick ? Signs.Tick : Signs.Lock, box.Centre, 27, ramp.Deep);
    }
}

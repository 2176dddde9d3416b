/*
 * Builds a panel that slides in from the top with a picture, a title and a line of text over a
 * turning flower. The constructor lays it out with empty texts, so Describe must fill them before
 * it is shown.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Introduces a kind of bubble. It has no button, and leaves by itself.</summary>
sealed class Announcement : Panel
{
    const float TurnSeconds = 40;

    readonly BubbleView NewSpecialBubbleImage = new() { Size = new(220), Place = Place.Top.Down(292) };
    readonly Label title = new("", TextStyle.OnCream(36, FontWeight.ExtraBold)) { Place = Place.Top.Down(500) };
    readonly Label NewSpecialBubbleText = new("", TextStyle.SecondOnCream(23)) { Box = new(56, 528, 488, 72), Wrap = true };

    public Announcement() : base(PanelClip.SlideFromTop)
    {
        (OpenSeconds, CloseSeconds) = (.3f, .2f);
        // Listed first among the children, to lie behind the bubble. Linear easing and a full turn
        // per loop keep the endless rotation free of jerks.
        var flower = new FlowerStand(Ramp.Blue, radius: 150) { Place = Place.Top.Down(296) };
        flower.RotateBy(-360, TurnSeconds).SetEase(Ease.Linear).SetLoops(Tween.Forever);
        Body.Add(new Stall("New bubble!", Ramp.Blue)
        {
            Box = new(60, 300, 600, 640),
            Children =
            [
                flower,
                NewSpecialBubbleImage,
                new Picture(Pieces.Sparkle) { Size = new(40), Place = Place.At(402, 206) },
                new Picture(Pieces.Sparkle) { Size = new(26), Place = Place.At(196, 376) },
                title,
                NewSpecialBubbleText,
            ],
        });
    }

    /// <summary>
    /// The number is a position in SpecialKind.All, counted from zero. The entry's fourth value
    /// isn't needed here.
    /// </summary>
    public void Describe(int specialBubbleNumber) =>
        (NewSpecialBubbleImage.Look, title.Text, NewSpecialBubbleText.Text, _) = SpecialKind.All[specialBubbleNumber];
}

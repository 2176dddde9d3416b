/*
 * A round button whose arrows are a separate picture over the dish, so they can turn and fade
 * while the dish stays still. RotateSwapButton starts the motion, and Rest ends it.
 */
namespace BubbleShooter;

/// <summary>The dish of the next shot, with two arrows that circle it.</summary>
sealed class SwapButton : Pressable
{
    readonly Picture SwapButtonImage = new(BubbleArt.SwapArrows);

    public SwapButton() : base("Swap")
    {
        (Size, Silent, PressScale) = (new(86), true, .92f);
        Add(SwapButtonImage);
    }

    protected override float FocusRadius => Size.X / 2;

    public void RotateSwapButton()
    {
        SwapButtonImage.RotateBy(-180, 3).SetEase(Ease.Linear).SetLoops(Tween.Forever);
        SwapButtonImage.FadeTo(0, 2).Sway(Ease.InQuad);
    }

    public void Rest()
    {
        // The spin loops for ever, so it must be stopped before the rotation and opacity are put
        // back.
        SwapButtonImage.KillTweens();
        SwapButtonImage.Rotation = 0;
        SwapButtonImage.FadeTo(1, .1f);
    }

    protected override void Draw(Painter painter) => ShotCounter.DrawDish(painter, Area, Ramp.Blue);
}

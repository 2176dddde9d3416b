/*
 * Shows red words that shrink from double size while fading in, pause and fade out, 1.1 s in all;
 * Show may be called again at any time.
 */
namespace BubbleShooter;

/// <summary>Words that fall onto the screen and are gone.</summary>
sealed class FallingWords : Lettering
{
    const float FromScale = 2;

    public FallingWords(string text) : base(text, Ramp.Red, 64)
    {
        (Place, Active) = (Place.At(360, 900), false);
        Warm(FromScale);
        Warm();
    }

    public void Show()
    {
        // Otherwise an earlier run could hide the new words when it completes.
        this.KillTweens();
        (Scale, Opacity, Active) = (new(FromScale), 0, true);
        this.Sequence()
            .Append(this.ScaleTo(1, .5f))
            .Join(this.FadeTo(1, .3f))
            .AppendPause(.4f)
            .Append(this.FadeTo(0, .2f))
            .OnComplete(() => Active = false);
    }
}

namespace Tavo.Platform;

public enum Ease
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InSine, OutSine, InOutSine,
    InExpo, OutExpo, InOutExpo,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
    InElastic, OutElastic, InOutElastic,
    InFlash, OutFlash, InOutFlash,
    Flash,
}

public static class Easing
{
    const float Overshoot = 1.5f;

    /// <summary>
    /// How far along the way a tween is at <paramref name="share"/> of its time. <paramref name="strength"/> is the overshoot
    /// of the back eases, and for the flash eases the number of runs there and back again.
    /// </summary>
    public static float At(this Ease ease, float share, float? strength = null)
    {
        if (ease >= Ease.InFlash)
        {
            float runs = share * (strength ?? 1) % 2;
            var eachRun = ease == Ease.Flash ? Ease.Linear : Ease.InQuad + (ease - Ease.InFlash);
            return eachRun.At(runs > 1 ? 2 - runs : runs);
        }
        if (ease == Ease.Linear || share is <= 0 or >= 1)
            return share;

        // Each family stands in the enumeration as in, out, in-out; the last two are the first one mirrored.
        int form = (ease - Ease.InQuad) % 3;
        var family = ease - form;
        float overshoot = strength ?? Overshoot;
        return form switch
        {
            0 => In(family, share, overshoot),
            1 => 1 - In(family, 1 - share, overshoot),
            _ => share < .5f ? In(family, 2 * share, overshoot) / 2 : 1 - In(family, 2 - 2 * share, overshoot) / 2,
        };
    }

    static float In(Ease family, float share, float overshoot) => family switch
    {
        Ease.InQuad => share * share,
        Ease.InCubic => share * share * share,
        Ease.InSine => 1 - MathF.Cos(share * MathF.PI / 2),
        Ease.InExpo => MathF.Pow(2, 10 * share - 10),
        Ease.InBack => share * share * ((overshoot + 1) * share - overshoot),
        Ease.InBounce => 1 - Bounce(1 - share),
        _ => -MathF.Pow(2, 10 * share - 10) * MathF.Sin((10 * share - 10.75f) * MathF.Tau / 3),
    };

    /// <summary>A fall and three ever lower hops, each a parabola round its own summit.</summary>
    static float Bounce(float share)
    {
        float time = share * 2.75f;
        var (summit, height) = time switch { < 1 => (0f, 1f), < 2 => (1.5f, .25f), < 2.5f => (2.25f, .0625f), _ => (2.625f, .015625f) };
        return 1 - height + (time - summit) * (time - summit);
    }
}

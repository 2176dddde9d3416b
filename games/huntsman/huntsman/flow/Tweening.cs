namespace Huntsman2D;

static class Tweening
{
    /// <summary>Stops an animation where it is, or at its end; one that is absent or over is left alone.</summary>
    public static void KillTween(Tween? _tween, bool autoComplete = false)
    {
        if (autoComplete)
            _tween?.Complete();
        _tween?.Kill();
    }
}

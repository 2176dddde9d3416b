using SkiaSharp;

namespace Tavo.Platform;

/// <summary>
/// Spares a still screen its frames. Once two frames in a row were alike, the next ones are only gone through,
/// without a pixel, until the painter's fingerprint differs. Nodes need not report their changes.
/// </summary>
sealed class StillWatch
{
    // Going through a whole screen is most of what a resting program costs, so after two still seconds it is done less often.
    const int FramesUntilDozing = 120;
    const int FramesBetweenGlances = 4;

    Painter? blind;
    Vector2 blindPixels;
    ulong? shown;
    bool resting;
    long stillFrames;

    public bool HasSeenAFrame => shown != null;

    public bool DrawIfChanged(Painter painter, Vector2 pixels)
    {
        bool dozes = ++stillFrames > FramesUntilDozing && stillFrames % FramesBetweenGlances != 0;
        if (resting && (dozes || Draw(BlindPainter(pixels), pixels) == shown))
            return false;

        Stir();
        ulong drawn = Draw(painter, pixels);
        resting = drawn == shown;
        shown = drawn;
        return true;
    }

    /// <summary>The player has done something, and its answer must not wait for a glance.</summary>
    public void Stir() => stillFrames = 0;

    /// <summary>The next frame is drawn whatever it shows.</summary>
    public void Forget() => resting = false;

    static ulong Draw(Painter painter, Vector2 pixels)
    {
        SceneRenderer.Draw(painter, pixels);
        return painter.Fingerprint;
    }

    Painter BlindPainter(Vector2 pixels)
    {
        if (blind == null || blindPixels != pixels)
            (blind, blindPixels) = (new Painter(new SKNoDrawCanvas((int)pixels.X, (int)pixels.Y), SpriteMode.Moving), pixels);
        return blind;
    }
}

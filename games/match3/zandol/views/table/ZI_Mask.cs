/*
 * Fades a veil over the table in and out. Show activates the picture before its fade, and Hide
 * deactivates it once the fade is over.
 */
namespace ZandolMatch3;

/// <summary>Dims the table behind a scored line.</summary>
public sealed class ZI_Mask : SingletonNode<ZI_Mask>
{
    const float Darkness = .8f, FadeSeconds = .5f;

    /// <summary>
    /// Fully dark in itself, so its opacity alone sets the dimming.
    /// </summary>
    readonly Veil m_Image = new() { Darkness = 1, Opacity = 0, Active = false };

    public ZI_Mask()
    {
        FillsParent = LetsTouchesThrough = true;
        Add(m_Image);
    }

    public static ZI_Mask? instance => Instance;

    public void Show(bool noAnimation)
    {
        m_Image.Active = true;
        Fade(Darkness, noAnimation);
    }

    public void Hide(bool noAnimation) => Fade(0, noAnimation).OnComplete(() => m_Image.Active = false);

    Tween Fade(float opacity, bool atOnce)
    {
        // Ends a running fade first, so that two do not pull at the same opacity.
        m_Image.KillTweens();
        return m_Image.FadeTo(opacity, atOnce ? 0 : FadeSeconds);
    }
}

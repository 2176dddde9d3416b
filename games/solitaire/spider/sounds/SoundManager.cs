/*
 * Gives the spider game its two sounds for a completed run, leaving and landing.
 */
using VELTO_KIT.Patience;

namespace Spider;

public sealed class SoundManager : PatienceSounds
{
    public static SoundManager? instance => GameManager.instance?.soundManager;

    public void PlayRunLeaving() => Play(Tavo.Kit.Sounds.Trick);

    public void PlayRunLanded() => Play(Tavo.Kit.Sounds.Homecoming);
}

/*
 * Adds klondike's landing notes to the sounds of PatienceSounds, and is reached through the
 * running game.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class SoundManager : PatienceSounds
{
    /// <summary>
    /// Whole division makes pairs: the ace gives note 0, 2 and 3 give note 1, and the king gives 6.
    /// </summary>
    const int RanksPerNote = 2;

    public static SoundManager? instance => CSGameManager.instance?.soundManager;

    /// <summary>The notes climb as a foundation grows.</summary>
    public void PlayLanding(PatienceCard card) => Play(Tavo.Kit.Sounds.Pop(card.Rank / RanksPerNote));
}

using SixteenBeads.tenzo_16AI;
using static SixteenBeads.GameData;

namespace SixteenBeads;

// A capture by either side: the flight, the sound and the score.
public sealed partial class PlayGame
{
    static bool IsTopMoving => currentPlayer == PlayerType.Enemy;

    static BeadScript BeadOn(int point) => LivingBeads.First(bead => bead.beadIndex == point);

    void CutBeadActivity(int beadIndex, bool isAICut)
    {
        var victim = BeadOn(beadIndex);
        victim.FlyOff(IsTopMoving ? m_Top : m_Bottom);
        Petals.Burst(this, positions[beadIndex], count: 6 + 2 * countKill, victim.type == PlayerType.Enemy ? Ramp.Navy : Ramp.Red);

        if (countKill == 1)
            OnSingleKill();
        else if (countKill == 2)
            OnDoubleKill();
        else
            OnTripleKill();
        SetSelectedBeadIndicator(show: true);

        // The computer has passed the turn before its captures are shown; a person has not.
        bool byTop = Database.isTopPlayerTurn != isAICut;
        int score = byTop ? ++scoreTop : ++scoreBottom;
        (byTop ? Player1Profile : Player2Profile).SetScore($"{score}");
        if (score == Data.BeadsPerSide)
            Manager.GameOver(isTopPlayerWin: byTop);
    }

    // The sounds are named for the side that loses the bead.
    static void OnSingleKill() => Play(IsTopMoving ? SoundType.PlayerKill : SoundType.EnemyKill);

    static void OnDoubleKill() => Play(IsTopMoving ? SoundType.PlayerDoubleKill : SoundType.EnemyDoubleKill);

    static void OnTripleKill() => Play(SoundType.MultiKill);

    static void Play(SoundType sound) => sixtnbds_AudioManager.instance?.PlaySound(sound);

    /// <summary>The marker waits for the bead to land, so it is seen only where the turn goes on.</summary>
    void SetSelectedBeadIndicator(bool show)
    {
        CancelCalls(SetSingleBeadIndicator);
        ResetIndicators(isBeadIndicator: true);
        if (show)
            After(MoveTime, SetSingleBeadIndicator);
    }

    void SetSingleBeadIndicator()
    {
        m_BeadIndicator.Position = positions[selectedBeadIndicatorIndex];
        m_BeadIndicator.PopIn();
    }
}

using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class UIManager(ScoreLine line, KlondikeRules rules) : PatienceHud(line, startScore: 0)
{
    const int PointsPerCardAtHome = 10;
    const float HintSeconds = 10;

    public static UIManager? instance => CSGameManager.instance?.uiManager;

    public void CreatePlayer() => Init();

    public void ResetClock() => Init();

    public float GetTime() => GetCurrentPlayTime();

    public override int GetScoreValue() => Math.Max(0, ScoreWith(rules.GetAllUpperSlotChildCount()));

    public int ScoreWith(int cardsAtHome) => scoreValue + PointsPerCardAtHome * cardsAtHome;

    /// <summary>The cards at home pay for it too, so that it costs nothing only where the player sees 0.</summary>
    public override void DecScore() =>
        scoreValue = Math.Max(scoreValue - 1, -PointsPerCardAtHome * rules.GetAllUpperSlotChildCount());

    public void IncMoveOnly() => moveValue++;

    public void Inc5Score() => scoreValue += 5;

    public void Dec5Score() => scoreValue -= 5;

    public void IncUndoMove() => IncMoveOnly();

    public void IncScore() => scoreValue++;

    public void Inc10Score() => scoreValue += 10;

    public void Dec10Score() => scoreValue -= 10;

    public void DoTimePenalty()
    {
        skipTime -= HintSeconds;
        Line.ShowTimePenalty();
    }
}

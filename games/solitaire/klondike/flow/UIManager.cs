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

    public override int GetScoreValue() => ScoreWith(rules.GetAllUpperSlotChildCount());

    public int ScoreWith(int cardsAtHome) => scoreValue + PointsPerCardAtHome * cardsAtHome;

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

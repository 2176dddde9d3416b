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

    public override int GetScoreValue() => Math.Max(0, Balance);

    /// <summary>The score, or what is missing to 0 when cards that paid for an undo have left home since.</summary>
    public int Balance => ScoreWith(rules.GetAllUpperSlotChildCount());

    public int ScoreWith(int cardsAtHome) => scoreValue + PointsPerCardAtHome * cardsAtHome;

    /// <summary>It costs a point, as long as there is one.</summary>
    /// <param name="earlier">The balance after the last move that still stands. What was missing then is missing again.</param>
    public void PayForUndo(int earlier) => scoreValue += Math.Max(-1, Math.Min(0, earlier) - Balance);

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

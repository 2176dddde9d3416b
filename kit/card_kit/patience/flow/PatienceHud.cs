/*
 * Counts score and moves, and measures play time as the distance of the game clock from a stored
 * start. StopClock freezes that time until the next start, and UpdateClock, called in each frame,
 * writes all three on the line. Init must come before a new game, as it resets them.
 */
namespace VELTO_KIT.Patience;

/// <summary>Score, moves and the play clock, and their line on the screen.</summary>
public class PatienceHud(ScoreLine line, int startScore)
{
    public const int PointsPerRun = 101;

    public int moveValue;
    public int scoreValue;

    /// <summary>The game time at which the clock shows zero.</summary>
    protected float skipTime;

    float stoppedAt;

    public bool keepClocking { get; private set; }

    protected ScoreLine Line => line;

    /// <summary>"01:02:05".</summary>
    public static string GetTimeString(float rowTime, float _skipTime = 0)
    {
        // The cast drops the fraction: 3725.9 becomes 3725, which gives 1 hour, 2 minutes and 5
        // seconds.
        var seconds = (int)(rowTime - _skipTime);
        return $"{NumberWrapper(seconds / 3600)}:{NumberWrapper(seconds / 60 % 60)}:{NumberWrapper(seconds % 60)}";
    }

    public static string NumberWrapper(int _number) => _number < 0 ? $"{_number}" : $"{_number:00}";

    public void Init()
    {
        (keepClocking, moveValue, scoreValue, skipTime, stoppedAt) = (false, 0, startScore, 0, 0);
        UpdateClock();
    }

    public void StartClock()
    {
        // A call while the clock runs changes nothing, so the first start counts.
        if (!keepClocking)
            (keepClocking, skipTime) = (true, Clock.Time);
    }

    /// <summary>
    /// The right side is evaluated first, so the time is read while the clock still counts. A
    /// second stop keeps the stored time.
    /// </summary>
    public void StopClock() => (stoppedAt, keepClocking) = (GetCurrentPlayTime(), false);

    public float GetCurrentPlayTime() => keepClocking ? Clock.Time - skipTime : stoppedAt;

    /// <summary>The score that the player sees.</summary>
    public virtual int GetScoreValue() => scoreValue;

    /// <summary>A move that costs a point.</summary>
    public void IncMove()
    {
        moveValue++;
        DecScore();
    }

    public void DecScore() => scoreValue = Math.Max(0, scoreValue - 1);

    public void Inc101Score() => scoreValue += PointsPerRun;

    public void Dec101Score() => scoreValue -= PointsPerRun;

    public void UpdateClock() => line.Show(GetScoreValue(), (int)GetCurrentPlayTime(), moveValue);
}

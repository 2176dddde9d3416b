/*
 * Helps the flow with a delayed call, the order of the score table and the formatting of numbers
 * and times.
 */
namespace ZandolMatch3;

public static partial class ZI_Utility
{
    /// <summary>The higher score first.</summary>
    public static int SortByScore(ZI_Player _p1, ZI_Player _p2) => _p2.Score.CompareTo(_p1.Score);

    /// <summary>
    /// An iterator: nothing runs, not even the wait, until a routine steps through it. A null
    /// callback leaves just the wait.
    /// </summary>
    public static IEnumerable<Wait> DelayCall(Action? _callback, float _delay)
    {
        yield return Wait.Seconds(_delay);
        _callback?.Invoke();
    }

    public static string NumberWrapper(int _number) => _number is >= 0 and <= 9 ? $"0{_number}" : $"{_number}";

    public static string GetTimeString(float rowTime, float _skipTime, bool _hrs, bool _mns, bool _snds)
    {
        // The cast drops fractions. With all three flags set, 3725 seconds give "01 HRS 02 MNS 05
        // SCNDS".
        int seconds = (int)(rowTime - _skipTime);
        return !_hrs ? "" : $"{NumberWrapper(seconds / 3600)} HRS "
            + (_mns ? $"{NumberWrapper(seconds / 60 % 60)} MNS " : "")
            + (_snds ? $"{NumberWrapper(seconds % 60)} SCNDS" : "");
    }
}

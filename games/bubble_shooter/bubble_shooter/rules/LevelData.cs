namespace BubbleShooter;

/// <summary>One level, made by hand or by the generator. The lists of cells run row by row, eleven to a row.</summary>
sealed class LevelData
{
    /// <summary>0 for none; a second colour is the first decimal: 3.4 is blue and yellow.</summary>
    public List<float> colors = [];

    public List<int> types = [];
    public List<int> counterBubbleCount = [];
    public int totalBubblesToShoot;

    /// <summary>The score that fills the bar.</summary>
    public int maxPointsForLevelCompletion;

    public List<int> scoreToStarValues = [];

    public static float Encode(BubbleColor first, BubbleColor second = BubbleColor.NONE) => (int)first + (int)second / 10f;

    // The added tenth absorbs the error of a float such as 2.5999.
    public static (BubbleColor First, BubbleColor Second) Decode(float value) =>
        ((BubbleColor)(int)value, (BubbleColor)(int)((value - (int)value) * 10 + .1f));

    /// <summary>The arrays are indexed by column, then row.</summary>
    public void SetData(float[,] _colors, int[,] _types, int[,] _count, int _totalBubbles, int _maxPoints, List<int> _scoreToStarVals)
    {
        (colors, types, counterBubbleCount) = (RowByRow(_colors), RowByRow(_types), RowByRow(_count));
        (totalBubblesToShoot, maxPointsForLevelCompletion, scoreToStarValues) = (_totalBubbles, _maxPoints, [.. _scoreToStarVals]);
    }

    static List<T> RowByRow<T>(T[,] cells) =>
    [
        .. from row in Enumerable.Range(0, cells.GetLength(1))
           from column in Enumerable.Range(0, cells.GetLength(0))
           select cells[column, row],
    ];
}

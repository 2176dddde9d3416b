/*
 * Converts between row and column and the flat index, and supplies the whole-number percentages
 * and the shuffle that the generator uses. The index steps check no bounds, so callers must test
 * the result against their grid.
 */
namespace BubbleShooter;

/// <summary>Steps between flat cell indexes. One that passes a row's end goes on in the next or the previous row.</summary>
static class MathG
{
    const int Columns = BubbleField.numberofColoumn;

    public static int Index(int row, int col) => row * Columns + col;

    public static (int Row, int Column) RowCol(int index) => Math.DivRem(index, Columns);

    public static bool IsEvenRow(int index) => index / Columns % 2 == 0;

    public static int TBIndex(bool isTop, int index, int range) => index + (isTop ? -range : range) * Columns;

    /// <summary>A diagonal neighbour.</summary>
    public static int ArrowIndex(bool isRight, bool isTop, int index) =>
        TBIndex(isTop, index, 1) + (isRight ? 1 : 0) - (IsEvenRow(index) ? 1 : 0);

    /// <summary>
    /// Rounds towards zero: 33 percent of 50 is 1650 / 100 = 16.
    /// </summary>
    public static int Percentage(int num, int percentage) => num * percentage / 100;

    public static int Percentage(int num, float percentage) => (int)(num * percentage / 100);

    /// <summary>
    /// An empty total gives 0 instead of a division by zero.
    /// </summary>
    public static int HowMuchPercentage(int total, int num) => total < 1 ? 0 : num * 100 / total;

    public static void Shuffle<T>(IList<T> list, Random random)
    {
        // Swaps a random cell of the unsettled front into its last place, then shortens that front
        // by one.
        for (int left = list.Count; left > 1; left--)
        {
            int picked = random.Next(left);
            (list[picked], list[left - 1]) = (list[left - 1], list[picked]);
        }
    }
}

/*
 * Draws a chosen figure into the caller's array of cell colours, in place. Draw clears the cell
 * list, has the figure's painter collect indexes, then colours those that lie inside. Most
 * painters chain calls of Walk, which steps from cell to cell using the neighbour helpers and
 * returns where it stopped, so that a further stroke can start from there. Because the list is
 * reused, it describes a figure only until the next Draw.
 */
namespace BubbleShooter;

/// <summary>
/// The level generator draws from 1 up to TRI_ANGLE, so NONE must stay 0 and TRI_ANGLE last.
/// </summary>
enum Shape
{
    NONE, LINE_LR, LINE_TB, LINE_LTC_RBC, LINE_RTC_LBC, LINE_L, LINE_A, LINE_V, CIRCLE, DRAW_Z, STONE_Z_TB, STONE_Z_LR,
    SMALL_DIAMOND, BIG_DIAMOND, TRI_ANGLE,
}

/// <summary>Paints figures of one colour into a level's cells, by walks that end at the edge of the bubble area.</summary>
sealed class DrawShape(float[] grid, int maxIndex)
{
    /// <summary>The cells of the figure drawn last. A circle also lists those that lie outside.</summary>
    public List<int> shapeCellList { get; } = [];

    public static DrawShape CreateInstance(float[] grid, int maxIndex) => new(grid, maxIndex);

    /// <summary>Whether the figure took a cell; nothing at all counts as drawn.</summary>
    public bool Draw(Shape shape, int start, int length, float bubble)
    {
        Reset();
        PainterOf(shape)?.Invoke(start, length);
        // Needed for the circle, whose cells are listed without a bounds check.
        var painted = shapeCellList.FindAll(IsInside);
        painted.ForEach(index => grid[index] = bubble);
        return painted.Count > 0 || shape == Shape.NONE;
    }

    static int Right(int index) => index + 1;

    static int Down(int index) => MathG.TBIndex(isTop: false, index, 1);

    static int DownLeft(int index) => MathG.ArrowIndex(isRight: false, isTop: false, index);

    static int DownRight(int index) => MathG.ArrowIndex(isRight: true, isTop: false, index);

    static int UpLeft(int index) => MathG.ArrowIndex(isRight: false, isTop: true, index);

    static int UpRight(int index) => MathG.ArrowIndex(isRight: true, isTop: true, index);

    /// <summary>
    /// maxIndex itself is outside, and it must not exceed the array's length, or painting would
    /// throw.
    /// </summary>
    bool IsInside(int index) => index >= 0 && index < maxIndex;

    void Reset() => shapeCellList.Clear();

    Action<int, int>? PainterOf(Shape shape) => shape switch
    {
        Shape.LINE_LR => LineLR,
        Shape.LINE_TB => LineTB,
        Shape.LINE_LTC_RBC => Line_LTC_RBC,
        Shape.LINE_RTC_LBC => Line_RTC_LBC,
        Shape.LINE_L => Line_L,
        Shape.LINE_A => Line_A,
        Shape.LINE_V => Line_V,
        Shape.CIRCLE => Line_Circle,
        Shape.DRAW_Z => Line_Z,
        Shape.STONE_Z_TB => StoneLineZTB,
        Shape.STONE_Z_LR => StoneLineZLR,
        Shape.SMALL_DIAMOND => SmallDiamond_Draw,
        Shape.BIG_DIAMOND => BigDiamond_Draw,
        Shape.TRI_ANGLE => TriAngle_Draw,
        _ => null,
    };

    void LineLR(int start, int length) => Walk(start, length, Right);

    void LineTB(int start, int length) => Walk(start, length, Down);

    void Line_LTC_RBC(int start, int length) => Walk(start, length, DownRight);

    void Line_RTC_LBC(int start, int length) => Walk(start, length, DownLeft);

    void Line_L(int start, int length) => Walk(start, length, Down, Right);

    void Line_A(int start, int length)
    {
        // Both strokes begin at start, which Walk lists only once.
        Walk(start, length, DownLeft);
        Walk(start, length, DownRight);
    }

    void Line_V(int start, int length)
    {
        Walk(start, length, UpLeft);
        Walk(start, length, UpRight);
    }

    void Line_Circle(int start, int _) => shapeCellList.AddRange(
        new[] { start, start - 1, start + 1, UpRight(start), DownRight(start), UpLeft(start), DownLeft(start) }.Distinct());

    /// <summary>
    /// For start 0 and length 3 an uncut walk returns 3, so the lower bar is placed from cell 1,
    /// the last but one of the upper bar: one to the right of its lower left neighbour.
    /// </summary>
    void Line_Z(int start, int length) => Bar(DownLeft(Walk(start, length, Right) - 2) + 1, length);

    void StoneLineZTB(int start, int _)
    {
        // Two slanting pairs make the figure; the second begins to the lower right of the first
        // pair's last cell. The length is ignored.
        Walk(start, 2, DownLeft);
        Walk(DownRight(DownLeft(start)), 2, DownLeft);
    }

    /// <summary>
    /// The walk returns start + 2, and taking 1 away gives the second cell, from which the lower
    /// pair is placed.
    /// </summary>
    void StoneLineZLR(int start, int _) => Bar(DownLeft(Walk(start, 2, Right) - 1) + 1, 2);

    /// <summary>
    /// Sides of one cell give four cells: start, the one to its lower left, the next to the right,
    /// and the one to the lower left of that.
    /// </summary>
    void SmallDiamond_Draw(int start, int _) => Walk(start, 1, DownLeft, Right, DownLeft, Right);

    void BigDiamond_Draw(int start, int length)
    {
        // Lengths under 3 use the fixed small figure.
        if (length < 3)
            SmallDiamond_Draw(start, length);
        else
            Walk(start, length, DownLeft, DownRight, UpRight, UpLeft);
    }

    /// <summary>
    /// Three sides of equal length form an outline, with the inside left as it was.
    /// </summary>
    void TriAngle_Draw(int start, int length) => Walk(start, length, DownLeft, Right, UpLeft);

    /// <summary>Takes <paramref name="length"/> cells along each side in turn, and answers the cell that would come next.</summary>
    int Walk(int index, int length, params ReadOnlySpan<Func<int, int>> sides)
    {
        // A side begins at the cell after the previous side's last, so corners are not counted
        // twice: four sides of 3 give 12 cells. Once a step leaves the area, the remaining sides
        // add nothing and the figure stays open.
        foreach (var step in sides)
        {
            for (int visited = 0; visited < length && IsInside(index); visited++, index = step(index))
            {
                if (!shapeCellList.Contains(index))
                    shapeCellList.Add(index);
            }
        }
        // After a cut-off walk this is the first index outside the area.
        return index;
    }

    /// <summary>A walk to the right that ends at a cell which is taken already.</summary>
    void Bar(int start, int length) =>
        Walk(start, Enumerable.Range(start, Math.Max(0, length)).TakeWhile(index => !shapeCellList.Contains(index)).Count(), Right);
}

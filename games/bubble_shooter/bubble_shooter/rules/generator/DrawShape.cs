namespace BubbleShooter;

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

    /// <summary>Whether the figure took a cell; nothing at all counts as drawn.</summary>
    public bool Draw(Shape shape, int start, int length, float bubble)
    {
        shapeCellList.Clear();
        Trace(shape, start, length);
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

    bool IsInside(int index) => index >= 0 && index < maxIndex;

    void Trace(Shape shape, int start, int length)
    {
        switch (shape)
        {
            case Shape.LINE_LR:
                Walk(start, length, Right);
                break;
            case Shape.LINE_TB:
                Walk(start, length, Down);
                break;
            case Shape.LINE_LTC_RBC:
                Walk(start, length, DownRight);
                break;
            case Shape.LINE_RTC_LBC:
                Walk(start, length, DownLeft);
                break;
            case Shape.LINE_L:
                Walk(start, length, Down, Right);
                break;
            case Shape.LINE_A:
                Walk(start, length, DownLeft);
                Walk(start, length, DownRight);
                break;
            case Shape.LINE_V:
                Walk(start, length, UpLeft);
                Walk(start, length, UpRight);
                break;
            case Shape.CIRCLE:
                int[] ring = [start, start - 1, start + 1, UpRight(start), DownRight(start), UpLeft(start), DownLeft(start)];
                shapeCellList.AddRange(ring.Distinct());
                break;
            case Shape.DRAW_Z:
                Bar(DownLeft(Walk(start, length, Right) - 2) + 1, length);
                break;
            case Shape.STONE_Z_TB:
                Walk(start, 2, DownLeft);
                Walk(DownRight(DownLeft(start)), 2, DownLeft);
                break;
            case Shape.STONE_Z_LR:
                Bar(DownLeft(Walk(start, 2, Right) - 1) + 1, 2);
                break;
            case Shape.BIG_DIAMOND when length >= 3:
                Walk(start, length, DownLeft, DownRight, UpRight, UpLeft);
                break;
            case Shape.SMALL_DIAMOND or Shape.BIG_DIAMOND:
                Walk(start, 1, DownLeft, Right, DownLeft, Right);
                break;
            case Shape.TRI_ANGLE:
                Walk(start, length, DownLeft, Right, UpLeft);
                break;
        }
    }

    /// <summary>Takes <paramref name="length"/> cells along each side in turn, and answers the cell that would come next.</summary>
    int Walk(int index, int length, params ReadOnlySpan<Func<int, int>> sides)
    {
        foreach (var step in sides)
        {
            for (int visited = 0; visited < length && IsInside(index); visited++, index = step(index))
            {
                if (!shapeCellList.Contains(index))
                    shapeCellList.Add(index);
            }
        }
        return index;
    }

    /// <summary>A walk to the right that ends at a cell which is taken already.</summary>
    void Bar(int start, int length) =>
        Walk(start, Enumerable.Range(start, Math.Max(0, length)).TakeWhile(index => !shapeCellList.Contains(index)).Count(), Right);
}

namespace BubbleShooter;

// Pieces for other recipes than the usual one.
sealed partial class GridCreator
{
    /// <summary>Sorts the limits upwards; each takes the kind that stood beside the first equal limit.</summary>
    public static void SortList(List<int> limit, List<BubbleType> special)
    {
        List<BubbleType> sorted = [.. limit.Order().Select(value => special[limit.IndexOf(value)])];
        limit.Sort();
        special.Clear();
        special.AddRange(sorted);
    }

    public void CreateBlockLine(int row)
    {
        for (int column = 0; column <= 8; column++)
            typeGrid[MathG.Index(row, column)] = random.Pick(GridData.unblockType);
    }

    public void CreateZBlock(int row)
    {
        Array.Fill(typeGrid, BubbleType.DIAMOND, MathG.Index(row, 0), 7);
        Array.Fill(typeGrid, BubbleType.DIAMOND, MathG.Index(row + 1, 6), 5);
        typeGrid[MathG.Index(0, 9)] = typeGrid[MathG.Index(1, 10)] = BubbleType.DIAMOND;
    }

    /// <summary>A position in <paramref name="limit"/>, each as likely as its share of the cells.</summary>
    public int SelectRandomType(List<int> limit, int normalBubble, bool isBlackHole, int blackHoleIndex)
    {
        if (limit.Count < 2)
            return 0;

        int left = random.Next(maxIndex);
        return limit.FindIndex(share => (left -= share) <= 0) switch
        {
            < 0 => limit.Count - 1,
            var found when found == blackHoleIndex && isBlackHole && normalBubble != -1 => normalBubble,
            var found => found,
        };
    }
}

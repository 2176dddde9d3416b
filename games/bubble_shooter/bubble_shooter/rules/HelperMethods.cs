namespace BubbleShooter;

/// <summary>The questions and small changes that the cells, the grid and the launcher share.</summary>
static partial class HelperMethods
{
    const int MostFrozen = 2;

    public static BubbleScript GetBubbleObject(BubbleCell cell) => cell.Bubble;

    public static BubbleScript GetBubbleScript(BubbleCell cell) => GetBubbleObject(cell);

    /// <summary>Shots and bubbles share their colours.</summary>
    public static BubbleColor ShootBubbleColorToBubbleColor(BubbleColor color) => color;

    public static IEnumerable<BubbleCell> EmptyBubbleCells(this BubbleField grid, IEnumerable<BubbleCell> indexs) =>
        indexs.Where(cell => cell.Row < grid.numberofRow && !cell.IsOccupied);

    public static BubbleCell? GetActiveSingleColorNormalBubble(IEnumerable<BubbleCell> indexs) =>
        indexs.FirstOrDefault(cell => cell.Bubble is { Active: true, bubbleType: BubbleType.NORMAL });

    /// <summary>The place in or nearest to which a point of the world lies.</summary>
    public static (int Row, int Column) FromPositionToIndex(this BubbleField grid, Vector2 position)
    {
        int row = Math.Clamp((int)MathF.Round((position.Y - grid[0, 0].Position.Y) / BubbleField.YGap), 0, BubbleField.MostRows - 1);
        int column = (int)MathF.Round((position.X - grid[row, 0].Position.X) / BubbleField.XGap);
        return (row, Math.Clamp(column, 0, BubbleField.numberofColoumn - 1));
    }

    public static BubbleCell FromPositionToBubbleCell(this BubbleField grid, Vector2 position)
    {
        var (row, column) = grid.FromPositionToIndex(position);
        return grid[row, column];
    }

    /// <summary>The cells that join the shot's match; those of another colour are noted for a wobble.</summary>
    public static List<BubbleCell> ActiveSameColorBubbleCells(this BubbleField grid, BubbleColor color, IEnumerable<BubbleCell> indexs)
    {
        var state = grid.State;
        bool isBomb = state.shootBubbleType == ShootBubbleType.BOMB;
        List<BubbleCell> taken = [];
        foreach (var cell in indexs)
        {
            var bubble = cell.Bubble;
            if (!bubble.Active || !(bubble.HasColor || (isBomb && bubble.bubbleType == BubbleType.STONE)))
                continue;

            if ((isBomb || bubble.Has(color)) && !state.matchingBubbles.Contains(cell))
                taken.Add(cell);
            if (!bubble.Has(color) && !state.shakeBubbleList.Contains(cell))
                state.shakeBubbleList.Add(cell);
        }
        return taken;
    }

    /// <summary>Ice passes its cold to two plain neighbours of another colour.</summary>
    public static void IceNeighbourBeforeNormal(this BubbleField grid, BubbleCell ice)
    {
        var color = ice.Bubble.bubblleColor2 == BubbleColor.NONE ? ice.Bubble.bubblleColor : ice.Bubble.bubblleColor2;
        var frozen = ice.Neighbours
            .Where(cell => cell.Bubble is { Active: true, bubbleType: BubbleType.NORMAL } && !grid.State.matchingBubbles.Contains(cell))
            .Where(cell => color != BubbleColor.NONE && !cell.Bubble.Has(color))
            .Take(MostFrozen)
            .ToList();
        if (frozen.Count > 0)
            grid.Listener.Reacted(BubbleType.ICE);
        foreach (var cell in frozen)
            cell.Change(static bubble => bubble.MakeItIceBubble());
    }

    /// <summary>Scores the shot, and answers the bubbles that no longer hang from the top row.</summary>
    public static List<BubbleCell> ActivityForHangingBubbles(this BubbleField grid)
    {
        var state = grid.State;
        state.safeBubbleList.Clear();
        state.safeBubbleList.AddRange(state.topBubbles);
        for (int index = 0; index < state.safeBubbleList.Count; index++)
            state.safeBubbleList[index].StoreSafeBubbleList();

        List<BubbleCell> falling = [.. state.activeBubbleList.Except(state.safeBubbleList)];
        state.totalDestroyedBubblesForCurrentShoot += falling.Count;
        grid.Listener.Scored(grid.Score.AddCurrentbubblePopAndDropScore());
        return falling;
    }

    /// <summary>The given cells and all that can be reached from them through cells that pass.</summary>
    public static HashSet<BubbleCell> Spread(IEnumerable<BubbleCell> from, Func<BubbleCell, bool> passes)
    {
        HashSet<BubbleCell> reached = [.. from];
        var open = new Queue<BubbleCell>(reached);
        while (open.TryDequeue(out var cell))
        {
            foreach (var neighbour in cell.Neighbours)
            {
                if (passes(neighbour) && reached.Add(neighbour))
                    open.Enqueue(neighbour);
            }
        }
        return reached;
    }

    public static int GetMaxRowValue(this BubbleField grid) =>
        Math.Max(0, Enumerable.Range(0, BubbleField.MostRows).TakeWhile(row => grid.Row(row).Any(cell => cell.IsOccupied)).Count() - 1);

    /// <summary>Answers how many colours are left; with none the level is won.</summary>
    public static int StoreExistingColors(this BubbleField grid)
    {
        var colors = grid.State.existingColors;
        colors.Clear();
        colors.AddRange(grid.State.activeBubbleList
            .Where(cell => cell.Bubble.HasColor)
            .SelectMany(cell => new[] { cell.Bubble.bubblleColor, cell.Bubble.bubblleColor2 })
            .Where(color => color != BubbleColor.NONE)
            .Distinct());
        return colors.Count;
    }

    public static void SetActiveNewBubble(this BubbleField grid, BubbleColor shootBubble, BubbleCell bubbleBox)
    {
        bubbleBox.Bubble.SetBubbleColor_As_ShootBubble(shootBubble);
        grid.Occupy(bubbleBox);
    }

    public static void DestroyBubbleWithPerticle(this BubbleField grid, BubbleCell item) => grid.Listener.Popped(item, grid.Empty(item));

    public static float RemapScoreToFill(this Database state, float score) =>
        state.maxScore > 0 ? Math.Clamp(Remap(score, 0, state.maxScore, 0, 1), 0, 1) : 0;

    /// <summary>Where the three stars stand on a bar that runs from one x to the other.</summary>
    public static float[] GetStars_RectXPositions(this Database state, float minX, float maxX) =>
        [.. state.stars.Select(score => float.Lerp(minX, maxX, state.RemapScoreToFill(score)))];

    public static float Remap(float value, float from1, float to1, float from2, float to2) => value.Remap(from1, to1, from2, to2);
}

namespace BubbleShooter;

/// <summary>One place of the grid. Odd rows sit half a cell to the right of even ones.</summary>
sealed partial class BubbleCell(BubbleField grid)
{
    int _row, _column;

    public int Row => _row;

    public int Column => _column;

    public BubbleScript Bubble { get; } = new(grid.State);

    public bool IsOccupied => Bubble.Active;

    /// <summary>In world units, wherever the grid has scrolled to.</summary>
    public Vector2 Position => new(
        (_row % 2 == 0 ? BubbleField.StartingXEven : BubbleField.StartingXOdd) + _column * BubbleField.XGap,
        BubbleField.StartingY + _row * BubbleField.YGap + grid.HolderY);

    /// <summary>Left, lower left, right, lower right, upper left, upper right: the order in which the rules look.</summary>
    public IReadOnlyList<BubbleCell> Neighbours => field ??= SetBubbleNeighbourGroup();

    Database State => grid.State;

    IFieldListener Listener => grid.Listener;

    public int GetRow() => _row;

    public void SetRowColumn(int row_, int col_) => (_row, _column) = (row_, col_);

    public IEnumerable<BubbleCell> NeighbourGroupIndexList(bool addSelected) => addSelected ? Neighbours.Prepend(this) : Neighbours;

    /// <summary>What touches a bubble that hangs from the top hangs from it too. Answers how many that adds.</summary>
    public int StoreSafeBubbleList()
    {
        var safe = State.safeBubbleList;
        int before = safe.Count;
        foreach (var cell in NeighbourGroupIndexList(addSelected: true))
        {
            if (cell.IsOccupied && !safe.Contains(cell))
                safe.Add(cell);
        }
        return safe.Count - before;
    }

    /// <summary>The free cell for a shot that touched this one, or with <paramref name="isTop"/> the ceiling.</summary>
    public BubbleCell? NearestEmpty(Vector2 shootBubblePosition, bool isTop) => grid
        .EmptyBubbleCells(isTop ? grid.Row(0) : Neighbours)
        .MinBy(cell => Vector2.DistanceSquared(cell.Position, shootBubblePosition));

    /// <summary>Puts a shot into the grid. None when there is no room for it, or it was placed already.</summary>
    public BubbleCell? SetNearestBubble(BubbleColor shootBubble, Vector2 shootBubblePosition, bool isTop)
    {
        if (!State._allProcessforShootDone || State.countShootBubbleToStopMultiInvoke == State.currentLevelBubbleCounter)
            return null;

        State._allProcessforShootDone = false;
        State.countShootBubbleToStopMultiInvoke = State.currentLevelBubbleCounter;
        if (NearestEmpty(shootBubblePosition, isTop) is not { } chosen)
            return null;

        grid.SetActiveNewBubble(shootBubble, chosen);
        State.shootingBubbleColor = shootBubble;
        return chosen;
    }

    /// <summary>A fire ball passes through. False for a black hole, which puts it out.</summary>
    public bool Burn()
    {
        switch (Bubble.bubbleType)
        {
            case BubbleType.BLACK_HOLE:
                return false;
            case BubbleType.STONE:
                grid.DestroyBubbleWithPerticle(this);
                break;
            case BubbleType.ICE:
                if (!Thaw())
                    grid.DestroyBubbleWithPerticle(this);
                break;
            default:
                Hit(isBlast: true);
                break;
        }
        return true;
    }

    /// <summary>Lets the listener see what a change of kind has done.</summary>
    public void Change(Action<BubbleScript> change)
    {
        var before = Bubble.Look;
        change(Bubble);
        if (Bubble.Look != before)
            Listener.Changed(this, before);
    }

    BubbleCell[] SetBubbleNeighbourGroup()
    {
        int left = _column + _row % 2 - 1;
        (int Row, int Column)[] places =
            [(_row, _column - 1), (_row + 1, left), (_row, _column + 1), (_row + 1, left + 1), (_row - 1, left), (_row - 1, left + 1)];
        return
        [
            .. places.Where(place => place is { Row: >= 0 and < BubbleField.MostRows, Column: >= 0 and < BubbleField.numberofColoumn })
                .Select(place => grid[place.Row, place.Column]),
        ];
    }
}

namespace BubbleShooter;

/// <summary>The grid of one level on paper: its cells, how far it has scrolled, and the steps that end a shot. World units.</summary>
sealed class BubbleField
{
    public const int MostRows = 100, numberofColoumn = 11, NumberOfRowToshow = 10, GiftsPerLevel = 3;
    public const float XGap = .478f, YGap = -.41f, StartingXEven = -2.5f, StartingXOdd = -2.261f, StartingY = 4.64f;
    public const float DifferenceFromTop = 1.17f, ParentStartingY = -11.17f;

    /// <summary>How near the middles of a shot and a bubble come before they touch. Less than they look, so that gaps are fair.</summary>
    public const float TouchDistance = .37f;

    const float TopMarker = 5;
    const int DropForBomb = 8;

    readonly BubbleCell[,] gridBubbles = new BubbleCell[MostRows, numberofColoumn];
    int LastRowValue;

    public BubbleField(Database state, IFieldListener listener)
    {
        (State, Listener, Score) = (state, listener, new(state));
        GenerateGrid();
    }

    public Database State { get; }

    public IFieldListener Listener { get; }

    public BubbleShooterScoreManager Score { get; }

    /// <summary>The rows that the level's record lists; no shot lands below them.</summary>
    public int numberofRow { get; private set; } = MostRows;

    /// <summary>How far the whole grid is lifted.</summary>
    public float HolderY { get; set; }

    /// <summary>The grid's top edge, on which the top wall lies.</summary>
    public float MarkY => TopMarker + HolderY;

    /// <summary>Where the grid first comes to rest: at the top, or with its last rows in sight.</summary>
    public float FirstHolderY => RestingY - YGap * Math.Max(0, State.maxRow - NumberOfRowToshow);

    static float RestingY => CameraAdjust.Design.Top - DifferenceFromTop - TopMarker;

    public BubbleCell this[int row, int column] => gridBubbles[row, column];

    public IEnumerable<BubbleCell> Row(int row) => Enumerable.Range(0, numberofColoumn).Select(column => gridBubbles[row, column]);

    /// <summary>Fills the grid, which then waits below the screen.</summary>
    public void Build(LevelData level, int bonusShots = 0)
    {
        State._allProcessforShootDone = State._canCollideWithBubble = true;
        State._popbubbleSequence = State.currentLevelStarCount = 0;
        State.currentLevelBubbleCounter = bonusShots + level.totalBubblesToShoot;
        State.maxScore = level.maxPointsForLevelCompletion;
        State.stars = [.. level.scoreToStarValues.Take(3).Select(score => (float)score)];
        numberofRow = level.colors.Count / numberofColoumn;
        for (int index = 0; index < numberofRow * numberofColoumn; index++)
            Fill(gridBubbles[index / numberofColoumn, index % numberofColoumn], level, index);

        LastRowValue = State.maxRow;
        HolderY = ParentStartingY;
    }

    public void Occupy(BubbleCell cell)
    {
        cell.Bubble.Active = true;
        State.activeBubbleList.Add(cell);
        if (cell.Row == 0)
            StoreTopBubbles();
    }

    /// <summary>Answers what the cell held.</summary>
    public BubbleLook Empty(BubbleCell cell)
    {
        var look = cell.Bubble.Look;
        cell.Bubble.SetBubbleAsDeffult();
        cell.Bubble.Active = false;
        State.topBubbles.Remove(cell);
        State.activeBubbleList.Remove(cell);
        return look;
    }

    public void AddShots(int count)
    {
        // Shots are told apart by how many were left, so the marks move along.
        State.currentLevelBubbleCounter += count;
        State.countShootBubbleToStopMultiInvoke = -1;
        foreach (var cell in gridBubbles)
            cell.Bubble.visitedBy = State.currentLevelBubbleCounter;
    }

    /// <summary>Uses the fire ball up, and answers what it has cut loose.</summary>
    public List<BubbleCell> EndFireBall()
    {
        State.shootBubbleType = ShootBubbleType.NORMAL;
        Listener.SetFireCount(false);
        Listener.StreakChanged();
        return this.ActivityForHangingBubbles();
    }

    /// <summary>After the hanging bubbles have left the grid. True when the level is won.</summary>
    public bool EndDrop(int fallen)
    {
        if (fallen >= DropForBomb && ++State._giftBombCountPerLevel <= GiftsPerLevel)
        {
            Listener.SetBombCount(true);
            Listener.Gifted(ShootBubbleType.BOMB);
        }
        return this.StoreExistingColors() == 0;
    }

    /// <summary>Makes ready for the next shot. Answers the height that the grid must move to, if its lowest row has changed.</summary>
    public float? CompleteShoot()
    {
        State.maxRow = this.GetMaxRowValue();
        int grown = State.maxRow - LastRowValue;
        LastRowValue = State.maxRow;
        State.shootBubbleType = ShootBubbleType.NORMAL;
        State._allProcessforShootDone = State._canCollideWithBubble = true;
        State.matchingBubbles.Clear();
        return grown == 0 ? null : State.maxRow < NumberOfRowToshow ? RestingY : MathF.Max(RestingY, HolderY - YGap * grown);
    }

    void GenerateGrid()
    {
        for (int row = 0; row < MostRows; row++)
        {
            for (int column = 0; column < numberofColoumn; column++)
                (gridBubbles[row, column] = new BubbleCell(this)).SetRowColumn(row, column);
        }
    }

    /// <summary>Every bubble of the first row holds the grid up, however it got there.</summary>
    void StoreTopBubbles()
    {
        State.topBubbles.Clear();
        State.topBubbles.AddRange(Row(0).Where(cell => cell.IsOccupied));
    }

    void Fill(BubbleCell cell, LevelData level, int index)
    {
        var type = (BubbleType)level.types[index];
        var (first, second) = LevelData.Decode(level.colors[index]);
        if (type == BubbleType.NORMAL && first == BubbleColor.NONE)
            return;

        var bubble = cell.Bubble;
        (bubble.bubblleColor, bubble.bubblleColor2) = (first, second == first ? BubbleColor.NONE : second);
        bubble.counterBubbleCount = level.counterBubbleCount.ElementAtOrDefault(index);
        bubble.SetBubbleCharacter(type);
        State.isWaterBubbleExist |= type == BubbleType.WATER_BUBBLE;
        State.isBlackHoleExist |= type == BubbleType.BLACK_HOLE;
        State.isCounterBubbleExist |= type == BubbleType.COUNTER_BUBBLE;
        State.maxRow = cell.Row;
        Occupy(cell);
    }
}

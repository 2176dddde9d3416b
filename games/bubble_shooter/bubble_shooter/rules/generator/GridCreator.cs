/*
 * Builds one level in flat, row-by-row arrays that share an index: grid holds encoded colours,
 * typeGrid the kinds, counterGrid the countdowns. CreateNewPGLevel makes a creator, whose
 * constructor settles the level's settings and sizes the arrays; OnCreate then fills them and
 * ToRecord copies them out. The painter writes shape colours straight into grid, and the random
 * filling takes a zero there as a free cell, so shapes come first. The two Broken steps come last
 * because they judge and repair the finished mix, black holes included.
 */
using static BubbleShooter.BubbleType;

namespace BubbleShooter;

/// <summary>Makes the levels that follow the hand-made ones: shapes, a random filling, black holes, then unblocking.</summary>
sealed partial class GridCreator
{
    const int Columns = BubbleField.numberofColoumn;

    readonly Random random;
    readonly DecisionMacking decision;
    readonly PG_LevelInfo levelInfo;
    readonly List<BubbleColor> solidColors;
    readonly DrawShape painter;
    /// <summary>
    /// The end of the filled rows: cells from here on stay empty, and random choices must stay
    /// below it.
    /// </summary>
    readonly int maxIndex;
    readonly float[] grid;
    readonly BubbleType[] typeGrid;
    readonly int[] counterGrid;

    public GridCreator(PG_Values values, UserInfo statistics, Random random)
    {
        this.random = random;
        decision = new DecisionMacking(values.realUser ? SetDataFromUserInfo(statistics) : new PG_UserInfo(), values, random);
        levelInfo = decision.CreateNewLevelInfo();
        solidColors = levelInfo.colorList.FindAll(color => color != BubbleColor.DOUBLE_COLOR);
        // Must be set before CreateGrid runs, which adds the rows for the shots to it.
        maxIndex = levelInfo.maxRow * Columns;
        (grid, typeGrid, counterGrid) = (CreateGrid<float>(), CreateGrid<BubbleType>(), CreateGrid<int>());
        painter = DrawShape.CreateInstance(grid, maxIndex);
    }

    public static LevelData CreateNewPGLevel(PG_Values values, UserInfo statistics, Random random)
    {
        var creator = new GridCreator(values, statistics, random);
        creator.OnCreate(values);
        return creator.ToRecord();
    }

    public LevelData ToRecord() => new()
    {
        colors = [.. grid],
        types = [.. typeGrid.Select(type => (int)type)],
        counterBubbleCount = [.. counterGrid],
        totalBubblesToShoot = levelInfo.totalShootBubble,
        maxPointsForLevelCompletion = levelInfo.maxPointForLevel,
        scoreToStarValues = [.. levelInfo.pointPerStars],
    };

    /// <summary>
    /// Arguments go by position, so the counts must stay in the record's order: three stars, two,
    /// then one.
    /// </summary>
    static PG_UserInfo SetDataFromUserInfo(UserInfo saved) => new(
        saved.levelsPlayed,
        saved.levelsCompletedWith3Stars,
        saved.levelsCompletedWith2Stars,
        saved.levelsCompletedWith1Stars,
        saved.levelsFailed,
        saved.averageUsedBubbles);

    /// <summary>The empty rows below the bubbles are room for the shots.</summary>
    T[] CreateGrid<T>() => new T[maxIndex + levelInfo.totalShootBubble * Columns];

    void OnCreate(PG_Values values)
    {
        if (values.shapeTestMood)
        {
            // The test level skips all the later steps, so nothing random covers the shape.
            ShapeTestMood(values);
            return;
        }
        DrawShapes();
        CreateGridWithRandom();
        AddBlackHoles();
        BrokenSameBubbleLine();
        BrokenTopChain();
    }

    bool Has(BubbleType type) => levelInfo.typeList.Contains(type);

    float SolidColor() => LevelData.Encode(random.Pick(solidColors));

    /// <summary>
    /// The two halves are drawn independently. A solid bubble is drawn from solidColors, so the
    /// colour passed in decides just between one half and two.
    /// </summary>
    float GetBubble(BubbleColor color) =>
        color == BubbleColor.DOUBLE_COLOR ? LevelData.Encode(random.Pick(solidColors), random.Pick(solidColors)) : SolidColor();

    /// <summary>
    /// Half the draws ask for two colours outright; the other half do so only if the list's pick is
    /// DOUBLE_COLOR.
    /// </summary>
    float DrawColor() => GetBubble(random.Next(2) == 0 ? BubbleColor.DOUBLE_COLOR : random.Pick(levelInfo.colorList));

    void DrawShapes()
    {
        // Zip pairs each shape with its start and stops at the shorter list.
        foreach (var (shape, start) in levelInfo.shapeList.Zip(levelInfo.shapeStartIndexs))
        {
            bool isDrawn = painter.Draw(shape, start, levelInfo.shapeLength, SolidColor());
            // Shapes that can't be chained take the counter kind before diamond, and NORMAL if the
            // level has neither. A chainable shape with fewer cells than the smallest match keeps
            // the kind it had.
            if (!isDrawn || GridData.specialShape.Contains(shape) || !(Has(CHAINED) || Has(DOUBLE_CHAINED)))
                SetShapeTypeOnBubbleCell(Has(COUNTER_BUBBLE) ? COUNTER_BUBBLE : Has(DIAMOND) ? DIAMOND : NORMAL);
            else if (painter.shapeCellList.Count >= BubbleCell.SmallestMatch)
                SetShapeTypeOnBubbleCell(DrawChain());
        }
    }

    /// <summary>
    /// Called once per shape, so its cells share one kind. The last arm is reached with
    /// DOUBLE_CHAINED alone, since the caller has checked that one of the two is present; it chains
    /// 8 times in 10. With CHAINED alone the odds fall from 5 in 10 on EASY to 6 in 10 on MEDIUM
    /// and 1 in 10 above.
    /// </summary>
    BubbleType DrawChain() => (Has(CHAINED), Has(DOUBLE_CHAINED), levelInfo.difficulty) switch
    {
        (true, true, Difficulty.EASY) => random.Next(2) == 0 ? CHAINED : solidColors.Count > 2 ? NORMAL : DOUBLE_CHAINED,
        (true, true, Difficulty.MEDIUM) => random.Next(2) == 0 ? DOUBLE_CHAINED : CHAINED,
        (true, true, _) => random.Next(10) < 3 ? CHAINED : DOUBLE_CHAINED,
        (true, false, Difficulty.EASY) => random.Next(2) == 0 ? CHAINED : NORMAL,
        (true, false, Difficulty.MEDIUM) => random.Next(10) > 3 ? CHAINED : NORMAL,
        (true, false, _) => random.Next(10) == 1 ? CHAINED : NORMAL,
        _ => random.Next(10) >= 2 ? DOUBLE_CHAINED : NORMAL,
    };

    void SetShapeTypeOnBubbleCell(BubbleType type)
    {
        // Indexes outside the filled rows are passed over, so an overhanging shape can't put kinds
        // into the room for shots.
        foreach (int index in painter.shapeCellList.Where(index => index >= 0 && index < maxIndex))
            (typeGrid[index], counterGrid[index]) = (type, type == COUNTER_BUBBLE ? random.Next(15) : 0);
    }

    void CreateGridWithRandom()
    {
        // Shuffling the free cells once and dequeuing them gives random places without drawing a
        // cell twice.
        List<int> free = [.. Enumerable.Range(0, maxIndex).Where(index => grid[index] == 0)];
        MathG.Shuffle(free, random);
        var waiting = new Queue<int>(free);
        foreach (var type in levelInfo.typeList.Except([NORMAL, CHAINED, DOUBLE_CHAINED, BLACK_HOLE]))
        {
            // HARD halves the share in whole numbers: a limit of 9 places 4.
            int limit = decision.GetSpecialBubbleLimit(type, levelInfo) / (levelInfo.difficulty == Difficulty.HARD ? 2 : 1);
            for (int placed = 0; placed < limit && waiting.TryDequeue(out int index); placed++)
            {
                typeGrid[index] = type;
                // Stone and diamond have no colour of their own, so their cell stays 0.
                grid[index] = type is STONE or DIAMOND ? 0 : DrawColor();
                counterGrid[index] = type == COUNTER_BUBBLE ? random.Next(4, 15) : 0;
            }
        }
        // Cells left after the special kinds get a colour and keep their default kind.
        foreach (int index in waiting)
            grid[index] = DrawColor();
    }

    /// <summary>In pairs, in columns 2 and 8, clear of the first and the last two rows.</summary>
    void AddBlackHoles()
    {
        int holes = decision.GetSpecialBubbleLimit(BLACK_HOLE, levelInfo);
        for (int hole = 0; hole < holes; hole++)
        {
            // Both holes of a pair share a row. With 20 rows and 4 holes the step is (40 - 8) / 4
            // = 8, giving rows 2, 2, 10 and 10. With no holes the loop never runs, so nothing is
            // divided by zero.
            int row = 2 + hole / 2 * Math.Max(1, (2 * levelInfo.maxRow - 8) / holes);
            if (row < levelInfo.maxRow - 2)
                typeGrid[MathG.Index(row, hole % 2 == 0 ? 2 : 8)] = BLACK_HOLE;
        }
    }

    /// <summary>Makes plain every row, or pair of rows, that is too full of hard kinds to get through.</summary>
    void BrokenSameBubbleLine()
    {
        List<int> marked = [];
        for (int row = 0, above = 0; row < levelInfo.maxRow; row++)
        {
            int blocked = typeGrid.Skip(row * Columns).Take(Columns).Count(GridData.unblockType.Contains);
            // The first two rows tolerate 2 hard cells, later ones 8. Two neighbouring rows that
            // pass alone still fail together if their hard cells add up to a full row.
            if (blocked > (row < 2 ? 2 : 8))
                marked.Add(row);
            else if (blocked + above >= Columns)
                marked.AddRange(row - 1, row);
            // Counts come from the grid before any repair, as marked rows are made plain after the
            // loop. A row marked twice is just recoloured twice.
            above = blocked;
        }
        foreach (int index in marked.SelectMany(row => Enumerable.Range(row * Columns, Columns)))
            MakePlain(index);
    }

    /// <summary>What can never be cleared must not hold the grid up.</summary>
    void BrokenTopChain()
    {
        for (int index = 0; index < 2 * Columns; index++)
        {
            // Stone is replaced just at these end cells of the top two rows; diamonds and counters
            // are replaced anywhere in them.
            bool isByCorner = MathG.RowCol(index) is (0, 1 or 9) or (1, 0 or 9 or 10);
            if (typeGrid[index] is DIAMOND or COUNTER_BUBBLE || (typeGrid[index] == STONE && isByCorner))
                MakePlain(index);
        }
    }

    /// <summary>
    /// The colour must be set along with the kind, because a stone or diamond may have left 0 here.
    /// </summary>
    void MakePlain(int index) => (typeGrid[index], grid[index]) = (NORMAL, SolidColor());

    void ShapeTestMood(PG_Values values)
    {
        Array.Fill(grid, LevelData.Encode(values.testShapeGridColor), 0, maxIndex);
        int start = MathG.Index(values.testShapeStart.Row, values.testShapeStart.Column);
        if (!painter.Draw(values.testShape, start, values.testShapeLength, LevelData.Encode(values.testShapeColor)))
            Log.Info($"--------------------->>>{values.testShape} shape failed to draw");
    }
}

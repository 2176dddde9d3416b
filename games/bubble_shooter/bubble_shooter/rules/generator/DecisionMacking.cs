/*
 * Draws up the plan for a generated level from the player's results, the tuning values and the
 * random source. CreateNewLevelInfo starts a fresh plan, settles the difficulty, then lets the
 * difficulty set rows, shots, kinds and colours, from which scores and shapes follow. The steps
 * share the levelInfo field and read what earlier ones wrote, so their order matters.
 * GetSpecialBubbleLimit stands apart: it works on the plan passed to it.
 */
namespace BubbleShooter;

/// <summary>Decides a new level's difficulty, size, shots, kinds, colours, stars and shapes from the player's record.</summary>
sealed class DecisionMacking(PG_UserInfo userInfo, PG_Values values, Random random)
{
    const int BeginnerLevels = 20, LevelsPerUnlock = 20, EasyUnlockLimit = 2, MostDraws = 50;

    /// <summary>By difficulty and star: the percent of the full score that earns it, upper end excluded.</summary>
    static readonly (int From, int To)[][] StarShares =
    [
        [(15, 20), (35, 45), (60, 75)],
        [(20, 25), (45, 55), (66, 75)],
        [(15, 25), (55, 65), (70, 85)],
    ];

    PG_LevelInfo levelInfo = new();

    public PG_LevelInfo CreateNewLevelInfo()
    {
        // A new object for each call leaves plans handed out earlier untouched.
        levelInfo = new();
        SetDifficulty();
        SetDataByDifficulty();
        return levelInfo;
    }

    /// <summary>How many bubbles of a kind a level may get: more when it is the only special kind.</summary>
    public int GetSpecialBubbleLimit(BubbleType type, PG_LevelInfo abc)
    {
        if (!abc.typeList.Contains(type))
            return 0;

        // The first share applies when the kind is alone, the second when it is shared. Kinds
        // without an arm get 0.
        var (alone, shared) = type switch
        {
            BubbleType.COUNTER_BUBBLE => (random.Next(10, 14), 6),
            BubbleType.STONE => (15, random.Next(6, 8)),
            BubbleType.DIAMOND => (12, 4),
            BubbleType.BLACK_HOLE => (6, 4),
            BubbleType.WATER_BUBBLE => (random.Next(7, 9), 4),
            BubbleType.SLIME => (14, random.Next(5, 9)),
            BubbleType.ICE => (7, 4),
            _ => (0, 0),
        };
        // STONE does not count as company, so a hard level with STONE and one other special kind
        // still uses the larger shares.
        int share = abc.typeList.Count(other => other is not (BubbleType.NORMAL or BubbleType.STONE)) < 2 ? alone : shared;
        // The increase is a percentage of the share itself: a share of 4 raised by 50 becomes 6
        // percent of the level's bubbles.
        return MathG.Percentage(abc.totalBubbles, share + MathG.Percentage(share, values.increaseBubbleLimite));
    }

    void SetDifficulty()
    {
        // The defaults are limits for a draw from 0 to 99: 10 percent hard, 20 medium and 70 easy.
        int played = userInfo.totalPlayedLevel, hard = 10, medium = 30;
        if (played > BeginnerLevels)
        {
            // With 40 played, 20 at three stars, 10 at two and 4 failed, failures is 2, hard 18
            // and medium 10 - 2 + 18 = 26, so 8 percent of draws are medium. Many failures can
            // push a limit below 0, and then that difficulty is not drawn.
            int failures = userInfo.totalFailed * 20 / played;
            hard = userInfo.totalCompled3 * 40 / played - failures;
            medium = userInfo.totalCompled2 * 40 / played - failures + hard;
            // DrawType uses this as an index, so it stops at the last entry of serialType.
            levelInfo.maxUnlockType = Math.Min(played / LevelsPerUnlock, GridData.serialType.Count - 1);
        }

        // The arms are tried in order, which is why medium has to include hard.
        levelInfo.difficulty = values.difficulty != Difficulty.AUTO ? values.difficulty : random.Next(100) switch
        {
            var draw when draw < hard => Difficulty.HARD,
            var draw when draw < medium => Difficulty.MEDIUM,
            _ => Difficulty.EASY,
        };
        if (levelInfo.difficulty == Difficulty.EASY)
            levelInfo.maxUnlockType = Math.Min(levelInfo.maxUnlockType, EasyUnlockLimit);
    }

    void SetDataByDifficulty()
    {
        if (levelInfo.difficulty == Difficulty.EASY)
            EasyLevel();
        else if (levelInfo.difficulty == Difficulty.MEDIUM)
            MediumLevel();
        else
            HardLevel();
        // Scores are set before SetShapeForGrid takes shots away, so they rest on the full number
        // of shots.
        SetPointPerStars();
        SetShapeForGrid();
        SetShapeStartPointAndLength();
    }

    void EasyLevel()
    {
        // The upper bound of Next is excluded: 10 to 14 rows, which gives 45 to 63 shots.
        SetSize(rows: random.Next(10, 15), shotsPerRow: 4.5f, shapes: 6);
        StoreTypeAndColor(totalType: random.Next(3, 5), totalColor: random.Next(4, 6));
    }

    void MediumLevel()
    {
        SetSize(rows: random.Next(12, 18), shotsPerRow: 3.43f, shapes: 4);
        StoreTypeAndColor(totalType: random.Next(3, 5), totalColor: random.Next(4, 6));
    }

    void HardLevel()
    {
        SetSize(rows: random.Next(16, 22), shotsPerRow: 2.9f, shapes: 3);
        // Added first, STONE takes one of the four places and its enemies are kept out of the
        // draws.
        levelInfo.typeList.Add(BubbleType.STONE);
        StoreTypeAndColor(totalType: 4, totalColor: random.Next(5, 7));
    }

    void SetSize(int rows, float shotsPerRow, int shapes) =>
        (levelInfo.maxRow, levelInfo.totalShootBubble, levelInfo.maxShape) = (rows, (int)(rows * shotsPerRow), shapes);

    void StoreTypeAndColor(int totalType, int totalColor)
    {
        var (types, colors) = (levelInfo.typeList, levelInfo.colorList);
        types.Add(BubbleType.NORMAL);
        // DOUBLE_COLOR counts towards totalColor, so a total of 4 leaves three plain colours.
        colors.Add(BubbleColor.DOUBLE_COLOR);
        AddNew(types, values.fourceType);
        // Repeats and enemies waste a draw. The fixed number of draws ends the loop even when too
        // few kinds are unlocked to reach the total.
        for (int draw = 0; draw < MostDraws; draw++)
        {
            if (types.Count < totalType)
                DrawType();
            if (colors.Count < totalColor)
                AddNew(colors, (BubbleColor)random.Next(1, 7));
        }

        List<BubbleType> friends = [.. GridData.friendForever.Except(types)];
        MathG.Shuffle(friends, random);
        // Places still open go to kinds from friendForever; Take adds nothing when the list is
        // full.
        types.AddRange(friends.Take(totalType - types.Count));
    }

    void DrawType()
    {
        // Index 0 is not drawn. With maxUnlockType at 0 or 1 the result is always index 1.
        var candidate = GridData.serialType[random.Next(1, levelInfo.maxUnlockType + 1)];
        if (!levelInfo.typeList.Exists(type => GridData.enemyList(type).Contains(candidate)))
            AddNew(levelInfo.typeList, candidate);
    }

    void SetPointPerStars()
    {
        // The difficulty serves as index into both StarShares and valuePerShoolBubble. The three
        // ranges of a difficulty do not overlap, so the percentages rise from star to star.
        int difficulty = (int)levelInfo.difficulty;
        levelInfo.maxPointForLevel =
            values.valuePerRow * levelInfo.maxRow + values.valuePerShoolBubble[difficulty] * levelInfo.totalShootBubble;
        foreach (var (from, to) in StarShares[difficulty])
            levelInfo.pointPerStars.Add(MathG.Percentage(levelInfo.maxPointForLevel, random.Next(from, to)));
    }

    void SetShapeForGrid()
    {
        levelInfo.shapeList.AddRange(values.fourceShape != Shape.NONE
            ? [values.fourceShape]
            : Enumerable.Range(0, levelInfo.maxShape).Select(_ => (Shape)random.Next(1, (int)Shape.TRI_ANGLE + 1)));
        // The cut grows with maxShape: at 2 percent per shape, 6 shapes cost 12 percent of the
        // shots.
        levelInfo.totalShootBubble -=
            MathG.Percentage(levelInfo.totalShootBubble, values.decrementShootBubbleFroShape * levelInfo.maxShape);
    }

    /// <summary>Shapes start in pairs, side by side, in bands of equal height.</summary>
    void SetShapeStartPointAndLength()
    {
        // Rounds up, so 3 shapes get 2 bands and four starts. With 14 rows and 6 shapes there are
        // 3 bands of 14 / 3 = 4 rows, starting at rows 0, 4 and 8.
        int bands = (levelInfo.maxShape + 1) / 2;
        levelInfo.shapeLength = levelInfo.maxRow / bands;
        for (int band = 0; band < bands; band++)
            levelInfo.shapeStartIndexs.AddRange(MathG.Index(band * levelInfo.shapeLength, 3), MathG.Index(band * levelInfo.shapeLength, 7));
    }

    static void AddNew<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }
}

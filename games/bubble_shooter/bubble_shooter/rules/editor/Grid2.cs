namespace BubbleShooter;

/// <summary>The grid of a level editor: it turns a record into cells, and its cells into the arrays of a record.</summary>
sealed class Grid2
{
    /// <summary>Cells along one line.</summary>
    public int gridRow = BubbleField.numberofColoumn;

    /// <summary>Lines.</summary>
    public int gridCol;

    public float bubbleSize = 1;
    public Vector3 position;

    /// <summary>What a new cell is made with.</summary>
    public BubbleType bubbleType;

    public BubbleColor bubbleColor, bubbleColor1 = BubbleColor.RED, bubbleColor2 = BubbleColor.RED;
    public int counterBubbleCount;

    // What an editing tool saves beside the cells, where it saves them, and what it loads.
    public int totalShootingBubbles, maxPointsForLevelCompletion, scoreToStarValues_0, scoreToStarValues_1, scoreToStarValues_2;
    public List<int> scoreToStarValues = [];
    public string levelName = "", SavePath = "";
    public LevelData? LevelToLoad;

    /// <summary>By the place along a line, then the line.</summary>
    public Bubble2[,] AllBubbles { get; private set; } = new Bubble2[0, 0];

    public void Init() => AllBubbles = ForEachCell((along, line) =>
        new Bubble2().Init(PlaceOf(along, line), bubbleSize, bubbleColor, bubbleType, 0));

    public float[,] GenerateColors() => ForEachCell((along, line) => AllBubbles[along, line] switch
    {
        { mColor: BubbleColor.DOUBLE_COLOR } cell => LevelData.Encode(cell.mColor1, cell.mColor2),
        var cell => LevelData.Encode(cell.mColor),
    });

    public int[,] GenerateTypes() => ForEachCell((along, line) => (int)AllBubbles[along, line].mType);

    public int[,] GenerateCounter() => ForEachCell((along, line) => AllBubbles[along, line].mCount);

    public void LoadLevel(LevelData? _levelToLoad)
    {
        if (_levelToLoad is not { } level)
            return;

        AllBubbles = ForEachCell((along, line) =>
        {
            int index = along + line * gridRow, count = level.counterBubbleCount.ElementAtOrDefault(index);
            var (first, second) = LevelData.Decode(level.colors.ElementAtOrDefault(index));
            var type = (BubbleType)level.types.ElementAtOrDefault(index);
            return second == BubbleColor.NONE
                ? new Bubble2().Init(PlaceOf(along, line), bubbleSize, first, type, count)
                : new Bubble2().Init(PlaceOf(along, line), bubbleSize, BubbleColor.DOUBLE_COLOR, type, count, first, second);
        });
    }

    Vector3 PlaceOf(int along, int line) => position + bubbleSize * new Vector3(
        (line % 2 == 1 ? .75f : .25f) + along - gridRow / 2f, 6f / 7 * (gridCol / 2f - line), 0);

    T[,] ForEachCell<T>(Func<int, int, T> make)
    {
        var cells = new T[Math.Max(0, gridRow), Math.Max(0, gridCol)];
        for (int along = 0; along < gridRow; along++)
        {
            for (int line = 0; line < gridCol; line++)
                cells[along, line] = make(along, line);
        }
        return cells;
    }
}

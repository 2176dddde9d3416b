/*
 * Holds a level while it is edited and converts it from and to CCLevelData. ROW and COL must be
 * set before Init, which makes a fresh grid; SetCell then replaces single cells. LoadLevel fills
 * the grid from a level, and ToLevel gathers the fields into a new one. The grid is addressed by
 * row and column, the level's lists by the single number from IndexOf.
 */
using CandyMatch;

namespace CandyMatchLevelEditor;

/// <summary>The grid on which a level is put together. It takes no part in play.</summary>
sealed class Board
{
    public int ROW, COL, LiquoriceSwirlNum;
    public float CellSize = .5f, LevelDifficulty;
    public Vector3 Position;

    /// <summary>By row and column.</summary>
    public Cell[,] allCells = new Cell[0, 0];

    public BaseChallengeInfo BaseChallengeInfo = new();
    public ChallengePack Challenge1 = new(), Challenge2 = new(), Challenge3 = new();
    public List<int> EndPositions = [];
    public PortalData AllPortalData = new();

    // What a tool that edits levels keeps between its steps.
    public TileType cellType;
    public CCLevelData? LevelToLoad;
    public bool DoneChoosingEndPos, LockInspector;
    public string levelName = "", SavePath = "", LockMessage = "";

    public void Init()
    {
        (allCells, EndPositions, AllPortalData) = (new Cell[ROW, COL], [], new());
        (cellType, LockInspector) = (TileType.NONE, false);
        foreach (var (row, column) in Places())
            SetCell(row, column, TileType.NONE);
    }

    public void SetCell(int row, int column, TileType type, bool isEndPos = false)
    {
        var offset = CellSize * new Vector3(column - COL * .5f, .5f + row - ROW * .5f, 0);
        (allCells[row, column] = new()).Init(Position + offset, CellSize, type, isEndPos);
        if (isEndPos)
            EndPositions.Add(IndexOf(row, column));
    }

    /// <summary>
    /// With 9 rows, row 2 in column 3 is 3 * 9 + 2 = 29. Places goes back the same way: 29 % 9 = 2
    /// and 29 / 9 = 3.
    /// </summary>
    public int IndexOf(int row, int column) => column * ROW + row;

    public int[,] GenerateTypes()
    {
        var types = new int[ROW, COL];
        foreach (var (row, column) in Places())
            types[row, column] = (int)allCells[row, column].myType;
        return types;
    }

    /// <summary>
    /// Missing packs become empty ones of kind NONE, which SetData leaves out again on saving.
    /// Packs after the third are not taken.
    /// </summary>
    public void SetChallenges(IReadOnlyList<ChallengePack> packs) => (Challenge1, Challenge2, Challenge3) =
        (packs.ElementAtOrDefault(0) ?? new(), packs.ElementAtOrDefault(1) ?? new(), packs.ElementAtOrDefault(2) ?? new());

    /// <summary>
    /// The end positions are copied, but the portal data remains the level's own object, so a
    /// change to it reaches both.
    /// </summary>
    public void LoadLevel(CCLevelData levelToLoad)
    {
        (ROW, COL) = (levelToLoad.ROW, levelToLoad.COL);
        // Needs the new ROW and COL, and makes the array that the loop below writes to.
        Init();
        foreach (var (row, column) in Places())
        {
            int index = IndexOf(row, column);
            // The level must have a type for each of its ROW * COL cells, or this index fails.
            SetCell(row, column, (TileType)levelToLoad.types[index], levelToLoad.EndPositions.Contains(index));
        }

        SetChallenges(levelToLoad.ChallengeList);
        (LevelToLoad, EndPositions, DoneChoosingEndPos) = (levelToLoad, [.. levelToLoad.EndPositions], true);
        (BaseChallengeInfo, AllPortalData) = (levelToLoad.BaseChallengeInfo, levelToLoad.AllPortalData);
        (LevelDifficulty, LiquoriceSwirlNum) = (levelToLoad.LevelDifficulty, levelToLoad.LiqSwirlNum);
    }

    public CCLevelData ToLevel()
    {
        var level = new CCLevelData();
        ChallengePack[] packs = [Challenge1, Challenge2, Challenge3];
        level.SetData(GenerateTypes(), BaseChallengeInfo, packs, LevelDifficulty, EndPositions, AllPortalData, LiquoriceSwirlNum);
        return level;
    }

    /// <summary>
    /// Yields cells in the order of their numbers. An empty grid yields nothing, so a ROW of 0 is
    /// never divided by.
    /// </summary>
    IEnumerable<(int Row, int Column)> Places() => Enumerable.Range(0, ROW * COL).Select(index => (index % ROW, index / ROW));
}

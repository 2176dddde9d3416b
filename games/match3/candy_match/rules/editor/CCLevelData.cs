using CandyMatch;

namespace CandyMatchLevelEditor;

enum ChallengeBase { MOVE, TIME }

enum Challenges { SCORE, CLEAR_CANDY, CLEAR_TILE, POSITION, NONE }

sealed record BaseChallengeInfo(ChallengeBase BaseChallenge = ChallengeBase.MOVE, int NumberOfMoves = 0, int TimeInMinutes = 0);

/// <summary>One thing that a level asks for. Each kind reads only its own fields.</summary>
sealed record ChallengePack(Challenges Challenge = Challenges.NONE)
{
    public int TargetScore;

    public CandyType CandyToClear;
    public CandyColor ColorOfCandy;
    public int NumberOfCandies;

    public TileType TileToClear;
    public int NumberOfTiles;

    public CandyType CandyToSetInPos;
    public int NumberOfPosCandy;
}

/// <summary>Each head is an entry; the end at the same place is its exit.</summary>
sealed class PortalData
{
    public readonly List<int> PortalHead = [], PortalEnd = [];
}

/// <summary>A level. Its cells are numbered column by column, each from the bottom.</summary>
sealed class CCLevelData
{
    public List<int> types = [], EndPositions = [];
    public int ROW, COL, LiqSwirlNum;
    public BaseChallengeInfo BaseChallengeInfo = new();
    public List<ChallengePack> ChallengeList = [];
    public PortalData AllPortalData = new();

    /// <summary>From 0 to 1. It weighs the refill and sets the points that the stars ask for.</summary>
    public float LevelDifficulty;

    /// <summary>One line about what is new in this level; mostly empty.</summary>
    public string Lesson = "";

    /// <param name="grid">By row and column.</param>
    public void SetData(
        int[,] grid, BaseChallengeInfo bcInfo, IEnumerable<ChallengePack> challenges,
        float levelDiff, IEnumerable<int> endPos, PortalData portalData, int liqSwirlNum)
    {
        (ROW, COL) = (grid.GetLength(0), grid.GetLength(1));
        types = [.. Enumerable.Range(0, ROW * COL).Select(index => grid[index % ROW, index / ROW])];
        ChallengeList = [.. challenges.Where(pack => pack.Challenge != Challenges.NONE)];
        EndPositions = [.. endPos];
        (BaseChallengeInfo, AllPortalData, LevelDifficulty, LiqSwirlNum) = (bcInfo, portalData, levelDiff, liqSwirlNum);
    }
}

using CandyMatchLevelEditor;

namespace CandyMatch;

/// <summary>The grid of a level and the play on it. It has no clock of its own: every wait goes through <see cref="After"/>.</summary>
sealed partial class Board
{
    public readonly BoardEvents Events = new();
    public readonly Random Chance;
    public readonly Action<float, Action> After;

    public readonly LevelTally Tally;
    public readonly LevelManager LevelManager;
    public readonly FindMatchesManager Finder;
    public readonly SpecialCandyManager Specials;
    public readonly GenerateManager Generator;

    public readonly Queue<Candy> CandyQueue = [];

    /// <summary>The matched candies of the current check, in the order found.</summary>
    public readonly List<Candy> MatchesCandyList = [];

    /// <summary>One for each cell, column by column from the lower left; <see cref="EndPositions"/> are places in this list.</summary>
    public List<TileLayout> tileLayouts = [];
    public List<int> EndPositions = [];

    public int Width, Height;
    public float LevelDifficultyRating, PlayerPerformanceRating;

    /// <summary>Still to be dropped in.</summary>
    public int CherryGoalCount, HazelnutGoalCount, LiqSwirlNumCount;

    public GameStateType GameState;
    public BoosterType TBooster;

    /// <summary>The candy that the player moved, while its match is being resolved.</summary>
    public Candy? currentCandy;

    /// <param name="after">Makes a call after so many seconds.</param>
    public Board(IReadOnlyList<CCLevelData> levels, Random chance, Action<float, Action> after)
    {
        (Chance, After) = (chance, after);
        Tally = new(Events);
        LevelManager = new(this, levels);
        Finder = new(this);
        Specials = new(this);
        Generator = new(this);
    }

    public Candy?[,] AllCandy { get; private set; } = new Candy?[0, 0];

    public Tile[,] AllTile { get; private set; } = new Tile[0, 0];

    /// <summary>None under a blank cell.</summary>
    public List<BackgroundTile> AllBackgroundTile { get; } = [];

    /// <summary>Column by column, each from the bottom. A cell is read only when its turn comes.</summary>
    public IEnumerable<Candy> Candies
    {
        get
        {
            for (int column = 0; column < Width; column++)
            {
                for (int row = 0; row < Height; row++)
                {
                    if (AllCandy[column, row] is { } candy)
                        yield return candy;
                }
            }
        }
    }

    public IEnumerable<Tile> Tiles => AllTile.Cast<Tile>();

    /// <summary>Builds the empty grid of the loaded level. <see cref="GenerateCandy"/> then fills it and begins the play.</summary>
    public void SetupBoard()
    {
        AllCandy = new Candy?[Width, Height];
        AllTile = Generator.GenerateTile();
        SetTileLayout();
        Generator.GenerateBackgroundTile();
        Generator.GenerateCandyQueue();
        GameState = GameStateType.WAIT;
    }

    public Candy? GetCandy(int column, int row) => IsInside(column, row) ? AllCandy[column, row] : null;

    public Tile? GetTile(int column, int row) => IsInside(column, row) ? AllTile[column, row] : null;

    public bool TileEnableForCandy(int column, int row) => GetTile(column, row) is { HoldsCandy: true };

    public bool IsCandyInput(int column, int row) => GetTile(column, row) is { TakesInput: true };

    public TargetData GetTagerData() => LevelManager.currtenTargetData;

    /// <summary>The share of the moves or of the time that is used up.</summary>
    public float CurrentGameStateRating() => Tally.MoveOrTimePercent / 100f;

    public bool MatchesOnBoard() => Candies.Any(candy => candy.isMatched);

    public bool SpecialOnBoard() => Candies.Any(candy => candy.IsSpecial);

    /// <summary>The tiles within so many columns and rows of a cell, its own included.</summary>
    public IEnumerable<Tile> TilesAround(Tile middle, int columns, int rows) =>
        Tiles.Where(tile => Math.Abs(tile.column - middle.column) <= columns && Math.Abs(tile.row - middle.row) <= rows);

    /// <summary>Left, right, below, above.</summary>
    public IEnumerable<Tile> TilesBeside(int column, int row) =>
        new[] { GetTile(column - 1, row), GetTile(column + 1, row), GetTile(column, row - 1), GetTile(column, row + 1) }.OfType<Tile>();

    public Candy? CandyOn(Tile tile) => AllCandy[tile.column, tile.row];

    public void CandyReset()
    {
        currentCandy = null;
        foreach (var candy in Candies)
            (candy.otherCandy, candy.IsInputActive) = (null, true);
    }

    public void Play(Clip clip) => Events.Cue?.Invoke(clip);

    void SetTileLayout()
    {
        foreach (var layout in tileLayouts)
        {
            var tile = AllTile[layout.column, layout.row];
            tile.SetTileType(layout.tileType);
            (tile.PortalColumn, tile.PortalRow) = (layout.PortalColumn, layout.PortalRow);
        }
    }

    bool IsInside(int column, int row) => column >= 0 && column < Width && row >= 0 && row < Height;
}

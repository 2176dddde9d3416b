namespace CandyMatch;

/// <summary>The head of a portal is where candies come out; its end is where they go in.</summary>
enum BackgroundTileType { NONE, DOWN_POSITION, PORTAL_HEAD, PORTAL_END }

enum TilePositon { CENTER, CENTER_LEFT, CENTER_RIGHT, CENTER_UP, CENTER_DOWN, LEFT_DOWN, LEFT_UP, RIGHT_DOWN, RIGHT_UP }

/// <summary>The floor of a cell that belongs to the level.</summary>
sealed class BackgroundTile(Board board, Tile tile)
{
    public Tile Tile => tile;

    /// <summary>Which of the two shades of the chequer it has.</summary>
    public int Image { get; private set; }

    public BackgroundTileType m_BackgroundTileType { get; private set; }

    /// <summary>Where it lies on the level's outline.</summary>
    public TilePositon m_TilePositon { get; private set; }

    public void SetImage(int index) => (Image, m_TilePositon) = (index, CheckTilePosition());

    public void SetBackgroundTileType(BackgroundTileType type) => m_BackgroundTileType = type;

    public bool Joins(int across, int up) => IsTileEnable(tile.column + across, tile.row + up);

    bool IsTileEnable(int column, int row) => board.GetTile(column, row) is { m_Type: not TileType.BLANK };

    TilePositon CheckTilePosition() => (Left: Joins(-1, 0), Right: Joins(1, 0), Up: Joins(0, 1), Down: Joins(0, -1)) switch
    {
        { Left: false, Up: false } => TilePositon.LEFT_UP,
        { Left: false, Down: false } => TilePositon.LEFT_DOWN,
        { Right: false, Down: false } => TilePositon.RIGHT_DOWN,
        { Right: false, Up: false } => TilePositon.RIGHT_UP,
        { Left: false } => TilePositon.CENTER_LEFT,
        { Right: false } => TilePositon.CENTER_RIGHT,
        { Down: false } => TilePositon.CENTER_DOWN,
        { Up: false } => TilePositon.CENTER_UP,
        _ => TilePositon.CENTER,
    };
}

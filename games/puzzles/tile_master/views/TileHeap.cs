/*
 * Builds one tile node for each tile on a board, at one common size, and finds it by id until the
 * next Show or Clear.
 */
namespace TileMaster;

/// <summary>The room in which a level's tiles lie, as large as they can be.</summary>
sealed class TileHeap : Node
{
    const float ArriveSeconds = .3f, LayerDelay = .06f;

    public int defaultTileSize = 108;

    readonly Dictionary<int, Tile> _tileMap = [];

    public Tile this[int tileId] => _tileMap[tileId];

    public void Show(TileBoard board, Action<Tile>? tapped = null)
    {
        Clear();
        var level = board.Level;
        // The tightest limit wins: in 672 by 800, 7 columns and 8 rows give the least of 108, 96
        // and 100, so 96.
        float side = MathF.Min(defaultTileSize, MathF.Min(Size.X / level.MaxColumn, Size.Y / level.MaxRow));
        // Ids come from the bottom layer up, so higher tiles are added later, and the delay lets
        // them pop in later too.
        foreach (int id in level.Tiles)
        {
            var tile = _tileMap[id] = new Tile { Name = $"Tile {id}", Position = side * level.PlaceOf(id), Tapped = tapped };
            tile.SetTile(id, level[id], side);
            tile.TileActivation(board.IsFree(id));
            Add(tile).PopIn(ArriveSeconds).SetDelay(LayerDelay * level.TileIdToIndex(id).Layer);
        }

        var icons = level.Tiles.Select(id => level[id]).Distinct().Select(TileArt.IconOf);
        Sprite.Warm([TileArt.Shade, TileArt.Rim, .. icons.Select(icon => TileArt.Face(icon))], new Vector2(side));
    }

    public void Clear()
    {
        DestroyChildren();
        _tileMap.Clear();
    }
}

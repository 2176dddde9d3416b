/*
 * Holds the data of a painting session and has no behaviour of its own. The two lists exist from
 * the start and can be filled but not replaced, while the nullable references stay null until set
 * from outside.
 */
namespace Where_is_the_floor;

/// <summary>The state of a level that is being painted cell by cell. Play never uses it.</summary>
sealed class floor_LevelHolder
{
    public floor_LevelManager? levelManager { get; set; }
    public Node? CellParent { get; set; }
    public Func<floor_GridCell>? CellPrefab { get; set; }
    public List<ColumnHolder> GridRows { get; } = [];
    public Colour FloorColor { get; set; }
    public Colour NonDropableCellColor { get; set; }
    public Colour DropableCellColor { get; set; }
    public Colour BorderCellColor { get; set; }
    public floor_LevelDataHolder? DataHolder { get; set; }
    public string AssetPath { get; set; } = "";
    public string AssetName { get; set; } = "/Level_";
    public string AssetExtension { get; set; } = ".asset";
    public List<CellInfo> CellInfos { get; } = [];
    public CellType SelectedCellType { get; set; }
    public bool PaintMode { get; set; }
    public EditorGrid CurrentPaintingCell { get; set; } = new(5000, 5000);
    public bool isMouseDown { get; set; }
}

/// <summary>
/// Two holders are equal only if they share the same list object, as lists compare by reference and
/// not by content.
/// </summary>
sealed record ColumnHolder(List<floor_GridCell> GridColumns);

sealed record floor_GridCell(Picture spriteRenderer, Label CellNumber, Node? Diamond, CellType cellType);

/// <summary>
/// Holds full ints, unlike Grid, which narrows its row and column to short.
/// </summary>
readonly record struct EditorGrid(int Row, int Column);

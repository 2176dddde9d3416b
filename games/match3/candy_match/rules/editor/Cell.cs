/*
 * Keeps one square of the editing grid, with its place, size, tile type and end mark, and a colour
 * that Init derives from the type.
 */
using CandyMatch;

namespace CandyMatchLevelEditor;

/// <summary>One square of the authoring grid.</summary>
sealed class Cell
{
    public Vector3 position;
    public float size;
    public Colour color = Colour.Black;
    public TileType myType;
    public bool IsEndPos;

    public void Init(Vector3 position, float size, TileType type, bool isEndPos)
    {
        (this.position, this.size, myType, IsEndPos) = (position, size, type, isEndPos);
        ApplyColor();
    }

    /// <summary>
    /// The colour does not follow myType by itself, so setting the type directly calls for this
    /// again. NONE and PORTAL have no arm and come out black.
    /// </summary>
    public void ApplyColor() => color = myType switch
    {
        TileType.BLANK => Colour.Clear,
        TileType.JELLY => Colour.Hex(0xFF00FF),
        TileType.REGULAR_ICING => Colour.Hex(0xB0E0E6),
        TileType.LIQUORICE_LOCK => Colour.Hex(0xC8C8C8),
        TileType.CHOCOLATE => Colour.Hex(0x8B4513),
        TileType.MARMALADE => Colour.Hex(0xAA5C37),
        _ => Colour.Black,
    };
}

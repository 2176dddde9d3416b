using CandyMatch;

namespace CandyMatchLevelEditor;

/// <summary>One square of the authoring grid.</summary>
sealed class Cell(Vector3 position, float size)
{
    public readonly Vector3 position = position;
    public readonly float size = size;
    public TileType myType;
    public bool IsEndPos;

    public Colour color => myType switch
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

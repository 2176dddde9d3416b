using static CandyMatch.TileType;

namespace CandyMatch;

/// <summary>What a cell is, apart from its candy.</summary>
sealed class Tile
{
    public readonly int column, row, PortalColumn, PortalRow;

    /// <summary>Cherries and hazelnuts leave the board here.</summary>
    public bool IsDownPosition;

    readonly Board board;
    int hitPoints;

    public Tile(Board board, TileLayout layout)
    {
        this.board = board;
        (column, row, PortalColumn, PortalRow) = (layout.column, layout.row, layout.PortalColumn, layout.PortalRow);
        SetTileType(layout.tileType);
    }

    public TileType m_Type { get; private set; }

    public int m_Point { get; private set; }

    /// <summary>It has taken a hit and still stands.</summary>
    public bool IsCracked { get; private set; }

    public bool TakesInput => m_Type is NONE or JELLY or PORTAL;

    public bool HoldsCandy => TakesInput || m_Type == LIQUORICE_LOCK;

    /// <summary>It fills its cell, and breaks when a candy beside it goes.</summary>
    public bool IsBlock => m_Type is REGULAR_ICING or CHOCOLATE or MARMALADE;

    public bool IsPortalEntry => m_Type == PORTAL && PortalColumn >= 0 && PortalRow >= 0;

    public bool IsPortalExit => m_Type == PORTAL && PortalColumn < 0 && PortalRow < 0;

    public void SetTileType(TileType tileType)
    {
        (m_Type, IsCracked) = (tileType, false);
        (hitPoints, m_Point) = tileType switch
        {
            JELLY => (2, 800),
            REGULAR_ICING => (1, 500),
            LIQUORICE_LOCK => (1, 800),
            CHOCOLATE => (1, 1000),
            MARMALADE => (2, 500),
            _ => (-1, m_Point),
        };
    }

    public void DamageTile()
    {
        if (hitPoints < 0)
            return;

        if (--hitPoints > 0)
        {
            IsCracked = true;
            board.Events.TileCracked?.Invoke(this);
            return;
        }

        board.DestroyTile(this);
        SetTileType(NONE);
    }
}

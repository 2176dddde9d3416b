using static CandyMatch.TileType;

namespace CandyMatch;

/// <summary>What a cell is, apart from its candy.</summary>
sealed class Tile(Board board, int column, int row)
{
    const float CrackedOpacity = .7f;

    public readonly int column = column, row = row;
    public int PortalColumn = -10, PortalRow = -10;

    /// <summary>Cherries and hazelnuts leave the board here.</summary>
    public bool IsDownPosition;

    int hitPoints;

    public TileType m_Type { get; private set; }

    public int m_Point { get; private set; }

    /// <summary>Below 1 once it has taken a hit and still stands.</summary>
    public float Opacity { get; private set; } = 1;

    public bool TakesInput => m_Type is NONE or JELLY or PORTAL;

    public bool HoldsCandy => TakesInput || m_Type == LIQUORICE_LOCK;

    /// <summary>It fills its cell, and breaks when a candy beside it goes.</summary>
    public bool IsBlock => m_Type is REGULAR_ICING or CHOCOLATE or MARMALADE;

    public bool IsPortalEntry => m_Type == PORTAL && PortalColumn >= 0 && PortalRow >= 0;

    public bool IsPortalExit => m_Type == PORTAL && PortalColumn < 0 && PortalRow < 0;

    public void SetTileType(TileType tileType)
    {
        (m_Type, Opacity) = (tileType, 1);
        hitPoints = tileType switch { JELLY or MARMALADE => 2, REGULAR_ICING or LIQUORICE_LOCK or CHOCOLATE => 1, _ => -1 };
        SetPoint();
    }

    /// <summary>A tile has no look for a hint.</summary>
    public void MakeHint(bool isActive) { }

    public void DamageTile()
    {
        if (hitPoints < 1)
            return;

        if (--hitPoints > 0)
        {
            AlphaDecrease();
            return;
        }

        board.DestroyTile(this);
        SetTileType(NONE);
    }

    void AlphaDecrease()
    {
        Opacity = CrackedOpacity;
        board.Events.TileCracked?.Invoke(this);
    }

    void SetPoint() =>
        m_Point = m_Type switch { JELLY or LIQUORICE_LOCK => 800, REGULAR_ICING or MARMALADE => 500, CHOCOLATE => 1000, _ => m_Point };
}

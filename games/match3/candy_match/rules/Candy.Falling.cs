namespace CandyMatch;

// Straight down, aslant beside a column that nothing can fill from above, and through portals.
sealed partial class Candy
{
    /// <summary>With the portal's entry.</summary>
    public event Action<Tile>? Teleported;

    /// <summary>Lets the candy come to rest.</summary>
    public void DecreaseRow()
    {
        bool isFalling = false;
        while (TrySlide(column + 1) || TrySlide(column - 1) || TryFall() || TryPortal())
            isFalling = true;
        if (isFalling)
            Falling();
    }

    void Falling() => AnimationPlay(AnimationType.FALLING);

    /// <summary>Whether a neighbouring column is cut off above the cell that this candy would slide into.</summary>
    bool IsBlockColumn(int beside)
    {
        for (int above = row; above <= row + 1; above++)
        {
            if (board.GetTile(beside, above) is not { IsPortalExit: false } tile)
                return false;
            if (!tile.HoldsCandy)
                return true;
        }
        return false;
    }

    bool TrySlide(int beside) =>
        IsFree(beside, row - 1)
        && board.GetCandy(column, row - 1) != null
        && IsBlockColumn(beside)
        && board.AllTile[beside, row - 1].m_Type != TileType.PORTAL
        && MoveTo(beside, row - 1);

    bool TryFall() => IsFree(column, row - 1) && MoveTo(column, row - 1);

    bool TryPortal()
    {
        if (Tile is not { IsPortalEntry: true } entry || !IsFree(entry.PortalColumn, entry.PortalRow))
            return false;

        Teleported?.Invoke(entry);
        return MoveTo(entry.PortalColumn, entry.PortalRow);
    }

    bool IsFree(int atColumn, int atRow) => board.TileEnableForCandy(atColumn, atRow) && board.AllCandy[atColumn, atRow] == null;

    bool MoveTo(int toColumn, int toRow)
    {
        board.AllCandy[column, row] = null;
        PutAt(toColumn, toRow);
        return true;
    }
}

/*
 * Keeps the grid full. A refill drops one candy into each column whose top cell is free, lets it
 * come to rest, waits and repeats; when no top cell is free, it hands over to the board's match
 * check. Shuffling and spreading chocolate work on the candies already there.
 */
namespace CandyMatch;

/// <summary>Refills the grid from the top, shuffles it and spreads its chocolate.</summary>
sealed partial class GenerateManager(Board _board)
{
    const float RefillSeconds = .15f;
    const int StepsBetweenGuests = 10;

    /// <summary>Refill steps until the next cherry, hazelnut or swirl may come.</summary>
    int _positionLimit = 5;

    public void GenerateCandy() => CandyMake();

    /// <summary>Cherries and hazelnuts keep their places.</summary>
    public void ShuffleBoard()
    {
        var candies = _board.Candies.Where(candy => !candy.IsCollectable).ToArray();
        // The cells are noted before the shuffle. The same candies then take the same cells in
        // another order, so PutAt leaves no cell empty and none with two owners.
        var cells = Array.ConvertAll(candies, candy => candy.Tile);
        _board.Chance.Shuffle(candies);
        foreach (var (candy, cell) in candies.Zip(cells))
            candy.PutAt(cell.column, cell.row);
    }

    public void GenerateChocolateTile()
    {
        // Only plain tiles whose candy can be destroyed are offered. Distinct keeps a tile that
        // borders two chocolates from counting twice in the draw.
        var offered = _board.Tiles
            .Where(tile => tile.m_Type == TileType.CHOCOLATE)
            .SelectMany(tile => _board.TilesBeside(tile.column, tile.row))
            .Where(tile => tile.m_Type == TileType.NONE && _board.CandyOn(tile) is { IsNonDestroyCandy: false })
            .Distinct()
            .ToList();
        if (offered.Count == 0)
            return;

        var taken = _board.Chance.Pick(offered);
        taken.SetTileType(TileType.CHOCOLATE);
        _board.Events.ChocolateSpread?.Invoke(taken);
        _board.CandyOn(taken)!.DestroyNow();
        _board.Play(Clip.CHOCOLATE);
    }

    /// <summary>One candy for each open column, step by step, until the top row is full.</summary>
    void CandyMake()
    {
        if (FindNullColumn() == 0)
        {
            _board.CheckMatchesCandy();
            return;
        }

        // One draw serves the whole step, so plain colours alternate along the row: RED, another,
        // RED, and no three in line.
        var drawn = (CandyColor)_board.Chance.Next(ColorCount);
        for (int column = 0; column < _board.Width; column++)
        {
            if (!IsOpen(column))
                continue;

            GenerateCandyWRTProbabilty(MaxCandyColorInBoard(), drawn);
            NewCandy(column, _board.Height - 1);
        }

        // Counts steps, not candies, and only while a guest is still owed. After a guest resets it
        // to 10, this step already makes it 9, so the next comes ten steps later.
        if (_positionLimit > 0 && _board.CherryGoalCount + _board.HazelnutGoalCount + _board.LiqSwirlNumCount > 0)
            _positionLimit--;
        _board.After(RefillSeconds, CandyMake);
    }

    int FindNullColumn() => Enumerable.Range(0, _board.Width).Count(IsOpen);

    bool IsOpen(int column) => _board.TileEnableForCandy(column, _board.Height - 1) && _board.GetCandy(column, _board.Height - 1) == null;

    void NewCandy(int column, int row)
    {
        var type = GetPositionCandyType();
        // The reset takes effect at once, so the remaining columns of this step get normal
        // candies.
        if (type != CandyType.NORMAL)
            _positionLimit = StepsBetweenGuests;

        var candy = _board.CandyQueue.Dequeue();
        candy.Enter(column, row, type, _generateColor);
        candy.DecreaseRow();
    }

    CandyType GetPositionCandyType()
    {
        return _positionLimit > 0 ? CandyType.NORMAL
            : Take(ref _board.CherryGoalCount) ? CandyType.CHERRY
            : Take(ref _board.HazelnutGoalCount) ? CandyType.HAZELNUT
            : Take(ref _board.LiqSwirlNumCount) ? CandyType.LIQUORICE_SWIRL
            : CandyType.NORMAL;

        // Lowers the count only when it is above 0. The second test is then true, and serves to
        // put the decrement into the expression.
        static bool Take(ref int left) => left > 0 && --left >= 0;
    }
}

namespace CandyMatch;

/// <summary>Finds the lines of three on the board, and the swaps that would make one.</summary>
sealed class FindMatchesManager(Board _board)
{
    const float HintSeconds = 1;

    /// <summary>For each candy that had a move at the last scan: itself, and the two that it would line up with.</summary>
    readonly List<Candy[]> _hintCandyList = [];

    /// <summary>Grows whenever a hint that is waiting for its time must not come.</summary>
    int hintNumber;

    public void FindMatches()
    {
        foreach (var candy in _board.Candies)
        {
            if (GetCandyMatchesList(candy) is { } line)
                _board.AddCandyMatches(line);
        }
    }

    /// <summary>The only way in which a cherry or a hazelnut is ever marked.</summary>
    public void FindEndPosition()
    {
        foreach (var candy in _board.Candies)
            candy.isMatched |= candy.IsCollectable && candy.Tile.IsDownPosition;
    }

    public bool IsEndPosition(int index) => _board.EndPositions.Contains(index);

    public bool IsPossibleMatches()
    {
        HintCandyUpdate();
        return _hintCandyList.Count > 0;
    }

    public void ShowHint()
    {
        int number = ++hintNumber;
        _board.After(HintSeconds, () =>
        {
            if (number == hintNumber)
                MakeHintCandy();
        });
    }

    public void HideHint()
    {
        hintNumber++;
        foreach (var candy in _board.Candies)
            candy.MakeHint(false);
    }

    /// <summary>Points at some jelly while a goal still asks for it.</summary>
    public void TargetHint()
    {
        var jellies = _board.Tiles.Where(tile => tile.m_Type == TileType.JELLY).ToList();
        if (jellies.Count > 0 && _board.GetTagerData().Goals.Exists(goal => goal is { tileType: TileType.JELLY, target: > 0 }))
            _board.Chance.Pick(jellies).MakeHint(true);
    }

    /// <summary>A candy with both its neighbours in the row, or else in the column.</summary>
    Candy[]? GetCandyMatchesList(Candy candy) => IsMatch(candy, (-1, 0), (1, 0)) ?? IsMatch(candy, (0, 1), (0, -1));

    void MakeHintCandy()
    {
        if (!IsPossibleMatches())
            return;

        foreach (var candy in _board.Chance.Pick(_hintCandyList))
            candy.MakeHint(true);
    }

    void HintCandyUpdate()
    {
        _hintCandyList.Clear();
        foreach (var candy in _board.Candies)
        {
            if (candy.Tile.TakesInput && candy.m_Color != CandyColor.NO_COLOR && IsCandyMatch(candy) is { } line)
                AddHintCandys(line);
        }
    }

    void AddHintCandys(Candy[] candyList) => _hintCandyList.Add(candyList);

    Candy[]? IsCandyMatch(Candy candy) =>
        IsUpMoveCandyMatch(candy) ?? IsDownMoveCandyMatch(candy) ?? IsLeftMoveCandyMatch(candy) ?? IsRightMoveCandyMatch(candy);

    Candy[]? IsUpMoveCandyMatch(Candy candy) => LineAfterStep(candy, 0, 1);

    Candy[]? IsDownMoveCandyMatch(Candy candy) => LineAfterStep(candy, 0, -1);

    Candy[]? IsLeftMoveCandyMatch(Candy candy) => LineAfterStep(candy, -1, 0);

    Candy[]? IsRightMoveCandyMatch(Candy candy) => LineAfterStep(candy, 1, 0);

    Candy[]? LineAfterStep(Candy candy, int across, int up)
    {
        if (_board.GetCandy(candy.column + across, candy.row + up) is not { Tile.TakesInput: true })
            return null;

        return IsMatch(candy, At(1, -1), At(1, 1))
            ?? IsMatch(candy, At(1, -1), At(1, -2))
            ?? IsMatch(candy, At(1, 1), At(1, 2))
            ?? IsMatch(candy, At(2, 0), At(3, 0));

        // Places count from the candy: so many steps ahead, and so many to the side.
        (int, int) At(int ahead, int aside) => (across * ahead + Math.Abs(up) * aside, up * ahead + Math.Abs(across) * aside);
    }

    Candy[]? IsMatch(Candy candy, (int, int) first, (int, int) second) =>
        Alike(candy, first) is { } candy1 && Alike(candy, second) is { } candy2 ? [candy, candy1, candy2] : null;

    Candy? Alike(Candy candy, (int Across, int Up) way) =>
        _board.GetCandy(candy.column + way.Across, candy.row + way.Up) is { } other && other.m_Color == candy.m_Color ? other : null;
}

namespace CandyMatch;

/// <summary>Finds the lines of three on the board, and the swaps that would make one.</summary>
sealed class FindMatchesManager(Board _board)
{
    const float HintSeconds = 1;

    /// <summary>Up, down, left, right.</summary>
    static readonly (int Across, int Up)[] Steps = [(0, 1), (0, -1), (-1, 0), (1, 0)];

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

    public bool IsPossibleMatches() => HintCandyUpdate().Any();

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

    /// <summary>A candy with both its neighbours in the row, or else in the column.</summary>
    Candy[]? GetCandyMatchesList(Candy candy) => IsMatch(candy, (-1, 0), (1, 0)) ?? IsMatch(candy, (0, 1), (0, -1));

    void MakeHintCandy()
    {
        if (HintCandyUpdate().ToList() is not [_, ..] moves)
            return;

        foreach (var candy in _board.Chance.Pick(moves))
            candy.MakeHint(true);
    }

    /// <summary>For each candy that has a move: itself, and the two that it would line up with.</summary>
    IEnumerable<Candy[]> HintCandyUpdate() => _board.Candies
        .Where(candy => candy.Tile.TakesInput && candy.m_Color != CandyColor.NO_COLOR)
        .Select(IsCandyMatch)
        .OfType<Candy[]>();

    Candy[]? IsCandyMatch(Candy candy)
    {
        foreach (var (across, up) in Steps)
        {
            if (_board.GetCandy(candy.column + across, candy.row + up) is not { Tile.TakesInput: true })
                continue;

            // Places count from the candy: so many steps ahead, and so many to the side.
            (int, int) At(int ahead, int aside) => (across * ahead + Math.Abs(up) * aside, up * ahead + Math.Abs(across) * aside);
            var line = IsMatch(candy, At(1, -1), At(1, 1))
                ?? IsMatch(candy, At(1, -1), At(1, -2))
                ?? IsMatch(candy, At(1, 1), At(1, 2))
                ?? IsMatch(candy, At(2, 0), At(3, 0));
            if (line != null)
                return line;
        }
        return null;
    }

    Candy[]? IsMatch(Candy candy, (int, int) first, (int, int) second) =>
        Alike(candy, first) is { } candy1 && Alike(candy, second) is { } candy2 ? [candy, candy1, candy2] : null;

    Candy? Alike(Candy candy, (int Across, int Up) way) =>
        _board.GetCandy(candy.column + way.Across, candy.row + way.Up) is { } other && other.m_Color == candy.m_Color ? other : null;
}

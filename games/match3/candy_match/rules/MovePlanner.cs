/*
 * Rates the possible swaps and picks one. Choose pairs each candy with its right and upper
 * neighbour, Worth prices the pair, and the highest price after a small random addition wins.
 * WorthAt and Run look for lines around the cell that a candy would enter while it still stands on
 * its old one, so nothing on the board is moved. Clearing weighs what the removal of one candy
 * would bring.
 */
namespace CandyMatch;

/// <summary>Chooses a swap as an attentive person would: by what it clears at once, with an eye on the goals.</summary>
sealed class MovePlanner(Board board, Random whim)
{
    const float PairWorth = 30, GoalWorth = 4, Whim = 3;

    /// <summary>None when no swap would count.</summary>
    public (Candy Candy, SwipeData Direction)? Choose()
    {
        // Right and up are enough: a swap to the left or down is the same pair met from the other
        // candy. Worthless swaps drop out before the random part, which stays below 3 and so
        // mostly decides between near equals.
        var swaps =
            from candy in board.Candies
            from direction in new[] { SwipeData.RIGHT, SwipeData.UP }
            let worth = Worth(candy, direction)
            where worth > 0
            orderby worth + whim.NextSingle() * Whim descending
            select ((Candy, SwipeData)?)(candy, direction);
        return swaps.FirstOrDefault();
    }

    float Worth(Candy candy, SwipeData direction)
    {
        var (across, up) = SwipeHandler.StepOf(direction);
        if (!candy.Tile.TakesInput || board.GetCandy(candy.column + across, candy.row + up) is not { Tile.TakesInput: true } partner)
            return 0;
        if (SpecialCandyManager.GetSpecialCandyType(candy, partner) != SpecialCandyType.NONE)
            return PairWorth;
        return WorthAt(candy, partner.Tile) + WorthAt(partner, candy.Tile);
    }

    /// <summary>Of the lines that a candy would complete on a neighbour's cell.</summary>
    float WorthAt(Candy candy, Tile cell)
    {
        if (candy.m_Color == CandyColor.NO_COLOR)
            return 0;

        List<Candy> inRow = [.. Run(candy, cell, -1, 0), .. Run(candy, cell, 1, 0)];
        List<Candy> inColumn = [.. Run(candy, cell, 0, -1), .. Run(candy, cell, 0, 1)];
        // A direction counts only with two others alike, three with the candy itself. Two on the
        // left and one on the right join 3, which earns GoalWorth * (3 - 2) = 4 on top; a plain
        // line of three joins 2 and earns nothing extra.
        List<Candy> joined = [.. inRow.Count > 1 ? inRow : [], .. inColumn.Count > 1 ? inColumn : []];
        return joined.Count == 0 ? 0
            : Clearing(candy, cell) + joined.Sum(other => Clearing(other, other.Tile)) + GoalWorth * (joined.Count - 2);
    }

    /// <summary>
    /// The candy has not moved, so it may lie in the path of its own search and must not count
    /// itself. An empty cell has no colour and ends the run.
    /// </summary>
    IEnumerable<Candy> Run(Candy candy, Tile from, int across, int up) => Enumerable.Range(1, 2)
        .Select(steps => board.GetCandy(from.column + across * steps, from.row + up * steps))
        .TakeWhile(other => other != candy && other?.m_Color == candy.m_Color)!;

    float Clearing(Candy candy, Tile cell)
    {
        var goals = board.GetTagerData().Goals;
        int gains = board.TilesBeside(cell.column, cell.row)
            .Count(tile => tile.IsBlock || board.CandyOn(tile)?.m_Type == CandyType.LIQUORICE_SWIRL);
        if (cell.m_Type is TileType.JELLY or TileType.LIQUORICE_LOCK)
            gains++;
        if (candy.IsSpecial)
            gains += 2;
        if (Enumerable.Range(cell.row, board.Height).Any(row => board.GetCandy(cell.column, row) is { IsCollectable: true }))
            gains++;
        // On jelly, beside two blocks and wanted by an open goal, a plain candy with no
        // collectable above gives 4 * 3 + 3 = 15; with none of this it gives 1.
        return GoalWorth * gains + (goals.Exists(goal => !goal.isDone && goal.Counts(candy.m_Type, candy.m_Color)) ? 3 : 1);
    }
}

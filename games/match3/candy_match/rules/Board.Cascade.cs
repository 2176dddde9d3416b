/*
 * Runs the cascade as a chain of delayed calls: CheckMatchesCandy schedules RemoveMatches, which
 * schedules DecreaseRow, which schedules GenerateCandy. When a check finds nothing matched and
 * GameState is WAIT, the board has settled: the level ends, or chocolate may spread and a possible
 * move is looked for. A move found gives the player the turn; otherwise the board is shuffled and
 * checked again, up to a limit. The isMatched flags on the candies carry the work from one step to
 * the next.
 */
namespace CandyMatch;

// Check, remove, fall, refill, and check again until the board is stable.
sealed partial class Board
{
    const float StepSeconds = .3f, TurnSeconds = .5f, NoticeSeconds = 1.2f, ShuffleSeconds = .8f;
    const int MostShuffles = 5;

    /// <summary>Colour draws of the current refill that may still lean towards the player.</summary>
    public int GenerateCandyWRTProbabiltyCount = 5;

    /// <summary>
    /// Starts false, so chocolate does not spread the first time the board settles. Each settling
    /// that does not end the level sets it, and a removal that hits chocolate clears it until the
    /// next one.
    /// </summary>
    bool _isGenerateChocolateTile;
    int shufflesInARow;

    /// <summary>No shuffle has brought a move: the level is lost, and more moves would not help.</summary>
    public bool IsStuck { get; private set; }

    public void CheckMatchesCandy()
    {
        // Only the list is emptied, not the flags on the candies. MatchesOnBoard reads the flags,
        // so candies marked by a booster or the bonus phase are removed even without a line.
        MatchesCandyList.Clear();
        currentCandy = null;
        Finder.FindMatches();
        Finder.FindEndPosition();
        if (MatchesOnBoard())
        {
            After(StepSeconds, RemoveMatches);
            return;
        }
        // Only a board in WAIT may settle. In any other state the check stops here, so it cannot
        // end the level or begin a turn.
        if (GameState != GameStateType.WAIT)
            return;

        Events.Settled?.Invoke();
        if (IsGameEnd())
        {
            EndLevel();
            return;
        }

        // Spreads before the search for a move, so the search sees the board as chocolate has left
        // it.
        GenerateChocolateTile();
        After(TurnSeconds, FindPossibleMatches);
    }

    public void AddCandyMatches(IReadOnlyList<Candy> line)
    {
        foreach (var candy in line)
        {
            candy.IsMatched(true);
            // A candy where two lines cross arrives twice but is listed and passed to Specials
            // once.
            if (MatchesCandyList.Contains(candy))
                continue;

            MatchesCandyList.Add(candy);
            Specials.SpecialCandyMatches(candy);
        }
        Play(Clip.CANDY_MATCH);
    }

    public void GenerateCandy()
    {
        // With the target at 100 percent the count starts at -10, leaving no draws to lean.
        // Otherwise 2 or more moves left give 10, and 1 or 0 give 5.
        GenerateCandyWRTProbabiltyCount = Tally.TargetPercent == 100 ? -10 : Tally.MoveCounter > 1 ? 10 : 5;
        Generator.GenerateCandy();
    }

    public void DestroyTile(Tile tile)
    {
        Tally.AddPoint(tile.m_Point);
        LevelManager.GoalCheck(tile.m_Type);
        Events.TileDestroyed?.Invoke(tile);
    }

    void RemoveMatches()
    {
        // Must precede the loop, while the matched candies are still on the board.
        Specials.MakeSpecialCandy();
        foreach (var candy in Candies)
        {
            if (candy.isMatched)
                RemoveCandy(candy);
        }
        After(StepSeconds, DecreaseRow);
    }

    void RemoveCandy(Candy candy)
    {
        var tile = candy.Tile;
        DestroyCandy(candy);
        CheckTileDamage(tile);
        FindAdjacentAndRemove(tile);
    }

    void CheckTileDamage(Tile tile)
    {
        if (tile.m_Type is TileType.JELLY or TileType.LIQUORICE_LOCK)
            DamageTile(tile);
    }

    void FindAdjacentAndRemove(Tile tile)
    {
        foreach (var neighbour in TilesBeside(tile.column, tile.row))
            RemoveAdjacent(neighbour);
    }

    void DestroyCandy(Candy candy)
    {
        Tally.AddPoint(candy.m_Point);
        LevelManager.GoalCheck(candy.m_Type, candy.m_Color);
        Events.CandyDestroyed?.Invoke(candy);
        Specials.SpecialCandyMatches(candy);
        candy.DestroyNow();
    }

    void RemoveAdjacent(Tile tile)
    {
        if (tile.IsBlock)
            DamageTile(tile);
        // A swirl goes when a candy beside it is removed, without being matched. DestroyCandy
        // rather than RemoveCandy keeps the hit from passing on to the swirl's own neighbours.
        if (CandyOn(tile) is { m_Type: CandyType.LIQUORICE_SWIRL } swirl)
            DestroyCandy(swirl);
    }

    /// <summary>A hit from a removal. Unlike one from a blast, it keeps chocolate from spreading for a turn.</summary>
    void DamageTile(Tile tile)
    {
        if (tile.m_Type == TileType.CHOCOLATE)
            _isGenerateChocolateTile = false;
        tile.DamageTile();
    }

    void DecreaseRow()
    {
        CandyReset();

        // The second pass serves those that had to wait for a column further right.
        foreach (var candy in Candies.Concat(Candies))
            candy.DecreaseRow();
        Play(Clip.CANDY_FALLING);
        After(StepSeconds, GenerateCandy);
    }

    void GenerateChocolateTile()
    {
        if (_isGenerateChocolateTile)
            Generator.GenerateChocolateTile();
        _isGenerateChocolateTile = true;
    }

    /// <summary>
    /// After five shuffles without a turn between them, a sixth failed search ends the level as
    /// stuck. PlayerTurn sets the count back to 0.
    /// </summary>
    void FindPossibleMatches()
    {
        if (Finder.IsPossibleMatches())
        {
            PlayerTurn();
        }
        else if (shufflesInARow < MostShuffles)
        {
            Events.Shuffling?.Invoke();
            After(NoticeSeconds, ShuffleBoard);
        }
        else
        {
            IsStuck = true;
            GameOver();
        }
    }

    void ShuffleBoard()
    {
        shufflesInARow++;
        Generator.ShuffleBoard();
        After(ShuffleSeconds, CheckMatchesCandy);
    }
}

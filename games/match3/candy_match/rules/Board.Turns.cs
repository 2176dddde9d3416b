/*
 * Starts and ends the player's turn. Swipes, boosters, a timer that runs out and granted moves put
 * GameState to WAIT and lead into the cascade, which calls PlayerTurn once the board has settled
 * with a move to make.
 */
namespace CandyMatch;

// What the player does, and the time that a timed level gives for it.
sealed partial class Board
{
    public void SwipeCandy(Candy candy)
    {
        GameState = GameStateType.WAIT;
        Events.Swapped?.Invoke(candy);
    }

    public void CandyMoveEnd(bool isSpecialCandy)
    {
        Finder.HideHint();
        // For a special candy, SpecialCandyMove schedules the removal itself, so starting one here
        // would run it twice.
        if (!isSpecialCandy)
            RemoveMatches();
        Events.MoveMade?.Invoke();
        Tally.DecreaseMove();
    }

    public void SpecialCandyMove(Candy candy)
    {
        Specials.SpecialCandyMove(candy);
        After(StepSeconds, RemoveMatches);
    }

    public void MakeBoosterCandy(Candy candy)
    {
        // Leaves the state at MOVE and the booster armed, so another candy can be chosen.
        if (candy.IsCollectable)
            return;

        GameState = GameStateType.WAIT;
        Events.BoosterApplied?.Invoke(candy, TBooster);
        Play(Clip.BOOSTER_AWARD);
        if (TBooster == BoosterType.COLOR_BOMB)
        {
            candy.SetType(CandyType.COLOR_BOMB);
            After(.01f, CheckMatchesCandy);
            return;
        }

        // Reach 1 marks the 3 by 3 block around the candy, less whatever lies off the board; reach
        // 0 marks the candy alone.
        int reach = TBooster == BoosterType.BOOSTER_BOMB ? 1 : 0;
        foreach (var tile in TilesAround(candy.Tile, reach, reach))
            CandyOn(tile)?.IsMatched(true);
        CheckMatchesCandy();
    }

    /// <summary>One second of the player's turn has passed.</summary>
    public void DecreaseTime()
    {
        Tally.DecreaseTime();
        if (Tally.GameTimer > 0)
            return;

        Finder.HideHint();
        CheckAgain();
    }

    public void GrantMoves(int moves)
    {
        Tally.SetMoves(moves);
        CheckAgain();
    }

    void CheckAgain()
    {
        // Needed after GAME_OVER or MOVE, since CheckMatchesCandy settles the board only in WAIT.
        GameState = GameStateType.WAIT;
        CheckMatchesCandy();
    }

    void PlayerTurn()
    {
        (GameState, TBooster, shufflesInARow) = (GameStateType.MOVE, BoosterType.NONE, 0);
        Generator.IsFirstGenerateCandy = false;
        CandyReset();
        Finder.HideHint();
        Finder.ShowHint();
        var compliment = Tally.PlayerTurn();
        Events.TurnBegan?.Invoke(compliment);
    }
}

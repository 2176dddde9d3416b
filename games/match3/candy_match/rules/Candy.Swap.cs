namespace CandyMatch;

// The player's hand on a candy.
sealed partial class Candy
{
    const float SwapSeconds = .5f;

    /// <summary>Answers whether a swipe may follow. With a booster armed, the press applies it instead.</summary>
    public bool Press()
    {
        AnimationPlay(AnimationType.PRESSED);
        if (!IsInputActive || board.GameState != GameStateType.MOVE)
            return false;

        otherCandy = null;
        if (board.TBooster != BoosterType.NONE)
        {
            board.MakeBoosterCandy(this);
            return false;
        }

        board.CandyReset();
        return board.IsCandyInput(column, row);
    }

    public void OnSwipe(SwipeData direction)
    {
        AnimationPlay(AnimationType.IDLE);
        var (across, up) = SwipeHandler.StepOf(direction);

        // The time may have run out since the press.
        if (board.GameState != GameStateType.MOVE || direction == SwipeData.NONE)
            return;
        if (board.GetCandy(column + across, row + up) is not { Tile.TakesInput: true } partner)
            return;

        (previousColumn, previousRow, otherCandy) = (column, row, partner);
        PutAt(partner.column, partner.row);
        partner.PutAt(previousColumn, previousRow);
        IsInputActive = false;
        board.SwipeCandy(this);
        board.After(SwapSeconds, () => CheckMove(partner));
    }

    void CheckMove(Candy partner)
    {
        board.Finder.FindMatches();

        // Any mark counts: a swirl or a cherry, itself never marked, can complete a line with a colour bomb.
        if (board.MatchesOnBoard())
        {
            board.currentCandy = this;
            board.CandyMoveEnd(isSpecialCandy: false);
        }
        else if (SpecialCandyManager.GetSpecialCandyType(this, partner) != SpecialCandyType.NONE)
        {
            board.SpecialCandyMove(this);
            board.CandyMoveEnd(isSpecialCandy: true);
        }
        else
        {
            partner.PutAt(column, row);
            PutAt(previousColumn, previousRow);
            board.GameState = GameStateType.MOVE;
            board.CandyReset();
            board.Play(Clip.ERROR);
        }
    }
}

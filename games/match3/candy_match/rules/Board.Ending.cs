namespace CandyMatch;

// The end of a level: the specials that are left go off, the moves that are left become more of them, and those go off too.
sealed partial class Board
{
    const float BonusSeconds = .5f;
    const int MostDetonations = 3, BonusFromPercent = 20;

    static readonly CandyType[] BonusTypes = [CandyType.VERTICAL_STRIPED, CandyType.HORIZONTAL_STRIPED, CandyType.WRAPPED];

    int _findSpecialCandyCounter, _bonusCounter;

    /// <summary>The bonus phase has begun.</summary>
    public bool IsBonusCandy { get; private set; }

    bool IsGameEnd()
    {
        Tally.IsTargetDone = LevelManager.IsTargetDone();
        return Tally.IsTargetDone || Tally.Remaining <= 0;
    }

    void EndLevel()
    {
        if (Tally.IsTargetDone && SpecialOnBoard() && _findSpecialCandyCounter < MostDetonations)
        {
            _findSpecialCandyCounter++;
            Specials.DestroyAllSpecialCandy();
            CheckMatchesCandy();
        }
        else if (Tally.IsTargetDone && Tally.MoveOrTimePercent > BonusFromPercent && !IsBonusCandy)
        {
            (IsBonusCandy, _bonusCounter) = (true, Tally.MoveCounter);

            // A free swap that won the level must not keep the counter from running down.
            Tally.IsDecreaseMove = true;
            After(BonusSeconds, MakeBonus);
        }
        else
        {
            GameOver();
        }
    }

    void MakeBonus()
    {
        if (_bonusCounter-- < 1)
        {
            CheckMatchesCandy();
            return;
        }

        Tally.DecreaseMove();
        MakeBonusCandy();
        After(BonusSeconds, MakeBonus);
    }

    void MakeBonusCandy()
    {
        if (Specials.GetRandomNormalCandy() is not { } candy)
            return;

        candy.SetType(Chance.Pick(BonusTypes));
        candy.IsMatched(true);
        Events.BonusMade?.Invoke(candy);
        Play(Clip.CANDY_FALLING);
    }

    void GameOver()
    {
        GameState = GameStateType.GAME_OVER;
        Tally.Finish();
        Events.Ended?.Invoke();
    }
}

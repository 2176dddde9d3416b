/*
 * Plays candy match through its scene: the map, the menus, advertisements, boosters and saved
 * progress. Begin opens a level and waits for the player's turn, Move plays one sensible swap, and
 * LoseWithTheNextMove and Watch bring about a loss and a reward. Reopen restarts the app, so what
 * is read afterwards comes from the saved data. Actions on the board need the MOVE state, which is
 * why WaitForTurn follows anything that sets candies moving.
 */
using CandyMatch;
using Tavo.Stage;

namespace Tavo.Tests.CandyMatches;

public sealed class CandySceneTests() : BoardGameTest("candy_match")
{
    static GameManager Game => GameManager.Instance!;

    static Board Board => Game.Board;

    static CandyPlayable Playable => SceneManager.Find<CandyPlayable>()!;

    [Fact]
    public void AWinOpensTheNextLevelAndItsStarsOutlastTheApp()
    {
        // Level 2 is still locked, so tapping it must not offer "Play".
        Choose("2");
        Assert.False(Driver.CanTap("Play"));
        Choose("1", "Play");
        new ImpatientPlayer(Driver).FinishRound();
        Assert.True(Board is { Tally.IsTargetDone: true, IsBonusCandy: true });
        int stars = Board.Tally.LevelStar;
        Driver.Wait(1);
        Choose("Next", "2");
        Assert.True(Driver.Shows("Level 2"));

        Reopen();
        // Levels are counted from 0 here: 1 is the level shown as 2, and -1 stars means it has not
        // been won.
        Assert.Equal((1, stars, -1), (GameManager.CurrentLevel, CandyMatchData.StarsOf(0), CandyMatchData.StarsOf(1)));
    }

    [Fact]
    public void OnlyTheFirstLossOffersFiveMovesAndRetryBeginsTheLevelAgain()
    {
        Begin(level: 70);
        LoseWithTheNextMove();
        Watch("Continue");
        WaitForTurn();
        // The continued game gets exactly the five moves, as the lost one had none left.
        Assert.Equal(5, Board.Tally.MoveCounter);

        LoseWithTheNextMove();
        Assert.False(Driver.CanTap("Continue"));
        Choose("Retry");
        WaitForTurn();
        Assert.True(Driver.Shows("Level 70"));
        Assert.Equal(Board.Tally.TotalMoveOrTime, Board.Tally.MoveCounter);
    }

    [Fact]
    public void RestartInTheSettingsBeginsTheLevelAgainAndFromTheMapShowsTheMap()
    {
        Begin(level: 2);
        Driver.Perform(Playable.SensibleMoves().First());
        WaitForTurn();
        Choose("Settings", "Restart");
        WaitForTurn();
        Assert.True(Driver.Shows("Level 2") && Board.Tally.MoveCounter == Board.Tally.TotalMoveOrTime);

        // Goes back to the map, where "Restart" has no running level to begin again.
        Game.NextLevel();
        Driver.Settle();
        Choose("Settings", "Restart");
        Assert.True(Driver.CanTap("1"));
    }

    [Fact]
    public void TheClockRunsOnlyInThePlayersTurnAndItsEndOffersNoMovesButTheMap()
    {
        Begin(level: 14);
        Assert.Equal(60, Board.Tally.GameTimer);
        // Half a second before the end the timer still shows 1 and the board still accepts moves.
        Driver.Wait(59.5f);
        Assert.Equal((1, GameStateType.MOVE), (Board.Tally.GameTimer, Board.GameState));
        Driver.Wait(2.5f);
        Assert.True(Driver.CanTap("Retry"));

        Driver.Tap(Game.UiManager.GameOverUI.failedMenu.Buttons.Second!);
        Driver.Settle();
        Assert.True(Driver.CanTap("14"));
    }

    [Theory]
    [InlineData("Lollipop", 1)]
    [InlineData("Bomb", 9)]
    [InlineData("Colour bomb", 0)]
    public void ABoosterActsOnTheNextTapAndCostsNoMove(string booster, int marked)
    {
        Begin(level: 55);
        Choose(booster);
        var candy = Board.GetCandy(4, 7)!;
        Driver.Tap(Game.UiManager.GamePlayUI.BoardView.ViewOf(candy).DesignPosition);
        // Read straight after the tap, while the marked candies are still on the board.
        Assert.Equal((marked, marked == 0), (Board.Candies.Count(each => each.isMatched), candy.m_Type == CandyType.COLOR_BOMB));
        WaitForTurn();
        Assert.Equal(Board.Tally.TotalMoveOrTime, Board.Tally.MoveCounter);
    }

    [Fact]
    public void ABoosterIsRefilledOnceInASceneNeverDuringASwapAndItsCountIsKept()
    {
        // Empties the free swap before the level opens, so that its button has to offer a refill.
        CandyMatchData.SetData("SWITCH", 0);
        Begin(level: 25);
        Choose("Bomb");
        Assert.Equal(BoosterType.NONE, Board.TBooster);
        Move();
        // The tap comes while the swap is running; the board must stay in WAIT and open no offer.
        Driver.Tap(Game.UiManager.GamePlayUI.m_BoosterButtons[^1].DesignPosition);
        Assert.Equal(GameStateType.WAIT, Board.GameState);

        WaitForTurn();
        int moves = Board.Tally.MoveCounter;
        Choose("Free swap");
        Watch("Watch");
        // Three uses consume the whole refill. They cost no moves, and the button then offers no
        // second refill in this scene.
        for (int use = 0; use < 3; use++)
        {
            Choose("Free swap");
            Move();
            WaitForTurn();
        }
        Assert.Equal((moves, false), (Board.Tally.MoveCounter, Game.UiManager.GamePlayUI.m_BoosterButtons[^1].IsUnlock));

        Choose("Lollipop");
        Reopen();
        // The lollipop was chosen but never used on a candy, yet its count is 2: choosing already
        // takes one and saves it.
        Assert.Equal([2, 3, 3, 0], Game.UiManager.GamePlayUI.m_BoosterButtons.Select(button => button.BoosterAmount));
    }

    [Theory]
    [InlineData("""{"candy_last_level": -4}""", 0)]
    [InlineData("""{"candy_last_level": 900}""", 70)]
    public void ADamagedProgressFileStillOpensTheMap(string file, int level)
    {
        DataFolder.WriteText(CandyMatchData.SessionDataLocation, file);
        Reopen();
        Driver.TakeErrors();
        Assert.Equal((level, true), (GameManager.CurrentLevel, Driver.CanTap("Lobby")));
    }

    void Begin(int level)
    {
        Driver.GoTo(level: level);
        WaitForTurn();
    }

    void Reopen()
    {
        Driver.Restart();
        Driver.StartApp();
        Open();
    }

    void WaitForTurn() => Driver.Until(() => Board.GameState == GameStateType.MOVE);

    /// <summary>
    /// Single throws unless exactly one move is suggested, so call this only in the player's turn.
    /// </summary>
    void Move() => Driver.Perform(Playable.SensibleMoves().Single());

    void LoseWithTheNextMove()
    {
        // Makes the next move the last one, so any level can be lost at once if that move does not
        // reach the goal.
        Board.Tally.SetMoves(1);
        Move();
        Driver.Until(() => Board.GameState == GameStateType.GAME_OVER);
        Driver.Wait(1.5f);
    }

    /// <summary>
    /// The reward must be earned before Escape closes the advertisement, so the wait comes first.
    /// </summary>
    void Watch(string button)
    {
        Choose(button);
        Driver.Until(() => Driver.Shows("Reward earned!"));
        Driver.Wait(.5f);
        Driver.Key(Key.Escape);
        Driver.Settle();
    }
}

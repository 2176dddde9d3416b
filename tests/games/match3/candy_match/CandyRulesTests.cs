/*
 * Checks the candy rules on small boards written as text, without a scene. Rows are separated by
 * spaces with the top one first, while columns and rows in calls count from 0 at the bottom left.
 * TextBoard.Game builds the board, Swipe makes a move, and Rest or Wait lets the falls and
 * cascades run. A test that reads the board straight after Swipe sees the gaps before anything
 * falls.
 */
using CandyMatch;
using static CandyMatch.SwipeData;

namespace Tavo.Tests.CandyMatches;

public sealed class CandyRulesTests
{
    /// <summary>
    /// A dot is a candy that plays no part and an underscore an empty place. In the first row the r
    /// at column 2 of the upper row moves down beside rr, and the three leave gaps while the
    /// swapped dot goes up. With a fourth r the swipe leaves a | where the moved candy landed; five
    /// in a row leave a *, and an L or a T leaves a +.
    /// </summary>
    [Theory]
    // Three, four in a row and in a column, five, an L, a T, and two separate lines.
    [InlineData("..r. rr..", 2, 1, "DOWN", ".... ___.")]
    [InlineData("..r. rr.r", 2, 1, "DOWN", ".... __|_")]
    [InlineData("r. r. .r r.", 1, 1, "LEFT", "_. _. =. _.")]
    [InlineData("..r.. rr.rr", 2, 1, "DOWN", "..... __*__")]
    [InlineData(".r.. .r.. r.rr", 0, 0, "RIGHT", "._.. ._.. .+__")]
    [InlineData(".r. r.r .r. .r.", 1, 3, "DOWN", "... _+_ ._. ._.")]
    [InlineData("yyr rry", 2, 0, "UP", "___ __+")]
    // Each special in a match.
    [InlineData(".... ..r. r|..", 2, 1, "DOWN", "._.. ._.. ___.")]
    [InlineData("..r.. r=...", 2, 1, "DOWN", "..... _____")]
    [InlineData("..... ...r. .r+..", 3, 1, "DOWN", "..... .___. .___.")]
    // Each pair.
    [InlineData("g.g. *g.y", 0, 0, "RIGHT", "_._. __.y")]
    [InlineData(".... .||. ....", 1, 1, "RIGHT", "._.. ____ ._..")]
    [InlineData("...... ...... .+|... ...... ......", 1, 2, "RIGHT", ".___.. ______ ______ ______ .___..")]
    [InlineData("..... .++.. .....", 1, 1, "RIGHT", "____. ____. ____.")]
    [InlineData("...r .... *|..", 0, 0, "RIGHT", "_.._ _.._ __._")]
    [InlineData("...r .... .... *+..", 0, 0, "RIGHT", "..__ ..__ __.. __..")]
    [InlineData("g**g", 1, 0, "RIGHT", "____")]
    // A swirl goes with its neighbour; a cherry outlasts a blast.
    [InlineData("@.r.. r=..c", 2, 1, "DOWN", "_.... ____c")]
    public void ASwapRemovesWhatItShouldAndCostsAMove(string before, int column, int row, string direction, string after)
    {
        var game = TextBoard.Game(before);
        game.Swipe(column, row, Enum.Parse<SwipeData>(direction));
        Assert.Equal(after, game.Board.CandyText());
        // The board starts with 9 moves, and one swap costs one however much it removes.
        Assert.Equal(8, game.Board.Tally.MoveCounter);
    }

    [Theory]
    [InlineData("ry. .g.", "... ...")]
    [InlineData("|y. .g.", "... ...")]
    [InlineData("*c. .g.", "... ...")]
    [InlineData("yr. .y. .y.", ".L. ... ...")]
    [InlineData("yr. .y. .y.", "L.. ... ...")]
    public void ASwapThatMakesNothingOrMeetsALockChangesNothing(string candies, string tiles)
    {
        var game = TextBoard.Game(candies, tiles);
        // Swaps the two leftmost candies of the top row; the board must be ready for another move
        // at once.
        game.Swipe(0, game.Board.Height - 1, RIGHT);
        Assert.Equal((candies, 9, GameStateType.MOVE), (game.Board.CandyText(), game.Board.Tally.MoveCounter, game.Board.GameState));
    }

    [Fact]
    public void ASwapThatLinesUpAColourBombWithSwirlsCountsAndLeavesNoMark()
    {
        var game = TextBoard.Game("..@. *@..");
        // Brings the upper swirl down, so the lower row reads * @ @ with the colour bomb at its
        // end.
        game.Swipe(2, 1, DOWN);
        Assert.Equal(8, game.Board.Tally.MoveCounter);
        Assert.DoesNotContain('*', game.Board.CandyText());
    }

    [Theory]
    [InlineData("__r. rr._ .___", "IC.. JL.M .M-I", ".... ...m .m-I", 3 * 60 + 800 + 800 + 500 + 1000)]
    [InlineData("..r.. r=.__", "..... ...MI", "..... .....", 2 * 60 + 300 + 2 * 500)]
    public void TilesTakeTheirHits(string candies, string tiles, string after, int points)
    {
        var game = TextBoard.Game(candies, tiles);
        game.Swipe(2, game.Board.Height - 1, DOWN);
        Assert.Equal((after, points), (game.Board.TileText(), game.Board.Tally.TotalPoint));
    }

    [Theory]
    [InlineData("r_ y_ g_", ".- .. ..", "__ r_ gy")]
    [InlineData("_r_ _y_", "I.I ...", "___ _yr")]
    [InlineData("r_ y_ g_", ".. .. ..", "r_ y_ g_")]
    [InlineData("r_ __", ".I I.", "r_ __")]
    [InlineData("g_ y_ r_ __ __ __", ".- .- 1- -- -a -.", "__ __ g_ __ _y _r")]
    public void CandiesFallSlideAndPassPortals(string candies, string tiles, string after)
    {
        var board = TextBoard.Game(candies, tiles).Board;
        // Runs a single pass over the candies without Rest, so no refill mixes into the result.
        foreach (var candy in board.Candies)
            candy.DecreaseRow();
        Assert.Equal(after, board.CandyText());
    }

    [Fact]
    public void ACherryAtItsExitWinsAndTheMovesLeftBecomeSpecials()
    {
        var game = TextBoard.Game("..... ..... c.r.. rr...", "..... ..... ..... vvvvv", "4 moves, 1 cherry");
        // One of the 4 moves is spent on the win, so 3 are left to become specials and the counter
        // ends at 0.
        int bonuses = 0;
        game.Board.CherryGoalCount = 0;
        game.Board.Events.BonusMade += _ => bonuses++;
        game.Swipe(2, 1, DOWN);
        game.Rest();

        var tally = game.Board.Tally;
        Assert.Equal((GameStateType.GAME_OVER, true, 3, 0), (game.Board.GameState, tally.IsTargetDone, bonuses, tally.MoveCounter));
        Assert.Equal(3, tally.LevelStar);
    }

    [Fact]
    public void TheLastCascadeCountsForTheStars()
    {
        var game = TextBoard.Game("r.r.r r.r.r *+...", "JJJJJ JJJJJ .....", "9 moves, 3 jelly");
        game.Swipe(0, 0, RIGHT);
        game.Rest();
        // IsBonusCandy is false, so the three stars have to come from the swap and its cascades
        // and not from leftover moves.
        Assert.Equal((false, 3), (game.Board.IsBonusCandy, game.Board.Tally.LevelStar));
    }

    [Fact]
    public void AWinIsWorthAStarAtLeast()
    {
        // The only move wins, which leaves none for bonus points; the single star is the least a
        // win gives.
        var game = TextBoard.Game("..r. rr..", ".... J...", "1 moves, 1 jelly");
        game.Swipe(2, 1, DOWN);
        game.Rest();
        Assert.Equal((true, 1), (game.Board.Tally.IsTargetDone, game.Board.Tally.LevelStar));
    }

    [Theory]
    [InlineData("..r..... rr....._", "........ .......C", 1)]
    [InlineData("..r..... rr._..._", "........ ...C...C", 0)]
    public void ChocolateSpreadsUnlessTheMoveBrokeSome(string candies, string tiles, int spreads)
    {
        var game = TextBoard.Game(candies, tiles);
        int seen = 0;
        game.Board.Events.ChocolateSpread += _ => seen++;
        game.Board.GrantMoves(9);
        game.Rest();
        game.Swipe(2, 1, DOWN);
        // A limited wait covers this turn only, where a spread counts once.
        game.Wait(1.2);
        Assert.Equal(spreads, seen);
    }

    [Fact]
    public void ABoardWithoutAnyPossibleMoveIsLostAfterFiveShuffles()
    {
        var game = TextBoard.Game("|| yg");
        int shuffles = 0;
        // Subscribed before Rest, because the shuffles run inside it.
        game.Board.Events.Shuffling += () => shuffles++;
        game.Board.GrantMoves(9);
        game.Rest();
        Assert.Equal((5, true, GameStateType.GAME_OVER), (shuffles, game.Board.IsStuck, game.Board.GameState));
    }

    [Fact]
    public void TheRefillFavoursAColourThatAGoalLacksAndMoreSoAsTheMovesRunOut()
    {
        // Two greens are asked for and one is on the board, so green is short. After one is
        // collected, the one left covers the goal and the choice falls back to red, the commonest
        // with four.
        var board = TextBoard.Game("rrg ryr", asks: "10 moves, 2 green").Board;
        Assert.Equal(CandyColor.GREEN, board.Generator.MaxCandyColorInBoard());
        board.LevelManager.GoalCheck(CandyType.NORMAL, CandyColor.GREEN);
        Assert.Equal(CandyColor.RED, board.Generator.MaxCandyColorInBoard());

        // Half of the ten moves are left.
        board.Tally.SetMoves(5);
        Assert.Equal(.4f, board.Generator.FavourChance, .001f);
    }

    [Theory]
    [InlineData(0, -1, "DOWN")]
    [InlineData(1, 1, "RIGHT")]
    [InlineData(-1, 1, "UP")]
    [InlineData(-1, -1, "LEFT")]
    [InlineData(1, -1, "NONE")]
    [InlineData(.29f, .29f, "")]
    public void ASwipeHasOneDirection(float across, float up, string direction)
    {
        var (handler, heard) = (new SwipeHandler(), "");
        handler.OnSwipe += swipe => heard += swipe;
        handler.SwipeStart(default);
        handler.Follow(new(across, up));
        // The repeated position must not raise the event again; a second one would double the
        // text.
        handler.Follow(new(across, up));
        Assert.Equal(direction, heard);
    }
}

/*
 * Tests the ludo rules on a LudoMatch with no scene. A turn runs through Roll, which answers the
 * pawns that can move, then Lift, a Step for each square and Land, which settles captures;
 * PassTurn then moves on unless the mover plays again. Put and PutOn set up positions without
 * landing, and seeded chance makes whole matches repeatable.
 */
using Ludo;
using static Ludo.LudoPawn;

namespace Tavo.Tests.LudoGames;

public sealed class LudoRulesTests
{
    /// <summary>
    /// Marks an own pawn that stays where it began, off the board.
    /// </summary>
    const int Yard = -1;

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so positions do not leak from
    /// one case to another.
    /// </summary>
    readonly LudoMatch match = NewMatch(4, new Random(1));

    /// <summary>
    /// Seats start 13 points apart on a ring of 52 and leave it after 50 steps: seat 1 ends at 13 +
    /// 50 - 52 = 11. Six more steps lead to the goal.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 57)]
    [InlineData(1, 11, 63)]
    [InlineData(2, 24, 69)]
    [InlineData(3, 37, 75)]
    public void APawnReachesItsGoalInExactly56StepsOverNeighbouringSquares(int seat, int endPoint, int goal)
    {
        var pawn = Put(seat, 0, steps: 0);
        for (int step = 1; step <= 56; step++)
        {
            Assert.Equal(PawnStatus.RUN, pawn.mStatus);
            var from = LudoLayout.Point(pawn.pointIndex);
            pawn.Step();
            // A step covers one square, or the diagonal of one at a corner, which is about 1.41.
            Assert.InRange(Vector2.Distance(from, LudoLayout.Point(pawn.pointIndex)) / LudoLayout.Square, .99f, 1.42f);
            Assert.Equal(step == 50, pawn.pointIndex == endPoint);
        }

        Assert.Equal((PawnStatus.HOME, goal), (pawn.mStatus, pawn.pointIndex));
    }

    /// <summary>Red moves three steps from the given point onto green and yellow pawns.</summary>
    [Theory]
    [InlineData(14, 1, 0, true)]
    [InlineData(18, 1, 0, false)]
    [InlineData(14, 2, 0, false)]
    [InlineData(14, 1, 1, false)]
    public void OnlyALonePawnOffTheStarsIsCaptured(int from, int greens, int yellows, bool captures)
    {
        var others = Enumerable.Range(0, greens + yellows).Select(index => PutOn(index < greens ? 1 : 2, index, from + 3)).ToList();
        var red = Put(0, 0, from);

        match.Roll(3);
        var landing = Move(match, red, 3);

        Assert.Equal((captures ? others[0] : null, captures), (landing.Captured, match.PlaysAgain));
        // A captured pawn has all 56 steps to go again. Otherwise green on point 17 has made 17 -
        // 13 = 4 steps, which leaves 52.
        Assert.Equal(captures ? 56 : 52 - (from - 14), others[0].DueMoveCount);
    }

    [Fact]
    public void SixesAreForcedAfterADroughtAndTheThirdForfeitsTheTurn()
    {
        var red = match.Mover;
        // Three rolls without a six reach the limit. GetDiceNumber then gives 6 however often it
        // is asked, since asking is not rolling.
        red.noSixCounterLimit = 3;
        Assert.All(new[] { 2, 4, 5 }, number => Assert.Empty(match.Roll(number)));
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(6, match.GetDiceNumber()));

        // The first two sixes could bring out any of the four pawns; the third leaves nothing to
        // move, and passing clears the count.
        Assert.Equal([4, 4, 0], new[] { 6, 6, 6 }.Select(number => match.Roll(number).Count));
        match.PassTurn();
        Assert.Equal((1, 0), (match.Mover.boardPosition, red.sixDiceCounter));
    }

    [Fact]
    public void ASixThatMovesNothingGivesNoSecondRoll()
    {
        for (int index = 0; index < 4; index++)
            Put(0, index, steps: 52);

        Assert.Equal((4, 0, false), (match.Roll(4).Count, match.Roll(6).Count, match.PlaysAgain));
    }

    /// <summary>Own pawns and opponents by their points; the answer is the index of the pawn that moves.</summary>
    [Theory]
    [InlineData(new[] { Yard, 4 }, new[] { 10 }, 6, 1)]
    [InlineData(new[] { 4, Yard }, new[] { 12 }, 6, 1)]
    [InlineData(new[] { 4, 14 }, new[] { 7, 17 }, 3, 1)]
    [InlineData(new[] { 4, 4 }, new[] { 7 }, 3, 0)]
    [InlineData(new[] { 4, 30 }, new[] { 10 }, 3, 0)]
    [InlineData(new[] { 4, 30 }, new[] { 10 }, 5, 0)]
    [InlineData(new[] { 4, 30 }, new[] { 10 }, 1, 1)]
    [InlineData(new[] { 48, 50 }, new[] { 2 }, 2, 0)]
    [InlineData(new[] { 48, 50 }, new[] { 3 }, 2, 0)]
    [InlineData(new[] { 8, 9 }, new[] { 12 }, 2, 1)]
    [InlineData(new[] { 21, 8, 53 }, new int[0], 2, 1)]
    [InlineData(new[] { 30, 53 }, new[] { 4 }, 3, 1)]
    public void TheComputerCapturesComesOutChasesOrRuns(int[] own, int[] opponents, int number, int chosen)
    {
        var red = match.Mover;
        // Red leaves the ring after point 50 and goes on at 52, so points beyond 50 are one more
        // than the steps made: point 53 is step 52.
        var pawns = own.Select((point, index) => point == Yard ? red.pawns[index] : Put(0, index, point > 50 ? point - 1 : point)).ToList();
        foreach (var (index, point) in opponents.Index())
            PutOn(2, index, point);

        // Capturing beats coming out: with a 6, the pawn on 4 takes the one on 10. If that one
        // stands on 12 instead, the yard pawn comes out. When two pawns can capture, as from 4 and
        // 14 with a 3, the one farther on moves.
        Assert.Same(pawns[chosen], red.AiPawnSelection(pawns, number, match.Board.GetOpponentPawns(red)));
    }

    [Fact]
    public void ComputerMatchesEndWithEverySeatRankedOnce()
    {
        for (int seed = 0; seed < 60; seed++)
        {
            // Seeds give two, three and four seats in turn, and even seeds play against the
            // computer.
            int seats = 2 + seed % 3;
            var game = NewMatch(seats, new Random(seed), againstComputer: seed % 2 == 0);
            for (int turn = 0; !game.IsOver; turn++)
            {
                Assert.InRange(turn, 0, 5000);
                var (mover, number) = (game.Mover, game.GetDiceNumber());
                // Worked out before the move, because a player whose last pawn gets home leaves
                // the list of those still playing.
                var next = game.Order.Playing[(game.Order.CurrentIndex + 1) % game.Order.Playing.Count];
                if (game.Roll(number) is [_, ..] playable)
                    Move(game, mover.AiPawnSelection(playable, number, game.Board.GetOpponentPawns(mover)), number);
                // Called after every roll; it must leave the turn with the mover when he plays
                // again.
                game.PassTurn();
                Assert.Same(game.PlaysAgain ? mover : next, game.Mover);
            }

            Assert.Equal(LudoMatch.PositionsFor(seats), game.Order.Ranking.Select(player => player.boardPosition).Order());
            Assert.All(game.Order.Finished, player => Assert.Empty(player.pawns));
        }
    }

    static LudoMatch NewMatch(int seats, Random chance, bool againstComputer = false)
    {
        var game = new LudoMatch(chance) { AgainstComputer = againstComputer };
        foreach (int position in LudoMatch.PositionsFor(seats))
            game.Seat(position, LudoBoard.GetBoardColorType(0)[position]);
        return game;
    }

    static Landing Move(LudoMatch game, LudoPawn pawn, int number)
    {
        // Lift answers how many steps are left to walk, which is used instead of the number
        // rolled.
        for (int steps = game.Lift(pawn, number); steps > 0; steps--)
            pawn.Step();
        return game.Land(pawn);
    }

    /// <summary>
    /// Turns a point of the ring into steps from the seat's own start: point 4 for seat 2 is 4 - 26
    /// + 52 = 30. Adding 52 keeps the remainder from being negative.
    /// </summary>
    LudoPawn PutOn(int seat, int index, int point) => Put(seat, index, (point - 13 * seat + 52) % 52);

    LudoPawn Put(int seat, int index, int steps)
    {
        var pawn = match.allPlayer[seat].pawns[index];
        // A six brings the pawn out of the yard. After the steps it is added to its point
        // directly, without Land, so setting up a position captures nothing.
        match.Lift(pawn, 6);
        while (pawn.totalMoveCounter < steps)
            pawn.Step();
        match.Board.points[pawn.pointIndex].AddPawn(pawn);
        return pawn;
    }
}

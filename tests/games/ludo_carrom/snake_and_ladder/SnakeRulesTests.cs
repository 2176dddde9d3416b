/*
 * Checks the rules of snakes and ladders on SnakeMatch alone. A turn is Roll, Play, Finish and
 * PassTurn in that order, and the tests stop after the step they examine. The random source is
 * seeded, which makes the measured shares and the simulated matches repeatable.
 */
using SnakeLudo;

namespace Tavo.Tests.SnakesAndLadders;

public sealed class SnakeRulesTests
{
    readonly SnakeMatch match = new(new Random(1));

    public SnakeRulesTests() => match.Seat(2, withComputer: true);

    /// <summary>The rolls are all the first seat's; the answer is its square and whether it rolls again.</summary>
    [Theory]
    [InlineData(0, new[] { 6 }, 0, false)]
    [InlineData(0, new[] { 1 }, 1, true)]
    [InlineData(0, new[] { 1, 1, 1 }, 2, false)]
    [InlineData(0, new[] { 1, 2 }, 22, false)]
    [InlineData(12, new[] { 5 }, 5, false)]
    [InlineData(97, new[] { 4 }, 97, false)]
    [InlineData(97, new[] { 3 }, 100, false)]
    public void APawnEntersWithAOneAndMustLandExactly(int from, int[] rolls, int square, bool playsAgain)
    {
        var player = match.Order.Current;
        (player.currentPoint, player.moveActive) = (from, from > 0);

        Array.ForEach(rolls, number => match.Play(number));

        Assert.Equal((square, playsAgain, square == 100), (player.currentPoint, match.PlaysAgain, match.Finish()));
    }

    [Theory]
    [InlineData(24, 39, 4, 7 / 12f)]
    [InlineData(24, 33, 4, 1 / 6f)]
    [InlineData(30, 32, 3, 7 / 12f)]
    [InlineData(30, 45, 3, 1 / 6f)]
    [InlineData(85, 85, 2, 1 / 6f)]
    [InlineData(0, 45, 3, 1 / 6f)]
    public void TheComputersDieLeansToLaddersWhenFarBehindAndElseToSnakes(int square, int playersSquare, int number, float share)
    {
        const int Rolls = 6000;
        var bot = match.PlayerList[3];
        bot.currentPoint = square;

        float seen = Enumerable.Range(0, Rolls).Count(_ => bot.Roll(playersSquare) == number) / (float)Rolls;

        // With 6000 rolls the spread is about .006, so the tolerance is wide for chance and still
        // far below the gap between 1/6 and 7/12.
        Assert.Equal(share, seen, tolerance: .025f);
    }

    [Fact]
    public void ComputerMatchesEndWithEverySeatRankedOnceAndNoLongWaitForAOne()
    {
        for (int seed = 0; seed < 60; seed++)
        {
            var (game, seats) = (new SnakeMatch(new Random(seed)), 2 + seed % 3);
            game.Seat(seats, withComputer: seed % 2 == 0);
            for (int turn = 0; !game.IsOver; turn++)
            {
                // Ends a match that would otherwise never finish.
                Assert.InRange(turn, 0, 5000);
                // Both are taken before the move, since Finish and PassTurn change the order; the
                // remainder wraps from the last seat to the first.
                var (mover, next) = (game.Order.Current, game.Order.Playing[(game.Order.CurrentIndex + 1) % game.Order.Playing.Count]);
                game.Play(game.Roll());
                Assert.InRange(mover.noOneCounter, 0, mover.moveActive ? 3 : 4);
                bool isThrough = game.Finish();
                game.PassTurn();
                // A pawn that is through gives up its extra roll.
                Assert.Same(game.PlaysAgain && !isThrough ? mover : next, game.Order.Current);
            }

            // Two players sit in seats 0 and 3, larger matches fill the seats from 0.
            Assert.Equal(seats == 2 ? [0, 3] : Enumerable.Range(0, seats), game.Order.Ranking.Select(player => player.PlayerNo).Order());
        }
    }
}

/*
 * Checks the rush rules on RushMatch and RushClock alone, with no scene. A match is seated first,
 * beads are then moved by Lift followed by Land, and the tests read the ring, the ranking and
 * PlaysAgain. Arrange and Move wrap that pair of calls, for setting up a position and for playing
 * a rolled number. The last test plays whole computer matches over many seeds to check what must
 * hold after any turn.
 */
using Ludo;

namespace Tavo.Tests.LudoGames;

public sealed class RushRulesTests
{
    /// <summary>
    /// xUnit builds the class anew for each case, so no beads carry over; Seat has to be called
    /// before anything else.
    /// </summary>
    readonly RushMatch match = new();

    [Theory]
    [InlineData(2, "0 0 18 18 | 18 18 0 0")]
    [InlineData(4, "0 0 18 18 | 27 27 9 9 | 18 18 0 0 | 9 9 27 27")]
    public void OnlyTheSeatsThatPlayPutBeadsOnTheRing(int seats, string points)
    {
        match.Seat(seats);

        var placed = match.Order.Playing.Select(seat => string.Join(' ', seat.beadList.Select(bead => bead.currentPoint)));
        Assert.Equal(points, string.Join(" | ", placed));
        // Four beads a seat, so 8 or 16; a bead left on the ring by an idle seat would raise the
        // sum.
        Assert.Equal(4 * seats, match.Ring.Sum(point => point.BeadsList.Count));
    }

    /// <summary>The computer has rolled a four; beads are given by their squares.</summary>
    [Theory]
    [InlineData(new[] { 1, 34 }, new[] { 2 }, 1, true)]
    [InlineData(new[] { 0, 34 }, new[] { 2, 2 }, 1, false)]
    [InlineData(new[] { 2, 10 }, new[] { 14 }, 1, false)]
    [InlineData(new[] { 5, 9 }, new int[0], 0, false)]
    public void TheComputerGoesForALoneEnemyElseMovesABeadInDanger(int[] own, int[] enemies, int chosen, bool captures)
    {
        match.Seat(2);
        Arrange(match.players[0], own);
        Arrange(match.players[2], enemies);

        var bead = match.players[0].AI_Decision(4, match.Ring);
        match.Roll(4);
        var captured = Move(match, bead, 4);

        Assert.Equal((chosen, captures, captures), (bead.Player.beadList.IndexOf(bead), captured != null, match.PlaysAgain));
        // The capture alone lifts seat 0 above seat 2 in the ranking.
        Assert.Equal(captures ? [0, 2] : [2, 0], match.Ranking.Select(player => player.playerNo));
    }

    [Fact]
    public void TheThirdSixMovesNothingAndPassesTheTurn()
    {
        match.Seat(2);

        // The tuple is evaluated left to right, so PlaysAgain is read after its own roll. No turn
        // is passed between the sixes.
        Assert.Equal([(true, true), (true, true), (false, false)], new[] { 6, 6, 6 }.Select(six => (match.Roll(six), match.PlaysAgain)));
    }

    [Theory]
    [InlineData(0, "2 : 59", false)]
    [InlineData(49, "2 : 10", false)]
    [InlineData(54, "2 :05", false)]
    [InlineData(176, "0 :01", false)]
    [InlineData(178, "0 :00", true)]
    public void TheClockCountsDownToNothing(int seconds, string text, bool hasRunOut)
    {
        var clock = new RushClock(minutes: 2);
        for (int tick = 0; tick < seconds * 50; tick++)
            clock.Tick(.02f);

        Assert.Equal((text, hasRunOut), (clock.TimerText, clock.HasRunOut));
    }

    [Fact]
    public void ComputerMatchesKeepAllBeadsAndRankEverySeatOnce()
    {
        const float TurnSeconds = 2.8f;
        for (int seed = 0; seed < 60; seed++)
        {
            // The remainder gives 2, 3 and 4 seats in turn, twenty matches of each.
            var (game, chance, seats) = (new RushMatch(), new Random(seed), 2 + seed % 3);
            for (game.Seat(seats); !game.Clock.HasRunOut; game.Clock.Tick(TurnSeconds))
            {
                int number = chance.Range(1, 7);
                // Land only hands back the captured bead; putting it on the ring again is the
                // separate SendBack.
                if (game.Roll(number) && Move(game, game.Order.Current.AI_Decision(number, game.Ring), number) is { } captured)
                    game.SendBack(captured);
                game.PassTurn();
                // Counts a bead only where its own point agrees with the ring's, so a lost,
                // doubled or misplaced bead shows up at once.
                Assert.Equal(4 * seats, game.Ring.Sum(point => point.BeadsList.Count(bead => bead.currentPoint == point.Index)));
            }

            Assert.Equal(LudoMatch.PositionsFor(seats), game.Ranking.Select(player => player.playerNo).Order());
            Assert.Equal(game.players.Max(player => player.KillCount), game.Ranking[0].KillCount);
        }
    }

    static RushLudoBead? Move(RushMatch game, RushLudoBead bead, int number)
    {
        game.Lift(bead);
        return game.Land(bead, bead.PointAfter(number));
    }

    /// <summary>
    /// Zip stops at the shorter list, so beads without a given point stay where Seat put them.
    /// </summary>
    void Arrange(RushLudoPlayer player, int[] points)
    {
        foreach (var (bead, point) in player.beadList.Zip(points))
        {
            match.Lift(bead);
            match.Land(bead, point);
        }
    }
}

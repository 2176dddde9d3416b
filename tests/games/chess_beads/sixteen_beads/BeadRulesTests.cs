/*
 * Checks the rules of the bead game: the tables of neighbours and jumps, the judging of single
 * moves, chains of captures and the search for the best chain. Most tests place a few beads with
 * Positions, call one rule and compare its result. The board is static state, so a position must
 * be laid out before the rule is asked. The first test needs no beads, as it compares the tables
 * with each other and with the drawn layout.
 */
using SixteenBeads;
using SixteenBeads.tenzo_16AI;
using Side = SixteenBeads.tenzo_16AI.Player;

namespace Tavo.Tests.Beads;

public sealed class BeadRulesTests
{
    [Fact]
    public void TheTablesAgreeAndEveryJumpIsDrawnStraight()
    {
        foreach (int from in BoardLayout.Points)
        {
            // Steps must work both ways: if one point lists another as its neighbour, the other
            // lists it too.
            Assert.All(Data.wayMove[from], to => Assert.Contains(from, Data.wayMove[to]));
            foreach (int to in Data.wayCutFrom[from])
            {
                int over = MathAI.CutBeadIndex(from, to);
                Assert.Contains(over, Data.wayMove[from].Intersect(Data.wayMove[to]));
                // wayCutIt holds the ends of each jump over a point as consecutive pairs, hence
                // the chunks of two.
                Assert.Contains(Data.wayCutIt[over].Chunk(2), line => line.Contains(from) && line.Contains(to));

                // Only the directions are compared, not the lengths, so the two halves of a jump
                // may be unequal but must not bend.
                var there = Vector2.Normalize(BoardLayout.PositionOf(over) - BoardLayout.PositionOf(from));
                var onwards = Vector2.Normalize(BoardLayout.PositionOf(to) - BoardLayout.PositionOf(over));
                Assert.Equal(0, Vector2.Distance(there, onwards), tolerance: .001);
            }
        }
    }

    [Theory]
    [InlineData(10, 10, PositionBy.EMPTY)]
    [InlineData(22, 22, PositionBy.CURRENT)]
    [InlineData(22, 16, PositionBy.MOVE)]
    [InlineData(22, 12, PositionBy.CUT)]
    [InlineData(17, 27, PositionBy.CUT)]
    [InlineData(22, 10, PositionBy.FORBIDDEN)]
    [InlineData(22, 20, PositionBy.FORBIDDEN)]
    [InlineData(22, 24, PositionBy.FORBIDDEN)]
    public void AJumpNeedsAnOpposingBeadAndRoomBehindIt(int from, int to, PositionBy expected)
    {
        // From 22, the bead on 17 can be jumped to 12. The jump over 21 fails because that bead is
        // its own side's, the one over 23 because 24 is occupied, and the one over 16 because 16
        // is empty.
        Positions.With(top: [17, 23, 24], bottom: [21, 22]);

        Assert.Equal(expected, MathAI.GetPositionBy(from, to));
    }

    [Fact]
    public void AChainKeepsTheTurnUntilItsLastCapture()
    {
        var game = Positions.With(top: [27, 16, 23], bottom: [32]);

        Assert.False(Activity.PlayerMove(32, 20));
        Assert.True(Activity.PlayerMove(32, 22));
        // After the first jump 10 and 24 are still open, over 16 and 23, so the turn and the count
        // have not changed.
        Assert.Equal((false, 0), (Database.isTopPlayerTurn, (int)Database.countMoves));
        Assert.True(Activity.PlayerMove(22, 10));

        Assert.Equal(["cut 27", "continue 10 24", "cut 16", "next"], game.Answers);
        Assert.Equal((true, 1), (Database.isTopPlayerTurn, (int)Database.countMoves));
        Assert.Equal(1, MathAI.CountBeads(Side.TOP));
    }

    [Fact]
    public void WeighingABeadWhereItStandsLeavesItThere()
    {
        Positions.With(top: [22], bottom: [27]);
        int[] before = [.. Database.board];

        // Start and target are the same point, so trying out the move must not wipe the bead from
        // the board. The answer names the attacker, 27, and its landing, 17.
        Assert.Equal([27, 17], MathAI.GetRisks(22, 22, Player.TOP, PositionBy.MOVE));
        Assert.Equal(before, Database.board);
    }

    [Fact]
    public void ABeadThreatenedTwiceIsListedOnceWithItsFirstLanding()
    {
        Positions.With(top: [22], bottom: [27, 23]);

        // 27 can land on 17 and 23 can land on 21. The bead and its landing stand at the same
        // index in two lists.
        Assert.Equal([[22], [17]], MathAI.GetRiskyBeads(Side.TOP));
    }

    /// <summary>
    /// In the first case 12 over 11 wins one bead, but over 17 and then 23 it wins two. In the last
    /// the path ends on 10, so the start must count as empty once the bead has left it.
    /// </summary>
    [Theory]
    [InlineData(new[] { 12 }, new[] { 11, 17, 23 }, new[] { 12, 22, 24 }, 0)] // the longer, though the move names another jump
    [InlineData(new[] { 22 }, new[] { 17, 11, 27 }, new[] { 22, 12, 10 }, 0)]
    [InlineData(new[] { 22 }, new[] { 17, 6, 1, 27 }, new[] { 22, 32 }, 0)] // the safe one of two
    [InlineData(new[] { 22 }, new[] { 17, 6, 1, 27, 36, 41 }, new[] { 22, 12 }, 1)] // the first of two equally unsafe ones
    [InlineData(new[] { 10 }, new[] { 11, 17, 16 }, new[] { 10, 22, 12, 10 }, 0)] // round to its own start
    public void TheLongestSafeChainIsChosen(int[] top, int[] bottom, int[] path, int risk)
    {
        Positions.With(top, bottom);
        // The move names just the first jump found; the chosen chain may begin with another one.
        int firstJump = MathAI.GetCounterRisks(top[0], Side.TOP)[0];

        var chain = Thinking.GetBestPathInfo(new MovePoint(0, top[0], firstJump, MoveType.GOOD, BeadAction.CUT), Side.TOP);

        Assert.Equal(path, chain.path);
        Assert.Equal(risk, chain.risk);
    }
}

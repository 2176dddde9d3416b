/*
 * Tests how the computer player of the bead game classes, ranks and chooses its moves, and then
 * lets it play whole games. Each test first lays out the shared static board through Positions,
 * because Thinking, Decision and AI16Beads read it from there. The single steps are checked on
 * small positions. The games at the end run against a random mover, and every computer turn in
 * them is replayed through the rules for a person's move.
 */
using SixteenBeads.tenzo_16AI;
using Side = SixteenBeads.tenzo_16AI.Player;

namespace Tavo.Tests.Beads;

public sealed class BeadComputerTests
{
    /// <summary>
    /// The test runner creates a new instance for each case, so each starts from the same random
    /// sequence.
    /// </summary>
    public BeadComputerTests() => Chance.Seed(1);

    [Fact]
    public void TheOpeningMovesAreClassed()
    {
        Positions.Opening();

        var report = Thinking.GetMoveReport(Side.TOP);

        Assert.Equal("15-20 16-20 16-21 16-22 17-22 18-22 18-23 18-24 19-24", Written(Thinking.allMovePoints));
        // The three groups cover all nine moves: two best, four aggressive and three blunders. The
        // blunders all step to 22 and leave the point behind them empty, as 17-22 lets 27 jump to
        // 17.
        Assert.Equal("16-20 18-24", Written(report.best));
        Assert.Equal("15-20 16-21 18-23 19-24", Written(report.good.Where(move => move.selectForAggressive)));
        Assert.Equal("16-22 17-22 18-22", Written(report.blunder));
        Assert.True(report.playAggressive);
    }

    /// <summary>
    /// In each case 12 takes 17 and lands on 22. In the second, 32 stops it from going on over 27,
    /// and 27 takes back by jumping to the emptied 17. In the third, the bead on 16 gives that
    /// reply a second capture.
    /// </summary>
    [Theory]
    [InlineData(new[] { 12 }, new[] { 17 }, 22, MoveType.BEST)] // a free bead
    [InlineData(new[] { 12, 7 }, new[] { 17, 27, 32 }, 22, MoveType.NORMAL)] // one for one
    [InlineData(new[] { 12, 7, 16 }, new[] { 17, 27, 32 }, 22, MoveType.BLUNDER)] // one for two
    public void ACaptureIsWeighedAgainstTheReply(int[] top, int[] bottom, int landing, MoveType expected)
    {
        Positions.With(top, bottom);

        Thinking.GetMoveReport(Side.TOP);

        Assert.Equal(expected, Thinking.allMovePoints.Single(move => move.from == top[0] && move.to == landing).type);
    }

    /// <summary>
    /// The pairs separate the criteria: 20 beats 21 as a target, 21 beats the sideways step to 15,
    /// and with the same target the start 16 beats 26.
    /// </summary>
    [Theory]
    [InlineData(16, 20, 18, 24, false)]
    [InlineData(16, 21, 16, 20, true)]
    [InlineData(16, 15, 16, 21, true)]
    [InlineData(26, 20, 16, 20, true)]
    public void AggressiveStepsRankByTargetThenDepthThenStart(int from, int to, int otherFrom, int otherTo, bool otherIsBetter) =>
        Assert.Equal(otherIsBetter, Decision.IsBetterPoint(Step(from, to), Step(otherFrom, otherTo)));

    [Fact]
    public void TheStepBackIsPlayedOnlyAsALastResort()
    {
        Positions.Opening();
        // The last move went from 16 to 20, which makes 20 to 16 the step back.
        Database.lastMove = [16, 20];
        List<MovePoint> third = [];

        // Nothing is returned, but the refused step is put into the third list. The next call
        // takes it from there and must accept it.
        Assert.Empty(Decision.HardLevelMove([Step(20, 16)], third, isThridClass: false));
        Assert.Equal([20, 16], Decision.HardLevelMove(third, third, isThridClass: true));
    }

    [Fact]
    public void WhoeverTakesTheBaitIsCaptured()
    {
        var game = Positions.Opening();
        // Leaves 16 and offers the bead on 21. The jump from 26 over 21 then lands on 16, where
        // the computer's first jump must capture it.
        Activity.MoveBead(Decision.GetPathArray(Step(16, 21) with { selectForAggressive = true }));
        Activity.MoveBead(26, 16);

        AI16Beads.ThinkNewMove();

        Assert.Equal(16, MathAI.CutBeadIndex(game.ComputersMove[0], game.ComputersMove[1]));
    }

    [Fact]
    public void WithoutAMoveTheComputerGivesUp()
    {
        // Bead 1 is shut in: 2 and 6 stand beside it, and 3 and 12 fill the points behind them.
        var game = Positions.With(top: [1], bottom: [2, 3, 6, 12]);
        // Set by hand, since no move was played that would pass the turn to the top side.
        Database.isTopPlayerTurn = true;

        AI16Beads.ThinkNewMove();

        Assert.Equal(["over True"], game.Answers);
        Assert.Empty(game.ComputersMove);
    }

    /// <summary>
    /// The easy level needs no wins, so for it only the rule check on every computer turn counts.
    /// </summary>
    [Theory]
    [InlineData(DifficultyLevel.HARD, 300, 294)]
    [InlineData(DifficultyLevel.MEDIUM, 50, 45)]
    [InlineData(DifficultyLevel.EASY, 50, 0)]
    public void TheComputerPlaysByTheRulesAndBeatsARandomMover(DifficultyLevel level, int games, int fewestWins)
    {
        int wins = Enumerable.Range(0, games).Count(seed => PlayRandomMover(level, seed) == Side.TOP);

        Assert.InRange(wins, fewestWins, games);
    }

    /// <summary>The winner; none when the game drags on.</summary>
    static Side? PlayRandomMover(DifficultyLevel level, int seed)
    {
        // A game that reaches this limit returns null and so does not count as a win.
        const int longestGame = 2000;
        Chance.Seed(seed);
        var game = Positions.Opening(level);
        while (Database.countMoves < longestGame)
        {
            var moves = MovesOf(Side.BOTTOM);
            if (moves.Count == 0)
                return Side.TOP;

            var (from, to) = Chance.Pick(moves);
            // The condition itself plays the jump. While the turn stays with the bottom side, the
            // landing point becomes the next start and one of its further captures is picked at
            // random.
            while (Activity.PlayerMove((byte)from, (byte)to) && !Database.isTopPlayerTurn)
                (from, to) = (to, Chance.Pick(MathAI.GetCounterRisks(to, Side.BOTTOM)));

            // Must come before the computer's turn, because the check after it reads a move that a
            // blocked side would not have made.
            if (MovesOf(Side.TOP).Count == 0)
                return Side.BOTTOM;
            CheckComputersTurn(game);
        }
        return null;
    }

    /// <summary>Played once more as a person would, the move must be legal, complete, and all that changed on the board.</summary>
    static void CheckComputersTurn(Positions game)
    {
        int[] before = [.. Database.board];
        AI16Beads.ThinkNewMove();
        int[] after = [.. Database.board];

        // Puts back the board, the turn and the move count, so that the replay starts where the
        // computer did and the turn is counted once.
        before.CopyTo(Database.board, 0);
        Database.isTopPlayerTurn = true;
        Database.countMoves--;
        Assert.Equal(Data.Top, before[game.ComputersMove[0]]);
        // Pairs neighbouring points of the path: a, b, c gives the jumps a-b and b-c. The turn
        // must still be with the top side before each.
        foreach (var (from, to) in game.ComputersMove.Zip(game.ComputersMove.Skip(1)))
            Assert.True(Database.isTopPlayerTurn && Activity.PlayerMove(from, to));
        // Had the computer stopped before its chain was finished, the turn would not have passed.
        Assert.False(Database.isTopPlayerTurn);
        Assert.Equal(after, Database.board);
    }

    static List<(int From, int To)> MovesOf(Side side) =>
    [
        .. Enumerable.Range(0, Data.boardSize)
            .Where(point => MathAI.ToBead(point) == MathAI.ToBead(side))
            .SelectMany(MathAI.BeadPossibleMovePoints, (from, to) => (from, to)),
    ];

    static MovePoint Step(int from, int to) => new(0, from, to, MoveType.BEST, BeadAction.MOVE);

    static string Written(IEnumerable<MovePoint> moves) => string.Join(' ', moves.Select(move => $"{move.from}-{move.to}"));
}

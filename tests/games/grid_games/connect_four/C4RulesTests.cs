/*
 * Checks the Connect Four rules and the computer's choice of column without a scene. Matches.After
 * replays a digit string on a new match, alternating from player 0, and the tests then read the
 * score, the verdict, the winning cells or the chosen column. Row 0 is the top of the grid, so the
 * first piece in a column lies in row 5. The seed feeds the match's random source, which is why
 * several tests run over many seeds.
 */
using Connect4;

namespace Tavo.Tests.ConnectFour;

public sealed class C4RulesTests
{
    const int Four = 100000;

    [Fact]
    public void PiecesStackFromTheBottomAndARefusedMoveChangesNothing()
    {
        var board = Matches.After("222222").board;

        Assert.Equal([1, 0, 1, 0, 1, 0], Enumerable.Range(0, 6).Select(row => board.GetBoard()[row, 2]));
        Assert.All([2, -1, 7], column => Assert.False(board.Place(column)));
        Assert.Equal((0, 6), (board.player, board.PieceCount));
    }

    /// <summary>
    /// A piece counts once for every line of four through it, even when the other side also stands
    /// in that line. The bottom middle piece has 4 level, 1 upright and 2 slanting lines, so 7; the
    /// piece above it has 4, 2 and 4, so 10.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("3", 7, 0)]
    [InlineData("0", 3, 0)]
    [InlineData("33", 7, 10)]
    public void APositionIsWorthTheOwnPiecesInAllLines(string moves, int forFirst, int forSecond)
    {
        var board = Matches.After(moves).board;

        Assert.Equal((forFirst, forSecond), (board.Score(0), board.Score(1)));
    }

    [Theory]
    [InlineData("0101010", 0, "20 30 40 50")]
    [InlineData("61620304", 1, "51 52 53 54")]
    [InlineData("01122323363", 0, "50 41 32 23")]
    [InlineData("65544343303", 0, "23 34 45 56")]
    public void AFourIsFoundInEveryDirection(string moves, int winner, string cells)
    {
        var match = Matches.After(moves);

        Assert.Equal((Four, -Four), (match.board.Score(winner), match.board.Score(1 - winner)));
        Assert.Equal(winner == 0 ? C4Status.PlayerHasFour : C4Status.OpponentHasFour, match.Judge());
        Assert.Equal(cells, string.Join(' ', match.winning_array.Select(cell => $"{cell.row}{cell.column}")));
    }

    [Fact]
    public void AFullBoardIsATieUnlessItsLastPieceMakesAFour()
    {
        var oneRow = new C4Rules(new Random(1)) { rows = 1, columns = 4 };
        oneRow.board = new C4Board(oneRow, new[,] { { 1, 1, C4Board.EMPTY, 1 } }, player: 1);
        oneRow.board.Place(2);

        Assert.Equal(C4Status.OpponentHasFour, oneRow.Judge());
        Assert.Equal(C4Status.Tie, Matches.After(Matches.Tie).Judge());
    }

    /// <summary>
    /// In 06162 the first player holds 0, 1 and 2 in the bottom row, so 3 must be blocked. In
    /// 0606162 that threat exists too, but column 6 gives the computer its own four.
    /// </summary>
    [Theory]
    [InlineData("06162", 3)]
    [InlineData("0606162", 6)]
    public void TheComputerBlocksAThreeAndPrefersItsOwnFour(string moves, int column)
    {
        Assert.All(Enumerable.Range(0, 10), seed => Assert.Equal(column, Matches.After(moves, seed).ChooseColumn()));
    }

    [Fact]
    public void ASureLaterWinCountsLikeOneAtOnce()
    {
        // Its three is open at both ends, so the computer wins whatever it plays now, not only with column 1 or 5.
        var columns = Enumerable.Range(0, 10).Select(seed => Matches.After("0203646", seed).ChooseColumn());

        Assert.NotEmpty(columns.Except([1, 5]));
    }

    [Fact]
    public void TheSearchTriesEveryLineAndLeavesTheBoardAlone()
    {
        var match = Matches.After("");

        match.ChooseColumn();

        // This is four moves deep with seven columns each time. No column can fill and nobody can
        // own four pieces that early, so a lower count would mean that a branch was cut.
        Assert.Equal(7 + 49 + 343 + 2401, match.iterations);
        Assert.Equal(0, match.board.PieceCount);
    }

    [Fact]
    public void TheComputerPlaysLegallyAndBeatsARandomMover()
    {
        int won = Enumerable.Range(0, 200).Count(seed => PlayAgainstChance(seed) == C4Status.OpponentHasFour);

        Assert.InRange(won, 190, 200);
    }

    static C4Status PlayAgainstChance(int seed)
    {
        var match = Matches.After("", seed);
        var whim = new Random(-seed);
        while (match.Judge() == C4Status.Playing)
        {
            int column = match.board.player == 0 ? whim.Pick([.. match.board.OpenColumns]) : match.ChooseColumn();
            Assert.True(match.board.Place(column));
        }
        return match.Judge();
    }
}

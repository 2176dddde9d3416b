/*
 * Checks the tic-tac-toe winner scan and the computer's move search on plain arrays. Board turns a
 * position into cells of 0 for x, 1 for o and -1 for free. Computer sets up the second player with
 * the circle, and Decide runs its stepwise search to the end and returns the move with the number
 * of steps. PlayAgainstChance joins these into whole games and gives the winner's index, or null
 * for a draw.
 */
using TicTacToe;

namespace Tavo.Tests.TicTacToe;

/// <summary>Boards are written row by row: x is the first player's, o the computer's.</summary>
public sealed class TTTRulesTests
{
    [Theory]
    [InlineData("oo. xxx ...", 0, "345")]
    [InlineData("x.o x.o .xo", 1, "258")]
    [InlineData("xo. ox. ..x", 0, "048")]
    [InlineData("xxo xo. o..", 1, "246")]
    [InlineData("xxx xoo xoo", 0, "036")]
    [InlineData("xox xoo oxx", null, "000")]
    public void ALineWinsAndOfTwoTheLaterScanIsMarked(string position, int? winner, string cells)
    {
        // Two lines can be complete at once: xxx xoo xoo has the top row and the left column, and
        // the column 036 ends up in marks. Without a winner the cells keep their default 0, 0,
        // hence 000.
        var marks = new Cell[3];

        Assert.Equal(winner, TTTUtility.FindWinner(Board(position), 3, 3, 3, marks));
        Assert.Equal(cells, string.Concat(marks.Select(mark => mark.Row * 3 + mark.Column)));
    }

    [Theory]
    [InlineData("oo. xx. x..", 0, 2)] // Completes its line.
    [InlineData("x.. xo. ...", 2, 0)] // Blocks.
    [InlineData("x.. .o. ..x", 0, 1)] // Sees the fork that a corner would allow.
    [InlineData("x.x ... o.o", 2, 1)] // Wins rather than blocks.
    [InlineData("x.x .x. o.o", 2, 1)]
    [InlineData("xx. x.o .o.", 1, 1)] // Lost anyway: the first cell in the search's order.
    public void TheSearchChooses(string position, int row, int column)
    {
        var board = Board(position);

        var (move, frames) = Decide(Computer(hasMoved: true), board);

        Assert.Equal([row, column], move);
        // A board built afresh shows that the search leaves the one it was given unchanged.
        Assert.Equal(Board(position), board);
        // The number of steps depends only on the marks: five of them give 2 + 18 * 5 = 92.
        Assert.Equal(2 + 18 * position.Count(char.IsLetter), frames);
    }

    [Theory]
    [InlineData("... ... ...", 9)]
    [InlineData("... .x. ...", 8)]
    public void TheFirstMoveIsAnyFreeCell(string position, int freeCells)
    {
        var moves = Enumerable.Range(0, 100).Select(seed => Decide(Computer(seed: seed), Board(position)).Move);

        // Over 100 seeds each free cell must come up at least once. The moves are arrays, which
        // compare by reference, so they are told apart by row and column.
        Assert.Equal(freeCells, moves.DistinctBy(move => (move[0], move[1])).Count());
    }

    [Fact]
    public void TheComputerPlaysOnlyFreeCellsAndMostlyBeatsChance()
    {
        const int Games = 300;
        var winners = Enumerable.Range(0, Games).Select(PlayAgainstChance).ToList();

        Assert.InRange(winners.Count(winner => winner == 1), Games * .7, Games);
        // At least one loss is required as well: the computer has to be beatable, but may lose no
        // more than 30 of the 300 games.
        Assert.InRange(winners.Count(winner => winner == 0), 1, Games * .1);
    }

    static int? PlayAgainstChance(int seed)
    {
        var chance = new Random(seed + 1000);
        var computer = Computer(seed: seed);
        var board = TTTUtility.NewBoard(3, 3);
        for (int mover = seed % 2; TTTUtility.IsBoardHasRoom(board, 3, 3); mover = 1 - mover)
        {
            var free = TTTUtility.Cells(3, 3).Where(cell => TTTUtility.IsFree(board, 3, 3, cell)).ToList();
            var move = mover == 1 && Decide(computer, board).Move is [var row, var column] ? new(row, column) : chance.Pick(free);
            Assert.Contains(move, free);

            board[move.Row, move.Column] = mover;
            if (TTTUtility.FindWinner(board, 3, 3, 3, new Cell[3]) is { } winner)
                return winner;
        }
        return null;
    }

    static TTTPlayer Computer(bool hasMoved = false, int seed = 1)
    {
        var player = new TTTPlayer(new Random(seed)) { firstAIDecision = !hasMoved };
        player.Init(PLAYER_TYPE.BOT, SYMBOLS.CIRCLE, playerIndex: 1, decisionDepth: 5, goalLength: 3);
        return player;
    }

    static (int[] Move, int Frames) Decide(TTTPlayer player, int[,] board)
    {
        // The move arrives through the callback while Count drives the sequence, so it can be read
        // only after Count has finished.
        int[] move = [];
        int frames = player.Decide(board, 3, 3, chosen => move = chosen).Count();
        return (move, frames);
    }

    static int[,] Board(string position)
    {
        var board = new int[3, 3];
        foreach (var (index, sign) in position.Replace(" ", "").Index())
            board[index / 3, index % 3] = "xo".IndexOf(sign);
        return board;
    }
}

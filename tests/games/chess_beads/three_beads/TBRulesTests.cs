using TavoUI;
using ThreeBeads;
using static ThreeBeads.SwipeDirection;
using static ThreeBeads.TBPlayerType;

namespace Tavo.Tests.ThreeBeadsGame;

// Boards are written row by row from the top: r for the player's beads, b for the computer's.
public sealed class TBRulesTests
{
    [Theory]
    [InlineData("bbb ... rrr", null)]
    [InlineData("rrr b.b .b.", Player)]
    [InlineData("r.r .r. bbb", Enemy)]
    [InlineData("r.b .rb b.r", Player)]
    [InlineData("rbr .br .b.", Enemy)]
    public void AnyLineButTheHomeRowWins(string board, TBPlayerType? winner)
    {
        var grid = Lay(board).Grid;
        Assert.Equal(winner, new TBPlayerType?[] { Player, Enemy }.SingleOrDefault(side => grid.WinningLine(side!.Value) != null));
    }

    [Theory]
    [InlineData(".br b.r br.", "b.r b.r br.")] // It wins, although the player threatens too.
    [InlineData("bbb r.r .r.", "b.b rbr .r.")] // It blocks with the first bead clockwise from the top.
    [InlineData("b.b rb. .rr", "b.b r.. brr", "b.. rbb .rr")] // Neither home row is a line to make or to block.
    [InlineData("bbb ... rrr", "bb. ..b rrr", "bb. .b. rrr", "b.b .b. rrr", ".bb b.. rrr", ".bb .b. rrr")] // Down.
    [InlineData("bb. rbr .r.", "b.b rbr .r.")] // The middle bead keeps the row closed.
    [InlineData("bbr rb. r..", "bbr r.b r..")] // Unless no other can move.
    public void TheComputerChooses(string board, params string[] outcomes) => Assert.Equal(outcomes.Order(), Outcomes(board).Order());

    [Theory]
    [InlineData(135, UpLeftSwipe)]
    [InlineData(10, RightSwipe)]
    [InlineData(20, UpRightSwipe)]
    [InlineData(-100, DownSwipe)]
    public void ASwipeTakesOneOfEightDirections(float degrees, SwipeDirection direction) =>
        Assert.Equal(direction, TBInputManager.DirectionOf(new(float.CosPi(degrees / 180), float.SinPi(degrees / 180))));

    internal static string Picture(TBGrid grid) => string.Join(' ', grid.AllPoints
        .Select(point => point.Holds(Player) ? 'r' : point.Holds(Enemy) ? 'b' : '.').Chunk(3).Select(row => new string(row)));

    static (TBGrid Grid, TBAIManager Computer) Lay(string board)
    {
        var grid = new TBGrid();
        return (grid, new TBAIManager { AIBeads = Beads('b', Enemy), PlayerBeads = Beads('r', Player) });

        TBBead[] Beads(char letter, TBPlayerType side) => [.. grid.AllPoints.Zip(board.Replace(" ", ""))
            .Where(cell => cell.Second == letter).Select(cell => new TBBead(cell.First, side))];
    }

    static List<string> Outcomes(string board) => [.. Enumerable.Range(0, 60).Select(seed =>
    {
        var (grid, computer) = Lay(board);
        var (bead, direction) = computer.Choose(new Random(seed))!.Value;
        bead.StandOn(bead.AssignedPoint.GetPointOnDir(direction)!);
        return Picture(grid);
    }).Distinct()];
}

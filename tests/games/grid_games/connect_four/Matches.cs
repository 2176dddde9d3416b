using Connect4;

namespace Tavo.Tests.ConnectFour;

/// <summary>Matches written as the columns that were played, one digit a move.</summary>
static class Matches
{
    public const string Tie = "010101101010" + "232323323232" + "454545545454" + "666666";

    public static IEnumerable<int> Columns(string moves) => moves.Select(digit => digit - '0');

    public static C4Rules After(string moves, int seed = 1)
    {
        var match = new C4Rules(new Random(seed));
        Assert.All(Columns(moves), column => Assert.True(match.board.Place(column)));
        return match;
    }
}

/*
 * Tests the merging rules on a bare board and the card game in its scene. The rules test fills a
 * PMBoard from digits and calls MergeAt until nothing is left to merge. The scene tests drag cards
 * to cells, play until the board is full, and start the app again to see what was kept.
 */
using PolygonMarge;
using TavoKit.Analytics;

namespace Tavo.Tests.PolygonMerge;

public sealed class PMRulesTests
{
    /// <summary>The cells' numbers row by row, with the placed card among them.</summary>
    [Theory]
    [InlineData("110 0000 00000 0000 000", 1, "110 0000 00000 0000 000", 0, 3)]
    [InlineData("111 0000 00000 0000 000", 2, "002 0000 00000 0000 000", 6, 3)]
    [InlineData("101 1000 00000 0000 000", 0, "101 1000 00000 0000 000", 0, 3)]
    [InlineData("111 2200 00000 0000 000", 0, "300 0000 00000 0000 000", 15, 3)]
    [InlineData("000 0330 00330 0000 000", 9, "000 0000 00400 0000 000", 16, 4)]
    [InlineData("444 0000 00000 0000 000", 1, "050 0000 00000 0000 000", 15, 3)]
    public void GroupsOfThreeMergeInChainsOnThePlacedCard(string before, int placed, string after, int points, int maxNumber)
    {
        // The digits fill 19 cells in rows of 3, 4, 5, 4 and 3, so index 9 is the middle one. A 0
        // stands for an empty cell.
        var board = new PMBoard();
        foreach (var (cell, number) in board.AllCells.Zip(before.Replace(" ", "")))
            cell.Number = number - '0';

        int scored = 0;
        // The merged number stays on the placed cell, so asking again finds the next link of the
        // chain. A merge pays its group size times the new number: three 1s give 3 × 2 = 6, the
        // resulting 2 joins two more for 3 × 3 = 9, together 15.
        while (board.MergeAt(board.AllCells[placed]) is { } merge)
            scored += merge.Points;

        Assert.Equal(after.Replace(" ", ""), string.Concat(board.AllCells.Select(cell => cell.Number)));
        Assert.Equal((points, maxNumber), (scored, board.MaxNumber));
    }
}

public sealed class PMSceneTests() : BoardGameTest("polygon_merge")
{
    static PMGameManager Game => PMGameManager.instance!;

    static Vector2 Middle => Game.Board.AllCells[9].Hollow.DesignPosition;

    [Fact]
    public void ACardLandsOnlyOnAnEmptyCellAndOnlyAfterTheTitle()
    {
        // This tap comes while the title still shows and must place nothing.
        Driver.Tap(Middle);
        Driver.Wait(2.5f);
        Assert.Equal(0, Game.CardsPlaced);

        var first = Game.GetLatestCard();
        var spot = first.DesignPosition;
        Driver.Drag(spot, Middle);
        Driver.Wait(1);
        Assert.Same(first, Game.Board.AllCells[9].Card);

        var second = Game.GetLatestCard();
        // The cell is taken by now, so neither the drag nor the tap may count, and the card has to
        // return to where it lay.
        Driver.Drag(spot, Middle);
        Driver.Wait(1);
        Driver.Tap(Middle);
        Assert.Equal((1, second, spot), (Game.CardsPlaced, Game.GetLatestCard(), second.DesignPosition));
    }

    [Fact]
    public void AGameEndsOnAFullBoardAndItsBestScoreIsKept()
    {
        new ImpatientPlayer(Driver).PlayCalmly(() => Game.IsOver);
        Assert.Equal(19, Game.view.Cards.Children.Count);
        // The rules keep numbers and the scene keeps cards, so both must agree in each cell once
        // the board is full.
        Assert.All(Game.Board.AllCells, cell => Assert.Equal(cell.Number, cell.Card?.Number));
        Assert.Single(SystemAnalyticsHandler.GamesCompleted);
        Assert.Empty(RankedResults);

        int score = Game.Score;
        Driver.Wait(3);
        Assert.True(score > 0 && Driver.CanTap("Retry"));

        Driver.Restart();
        Driver.StartApp();
        Open();
        Assert.Equal((0, score), (Game.Score, Game.HighScore));
    }
}

/*
 * Checks the shipped candy levels as data and by playing them. HeadlessGame runs a level without a
 * scene, AssertWaysLeadDown inspects its board, and a round trip through the authoring grid shows
 * that loading and saving lose nothing.
 */
using CandyMatch;
using CandyMatchLevelEditor;
using Board = CandyMatch.Board;

namespace Tavo.Tests.CandyMatches;

public sealed class CandyLevelTests
{
    [Fact]
    public void EveryLevelIsWellFormedAndIsWonWithCleanTurns()
    {
        Assert.Equal(70, LevelText.Shipped.Count);
        Assert.All(LevelText.Shipped, level =>
        {
            Assert.True(level is { COL: >= 7 and <= 9, ROW: >= 7 and <= 10, ChallengeList.Count: > 0 });
            // A score goal may only come last in the list.
            Assert.DoesNotContain(level.ChallengeList.SkipLast(1), pack => pack.Challenge == Challenges.SCORE);
            AssertWaysLeadDown(new HeadlessGame(level).Board);
            // One win among the twenty seeds is enough, and the search stops there. The callback
            // fails the test if a turn leaves a match standing.
            Assert.Contains(Enumerable.Range(1, 20), seed => new HeadlessGame(level, seed).PlayToTheEnd(board =>
                Assert.False(board.MatchesOnBoard())));
        });
    }

    [Fact]
    public void TheAuthoringGridGivesBackTheLevelItLoaded()
    {
        var (level, grid) = (LevelText.Shipped[63], new CandyMatchLevelEditor.Board());
        grid.LoadLevel(level);
        Assert.Equivalent(level, grid.ToLevel(), strict: true);
    }

    /// <summary>
    /// Rows count upwards from the bottom, so a portal must lead to a smaller row. Where cherries
    /// or hazelnuts are asked for, a column may end only at an exit or a portal entry, or they
    /// would be stuck.
    /// </summary>
    static void AssertWaysLeadDown(Board board)
    {
        Assert.All(board.Tiles.Where(tile => tile.IsPortalEntry), entry => Assert.True(entry.PortalRow < entry.row));
        if (board.CherryGoalCount + board.HazelnutGoalCount == 0)
            return;

        var feet = board.AllBackgroundTile.Where(floor => !floor.Joins(0, -1));
        Assert.All(feet, foot => Assert.True(foot.Tile.IsDownPosition || foot.Tile.IsPortalEntry));
    }
}

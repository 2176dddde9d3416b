/*
 * Plays the 2048 scene and compares what it shows with its grid. The grid changes at once on a
 * swipe while the boxes slide over several frames, so the tests swipe in mid-slide and look at
 * single frames. Sum adds up the tile values; merging leaves it unchanged, and new tiles raise it.
 */
using Two048;

namespace Tavo.Tests.Two048s;

public sealed class Two048SceneTests() : BoardGameTest("game_2048")
{
    static GridView Game => SceneManager.Find<GridView>()!;

    static Two048UIManager Screens => SceneManager.Find<Two048UIManager>()!;

    static int Sum => Game.Grid.Cells.Sum(cell => NumberGrid.ValueOf(Game.Grid[cell]));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void MovesAtAnyMomentLoseNeitherTilesNorScore(int seed)
    {
        var whim = new Random(seed);
        var game = Game;
        int expected = 0;
        while (!game.mIsGameOver)
        {
            var direction = (Direction)whim.Next(4);
            // The swipe is first made on a copy. After it, the target cell of a merge holds the
            // new tile, whose value is what the merge scores: two 4s add 8.
            var onPaper = new NumberGrid();
            foreach (var cell in onPaper.Cells)
                onPaper[cell] = game.Grid[cell];
            expected += onPaper.SwipeGrid(direction).Where(slide => slide.Merges).Sum(slide => NumberGrid.ValueOf(onPaper[slide.To]));

            int before = Sum;
            game.OnSwipeFromInput(direction);
            // The swipe itself must not change the sum. New tiles come in during later frames,
            // which the loop below watches one by one.
            Assert.Equal(before, Sum);
            for (int frames = whim.Range(1, 12); frames > 0; frames--)
            {
                before = Sum;
                Driver.Frames();
                Assert.True(Sum - before is 0 or 2 or 4 or 8);
            }
        }

        Driver.Wait(1);
        Assert.Equal(expected, Screens.mCurrentScore);
        // Once everything has settled, each box must show the value of its cell.
        Assert.All(game.Grid.Cells, cell => Assert.Equal(NumberGrid.ValueOf(game.Grid[cell]), game.board[cell].mCurrentValue));
        Assert.True(Driver.Shows("Game Over"));

        Driver.Restart();
        Driver.StartApp();
        Open();
        // After the app starts again, the score is back at 0 and the reached score is kept as the
        // high score.
        Assert.Equal((0, expected, 4), (Screens.mCurrentScore, Screens.mHighScore, Sum));
    }

    [Fact]
    public void ANewTileInMidSlideShowsNoOtherTwice()
    {
        // A single 32 in the far corner makes any second box with that number a leftover from the
        // slide.
        foreach (var cell in Game.Grid.Cells)
            Game.Grid[cell] = cell == new Cell(0, 3) ? 5 : 0;

        Game.OnSwipeFromInput(Direction.LEFT);
        Driver.Frames(4);
        Game.OnSwipeFromInput(Direction.DOWN);
        for (int frame = 0; frame < 12; frame++)
        {
            Driver.Frames();
            Assert.Single(Game.board.Children, node => node is GridBox { Active: true, mCurrentValue: 32 });
        }
    }

    [Fact]
    public void KeysAndDragsMoveButNotUnderADialogNorFromAButton()
    {
        var button = Screens.m_RestartBtn.DesignPosition;
        foreach (var cell in Game.Grid.Cells)
            Game.Grid[cell] = cell == new Cell(1, 1) ? 1 : 0;

        // Neither a drag that begins on the button nor a key under the open dialog may count as a
        // move. The lone tile at (1, 1) has room on all sides, so both could have moved it.
        Driver.Drag(button, button + new Vector2(0, 400));
        Choose("Back");
        Driver.Key(Key.Left);
        Choose("No");
        Assert.Equal(0, Game.Moves);

        Driver.Key(Key.Left);
        Driver.Drag(Vector2.Zero, new Vector2(200, 0));
        Assert.Equal(2, Game.Moves);
    }
}

/*
 * Plays dots and boxes through the scene with taps, swipes and presses, and checks lines, turns,
 * scores and what is reported at the end. Start chooses mode and size, while Near and FreeLine
 * turn places on the board into points for the driver. Positions that need many lines are built by
 * calling the board or its boxes directly. Board and Players are looked up at each use, so they
 * follow the current instance after a restart.
 */
using BoxLine;
using TavoKit.GameManagementSystem;
using TavoUI;

namespace Tavo.Tests.DotsAndBoxes;

public sealed class BLSceneTests() : BoardGameTest("dots_and_boxes")
{
    static BLBoardManager Board => BLBoardManager.instance!;

    static BLPlayerManager Players => BLPlayerManager.instance!;

    /// <summary>Points count in cells from the middle of the inner box in row 2, column 1, y up.</summary>
    [Theory]
    [InlineData(.3f, .1f, .3f, .1f, "Right")]
    [InlineData(.1f, .49f, .1f, .49f, "Up")]
    [InlineData(-.3f, 0, -.1f, 0, "Left")]
    [InlineData(-.5f, -.5f, .5f, -.5f, "Down")]
    [InlineData(.5f, -.5f, .5f, .5f, "Right")]
    [InlineData(.5f, .5f, .5f, .5f, "")]
    [InlineData(-.5f, -.5f, .5f, .5f, "")]
    [InlineData(-.2f, -.5f, -3.5f, -.5f, "")]
    public void TapsAndSwipesDrawTheNearestSide(float x, float y, float toX, float toY, string side)
    {
        Start(TwoPlayers);
        var box = Board.Boxes[2, 1];
        var mover = Players.CurrentTurn;

        Driver.Drag(Near(box, x, y), Near(box, toX, toY));

        // All booked sides are joined, so a second line drawn by mistake fails too. A corner or a
        // diagonal favours no side and draws nothing, and neither does the last swipe, which ends
        // two cells beyond the left rim.
        Assert.Equal(side, string.Concat(Directions.All.Except(box.FreeSides)));
        Assert.Equal(side == "", Players.CurrentTurn == mover);
    }

    [Theory]
    [InlineData(.5f, false)]
    [InlineData(.5f, true)]
    [InlineData(2, true)]
    public void AFlickWithinOneFrameDrawsTheSideWhereItBegan(float toX, bool rests)
    {
        Start(TwoPlayers);
        var box = Board.Boxes[2, 1];

        // No Driver.Frames call comes between press and release, so the side must follow from
        // where the press began. With toX 2 the flick runs on past the next box, yet only the
        // upper side of this one is booked.
        Driver.Press(Near(box, -.5f, .5f));
        if (rests)
            Driver.Move(Near(box, toX, .5f));
        Driver.Release(Near(box, toX, .5f));

        Assert.Equal((true, 1), (box.isDirectionBooked(Direction.Up), Board.LinesDrawn));
    }

    [Fact]
    public void APressedDotShowsItsWaysAndLeavesNoTrace()
    {
        Start(TwoPlayers);
        var box = Board.Boxes[0, 0];
        var dot = box.GetDot(Corner.UpLeft);
        // With the upper side taken, the dot's way right is closed and its way down is free, so
        // the press has to show two different colours.
        Board.DrawLine(box, Direction.Up);

        Driver.Press(dot.rectTransform.DesignPosition);
        Driver.Frames();
        Assert.Equal(Ramp.Gold, dot.Colour);
        Assert.Equal((Ramp.Slate, Ramp.Green), (dot.GetDot(Direction.Right)!.Colour, dot.GetDot(Direction.Down)!.Colour));
        Driver.Release(dot.rectTransform.DesignPosition);

        Assert.All(Board.Dots, one => Assert.Equal(BLArt.Pearl, one.Colour));
        Assert.Equal(1, Board.LinesDrawn);
    }

    [Fact]
    public void ALineThatCompletesTwoBoxesScoresBothAndKeepsTheTurn()
    {
        Start(TwoPlayers);
        var box = Board.Boxes[0, 0];
        // The six lines drawn from here on are the whole outline of two boxes. Only the side
        // between them is left, so the tap below completes both.
        foreach (var side in new[] { Direction.Up, Direction.Down })
        {
            Board.DrawLine(box, side);
            Board.DrawLine(Board.Boxes[0, 1], side);
        }
        Board.DrawLine(box, Direction.Left);
        Board.DrawLine(Board.Boxes[0, 1], Direction.Right);
        // Read only now, because the lines above have been passing the turn.
        var mover = Players.CurrentTurn;

        Driver.Tap(Near(box, .5f, 0));

        Assert.Equal(mover, Players.CurrentTurn);
        Assert.True(Driver.Shows($"Player {1 + (int)mover}'s Turn"));
        Assert.Equal("2", BoardGameHeader.Instance!.ProfileOf((int)mover).Score);
    }

    [Fact]
    public void OnlyAPersonIsToldToTapBetweenDots()
    {
        Start(Computer);
        foreach (int _ in Enumerable.Range(0, 2))
        {
            Players.ChangeTurn(isAllBooked: false);
            Assert.Equal(Players.IsComputersTurn, !Driver.Shows("Tap between two dots to draw a line"));
        }
    }

    [Fact]
    public void TheBoardIgnoresTheComputersTurnAndAPressThatADialogInterrupts()
    {
        Start(Computer);
        Driver.Until(() => Board.AwaitsLine, within: 1);
        // Later checks count from here, as lines may already be drawn when the board first awaits
        // one.
        int lines = Board.LinesDrawn;

        var place = FreeLine();
        Driver.Press(place);
        Driver.Key(Key.Escape);
        Driver.Release(place);
        Driver.Settle();
        Driver.TapAndSettle("No");
        Assert.Equal(lines, Board.LinesDrawn);

        Driver.Tap(FreeLine());
        // FreeLine is worked out anew, so this tap aims at a different line from the one just
        // drawn. It falls in the computer's turn and must be lost: after .35 seconds there is one
        // line more, and only the computer's answer makes it two.
        Driver.Tap(FreeLine());
        Driver.Wait(.35f);
        Assert.Equal(lines + 1, Board.LinesDrawn);
        Driver.Until(() => Board.LinesDrawn == lines + 2 && Driver.Shows("Your Turn"), within: .5f);
    }

    [Theory]
    [InlineData(Computer, 12, BoardGameResult.Win, new[] { 1 })]
    [InlineData(Computer, 3, BoardGameResult.Lose, new[] { -1 })]
    [InlineData(Computer, 10, BoardGameResult.Draw, new[] { 0 })]
    [InlineData(TwoPlayers, 3, BoardGameResult.Win, new int[0])]
    public void TheEndIsShownAndReportedOnce(string mode, int playerBoxes, BoardGameResult shown, int[] ranked)
    {
        Start(mode);

        foreach (var (index, box) in Board.Grid.AllBoxes.Index())
        {
            // The comparison with < binds first, so the turn changes when isPlayerTurn differs
            // from index < playerBoxes. The first playerBoxes boxes thus go to the player and the
            // rest to the other side; 10 makes a draw because the small board has 20.
            if (Players.isPlayerTurn != index < playerBoxes)
                Players.ChangeTurn(isAllBooked: false);
            foreach (var side in Directions.All)
                box.BookADirection(side, out _);
        }
        Driver.Wait(2);

        Assert.Equal(shown, EndPanel.Shown);
        Assert.Equal(ranked, RankedResults);
        Assert.Equal(mode == TwoPlayers, Driver.Shows("Player 2 wins!"));
        Assert.Equal(["game_start", "game_end"], Counted("dot_and_box").Select(row => row.counter));
    }

    [Theory]
    [InlineData(Computer, true)]
    [InlineData(TwoPlayers, false)]
    public void ARestartKeepsModeAndSizeForOneStartOnly(string mode, bool playsToTheEnd)
    {
        Start(mode, "Large");
        if (playsToTheEnd)
            new ImpatientPlayer(Driver).PlayCalmly(() => EndPanel.Shown != null);
        else
            Driver.Tap("Settings");
        Driver.Settle();

        Driver.TapAndSettle(playsToTheEnd ? "Play again" : "Restart");
        Assert.Equal((42, mode == Computer, 0), (Board.Boxes.Length, BLAIManager.instance!.isActive, Players.PlayerScore));

        // Opening again without a restart has to ask for the mode, which shows that the kept
        // choices were used up.
        Open();
        Assert.True(Driver.CanTap(Computer));
    }

    [Fact]
    public void OneClickPlayStartsFiveByFiveAndLeavesForTheLobby()
    {
        OpenInOneClickPlay();
        Assert.Equal((25, true), (Board.Boxes.Length, BLAIManager.instance!.isActive));
        Choose("Back", "Yes");

        Assert.Null(GameManager.Instance!.CurrentGame);
    }

    static Vector2 Near(BLBox box, float x, float y) => box.rectTransform.DesignPosition + new Vector2(x, y) * Board.view.BoxSize;

    static Vector2 FreeLine()
    {
        var (box, side) = Board.Grid.FreeLines.First();
        return Board.view.LocalToDesign(Board.view.MiddleOfSide(box, side));
    }

    void Start(string mode, string size = "Small") => Choose(mode, size);
}

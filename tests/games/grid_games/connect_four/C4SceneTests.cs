/*
 * Plays Connect Four through the scene by tapping and sliding over its columns, then checks the
 * board, the texts, the end panel and the ranked results. Start chooses mode and colour, and Play
 * taps the digits of a match one by one, waiting after each until the game is ready or over. Moves
 * alternate from side 0, which is the person in a match against the computer.
 */
using Connect4;
using Tavo.Kit;
using TavoUI;

namespace Tavo.Tests.ConnectFour;

public sealed class C4SceneTests() : BoardGameTest("connect_four")
{
    static C4GameManager Manager => SceneManager.Find<C4GameManager>()!;

    static C4Game Game => Manager.game!;

    [Theory]
    [InlineData("0101010", "PLAYER 1 wins!", 4)]
    [InlineData("61620304", "PLAYER 2 wins!", 4)]
    [InlineData(Matches.Tie, "It's a draw", 0)]
    public void TwoPeoplePlayToAnEndThatIsNotRanked(string moves, string title, int marks)
    {
        Start(TwoPlayers);

        Play(moves);
        Driver.Wait(1.5f);

        Assert.True(Driver.Shows(title));
        Assert.Equal(marks, EndPanel.Spotlight.Children.Count(node => node.Name == "WinMark"));
        Assert.Empty(RankedResults);
    }

    /// <summary>
    /// Both openings have six moves, so the person is to move. After 060605 a tap on 0 completes an
    /// upright four. After 506162 the computer holds 0, 1 and 2 in the bottom row; the tap on 5
    /// leaves 3 open and it wins, so round ends at 1.
    /// </summary>
    [Theory]
    [InlineData("060605", 0, 1, 0)]
    [InlineData("506162", 5, -1, 1)]
    public void AMatchAgainstTheComputerIsRankedOnce(string opening, int column, int result, int lastMover)
    {
        Start(Computer);
        foreach (int played in Matches.Columns(opening))
            Game.board.Place(played);
        // The opening went straight to the board, so the pieces on screen have to be brought level
        // with it before the tap.
        Game.boardVisual.UpdateVisual(Game.board.GetBoard(), Game.rows, Game.columns);
        Game.boardVisual.SyncVisual(null, null, markWining: false);

        Driver.Tap(Column(column));
        Driver.Until(() => EndPanel.Shown != null, within: 3);

        Assert.Equal(result == 1 ? BoardGameResult.Win : BoardGameResult.Lose, EndPanel.Shown);
        Assert.Equal([result], RankedResults);
        Assert.Equal(lastMover, Game.round);
        Assert.False(Driver.Shows("Your turn"));
    }

    [Fact]
    public void TapsAreLostUntilTheComputersPieceHasLanded()
    {
        Start(Computer);

        Driver.Tap(Column(3));
        Driver.Tap(Column(3));
        Driver.Until(() => Game.round == 1);
        Driver.Tap(Column(3));
        Assert.False(Driver.Shows("Your turn"));
        Driver.Until(() => Game.AwaitsColumn, within: 1);

        Assert.Equal(2, Game.board.PieceCount);
        Assert.True(Driver.Shows("Your turn"));
    }

    [Fact]
    public void AFullColumnKeepsTheTurn()
    {
        Start(TwoPlayers);

        // The seventh 2 is refused without passing the turn, so the 5 is again player 0's; had the
        // turn passed, the cell would hold 1.
        Play("222222" + "2" + "5");

        Assert.Equal((7, 0), (Game.board.PieceCount, Game.board.GetBoard()[5, 5]));
    }

    [Fact]
    public void ASlidePlaysTheColumnWhereItEndsAndNothingOffTheBoard()
    {
        Start(TwoPlayers);

        Driver.Drag(Column(1), Column(2) with { Y = -600 });
        Driver.Drag(Column(1), Column(5));

        Assert.Equal((1, 0), (Game.board.PieceCount, Game.board.GetBoard()[5, 5]));
    }

    [Theory]
    [InlineData("Red", PlayerColour.Red, "0101010", new[] { "Play again" })]
    [InlineData("Yellow", PlayerColour.Yellow, "01", new[] { "Settings", "Restart" })]
    public void ARestartKeepsModeAndColourForOneStartOnly(string button, PlayerColour colour, string moves, string[] taps)
    {
        Start(TwoPlayers, button);
        Play(moves);
        Driver.Wait(1.5f);

        Choose(taps);
        Assert.Equal((false, colour, 0, 0), (Game.pvcom, Game.sides.playerColor, Game.round, Game.board.PieceCount));

        // The kept choices serve one start only, so this further reload has to offer the modes
        // again.
        Driver.Do(Manager.Reload);
        Driver.Settle();
        Assert.True(Driver.CanTap(Computer));
    }

    static Vector2 Column(int column) => Manager.inputManager.Buttons[column].DesignPosition;

    void Start(string mode, string colour = "Red") => Choose(mode, colour);

    void Play(string moves)
    {
        foreach (int column in Matches.Columns(moves))
        {
            Driver.Tap(Column(column));
            // After the last move no further column is awaited, so gameFinish has to end the wait
            // as well.
            Driver.Until(() => Game.AwaitsColumn || Game.gameFinish);
        }
    }
}

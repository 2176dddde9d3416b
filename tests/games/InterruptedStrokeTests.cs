/*
 * Takes a sensible move from each game and performs it by hand: press, half of the way, Escape,
 * the rest of the way, release. Progress is read once the exit question covers the game and again
 * after a second Escape has closed it, and the two must agree. `NextMove` chooses the stroke, and
 * `IsOnButton` filters out moves that start on a button.
 */
using Tavo.Kit;

namespace Tavo.Tests;

/// <summary>Nobody means to play on under a dialog: a stroke over which it opens comes to nothing, wherever it is let go.</summary>
public sealed class InterruptedStrokeTests : AppTest
{
    static IPlayable Game => SceneManager.Find<IPlayable>()!;

    [Theory]
    [InlineData("park_master")]
    [InlineData("drop_balls")]
    [InlineData("where_is_the_floor")]
    [InlineData("bead_sort")]
    [InlineData("polygon_merge")]
    [InlineData("game_2048")]
    [InlineData("bubble_shooter", 2)]
    [InlineData("carrom")]
    [InlineData("connect_four")]
    [InlineData("dots_and_boxes")]
    [InlineData("three_beads")]
    [InlineData("chess")]
    [InlineData("candy_match", 2)]
    [InlineData("tile_master", 2)]
    [InlineData("zandol")]
    public void AStrokeThatTheExitQuestionCoversDoesNothing(string game, int? level = null)
    {
        Driver.OpenGame(game);
        Driver.GoTo(level: level);
        Gesture stroke;
        // Moves that start on a button are played out, since they lead on to the state where a
        // real stroke is offered. The loop leaves the first other move in `stroke`.
        while (IsOnButton(stroke = NextMove()))
        {
            Driver.WaitOutDoubleClick(stroke.From);
            Driver.Perform(stroke);
            Driver.Wait(1);
        }
        // The release point joins the way, so the list is never empty. With two points in `Via` it
        // holds three: one is visited before Escape and two after it. With none, the question
        // opens straight after the press.
        List<Vector2> way = [.. stroke.Via, stroke.To];

        Driver.Press(stroke.From);
        way[..(way.Count / 2)].ForEach(Driver.Move);
        Driver.Key(Key.Escape);
        Driver.Wait(1);
        // Without this the test would pass in a game where Escape opened nothing.
        Assert.True(GameInput.IsCovered);
        int before = Game.Progress;

        way[(way.Count / 2)..].ForEach(Driver.Move);
        Driver.Wait(.5f);
        Driver.Release(stroke.To);
        Driver.Wait(1);
        Driver.Key(Key.Escape);
        Driver.Wait(2);

        // Shows that the second Escape has closed the question, so a move held back until then
        // would have had its chance to count.
        Assert.False(GameInput.IsCovered);
        Assert.Equal(before, Game.Progress);
    }

    /// <summary>A drag, if there is one.</summary>
    Gesture NextMove()
    {
        Driver.Until(() => Game.SensibleMoves().Any());
        // The longest distance wins, so a tap, where both ends coincide, is chosen only when
        // nothing longer is on offer. `Until` above makes sure that there is a move.
        return Game.SensibleMoves().MaxBy(move => Vector2.Distance(move.From, move.To));
    }

    static bool IsOnButton(Gesture move) => HitTest.At(Screen.FromDesign(move.From))?.FindAbove<Button>() != null;
}

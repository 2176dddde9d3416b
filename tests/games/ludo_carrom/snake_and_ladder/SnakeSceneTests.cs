/*
 * Plays snakes and ladders through its scene, against the computer and on a shared device. The
 * tests tap their way into a match, then compare the order of finish, the seats and the pawns in
 * SnakeLudoGameManager with what is on screen.
 */
using SnakeLudo;
using Tavo.Kit;

namespace Tavo.Tests.SnakesAndLadders;

public sealed class SnakeSceneTests() : RaceGameTest("snake_and_ladder")
{
    static SnakeLudoGameManager Game => SnakeLudoGameManager.Instance!;

    [Fact]
    public void TheBackKeyLeadsAllTheWayOut() => BackOutOfAMatch();

    [Fact]
    public void AgainstTheComputerThePickedColourIsPlayedToTheEndAndKept()
    {
        Choose("4 players", "Green");
        PlayToTheEnd(4);

        Assert.Equal(Game.Match.Order.Finished[0].PlayerNo == 0, Frame.Result.Celebrates);
        Assert.Equal(PlayerColour.Green, Game.PlayerList[0].Pawn!.View.Colour);
        // Ties the drawn pawn to its square in the rules, within 23 units of the middle.
        Assert.All(Game.PlayerList, player =>
            Assert.InRange(Vector2.Distance(player.Pawn!.View.Position, SnakeLayout.Middle(player.currentPoint)), 0, 23));

        Choose("Play again");
        Assert.Equal((4, PlayerColour.Green, true), (TakenSeats.Count(), Game.PlayerList[0].Plate.Colour, Driver.CanTap("Roll")));
    }

    [Fact]
    public void LeavingAMatchEndsItSoThatTheNextHasOnlyItsOwnSeats()
    {
        // Leaves right after a roll, so a turn still running from the four-seat match would
        // disturb the two-seat one.
        Choose("4 players", "Red", "Roll", "Back", "Yes", PassAndPlay, "2 players");
        Assert.Equal(["Red", "Blue"], TakenSeats.Select(seat => seat.PlayerName));

        PlayToTheEnd(2);

        Assert.True(Driver.Shows($"{Game.Match.Order.Finished[0].Plate.Colour} wins!"));
    }
}

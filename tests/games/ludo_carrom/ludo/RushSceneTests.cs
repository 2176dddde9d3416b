/*
 * Plays the rush variant through its scene, from picking a colour to the reported place. The
 * constructor opens the rush menu, so a test starts by choosing the kind of match. Most then let
 * Driver run the time and read the RushLudoGameManager singleton; some set kills or tick the clock
 * directly to reach a late state quickly.
 */
using Ludo;
using Tavo.Kit;

namespace Tavo.Tests.LudoGames;

public sealed class RushSceneTests : RaceGameTest
{
    public RushSceneTests() : base("ludo") => Choose("Rush");

    static RushLudoGameManager Game => RushLudoGameManager.instance!;

    static RushLudoPlayer You => Game.players[0];

    [Fact]
    public void TheBackKeyLeadsAllTheWayOut() => BackOutOfAMatch();

    [Fact]
    public void ThePickedColourGoesToBeadsAndCornersAndIsKeptForTheNextMatch()
    {
        // The picked colour comes first and the seats after it take the remaining ones, here red
        // and green.
        PlayerColour[] colours = [PlayerColour.Blue, PlayerColour.Red, PlayerColour.Green];
        Choose("3 players", "Blue");
        PlayToTheEnd(3);
        Assert.Equal([1 + Game.PlayerScoreList.IndexOf(You)], RankedResults);

        // No colour is tapped this time, so the same order below proves that the choice was kept.
        Choose("Play again");

        Assert.True(Game.isGamePlay);
        Assert.Equal(colours, Game.ActivePlayerList.Select(player => player.beadList[0].View.Colour));
        Assert.Equal(colours, Game.gameBoard.ScoreBoard.Take(3).Select(corner => corner.Colour));
    }

    [Fact]
    public void PeopleWhoPassTheDeviceCelebrateAndReportNothing()
    {
        Choose(PassAndPlay, "2 players");
        PlayToTheEnd(2);

        Assert.True(Frame.Result.Celebrates);
        Assert.Empty(RankedResults);
    }

    [Fact]
    public void AMatchLeftOnAutoPlayReportsThePlayersRealPlace()
    {
        StartOnline();
        // Puts the opponent out of reach, so the expected place is 2 however the automatic play
        // goes.
        Game.players[2].KillCount = 1000;

        Driver.Until(() => Frame.Result.IsShown, within: 200);

        Assert.True(You.AI);
        Assert.Equal([2], RankedResults);
    }

    [Fact]
    public void TakingOverInTheMiddleOfARollStartsNoSecondTurn()
    {
        StartOnline();
        // Together with the half second below this pins the takeover between 11 and 11.5 seconds
        // without a tap.
        Driver.Wait(11);
        Assert.False(You.AI);
        Driver.Until(() => You.AI, within: .5f);

        Assert.False(Driver.CanTap("Roll"));
        Driver.Tap("Tap to take over");
        // Long enough for a wrongly started second turn to show; instead the beads must still be
        // waiting for a choice.
        Driver.Wait(20);

        Assert.Equal((1, false), (Frame.Progress, You.AI));
        Assert.All(You.beadList, bead => Assert.True(bead.View.IsOffered));
    }

    [Fact]
    public void APlayerWhoIsChoosingIsToldThatTheTimeIsUp()
    {
        Choose("2 players", "Red", "Roll");
        // Two ticks of a minute skip most of the match while the rolled number still waits for a
        // pawn.
        Game.Match.Clock.Tick(60);
        Game.Match.Clock.Tick(60);

        Driver.Until(() => Driver.Shows("Time is up: tap a pawn for the last move"), within: 60);
    }

    [Fact]
    public void AnOpponentAnswersAnEmotion()
    {
        Choose("2 players", "Red", "Emotions", "Wink");

        // Seat 2 is the opponent when two play.
        Driver.Until(() => !ChatManagerLudo.instance!.ChatHeads[2].isEmojiFree, within: 1.3f);
    }

    void StartOnline()
    {
        Choose("Online", "2 players");
        // At first only the player is seated and play has not begun; the opponent joins within the
        // next second.
        Assert.Equal((1, false), (TakenSeats.Count(), Game.isGamePlay));
        Driver.Until(() => Game.isGamePlay, within: 1);
    }
}

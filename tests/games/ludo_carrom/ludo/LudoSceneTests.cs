/*
 * Plays ludo through its running scene: the tests tap captions with Choose, let Driver run until a
 * condition holds, then compare the state behind the LudoGameManager and LudoUiManager singletons
 * with what the result screen, lobby or saved file shows. Both accessors read the singleton anew,
 * so they stay right after Driver.Restart. A scene must be open before either is used.
 */
using Ludo;
using TavoKit.GameManagementSystem;

namespace Tavo.Tests.LudoGames;

public sealed class LudoSceneTests() : RaceGameTest("ludo")
{
    static LudoGameManager Game => LudoGameManager.instance!;

    /// <summary>
    /// One digit per theme in list order. In the theme tests below 3 is the selected theme, 2 an
    /// unlocked one and 1 a locked one.
    /// </summary>
    static string Statuses => string.Concat(LudoUiManager.instance!.themes.Select(theme => (int)theme.mThemeStatus));

    [Theory]
    [InlineData("Computer", 3)]
    [InlineData(PassAndPlay, 2)]
    public void AMatchIsPlayedToItsResultReportedAndBegunAgain(string way, int seats)
    {
        Choose(way, $"{seats} players");
        PlayToTheEnd(seats);

        // The list is in finishing order, so index 0 gives place 1.
        int place = 1 + Game.winerList.ToList().IndexOf(Game.allPlayer[0]);
        // On a shared device somebody present has won, so it celebrates whoever comes first;
        // against the computer only the first seat's win counts.
        Assert.Equal(way == PassAndPlay || place == 1, Frame.Result.Celebrates);
        Assert.Equal(way == PassAndPlay ? [] : [place], RankedResults);
        Assert.Equal(way == PassAndPlay ? ["game_start"] : ["game_start", "game_end"], Counted("ludu").Select(row => row.counter));
        Assert.Equal("1st", Game.winerList[0].Plate.Rank);

        Choose("Play again");
        Assert.Equal((seats, way == PassAndPlay, false), (TakenSeats.Count(), Frame.Table.PassesDevice, Game.isGameOver));
    }

    [Fact]
    public void TheBackKeyLeadsAllTheWayOut() => BackOutOfAMatch();

    [Fact]
    public void ACapturedPawnWalksBackToItsYardAndTheCaptorRollsAgain()
    {
        Choose(PassAndPlay, "2 players");
        var (red, yellow) = (Game.allPlayer[0].pawns[0], Game.allPlayer[2].pawns[0]);
        // Read before the pawn is lifted, because this is the position it has to return to.
        var yard = yellow.View.Position;
        foreach (var (pawn, steps) in new[] { (red, 28), (yellow, 5) })
        {
            Game.Match.Lift(pawn, 6);
            // The count includes whatever Lift has already added, so the loop ends at the wanted
            // total.
            while (pawn.totalMoveCounter < steps)
                pawn.Step();
            Game.Match.Land(pawn);
        }

        // Takes red from 28 to 31, the square where yellow stands five steps from its own start.
        Game.allPlayer[0].currentDiceNumber = 3;
        Driver.Tap("Roll");
        Driver.Until(() => Game.allPlayer[0].turnActive, within: 3);

        Assert.Equal((31, yard), (red.pointIndex, yellow.View.Position));
    }

    [Fact]
    public void TheWaysOutLeadToTheMenuAndFromThereToTheLobby()
    {
        Choose("Settings", "Restart", "4 players");
        Driver.Key(Key.Escape);
        Driver.Settle();
        // "No" dismisses the question raised by Escape; "Back" asks again and "Yes" leaves.
        Choose("No", "Back", "Yes", "Rush", "Classic", "Back");

        Assert.Null(GameManager.Instance!.CurrentGame);
    }

    [Fact]
    public void AThemeUnlockedAndSelectedSurvivesARestartOfTheApp()
    {
        Choose("Themes", "Midnight");
        Driver.Until(() => Statuses != "322111" && Driver.CanTap("Garden"));
        // The fifth digit went from 1 to 2: unlocking alone does not select, which takes the
        // second tap.
        Assert.Equal("322121", Statuses);
        Choose("Midnight");

        Driver.Restart();
        Driver.StartApp();
        Open();

        Assert.Equal("222131", Statuses);
        Assert.Same(ThemeLook.All[4].boardSprite, Game.Board.View.Sprite);
    }

    [Theory]
    [InlineData("""{ "garden": 7 }""", "322111")]
    [InlineData("""{ "festival": 2 }""", "322111")]
    [InlineData("""{ "palace": 3 }""", "223111")]
    public void ADamagedThemeFileStillSelectsOneTheme(string file, string statuses)
    {
        // Must be written before Open, which is when the scene reads it.
        DataFolder.WriteText("ludo_sessionData.sav", file);
        Open();
        Driver.TakeErrors();

        Assert.Equal(statuses, Statuses);
    }

    [Fact]
    public void EmotionsAreOfferedOnlyAgainstTheComputer()
    {
        Choose("2 players", "Emotions", "Laugh");
        Assert.False(LudoChatingSystem.instance!.ludoEmojis[0].isEmojiFree);

        Choose("Back", "Yes", PassAndPlay, "2 players");
        Assert.False(Driver.CanTap("Emotions"));
    }
}

/*
 * Checks what a card match keeps when it is left between hands. The first test compares
 * `Standing`, a text snapshot of seats and score board, after leaving to the lobby, after a
 * restart of the app and after a restart of the match. The second closes the app shortly after a
 * hand is decided, and the third writes session files itself to see which of them bring up Resume.
 */
using System.Text.Json;
using Tavo.Kit;
using Tavo.Stage;
using VELTO_KIT;

namespace Tavo.Tests;

/// <summary>A match whose hands can't be restored: whoever leaves it finds the finished games again, and a new deal.</summary>
public sealed class LeftMatchTests : AppTest
{
    /// <summary>Each seat's face, name and total, and the games on the score board.</summary>
    static string Standing => string.Join(", ", ProfileLoader.Instance!.allAvatarUIs.Select(seat =>
        $"{Portraits.People.Index().FirstOrDefault(face => face.Item == seat.AvatarImage.Sprite).Index} {seat.AvatarName.Text} {seat.ScoreText.Text}"))
        + $", {SceneManager.ActiveScene!.Root.FindAll<BasicScoreBoard>(includeInactive: true).FirstOrDefault()?.Rows.Count()} rows";

    [Theory]
    [InlineData("sevens", "Continue", true)]
    [InlineData("ruzido", "Continue", true)]
    [InlineData("gin_rummy", "Next hand", false)]
    public void FinishedGamesAreKeptUntilTheMatchIsRestarted(string game, string next, bool asks)
    {
        Driver.OpenGame(game);
        Driver.Wait(4);
        // The fresh state is kept only to prove below that the round has changed something;
        // otherwise a new deal could pass for a restored match.
        var atStart = Standing;
        new ImpatientPlayer(Driver).FinishRound();
        Driver.Wait(2);
        Driver.Tap(next);
        Driver.Wait(4);
        // Read once the next hand has been dealt, as this is the state a return must reproduce.
        var left = Standing;
        Assert.NotEqual(atStart, left);

        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Driver.Tap("Yes");
        Driver.OpenGame(game);
        AssertIsResumed();

        // The first return happened within the same run of the app. After this one the standing
        // must come from what was stored.
        Driver.Restart();
        Driver.Open(game);
        AssertIsResumed();

        Driver.TapAndSettle("Settings");
        Driver.TapAndSettle("Restart");
        Driver.Restart();
        Driver.Open(game);
        Driver.Wait(4);
        Assert.False(Driver.CanTap("Resume"));
        // For gin_rummy, which never asks, the missing Resume button proves nothing, so here the
        // changed standing is what shows that the old match is gone.
        Assert.NotEqual(left, Standing);

        void AssertIsResumed()
        {
            Driver.Wait(1);
            // Games that ask must offer Resume and have it tapped before their standing can be
            // read. The others must restore it unasked.
            Assert.Equal(asks, Driver.CanTap("Resume"));
            if (asks)
                Driver.Tap("Resume");
            Driver.Wait(4);
            Assert.Equal(left, Standing);
        }
    }

    [Theory]
    [InlineData("sevens")]
    [InlineData("ruzido")]
    public void AGameCountsBeforeItsLastCardsAreGathered(string game)
    {
        Driver.OpenGame(game);
        Driver.Wait(1);
        var seats = GameManager.instance!.m_PlayerPool.GetPlayers();
        // A hand is over in two ways: arranging players have all put down their cards, while
        // elsewhere one empty hand is enough. Seat 0 decides which rule holds, and the cast relies
        // on the other seats being of the same kind.
        new ImpatientPlayer(Driver).PlayCalmly(() => seats[0] is ArrangingPlayer
            ? seats.TrueForAll(seat => ((ArrangingPlayer)seat).myCards.Count == 0)
            : seats.Exists(seat => seat.GetCards().Count == 0));
        // Leaves .8 s after the last card, and the finished game must be on disk by then.
        Driver.Wait(.8f);

        Driver.Restart();
        Driver.Open(game);
        Driver.Wait(1);
        Assert.True(Driver.CanTap("Resume"));
    }

    [Theory]
    [InlineData("sevens", new[] { 9, 0, 0, 0 }, 1, true)]
    [InlineData("sevens", new[] { -9, 0, 0, 0 }, 1, false)]
    [InlineData("sevens", new[] { 0, 0, 0, 0 }, 6, false)]
    [InlineData("ruzido", new[] { 80, 80, 0, 200 }, 1, true)]
    [InlineData("ruzido", new[] { 80, 80, 0, 200 }, 2, false)]
    public void OnlyAMatchThatCanBeIsOffered(string game, int[] scores, int games, bool isOffered)
    {
        // Turns the array into seat numbers and scores, so { 9, 0, 0, 0 } becomes 0: 9, 1: 0, 2:
        // 0, 3: 0.
        var seats = scores.Index().ToDictionary(seat => seat.Index, seat => seat.Item);
        var result = new { scoreOfAllPlayers = seats, extraDataOfAllPlayers = seats };
        // The file must exist before the game opens. The same result is repeated for each game
        // played: the ruzido row with two games stores 80, 80, 0, 200 twice, which totals 160,
        // 160, 0, 400 and is no longer offered.
        DataFolder.WriteText(
            $"{game}_sessionData.sav", JsonSerializer.Serialize(new { AllGameData = Enumerable.Repeat(result, games) }));

        Driver.OpenGame(game);
        Driver.Wait(1);
        Assert.Equal(isOffered, Driver.CanTap("Resume"));
    }
}

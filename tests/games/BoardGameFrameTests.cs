/*
 * Plays through the menu and the leaving question of several board games with taps and keys, as a
 * person would. Each test opens its game first and looks up the frame in the scene whenever it
 * needs it.
 */
using TavoKit.GameManagementSystem;
using TavoUI;

namespace Tavo.Tests;

/// <summary>The ways into and out of a match, which are the same in all board games.</summary>
public sealed class BoardGameFrameTests : AppTest
{
    static BoardGameFrame Frame => SceneManager.Find<BoardGameFrame>()!;

    /// <summary>
    /// The answer is the choice asked for after "Two players", null where the match starts at once.
    /// The flag tells whether leaving a match returns to the game's menu or closes the game.
    /// </summary>
    [Theory]
    [InlineData("connect_four", "Red", false)]
    [InlineData("dots_and_boxes", "Small", true)]
    [InlineData("sixteen_beads", null, true)]
    [InlineData("tic_tac_toe", null, true)]
    public void AMatchIsLeftOnlyAfterAQuestion(string game, string? answer, bool leadsToMenu)
    {
        Open(game);
        Driver.TapAndSettle("Two players");
        if (answer != null)
            Driver.TapAndSettle(answer);
        Assert.Equal("Player 1", Frame.Header.PlayerProfile.PlayerName, ignoreCase: true);
        Assert.Equal("Player 2", Frame.Header.OpponentProfile.PlayerName, ignoreCase: true);

        Driver.Key(Key.Escape);
        Driver.Settle();
        // Declining must leave the match running, so that Back can raise the question again.
        Driver.TapAndSettle("No");
        Driver.TapAndSettle("Back");
        Driver.TapAndSettle("Yes");
        Assert.Equal(leadsToMenu, Driver.CanTap("Two players"));
        if (leadsToMenu)
            Driver.TapAndSettle("Back");

        Assert.Null(GameManager.Instance!.CurrentGame);
    }

    [Theory]
    [InlineData("connect_four")]
    [InlineData("dots_and_boxes")]
    public void ADoubleClickDoesNotAnswerTheMenusQuestionAndTheBackKeyClosesIt(string game)
    {
        Open(game);
        var place = Frame.Menu.TwoPlayersButton.DesignPosition - new Vector2(130, 0);

        // Both taps hit the same spot, .1 seconds apart, so the second may meet the question that
        // the first opened. Had it chosen an answer, Escape would not bring back the menu.
        Driver.Tap(place);
        Driver.Wait(.1f);
        Driver.Tap(place);
        Driver.Settle();
        Driver.Key(Key.Escape);
        Driver.Settle();

        Assert.True(Driver.CanTap("Two players"));
    }

    void Open(string game)
    {
        Driver.OpenGame(game);
        Driver.Settle();
    }
}

using TavoUI;

namespace Tavo.Tests.AppKit;

public sealed class BoardWidgetTests : ShellTest
{
    readonly BoardGameHeader header = new();
    readonly BoardGameGameOver end = new();
    readonly Node board = new() { Size = new(600, 850), Position = new(0, -60) };

    public BoardWidgetTests()
    {
        Start();
        Open("tricks");
        SceneManager.Loaded.Last().Root.Add(new Node { FillsParent = true, Children = [board, header, end] });
        Driver.Frames(2);
    }

    [Fact]
    public void A_delayed_menu_cancels_only_its_own_kind_and_hiding_cancels_all()
    {
        end.ShowWinMenu(1);
        end.ShowLoseMenu(1.5f);
        end.ShowLoseMenu(.5f);
        Driver.Wait(.6f);
        Assert.True(Driver.Shows("Computer wins this game"));

        Driver.Wait(1.4f);
        Assert.Equal(BoardGameResult.Win, end.Shown);

        end.ShowDrawMenu(.5f);
        end.HideAllMenu();
        Driver.Wait(1);
        Assert.Null(end.Shown);
    }

    [Fact]
    public void The_board_rises_for_a_named_winner_and_is_back_for_the_games_own_replay()
    {
        int replays = 0;
        header.OpponentProfile.SetName("Anu");
        (end.Board, end.Winner, end.OnPlayAgainClicked) = (board, header.OpponentProfile, () => replays++);
        end.ShowWinMenu();
        Driver.Wait(1);
        Assert.True(Driver.Shows("Anu wins!"));
        Assert.Equal(640 - 44, end.Spotlight.LocalToDesign(new(0, 425)).Y, .01f);
        Assert.Equal(640 - 44 - 680, board.LocalToDesign(new(0, -425)).Y, .01f);

        Driver.Tap("Play again");
        Settle();
        Assert.Equal((1, true), (replays, board.IsAlive));
        Assert.Equal((new Vector2(0, -60), Vector2.One, 1f), (board.Position, board.Scale, header.Opacity));
    }

    [Theory]
    [InlineData("Play again", true)]
    [InlineData("Menu", false)]
    public void Without_a_handler_the_buttons_reload_or_close_the_game(string button, bool staysOpen)
    {
        end.ShowDrawMenu();
        Driver.Wait(.5f);
        Driver.Tap(button);
        Settle();
        Assert.Equal((false, staysOpen), (board.IsAlive, Manager.CurrentGame != null));
    }

    [Fact]
    public void A_red_border_gives_the_turn_and_a_players_own_colour_leaves_it()
    {
        var plate = header.PlayerProfile;
        plate.SetBorderColor(BoardGameProfile.ToMove);
        plate.SetBorderColor(Colour.Hex(0x00FF00));
        Assert.Equal((true, Ramp.Green), (plate.HasTurn, plate.Ring));

        plate.SetBorderColor(BoardGameProfile.Waiting);
        Assert.Equal((false, Ramp.Slate), (plate.HasTurn, plate.Ring));
    }

    [Fact]
    public void A_logo_sizes_the_lines_that_have_a_size_and_skips_empty_ones()
    {
        var logo = new CustomLogo { FirstLine = "Dots", OtherLines = ["and", "", "Boxes"], OtherLineSize = [30, 20] };
        logo.ApplyChanges();
        Assert.Equal(("Dots\n<size=30>and</size>\nBoxes", ""), (logo.ActualText.Text, logo.ActualTextShadow.Text));
    }
}

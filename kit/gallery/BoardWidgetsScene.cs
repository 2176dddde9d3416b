/*
 * Shows the menu, header and end panel of a board game around a board on which nothing can be
 * played. Build makes a menu and a play screen and swaps them by turning one off as the other
 * comes on. Each of the four ending buttons sets up the shared end panel and then opens it in its
 * own way.
 */
using TavoUI;

namespace Tavo.Kit.Gallery;

/// <summary>A board game without rules: its menu, its header, and a button for each way that it can end.</summary>
public sealed class BoardWidgetsScene : Scene
{
    readonly BoardGameHeader header = new();
    readonly BoardGameGameOver end = new() { Line = "Four in a row" };
    readonly Picture board = new(Grounds.Board(new(600))) { Place = Place.At(360, 500) };
    readonly Switch keepsBoard = new("Board in sight") { Place = Place.RightEdge.Left(72) };

    protected override Node Build()
    {
        // The play screen starts inactive because the menu is what is seen first.
        var play = new Node("Play") { FillsParent = true, Active = false, Children = [board, header, Endings()] };
        var menu = new BoardGameMenu("Board game", Ramp.Purple)
        {
            Toys =
            [
                new Picture(Pieces.Trophy) { Size = new(340), Place = Place.At(360, 556) },
                new Twinkle(44) { Place = Place.At(190, 420) },
            ],
            Options = new PaperRow
            {
                Size = new(592, 84),
                Children = [new Label("Keep the board in sight", TextStyle.OnCream(27)) { Position = new(-90, 0) }, keepsBoard],
            },
        };
        // Both ways to start share one handler, since there is no game for them to differ in.
        menu.OnComputer = menu.OnTwoPlayers = () => (menu.Active, play.Active) = (false, true);
        header.OnBackButtonClicked = () => (menu.Active, play.Active) = (true, false);
        // The settings button stands in for a move: it reads who has the turn and gives it to the
        // other side, 1 when the player has it and otherwise 0.
        header.OnSettingButtonClicked = () => header.ShowTurn(header.PlayerProfile.HasTurn ? 1 : 0);
        header.PlayerProfile.SetIndicatorColor(Ramp.Red.Base);
        header.OpponentProfile.SetIndicatorColor(Ramp.Navy.Base);
        header.ShowTurn(0);
        end.OnPlayAgainClicked = () => header.ShowTurn(0);

        return new Node("BoardWidgets") { Children = [new Background(), play, menu, end] };
    }

    /// <summary>
    /// Two cells and their gap take 200 + 20 + 200 = 420 of the 440, and a third would not fit, so
    /// the four buttons make two rows of two.
    /// </summary>
    Grid Endings() => new()
    {
        Size = new(440, 0),
        CellSize = new(200, 72),
        Gap = new(20),
        Place = Place.At(360, 1000),
        Children =
        [
            Ending("Won", end.ShowWinMenu),
            Ending("Lost", end.ShowLoseMenu),
            Ending("Drawn", end.ShowDrawMenu),
            Ending("Named", end.ShowWinMenu, header.OpponentProfile),
        ],
    };

    Button Ending(string text, Action show, BoardGameProfile? winner = null) => new(text, Ramp.Blue)
    {
        OnClick = () =>
        {
            // The panel is shared by all endings, so board and winner are set again on each click,
            // null included; otherwise the winner from "Named" would still be set when "Won" is
            // clicked next. The switch is read here, at the click, and show comes last so that the
            // panel opens with these values.
            end.Board = keepsBoard.IsOn ? board : null;
            end.Winner = winner;
            end.Spotlight.Add(new Picture(Pieces.Disc(PlayerColour.Red)) { Size = new(120) });
            show();
        },
    };
}

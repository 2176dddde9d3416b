using IdentityAndSocial;
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>Who the player is, and how they have done in each game.</summary>
public sealed class PlayerProfilePage : Node
{
    const float RowsLeft = 24;

    readonly TallyView totals = new(37) { FillsParent = true, HasDividers = true };
    readonly PageNotice gameDataNotAvailableImage;
    readonly Node table;

    public PlayerProfilePage()
    {
        FillsParent = true;
        table = new Node("Games")
        {
            FillsParent = true,
            Children =
            [
                new Label("My games", TextStyle.OnCream(26, FontWeight.ExtraBold)) { Pivot = new(0, .5f), Place = Place.At(36, 44) },
                Heading("Won", ProfileGameInfoView.WinsX),
                Heading("Lost", ProfileGameInfoView.LossesX),
                Heading("Drawn", ProfileGameInfoView.DrawsX),
                new ScrollView { Box = new(14, 70, 644, 550), Content = Rows },
            ],
        };
        gameDataNotAvailableImage = new PageNotice(onPaper: true, Toys(), FindGameButton) { Place = Place.Centre.Up(6) };
        gameDataNotAvailableImage.Say("No matches yet", "Finish a match, and your wins and your place on its leaderboard show up here.");

        Add(Info);
        Add(LogOutButton);
        Add(new Plate { Box = new(24, 362, 672, 94), Radius = 28, Children = [totals] });
        Add(new Paper { Box = new(24, 478, 672, 646), Children = [table, gameDataNotAvailableImage] });
    }

    public ProfileInfoView Info { get; } = new();

    public Button LogOutButton { get; } = new("Log In", Ramp.Green) { Name = "Account", Box = new(546, 220, 150, 64), TextSize = 24 };

    public Button FindGameButton { get; } = new("Find a game", Ramp.Blue, Signs.Pad) { Size = new(340, 80) };

    public Column Rows { get; } = new() { Gap = 9, Padding = new Insets(0, 2, 0, 10) };

    /// <summary>Over all games. Without any play the table gives way to an invitation.</summary>
    public Tally Totals
    {
        get => totals.Tally;
        set
        {
            totals.Tally = value;
            table.Active = value.Plays > 0;
            gameDataNotAvailableImage.Active = !table.Active;
        }
    }

    static Label Heading(string text, float x) => new(text, TextStyle.Caption(19)) { Place = Place.At(RowsLeft + x, 45) };

    static Drawing Toys() => new((painter, box) =>
    {
        var middle = box.Centre;
        painter.Fill(Shape.Flower(middle.X, middle.Y, 136, 16, .08f), Colour.Hex(0xFBE6C3));
        using (painter.At(middle.X - 98, middle.Y + 22, degrees: -16))
            painter.Draw(CardArt.Face(Suit.Heart, CardArt.Ace), Vector2.Zero, 140);
        painter.Draw(Pieces.Trophy, middle, 200);
        using (painter.At(middle.X + 100, middle.Y + 62, degrees: 14))
            painter.Draw(Pieces.Die(5, Ramp.Red), Vector2.Zero, 84);
    })
    {
        Size = new(360, 280),
        Cached = true,
    };
}

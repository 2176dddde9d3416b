/*
 * Builds the profile page once in the constructor: the player's head, the account button, a plate
 * of totals, and a paper that holds both the games table and a notice. ShowGames then refills it
 * and decides which of the two is seen. The rows come from the caller with their tallies already
 * set, and the page keeps them as children between calls. The caller must therefore pass the same
 * row object for the same game each time.
 */
using IdentityAndSocial;
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>Who the player is, and how they have done in each game.</summary>
public sealed class PlayerProfilePage : Node
{
    /// <summary>
    /// The scroll view starts at 14 and is 644 wide; rows of 624 centred in it leave 10 at each
    /// side, and 14 + 10 = 24.
    /// </summary>
    const float RowsLeft = 24;
    const float ListHeight = 550, ListPadding = 2, RowHeight = 82, LeastGap = 5;
    const int RowsInSight = 6;

    readonly TallyView totals = new(37) { FillsParent = true, HasDividers = true };
    readonly PageNotice gameDataNotAvailableImage;
    /// <summary>
    /// At the least gap of 5, six rows with six gaps take 522 of the 548, so a seventh row can show
    /// only in part.
    /// </summary>
    readonly Column rows = new()
    {
        Gap = ScrollView.GapThatCuts(ListHeight - ListPadding, RowHeight, LeastGap),
        Padding = new Insets(0, ListPadding, 0, 10),
    };
    readonly EmptyRow[] emptyRows = [.. Enumerable.Range(0, RowsInSight).Select(_ => new EmptyRow(RowHeight))];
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
                new ScrollView { Box = new(14, 70, 644, ListHeight), Content = rows },
            ],
        };
        gameDataNotAvailableImage = new PageNotice(onPaper: true, Toys(), FindGameButton) { Place = Place.Centre.Up(6) };

        // The first filler comes right after the last game, so it carries the hint. It goes once
        // six games are listed.
        emptyRows[0].Add(new Label("Tap a game to see its leaderboard", TextStyle.Caption(21)));
        foreach (var row in emptyRows)
            rows.Add(row);

        Add(Info);
        Add(LogOutButton);
        Add(new Plate { Box = new(24, 362, 672, 94), Radius = 28, Children = [totals] });
        Add(new Paper { Box = new(24, 478, 672, 646), Children = [table, gameDataNotAvailableImage] });
    }

    public ProfileInfoView Info { get; } = new();

    public Button LogOutButton { get; } =
        new("Log In", Ramp.Green) { Name = "Account", Box = new(546, 220, 150, 64), TextSize = 24 };

    public Button FindGameButton { get; } = new("Find a game", Ramp.Blue, Signs.Pad) { Size = new(340, 80) };

    /// <summary>Over all games.</summary>
    public Tally Totals => totals.Tally;

    /// <summary>Shows these rows and no others. Without any, the table gives way to an invitation.</summary>
    public void ShowGames(IReadOnlyList<ProfileGameInfoView> played)
    {
        // Rows left out are switched off, not removed, so they can return on a later call.
        foreach (var row in rows.Children.OfType<ProfileGameInfoView>())
            row.Active = played.Contains(row);
        // The fillers were added in the constructor, so a new row needs its index set to stand
        // before them.
        foreach (var (index, row) in played.Index())
            rows.Add(row).Index = index;
        // Fillers top the list up to six: with 2 games, fillers 0 to 3 stay active, and with 6 or
        // more none do.
        foreach (var (index, row) in emptyRows.Index())
            row.Active = played.Count + index < RowsInSight;

        totals.Tally = played.Aggregate(default(Tally), (sum, row) => sum + row.Tally);
        table.Active = played.Count > 0;
        gameDataNotAvailableImage.Active = !table.Active;
        if (PlayerProfile.SignedIn == null && PlayerProfile.LastAccountHasResults)
            gameDataNotAvailableImage.Say("Not logged in", "Your results are with your account.\nLog in to see them.");
        else
            gameDataNotAvailableImage.Say(
                "No matches yet", "Finish a match, and your wins and your place on its leaderboard show up here.");
    }

    /// <summary>
    /// Takes x in a row's own coordinates: WinsX of 356 puts the heading at 380.
    /// </summary>
    static Label Heading(string text, float x) => new(text, TextStyle.Caption(19)) { Place = Place.At(RowsLeft + x, 45) };

    static Drawing Toys() => new((painter, box) =>
    {
        var middle = box.Centre;
        painter.Fill(Shape.Flower(middle.X, middle.Y, 136, 16, .08f), Surfaces.PaperHollow);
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

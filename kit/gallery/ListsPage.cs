/*
 * Shows two ways to scroll: on the left a snapping row and a grid of the same toys, on the right a
 * ranking with a search field. Shelves calls Tiles twice with different sizes, so the two lists
 * share data but no nodes. Ranking builds a row for each person once, and the search only switches
 * rows on and off.
 */
namespace Tavo.Kit.Gallery;

static class ListsPage
{
    static readonly Ramp[] Colours = [Ramp.Blue, Ramp.Red, Ramp.Green, Ramp.Purple];

    /// <summary>
    /// Twelve toys fill three whole rows of the four-column grid.
    /// </summary>
    static readonly (string Name, Sprite Picture)[] Toys =
    [
        ("Trophy", Pieces.Trophy), ("Pawn", Pieces.Pawn(PlayerColour.Blue)), ("Die", Pieces.Die(5)), ("Crown", Signs.Crown),
        ("Star", Pieces.Star), ("Coin", Signs.Coin), ("Chip", Pieces.Chip(Ramp.Red)), ("Ball", Pieces.Ball(PlayerColour.Green)),
        ("Smile", Emotions.Happy), ("Disc", Pieces.Disc(Ramp.Cream)), ("Medal", Signs.Medal(2)),
        ("Robot", Portrait.Framed(Portraits.Robots[0], 108, Ramp.Gold)),
    ];

    /// <summary>
    /// The order is the ranking: place, score, portrait and the gold row all follow from the index.
    /// </summary>
    static readonly string[] People = ["Mira", "Dev", "Anu", "Leo", "Noor", "Kai", "Zoe", "Bose", "Ira", "Sam", "Tara", "Omar"];

    public static Node Build() => new("Lists")
    {
        FillsParent = true,
        Children = [Shelves(), Ranking()],
    };

    static Section Shelves() => new("A snapping row and a grid in a scrolling column")
    {
        Box = new(24, 108, 940, 768),
        Children =
        [
            new ScrollView
            {
                // The view ends at 68 + 680 = 748, which leaves 20 of the section's 768 free below
                // it.
                Box = new(4, 68, 932, 680),
                Content = new Column
                {
                    Children =
                    [
                        new ScrollView(ScrollAxes.Horizontal)
                        {
                            // The snap step below is the width of a tile plus the gap, 360 + 20 =
                            // 380, and must change with either of them, or the row would come to
                            // rest between tiles.
                            Size = new(932, 220),
                            SnapStep = 380,
                            Content = new Row { Gap = 20, Padding = new(26, 0), Children = Tiles(new(360, 190)) },
                        },
                        new Grid { Columns = 4, Gap = new(18), Padding = 14, Children = Tiles(new(206, 200)) },
                    ],
                },
            },
        ],
    };

    /// <summary>
    /// Picture and glow are centred at half the width and 76 from the top, so only the width may
    /// vary freely; the height must leave room for the 108 picture and the label under it.
    /// </summary>
    static Node[] Tiles(Vector2 size) =>
    [
        .. Toys.Select((toy, index) => new Pressable(toy.Name)
        {
            Size = size,
            PressScale = .95f,
            Children =
            [
                new Slab(ColourOf(index)) { FillsParent = true },
                new Glow(80, ColourOf(index).Glow.WithAlpha(.6f)) { Place = Place.Top.Down(76) },
                new Picture(toy.Picture) { Box = toy.Picture.FitInto(Rect.Around(new(size.X / 2, 76), new(108))) },
                new Label(toy.Name, TextStyle.Outlined(26, ColourOf(index))) { Place = Place.Bottom.Up(40) },
            ],
        }),
    ];

    /// <summary>
    /// Shifts the colours by one after every four tiles, so that the columns of the grid are not of
    /// one colour: indices 0, 4 and 8 give 0, 5 % 4 = 1 and 10 % 4 = 2. The shift matches the grid
    /// only while it has as many columns as there are colours.
    /// </summary>
    static Ramp ColourOf(int index) => Colours[(index + index / Colours.Length) % Colours.Length];

    static Section Ranking()
    {
        var rows = new Column { Gap = 8, Padding = new(0, 4), Children = [.. People.Select(Person)] };
        var search = new TextField("Search") { Box = new(30, 78, 528, 60), IsSearch = true, Placeholder = "Find a player" };
        // Matches any part of a name, without regard to case or outer spaces: "ra" leaves Mira,
        // Ira and Tara. An empty search is contained in every name, so clearing the field brings
        // all rows back.
        search.Changed += text =>
        {
            foreach (var row in rows.Children)
                row.Active = row.Name.Contains(text.Trim(), StringComparison.OrdinalIgnoreCase);
        };
        return new Section("Search and a list")
        {
            Box = new(988, 108, 588, 768),
            Children =
            [
                search,
                new Paper
                {
                    Box = new(30, 166, 528, 570),
                    Children = [new ScrollView { Box = new(16, 22, 496, 522), Content = rows }],
                },
            ],
        };
    }

    /// <summary>
    /// Name is what the search compares, so it must stay the person's name. Even places take a
    /// woman's portrait and odd ones a man's, both at half the index: place 6 takes the fourth
    /// woman, and twelve people need six portraits in each list. The scores fall by 4 from 52 to 8
    /// at the last index, 11. Place and score are fixed when the row is built, so a filtered list
    /// keeps the true ranks.
    /// </summary>
    static PaperRow Person(string name, int index) => new()
    {
        Name = name,
        Size = new(464, 74),
        Gold = index == 0,
        Children =
        [
            new Label($"{index + 1}", TextStyle.Caption(24)) { Place = Place.LeftEdge.Right(36) },
            new Portrait((index % 2 == 0 ? Portraits.Women : Portraits.Men)[index / 2], 58) { Place = Place.LeftEdge.Right(100) },
            new Label(name, TextStyle.OnCream(26)) { Pivot = new(0, .5f), Place = Place.LeftEdge.Right(146) },
            new Label($"{52 - 4 * index}", TextStyle.OnCream(26, FontWeight.ExtraBold)) { Place = Place.RightEdge.Left(44) },
        ],
    };
}

using TavoKit.GameManagementSystem;

namespace TavoKit.GameRecommendation;

/// <param name="GameName">The name that the game passes to the exit dialog.</param>
public readonly record struct GameButtonInfo(Sprite? Icon, string GameName, Game GameData);

/// <summary>The strip in the exit dialog that offers the other games of the same type.</summary>
public sealed class GRUIManager : Singleton<GRUIManager>
{
    public const float Height = 242;

    const int TilesInSight = 4;
    const float TileHeight = 156, WideTile = 122, NarrowTile = 112, Gap = 12;

    public readonly List<GameButtonInfo> CardGameList;
    public readonly List<GameButtonInfo> BroadGameList;
    public readonly List<GameButtonInfo> CasualGameList;

    /// <summary>Runs after a tapped game has been opened.</summary>
    public Action? onGameButtonCLick;

    readonly Row m_Content = new() { Gap = Gap, Padding = new Insets(14, 0) };
    readonly ScrollView m_ScrollRect;

    public GRUIManager(IReadOnlyList<Game> games)
    {
        CardGameList = OfType("card");
        BroadGameList = OfType("broad");
        CasualGameList = OfType("casual");

        m_ScrollRect = new ScrollView(ScrollAxes.Horizontal) { Box = new(0, 48, 552, TileHeight + 24), Content = m_Content };
        View = new Drawing(DrawTray, "Recommendations") { Size = new(552, Height), Cached = true, Children = [m_ScrollRect] };

        List<GameButtonInfo> OfType(string type) =>
            [.. games.Where(game => game.ExitType == type).Select(game => new GameButtonInfo(game.Icon, game.ExitName, game))];
    }

    public static GRUIManager? instance => Instance;

    /// <summary>The tray with the buttons, for the dialog to place.</summary>
    public Node View { get; }

    public bool IsEmpty => m_Content.Children.Count == 0;

    protected override bool KeepsFirst => true;

    /// <summary>Fills the strip with the games of a type, without the one that asks. The type "none" leaves it as it is.</summary>
    public void ShowRecommendationPanel(string _gameType, string _gameName)
    {
        if (_gameType == "none")
            return;

        m_Content.DestroyChildren();
        if (GetGTypeList(_gameType) is not { } games)
            return;

        var offered = games.FindAll(info => !info.GameName.Equals(_gameName, StringComparison.OrdinalIgnoreCase));

        // Narrower tiles let the next one look in, which shows that the strip scrolls.
        bool scrolls = offered.Count > TilesInSight;
        foreach (var info in offered)
            m_Content.Add(Tile(info, scrolls ? NarrowTile : WideTile));
        m_Content.FitsWidth = scrolls;
        m_Content.Size = m_ScrollRect.Size;
        m_Content.Arrange();
        m_ScrollRect.HorizontalPosition = 0;
    }

    public List<GameButtonInfo>? GetGTypeList(string _gameType) => _gameType switch
    {
        "card" => CardGameList,
        "broad" => BroadGameList,
        "casual" => CasualGameList,
        _ => null,
    };

    Button Tile(GameButtonInfo info, float width)
    {
        var game = info.GameData;
        return new Button("", game.Ramp)
        {
            Name = game.DisplayName,
            Size = new(width, TileHeight),
            Lip = 8,
            LeavesGame = true,
            OnClick = () =>
            {
                GameManager.Instance?.OpenGame(game);
                onGameButtonCLick?.Invoke();
            },
            Content =
            [
                new Glow(width * .46f, game.Ramp.Glow.WithAlpha(.7f)) { Place = Place.Top.Down(54) },
                new Picture(info.Icon) { Size = new(90), Place = Place.Top.Down(54) },
                new Label(Breakable(game.DisplayName), TextStyle.Outlined(18, game.Ramp) with { LineHeight = 1.1f })
                {
                    Box = new(6, 98, width - 12, 46),
                    Wrap = true,
                },
            ],
        };
    }

    /// <summary>Lines break at blanks only, and "Two-Three-Five" in one line would be too small to read.</summary>
    static string Breakable(string name) =>
        !name.Contains(' ') && name.LastIndexOf('-') is > 0 and var hyphen ? name.Insert(hyphen + 1, "\n") : name;

    static void DrawTray(Painter painter, Rect area)
    {
        painter.Fill(area, 26, Colour.Hex(0xE0BB82));
        painter.Fill(area with { Y = 4, Height = area.Height - 4 }, 26, Colour.Hex(0xF3D9AC));
        painter.Text("Or play one of these", area.Centre.X, 29, TextStyle.Caption(21));
    }
}

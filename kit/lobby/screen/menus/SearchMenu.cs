/*
 * Runs the search window: a text field over the header and a sheet of results that unrolls beneath
 * it. Show opens it; a change of the text is raised as OnSearchInput, and ShowResult or
 * HideAllButton sets what the sheet holds. The tiles are added beforehand through AddGameButton
 * and reused for each result, so no more games can appear than there are tiles. isOpen tells the
 * back key whether the window wants it, while Active lasts until the closing slide has ended.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

/// <summary>The search: its field opens over the header, and its results unroll from under it, as long as they are.</summary>
public sealed class SearchMenu : GameMenu
{
    const float BarSeconds = .15f, TileSeconds = .1f, UnrollSeconds = .2f;
    const float SheetRadius = 40, ResultsTop = 36, NotFoundHeight = 330;
    const float LongestSheet = 1256 - LobbyHeader.Height;

    readonly TextField m_SearchInputField;
    readonly Node m_HeaderBar, m_ResultNotFound, sheet;
    readonly ScrollView results;
    readonly SectionHeading found = new("");
    readonly Veil m_backgroundButton = new();
    bool isOpen;

    public SearchMenu() : base(MenuType.NONE)
    {
        (Name, FillsParent, Active) = ("Search window", true, false);

        results = new ScrollView { FillsParent = true, Content = Content };
        // Moved down by the same 36 that ShowResult adds above the grid, so heading and tiles keep
        // their distance.
        Content.Add(found).Place = found.Place.Down(ResultsTop);
        m_ResultNotFound = NotFoundMessage();
        // Starts with no height and hangs from its upper edge, so that it grows downwards from the
        // header.
        sheet = new Drawing(DrawSheet, "Results")
        {
            Pivot = new(.5f, 1),
            Box = new(0, LobbyHeader.Height, Width, 0),
            CatchesTouches = true,
            ClipsChildren = true,
            Children = [results, m_ResultNotFound],
        };
        m_SearchInputField = new TextField("Search field") { IsSearch = true, Limit = 40, Box = new(116, 26, 574, 60) };
        m_HeaderBar = new Node("Search bar")
        {
            Box = new(0, 0, Width, LobbyHeader.Height),
            Scale = new(0, 1),
            Children =
            [
                new Button(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 54), OnClick = BackButtonClicked },
                m_SearchInputField,
            ],
        };

        // The order of these four decides what covers what: the sheet comes out from under the
        // header bar, and the search bar lies on top.
        Add(m_backgroundButton).Touch.Clicked += _ => BackButtonClicked();
        Add(sheet);
        Add(new HeaderBar());
        Add(m_HeaderBar);
        m_SearchInputField.Changed += text => OnSearchInput?.Invoke(text);
        HideAllButton();
    }

    public event Action<string>? OnSearchInput;

    public void Show()
    {
        Active = isOpen = true;
        // Asked for at each opening, so that the number of games is current.
        m_SearchInputField.Placeholder = LobbyHeader.SearchHint;
        m_SearchInputField.Activate();
        SlideBar(1);
    }

    public void BackButtonClicked()
    {
        // Cleared at once, so that the back key is not taken again while the bar is still sliding
        // shut.
        isOpen = false;
        m_SearchInputField.Deactivate();
        m_SearchInputField.Text = "";
        SlideBar(0).OnComplete(() => Active = false);
    }

    public void ShowResult(IReadOnlyList<Game> gamesList)
    {
        results.Active = gamesList.Count > 0;
        m_ResultNotFound.Active = gamesList.Count == 0;
        // The tiles keep their last games here; hiding the scroll view around them is enough.
        if (gamesList.Count == 0)
        {
            Unroll(NotFoundHeight);
            return;
        }

        ShowTiles(gamesList);
        found.Text = LobbyHeader.CountOfGames(gamesList.Count);
        // The count is passed on because there may be more tiles than results, and the spare ones
        // must take up no room.
        Content.LayOutGrid(Width, ResultsTop + HeadingRoom, LiteGameButton.TileSize.Y, gamesList.Count);
        Content.Size += new Vector2(0, TileGrid.Margin);
        results.Offset = default;
        // At most 1256 - 112 = 1144; a longer grid scrolls inside the sheet.
        Unroll(MathF.Min(Content.Size.Y, LongestSheet));
    }

    public void HideAllButton()
    {
        ShowTiles([]);
        m_ResultNotFound.Active = false;
        Unroll(0);
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, BackButtonClicked, () => isOpen);

    static Node NotFoundMessage() => new("Not found")
    {
        Box = new(0, 0, Width, NotFoundHeight),
        Children =
        [
            new Picture(Emotions.Sad) { Size = new(116), Place = Place.Top.Down(124) },
            new Label("No game found", TextStyle.Plain(32, FontWeight.ExtraBold)) { Place = Place.Top.Down(222) },
            new Label("Try another word", TextStyle.Second(22)) { Place = Place.Top.Down(266) },
        ],
    };

    /// <summary>The longest sheet is kept as one picture, and pulled out from under the header as far as it is needed.</summary>
    static void DrawSheet(Painter painter, Rect area)
    {
        if (area.Height < 1)
            return;

        const float Length = LongestSheet + SheetRadius;
        // The extra 14 lets the shadow below the sheet show.
        painter.Clip(area with { Height = area.Height + 14 });
        // The picture, 1144 + 40 = 1184 long, is tied to the sheet's lower edge. At a height of
        // 330 it starts at -854 and the clip hides the part above. Even at full length it starts
        // at -40, which keeps its upper round corners out of sight.
        painter.Kept(new Rect(0, area.Bottom - Length, area.Width, Length), SheetRadius, bleed: 14, static (painter, box, radius) =>
        {
            painter.Fill(box.Moved(0, 12), radius, Palette.Shadow.WithAlpha(.5f));
            painter.Clip(box, radius);
            painter.Night(box with { Height = box.Height * 1.8f });
            painter.Stroke(box.Grown(-1.5f), radius - 1.5f, Palette.RimLine.WithAlpha(.8f), 3);
        });
    }

    void ShowTiles(IReadOnlyList<Game> games)
    {
        foreach (var (index, tile) in GetGameButtonList().Index())
        {
            // Stops a shrinking under way, whose end would otherwise switch off a tile that is in
            // use again.
            tile.KillTweens();
            // A tile past the last result takes no taps from now on, though it stays visible until
            // it has shrunk.
            tile.Interactive = index < games.Count;
            if (index < games.Count)
            {
                tile.SetGame(games[index]);
                tile.ShowStoredPlayerCount();
                tile.Active = true;
                tile.ScaleTo(1, TileSeconds);
            }
            else if (tile.Active)
            {
                tile.ScaleTo(0, TileSeconds).OnComplete(() => tile.Active = false);
            }
        }
    }

    void Unroll(float height)
    {
        sheet.KillTweens();
        sheet.ResizeTo(new(Width, height), UnrollSeconds).SetEase(Ease.OutCubic);
    }

    Tween SlideBar(float share)
    {
        m_backgroundButton.KillTweens();
        m_backgroundButton.FadeTo(share, BarSeconds);
        m_HeaderBar.KillTweens();
        return m_HeaderBar.ScaleXTo(share, BarSeconds);
    }
}

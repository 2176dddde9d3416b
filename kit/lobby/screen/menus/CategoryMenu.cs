using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>The card, board or casual games: a grid that folds into one row.</summary>
public sealed class CategoryMenu : GameMenu
{
    const float RowViewHeight = 330, FoldSeconds = .35f;

    /// <summary>A little narrower than in the grid, so that the fourth tile looks in.</summary>
    static readonly Vector2 RowTileSize = LiteGameButton.TileSize with { X = 192 };

    readonly HeadingButton m_ShowGameButton = new();
    readonly NestedScrollRect strip;
    Tween? folding;
    bool _rowGameViewActive;

    public CategoryMenu(MenuType menuType, string heading) : base(menuType)
    {
        Active = false;
        strip = AddStrip();
        Add(new SectionHeading(heading));
        Add(m_ShowGameButton).Clicked += Fold;
    }

    /// <summary>True shows the grid, false the row. A category without games is not shown at all.</summary>
    public void SeeAllGames(bool isActive)
    {
        int count = GetGameButtonList().Count;
        Active = count > 0;
        m_ShowGameButton.Active = count > TileGrid.Columns;
        _rowGameViewActive = isActive;
        ShowGame();
    }

    public void ShowGame()
    {
        _rowGameViewActive = !_rowGameViewActive;
        if (_rowGameViewActive)
            GamesInRow();
        else
            GamesInColumn();
        LobbyController.Instance?.SetSeeAllData(MenuType, !_rowGameViewActive);
    }

    public void GamesInColumn()
    {
        m_ShowGameButton.Show("See Less", Signs.Up, lit: true);
        Content.LayOutGrid(Width, HeadingRoom, LiteGameButton.TileSize.Y);
        FitContent(scrolls: false);
    }

    public void GamesInRow()
    {
        m_ShowGameButton.Show("See All", Signs.Next, lit: false);
        Content.LayOutRow(HeadingRoom, RowTileSize, RowViewHeight);
        FitContent(scrolls: true);
    }

    /// <summary>Changes the view, and lets the tiles and all below them glide to their new places.</summary>
    void Fold()
    {
        var tiles = GetGameButtonList();
        var (oldHeight, oldPlaces) = (Size.Y, tiles.Select(tile => tile.AnchoredPosition - strip.Offset).ToList());
        folding?.Kill();
        ShowGame();

        var (newHeight, newPlaces) = (Size.Y, tiles.Select(tile => tile.AnchoredPosition).ToList());
        folding = this.Animate(FoldSeconds, Show).SetEase(Ease.OutCubic);
        Show(0);

        void Show(float share)
        {
            Size = new(Width, float.Lerp(oldHeight, newHeight, share));
            Content.Size = Content.Size with { Y = Size.Y };
            foreach (var (index, tile) in tiles.Index())
                tile.AnchoredPosition = Vector2.Lerp(oldPlaces[index], newPlaces[index], share);
        }
    }

    void FitContent(bool scrolls)
    {
        Size = new(Width, Content.Size.Y);
        strip.ClipsChildren = strip.IsElastic = scrolls;
        strip.Offset = default;
    }
}

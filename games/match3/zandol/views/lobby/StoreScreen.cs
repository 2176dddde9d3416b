/*
 * Lays out theme and card tiles as two full-size pages, and ShowPages decides which are visible.
 * The tiles are built once with the screen, and neither tabs nor tiles are wired to anything here:
 * the public members let a caller fill them and listen. The constructor picks no page, so
 * ShowPages has to run before the screen is shown.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>Two pages of tiles under their tabs.</summary>
public sealed class StoreScreen : Node
{
    const int Across = 3;
    const float Left = 24, Top = 262, StepAcross = 229, Gap = 20;

    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Store back", Place = Place.At(58, 102) };
    public readonly Tab ThemeTab = new("Themes") { Place = Place.At(188, 198) }, CardTab = new("Cards") { Place = Place.At(532, 198) };
    /// <summary>
    /// The heights make both grids end at 1250: 262 + 2 * 484 + 20 and 262 + 3 * 316 + 2 * 20.
    /// </summary>
    public readonly IReadOnlyList<ZI_StoreContent> AllBackgroundContents = Tiles(6, height: 484), AllCardContents = Tiles(9, height: 316);

    readonly Node ThemePanel, CardPanel;

    public StoreScreen()
    {
        (FillsParent, Active) = (true, false);
        foreach (var (index, tile) in AllCardContents.Index())
            (tile.ContentVisual.Size, tile.ContentVisual.Rotation) = (new(142, 199), index % 2 == 0 ? 4 : -3);
        Children =
        [
            new Background(),
            BackButton,
            new Lettering("Store", Ramp.Purple, 64) { Place = Place.At(360, 100), Arch = 5, DropsIn = true },
            ThemeTab,
            CardTab,
            ThemePanel = new Node("ThemePage") { FillsParent = true, Children = AllBackgroundContents },
            CardPanel = new Node("CardPage") { FillsParent = true, Children = AllCardContents },
        ];
    }

    public void ShowPages(bool themes, bool cards)
    {
        ThemePanel.Active = ThemeTab.IsOn = themes;
        CardPanel.Active = CardTab.IsOn = cards;
    }

    /// <summary>
    /// Fills row by row. Card tile 4 falls in column 4 % 3 = 1 and row 4 / 3 = 1, so at x 253 and y
    /// 598; the row depends on whole-number division.
    /// </summary>
    static ZI_StoreContent[] Tiles(int count, float height) =>
    [
        .. Enumerable.Range(0, count).Select(index => new ZI_StoreContent(height)
        {
            Box = new(Left + index % Across * StepAcross, Top + index / Across * (height + Gap), ZI_StoreContent.Width, height),
        }),
    ];
}

/*
 * Joins the six pages of the gallery under one title and a row of tabs. Build makes all pages at
 * once, and TabOf ties each to a tab in a common toggle group.
 */
namespace Tavo.Kit.Gallery;

/// <summary>Every widget in every state, a page for each kind. All of them work.</summary>
public sealed class GalleryScene : Scene
{
    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // The order here is the order of the tabs, and the first page is the one that opens.
        Node[] pages =
            [ControlsPage.Build(), PanelsPage.Build(), TablePage.Build(), MotionsPage.Build(), ListsPage.Build(), ArtPage.Build()];
        var group = new ToggleGroup();
        return new Node("Gallery")
        {
            Children =
            [
                new Background(),
                new Lettering("Gallery", Ramp.Red, 52) { Place = Place.At(140, 52) },
                new Row
                {
                    Gap = 16,
                    Place = Place.At(930, 54),
                    Children = [.. pages.Select(TabOf)],
                },
                .. pages,
            ],
        };

        // The caption is the name of the page's root node, so renaming that node renames the tab.
        Tab TabOf(Node page, int index) => new(page.Name) { Size = new(200, 64), Mark = page, Group = group, IsOn = index == 0 };
    }
}

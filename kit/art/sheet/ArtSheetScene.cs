/*
 * Shows the art families one below another in a scrolling column. Build calls ArtFamily.All, and
 * Section turns each family into a heading followed by a grid of its sprites.
 */
namespace Tavo.Kit;

/// <summary>All shared art by family: look here before drawing something, and after changing it.</summary>
public sealed class ArtSheetScene : Scene
{
    /// <summary>
    /// Heading and grid share this width. With gaps of 12 it has room for 16 cells of 82: 16 * 82 +
    /// 15 * 12 = 1492.
    /// </summary>
    const float Width = 1552;

    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build() => new("ArtSheet")
    {
        Children =
        [
            new Background(),
            new ScrollView
            {
                FillsParent = true,
                Content = new Column { Padding = 24, Gap = 24, Children = [.. ArtFamily.All().SelectMany(Section)] },
            },
        ],
    };

    static Node[] Section(ArtFamily family) =>
    [
        new Label(family.Name, TextStyle.Plain(28, FontWeight.ExtraBold)) { Size = new(Width, 40), Align = TextAlign.Left },
        new Grid(family.Name)
        {
            Size = new(Width, 0),
            CellSize = family.Size,
            Gap = new(12),
            Horizontally = Justify.Start,
            Children = [.. family.Sprites.Select(sprite => new Picture(sprite))],
        },
    ];
}

/*
 * Checks the SVG pictures among the assets from two sides. One theory takes the files themselves,
 * parses each as XML and paints every sprite found in it; the other test paints the sprites that
 * ArtFamily lists. Both end in AssertDraws, which fails when the painted pixels are all zero.
 */
using System.Xml.Linq;
using Tavo.Kit;

namespace Tavo.Tests.Art;

public sealed class ArtTests : SceneTest
{
    static readonly string[] Forbidden = ["filter", "mask", "text", "image"];

    public static TheoryData<string> Files => [.. Assets.List("").Where(path => path.EndsWith(".svg"))];

    [Theory]
    [MemberData(nameof(Files))]
    public void EveryPictureParsesAndDrawsWithoutForbiddenElements(string file)
    {
        var root = XElement.Parse(Assets.Text(file));
        var ids = root.Descendants().Attributes("id").Select(id => id.Value).ToList();
        var symbols = root.Descendants().Where(element => element.Name.LocalName == "symbol").Attributes("id");
        // A file with symbols is loaded once per symbol, as file#id; one without any falls back to
        // its bare path and is drawn whole.
        var paths = symbols.Select(id => $"{file}#{id.Value}").DefaultIfEmpty(file);

        Assert.DoesNotContain(root.Descendants(), element => Forbidden.Contains(element.Name.LocalName));
        Assert.Equal(ids.Distinct(), ids);
        Assert.All(paths, path => AssertDraws(Sprite.Load(path)));
    }

    [Fact]
    public void EverythingOnTheSheetIsFoundAndDraws() =>
        Assert.All(ArtFamily.All().SelectMany(family => family.Sprites), AssertDraws);

    static void AssertDraws(Sprite sprite)
    {
        using var target = new ImageTarget(48, 48);
        target.Painter.Draw(sprite, target.Size / 2, 48);
        Assert.True(target.Pixels.ContainsAnyExcept((byte)0), $"{sprite} draws nothing");
    }
}

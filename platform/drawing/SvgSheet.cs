/*
 * Turns SVG text into drawings that sprites can replay. Find parses a file into a kept sheet and
 * hands out an Entry, which holds only an element and its box. Nothing is rendered until
 * Entry.Draw runs: Document then writes a standalone SVG around the element, with the definitions
 * that UsedBy collects, and Render passes that text to the SVG reader. The parsed tree is shared
 * by a sheet's entries and is only read after the constructor; elements placed in a new document
 * are copied, because they already have a parent.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Tavo.Platform;

/// <summary>An SVG asset, read once. Each of its symbols becomes a small document with just the definitions it uses.</summary>
sealed partial class SvgSheet
{
    static readonly ConcurrentDictionary<string, Lazy<SvgSheet?>> sheets = new();

    readonly XElement root;
    readonly Dictionary<string, XElement> named = [];

    public SvgSheet(string text)
    {
        root = XElement.Parse(text);
        foreach (var element in root.Descendants())
        {
            // On a duplicate id the first element in document order wins.
            if (element.Attribute("id") is { } id)
                named.TryAdd(id.Value, element);
        }
    }

    /// <summary>The drawing at "file.svg" or "file.svg#symbol".</summary>
    public static Entry? Find(string path)
    {
        var parts = path.Split('#', 2);
        // GetOrAdd may run its factory on several threads at once, but only one Lazy is stored, so
        // a file is read once. A null result is kept too, and a missing or malformed file is not
        // tried again.
        var sheet = sheets.GetOrAdd(parts[0], file => new Lazy<SvgSheet?>(() => Read(file))).Value;
        return sheet?.Drawing(parts.ElementAtOrDefault(1));
    }

    /// <summary>One symbol; without a name, the whole file.</summary>
    public Entry? Drawing(string? symbol)
    {
        var element = symbol == null ? root : named.GetValueOrDefault(symbol);
        // An empty box counts as no drawing, since sprites divide by their size when they are
        // fitted.
        return element != null && BoxOf(element) is { Width: > 0, Height: > 0 } box ? new Entry(this, element, box) : null;
    }

    /// <summary>Leads the SVG reader through what the art uses: its first time with each element is slow, a third of a second in all.</summary>
    public static void Prepare()
    {
        var sample = new SvgSheet("""
            <svg xmlns="http://www.w3.org/2000/svg">
              <linearGradient id="linear" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-opacity=".5"/></linearGradient>
              <radialGradient id="radial" cx=".4" r=".6"><stop stop-color="#fff"/><stop offset="1"/></radialGradient>
              <clipPath id="clip"><rect width="8" height="8" rx="2"/></clipPath>
              <path id="path" d="M0 0H4V4L5 5Q6 6 7 5C8 4 8 3 7 2A2 2 0 0 0 5 0Z"/>
              <symbol id="sample" viewBox="0 0 8 8">
                <g clip-path="url(#clip)" opacity=".5" transform="translate(1 1) rotate(5) scale(.9)">
                  <use href="#path" fill="url(#linear)" stroke="#fff" stroke-width="2" stroke-linejoin="round" stroke-linecap="round"/>
                  <circle cx="4" cy="4" r="2" fill="url(#radial)"/>
                  <ellipse rx="2" ry="1" fill="none" stroke="#000"/>
                </g>
              </symbol>
            </svg>
            """);
        // Sprite.Of bypasses the caches of sheets and sprites, so the sample stays out of both.
        _ = new Raster(Sprite.Of(sample.Drawing("sample")!), Vector2.One);
    }

    static SvgSheet? Read(string file)
    {
        try
        {
            return Assets.Exists(file) ? new SvgSheet(Assets.Text(file)) : null;
        }
        catch (XmlException error)
        {
            Log.Error($"{file}: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Without exactly four numbers in viewBox, the box starts at (0, 0) and takes width and
    /// height; "24px" gives 24, a missing attribute 0.
    /// </summary>
    static Rect BoxOf(XElement element) => Numbers(element, "viewBox") is [var x, var y, var width, var height]
        ? new Rect(x, y, width, height)
        : new Rect(0, 0, Numbers(element, "width").FirstOrDefault(), Numbers(element, "height").FirstOrDefault());

    static float[] Numbers(XElement element, string attribute) =>
    [
        .. Number().Matches(element.Attribute(attribute)?.Value ?? "")
            .Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture)),
    ];

    /// <summary>
    /// The picture belongs to the SKSvg and goes with it on return, so the callback must finish
    /// with it.
    /// </summary>
    static void Render(string document, Action<SKPicture> use)
    {
        using var svg = new SKSvg();
        svg.Settings.TypefaceProviders = [new OwnFaces()];
        use(svg.FromSvg(document) ?? throw new FormatException("Not an SVG picture"));
    }

    string Document(XElement drawing, Rect box)
    {
        var space = root.Name.Namespace;
        // A symbol shows nothing by itself, so its children move into a plain group that carries
        // its attributes.
        var content = new XElement(space + "g", Inherited(drawing), drawing.Elements());
        var definitions = drawing == root ? null : new XElement(space + "defs", root.Descendants(space + "style"), UsedBy(drawing));
        // Root attributes such as fill still reach a symbol from here. For the whole file the
        // group already has them; repeating them would apply an opacity of .5 twice, giving .25.
        return new XElement(
            space + "svg",
            root.Attributes().Where(attribute => attribute.IsNamespaceDeclaration),
            drawing == root ? null : Inherited(root),
            new XAttribute("viewBox", FormattableString.Invariant($"{box.X} {box.Y} {box.Width} {box.Height}")),
            new XAttribute("width", box.Width),
            new XAttribute("height", box.Height),
            definitions,
            content).ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>
    /// Document writes its own viewBox, width and height, and a second attribute of the same name
    /// would throw.
    /// </summary>
    static IEnumerable<XAttribute> Inherited(XElement element) => element.Attributes().Where(attribute =>
        !attribute.IsNamespaceDeclaration
        && attribute.Name.LocalName is not ("id" or "viewBox" or "width" or "height" or "data-bleed"));

    /// <summary>All that a drawing refers to, directly or not, outside itself.</summary>
    IEnumerable<XElement> UsedBy(XElement drawing)
    {
        var used = new HashSet<XElement> { drawing };
        var open = new Stack<XElement>(used);
        while (open.TryPop(out var element))
        {
            foreach (var attribute in element.DescendantsAndSelf().Attributes())
            {
                string value = attribute.Value;
                string id = attribute.Name.LocalName == "href" ? value.TrimStart('#') : Reference().Match(value).Groups[1].Value;
                // Add refuses what was seen before, so circular references end.
                if (named.TryGetValue(id, out var target) && used.Add(target))
                    open.Push(target);
            }
        }
        // Elements inside the drawing or inside another used element are copied along with it;
        // listing them again would duplicate their ids.
        return used.Where(element => element != drawing && !element.Ancestors().Any(used.Contains));
    }

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Reference();

    [GeneratedRegex(@"-?\d*\.?\d+")]
    private static partial Regex Number();

    /// <summary>One drawing of a sheet.</summary>
    public sealed class Entry(SvgSheet sheet, XElement element, Rect box)
    {
        public Vector2 Size => box.Size;

        /// <summary>
        /// The element's own value beats the root's, even when it is 0.
        /// </summary>
        public float Bleed { get; } = Numbers(element, "data-bleed").Concat(Numbers(sheet.root, "data-bleed")).FirstOrDefault();

        public void Draw(SKCanvas canvas)
        {
            // The document starts at the grown box's corner. With a bleed of 2, an 8 by 8 box
            // becomes 12 by 12, and this shift puts it at -2 to 10, so the box itself starts at 0.
            canvas.Translate(-Bleed, -Bleed);
            Render(sheet.Document(element, box.Grown(Bleed)), picture => canvas.DrawPicture(picture));
        }
    }

    sealed class OwnFaces : ITypefaceProvider
    {
        /// <summary>
        /// Weights round down to a face at hand: 500 gives Regular, 650 SemiBold. Family, width and
        /// slant are ignored.
        /// </summary>
        public SKTypeface FromFamilyName(string family, SKFontStyleWeight weight, SKFontStyleWidth width, SKFontStyleSlant slant) =>
            FontStore.Own(weight switch
            {
                >= SKFontStyleWeight.ExtraBold => FontWeight.ExtraBold,
                >= SKFontStyleWeight.Bold => FontWeight.Bold,
                >= SKFontStyleWeight.SemiBold => FontWeight.SemiBold,
                _ => FontWeight.Regular,
            }).Typeface;
    }
}

namespace Tavo.Kit;

/// <summary>One SVG file of this folder, whose symbols can be asked for in every frame without building their paths again.</summary>
sealed class Sheet(string file)
{
    public static readonly Sheet Signs = new("signs");
    public static readonly Sheet Emblems = new("emblems");
    public static readonly Sheet Cards = new("cards");
    public static readonly Sheet Portraits = new("portraits");
    public static readonly Sheet Robots = new("robots");
    public static readonly Sheet Emotions = new("emotions");
    public static readonly Sheet Gifts = new("gifts");
    public static readonly Sheet Flags = new("flags");

    readonly Dictionary<string, Sprite> known = [];

    public Sprite this[string symbol] =>
        known.TryGetValue(symbol, out var sprite) ? sprite : known[symbol] = Sprite.Load($"kit/art/{file}.svg#{symbol}");

    public Sprite[] All(params string[] symbols) => Array.ConvertAll(symbols, symbol => this[symbol]);
}

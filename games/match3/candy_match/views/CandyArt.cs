namespace CandyMatch;

/// <summary>The sweets, the tiles and the boosters, each on a grid of 100.</summary>
static class CandyArt
{
    /// <summary>The share of its cell that a sweet takes.</summary>
    public const float SweetShare = .98f;

    static readonly string[] Colours = ["red", "orange", "yellow", "green", "blue", "purple"];
    static readonly Ramp[] Ramps = [Ramp.Red, Ramp.Orange, Ramp.Gold, Ramp.Green, Ramp.Blue, Ramp.Purple, Ramp.Cream];

    // Each list in the order of its enumeration.
    static readonly Sprite[] Coloured =
        [.. new[] { "", "-column", "-row", "-foil" }.SelectMany(kind => Colours.Select(name => Symbol(name + kind)))];
    static readonly Sprite[] Colourless = Symbols("colour-bomb", "swirl", "cherry", "hazelnut");
    static readonly Sprite[] TileSprites = Symbols("jelly", "icing", "lock", "chocolate", "marmalade");
    static readonly Sprite[] Boosters = Symbols("lollipop", "colour-bomb", "bomb", "free-swap");

    public static Sprite PortalIn { get; } = Symbol("portal-in");

    public static Sprite PortalOut { get; } = Symbol("portal-out");

    public static Sprite WayOut { get; } = Symbol("way-out");

    public static Sprite Symbol(string name) => Sprite.Load($"games/match3/candy_match/art/sweets.svg#{name}");

    public static Sprite GetSprite(CandyType type, CandyColor color) =>
        type >= CandyType.COLOR_BOMB ? Colourless[type - CandyType.COLOR_BOMB] : Coloured[(int)type * Colours.Length + (int)color];

    /// <summary>None for a tile without a picture.</summary>
    public static Sprite? GetSprite(TileType type) =>
        type is >= TileType.JELLY and <= TileType.MARMALADE ? TileSprites[type - TileType.JELLY] : null;

    public static Sprite GetSprite(LevelGoal goal) => GetSprite(goal.tileType) ?? GetSprite(goal.candyType, goal.candyColor);

    public static Sprite GetSprite(BoosterButtonType booster) => Boosters[(int)booster];

    public static Ramp RampOf(CandyColor color) => Ramps[(int)color];

    public static Ramp RampOf(TileType type) => type switch
    {
        TileType.JELLY => Ramp.Pink,
        TileType.REGULAR_ICING => Ramp.Pane,
        TileType.LIQUORICE_LOCK => Ramp.Slate,
        TileType.CHOCOLATE => Ramp.Wood,
        _ => Ramp.Orange,
    };

    public static void Warm(float cell)
    {
        Sprite.Warm([.. Coloured, .. Colourless], new(cell * SweetShare));
        Sprite.Warm([.. TileSprites, PortalIn, PortalOut], new(cell));

        // A booster strikes, and a new special appears, at twice the size.
        Sprite.Warm([.. Boosters, .. Coloured[Colours.Length..]], new(2 * cell));
    }

    static Sprite[] Symbols(params string[] names) => Array.ConvertAll(names, Symbol);
}

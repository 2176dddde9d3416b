namespace Huntsman2D;

/// <summary>The game's pictures. Those of the yard are drawn round their middles, with 128 of their units to one of the world.</summary>
static class Art
{
    public const float Unit = 128;

    public static readonly Colour Shadow = Colour.Hex(0x082445, .3f), Line = Colour.Hex(0x1A1033);

    public static readonly Sprite Plant = OfYard("plant"), Fountain = OfYard("fountain"), Crate = OfYard("crate"), Stall = OfYard("stall");
    public static readonly Sprite Rug = OfYard("rug"), BlueRug = OfYard("blue-rug"), Inlay = OfYard("inlay"), Cloud = OfYard("cloud");
    public static readonly Sprite Bush = OfYard("bush"), PinkBush = OfYard("pink-bush");
    public static readonly Sprite Freeze = OfYard("freeze"), Coin = OfYard("coin"), Shuriken = OfYard("shuriken"), Stain = OfYard("stain");
    public static readonly Sprite Puff = OfYard("puff"), KnockedOut = OfYard("knocked-out");
    public static readonly Sprite Burst = OfYard("burst"), Slash = OfYard("slash");
    public static readonly Sprite Destination = OfYard("destination"), Target = OfYard("target"), HidingSpot = OfYard("hiding-spot");
    public static readonly Sprite GuardArrow = OfYard("guard-arrow"), PowerArrow = OfYard("power-arrow");
    public static readonly Sprite Eyes = Load("bodies", "eyes"), GuardBadge = Load("guards", "badge");

    /// <summary>Has the pixels made of what first shows in the middle of play.</summary>
    public static void Warm() => Sprite.Warm(
    [
        Coin, Shuriken, Stain, Puff, KnockedOut, Burst, Slash, Destination, Target, GuardArrow, PowerArrow,
        Plant, Crate, Stall, BlueRug, Freeze, .. EnemyBody.AllSprites,
    ]);

    public static Sprite OfGuard(string symbol) => Load("guards", symbol);

    /// <param name="part">"-head", "-shoulders" or "-outline"; none for the standing figure.</param>
    public static Sprite OfBody(int index, string part = "") =>
        Load("bodies", ShopData.bodyReferences[index].Title.ToLowerInvariant() + part);

    public static Picture InWorld(Sprite sprite, Vector2 place = default, float scale = 1) =>
        new(sprite) { Size = sprite.Size * scale / Unit, Position = place };

    /// <summary>Draws a sprite at its own size round a point.</summary>
    public static void Put(this Painter painter, Sprite sprite, Vector2 centre = default) =>
        painter.Draw(sprite, Rect.Around(centre, sprite.Size));

    /// <summary>From here on the painter counts in the art's units, upright on the screen however the node is turned.</summary>
    public static void Upright(this Painter painter, Node node)
    {
        painter.Rotate(node.WorldRotation);
        painter.Scale(1 / Unit);
    }

    static Sprite OfYard(string symbol) => Load("yard", symbol);

    static Sprite Load(string sheet, string symbol) => Sprite.Load($"games/huntsman/huntsman/art/{sheet}.svg#{symbol}");
}

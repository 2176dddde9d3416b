/*
 * Builds the pictures that the store offers and the records that describe them. Two tables pair
 * names with sprites; Grounds and Backs turn them into store items through Item, which sets the
 * state by position. Grounds also gets an icon for each, with a small board drawn over the ground
 * itself. The remaining methods paint the sprites: Cloth and the two scenes for grounds, Patterned
 * with an emblem for backs.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The grounds and card backs of the store. The first of each is in use at first, and the last three are locked.</summary>
static class Skins
{
    /// <summary>
    /// Counts the one in use too: index 0 is selected, 1 and 2 can be chosen, and 3 to 5 are
    /// locked.
    /// </summary>
    const int FreeSkins = 3;

    /// <summary>
    /// Must stay above Plum and AllGrounds: static fields are set in the order of the text, and
    /// both read its size as they are made.
    /// </summary>
    static readonly Rect Whole = new(0, 0, 720, 1280);
    static readonly Vector2 IconSize = new(190, 406);

    /// <summary>
    /// Shared with the lobby, which uses it as its background. It must stand above AllGrounds,
    /// which would otherwise take a null.
    /// </summary>
    public static readonly Sprite Plum = Cloth(Felt.Plum);

    static readonly (string Name, Sprite Picture)[] AllGrounds =
    [
        ("Plum", Plum),
        ("Peacock", Sprite.Drawn(Whole.Size, PaintNight)),
        ("Emerald", Cloth(Felt.Emerald)),
        ("Ruby", Cloth(Felt.Ruby)),
        ("Royal", Cloth(Felt.Royal)),
        ("Dusk", Sprite.Drawn(Whole.Size, PaintDusk)),
    ];

    static readonly (string Name, Sprite Picture)[] AllBacks =
    [
        ("Peacock", CardArt.Back(CardBack.Peacock)),
        ("Plum", CardArt.Back(CardBack.Purple)),
        ("Ruby", CardArt.Back(CardBack.Red)),
        ("Marigold", Patterned(Ramp.Orange, painter => painter.Marigold(0, 0, 54, Ramp.Gold))),
        ("Lotus", Patterned(Ramp.Green, PaintLotus)),
        ("Lamp", Patterned(Ramp.Navy, PaintLamp)),
    ];

    /// <summary>
    /// Each call makes new records, with the states of a fresh store, around the same ground
    /// sprites.
    /// </summary>
    public static List<BGContentPair> Grounds() =>
    [
        .. AllGrounds.Select(Item).Select(item => new BGContentPair { storeContentData = item, bgContentIcon = Icon(item.ContentVisual!) }),
    ];

    public static List<StoreContentData> Backs() => [.. AllBacks.Select(Item)];

    /// <summary>
    /// Select supplies the index, so moving an entry in a table changes whether it is selected,
    /// free or locked.
    /// </summary>
    static StoreContentData Item((string Name, Sprite Picture) skin, int index) => new()
    {
        Caption = skin.Name,
        ContentVisual = skin.Picture,
        ContentState = index switch
        {
            0 => StoreContentState.SELECTED,
            < FreeSkins => StoreContentState.NOT_SELECTED,
            _ => StoreContentState.LOCKED,
        },
    };

    static Sprite Cloth(Felt felt) => Sprite.Drawn(Whole.Size, painter =>
    {
        painter.Fill(Whole, Brush.Radial(new(.5f), .72f, (0, felt.Centre), (.55f, felt.Middle), (1, felt.Edge)));
        painter.Lattice(Whole, Colour.White.WithAlpha(.06f));
    });

    static void PaintNight(Painter painter)
    {
        painter.Night(Whole);
        painter.Glow(Whole.Centre, 560, Palette.NightGlow.WithAlpha(.42f));
    }

    static void PaintDusk(Painter painter)
    {
        // The houses run past the lower edge: the first starts at 1000 and its walls reach 400
        // units further at double scale, to 1800, while the sheet ends at 1280.
        painter.Clip(Whole);
        painter.Fill(Whole, Brush.Vertical(
            (0, Colour.Hex(0x0D3F66)), (.45f, Colour.Hex(0x35A3A6)), (.75f, Colour.Hex(0xF3C58A)), (1, Colour.Hex(0xFF9A5B))));
        painter.Circle(500, 960, 110, Colour.Hex(0xFFF6D2));
        var stone = Colour.Hex(0x12617E);
        var house = Shape.Parse("M-50 400V55H-46C-62 22 -20 10 -1 -17V-32H1V-17C20 10 62 22 46 55H50V400Z");
        var window = Shape.Parse("M-6 92V76Q0 64 6 76V92Z");
        // The walls of the shape are 100 units wide, so width / 100 is the scale: a width of 150
        // gives 1.5. Later houses cover earlier ones where they overlap.
        foreach (var (x, top, width) in new[] { (60, 1000, 200), (250, 1090, 150), (470, 1070, 170), (660, 940, 200) })
        {
            using var placed = painter.At(x, top, width / 100f);
            painter.Fill(house, stone);
            painter.Circle(0, -33, 4, stone);
            for (int side = -1; side <= 1; side++)
                painter.Fill(window.Moved(28 * side, 0), Colour.Hex(0xFFDF8A));
        }
    }

    /// <summary>The ground with a small board and a hand on it.</summary>
    static Sprite Icon(Sprite ground) => Sprite.Drawn(ground, IconSize, static (painter, ground) =>
    {
        painter.Clip(new Rect(IconSize), 16);
        // Fits the ground by height: 720 by 1280 becomes about 228 by 406, and the clip cuts some
        // 19 units off either side.
        painter.Draw(ground, Rect.Around(IconSize / 2, ground.Size * IconSize.Y / ground.Size.Y));
        using var board = painter.At(95, 120, 1.26f);
        painter.Slab(new Rect(-62, -76, 124, 158), Ramp.Teal, radius: 14, lip: 7);
        // The remainder gives the column and the quotient the row: cell 5 lies in column 2 of row
        // 1, at (21, -21).
        for (int cell = 0; cell < 9; cell++)
            painter.Fill(new Rect(-53 + cell % 3 * 37, -67 + cell / 3 * 46, 32, 41), 6, Ramp.Teal.Shade);
        // Puts three aces on the diagonal from the lower left cell to the upper right one, a trio.
        foreach (var (step, suit) in new[] { Suit.Club, Suit.Heart, Suit.Spade }.Index())
            painter.Draw(CardArt.SimpleFace(suit, CardArt.Ace), new Vector2(-37 + step * 37, 46 - step * 46), 41);
        // Squaring the card number lowers both outer backs by 3, while its sign tilts them 11
        // degrees to either side.
        for (int card = -1; card <= 1; card++)
        {
            using var fanned = painter.At(card * 27, 136 + card * card * 3, degrees: card * 11);
            painter.Draw(CardArt.Back(), Vector2.Zero, 56);
        }
    });

    static Sprite Patterned(Ramp ramp, Action<Painter> paintEmblem) => Sprite.Drawn(CardArt.Size, painter =>
    {
        var card = new Rect(CardArt.Size);
        // Drawn before the clip, so that the blank card keeps its rim; what follows stays 13 units
        // inside it.
        painter.Draw(CardArt.Blank);
        painter.Clip(card.Grown(-13), 14);
        painter.Fill(card, Brush.Vertical(ramp.Base, ramp.Shade));
        painter.Rays(card.Centre, 240, ramp.Glow.WithAlpha(.3f), 16);
        painter.Stroke(card.Grown(-20), 10, Ramp.Gold.Light, 3.4f);
        // Moves the origin to the middle of the card. The flower and the emblem painters draw
        // around (0, 0) and depend on it.
        painter.Translate(card.Centre);
        painter.Fill(Shape.Flower(0, 0, 78, 16, .09f), ramp.Deep, Ramp.Gold.Light, 4);
        paintEmblem(painter);
    }, CardArt.Blank.Bleed);

    static void PaintLotus(Painter painter)
    {
        var (pink, petal) = (Ramp.Pink, Shape.Parse("M0 0C-24 -18 -20 -52 0 -70C20 -52 24 -18 0 0Z"));
        // Painted from the outside in, so the upright petal comes last, on top and at full size.
        foreach (int degrees in new[] { -76, 76, -38, 38, 0 })
        {
            using var turned = painter.At(0, 30, degrees == 0 ? 1 : .86f, degrees);
            painter.Fill(petal, Brush.Vertical(pink.Glow, pink.Light, pink.Base), pink.Deep, 3);
        }
    }

    static void PaintLamp(Painter painter)
    {
        var (clay, gold) = (Ramp.Orange, Ramp.Gold);
        using var placed = painter.At(0, 22, 2.1f);
        painter.Glow(new(0, -16), 44, Colour.Hex(0xFFD36B, .55f));
        painter.Fill(Shape.Parse("M-20 -4C-18 14 18 14 20 -4Z"), Brush.Vertical(clay.Base, clay.Shade), clay.Deep, 3);
        // The rim comes after the bowl to cover its straight upper edge, and before the flame,
        // which stands in it.
        painter.Fill(Shape.Ellipse(new Rect(-20, -9, 40, 10)), clay.Light, clay.Deep, 3);
        painter.Fill(Shape.Parse("M0 -32C9 -20 10 -6 0 -5C-10 -6 -9 -20 0 -32Z"), Brush.Vertical(gold.Light, gold.Glow), clay.Base, 2);
    }
}

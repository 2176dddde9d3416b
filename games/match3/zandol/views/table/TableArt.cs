/*
 * Holds the drawings of the cells, their marks, the hand's slots and its rail as static sprites
 * that the views share. Most painters work around a middle at (0, 0); Tray counts from its top
 * left corner. Warm paints the card faces and several marks ahead of their first use.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The pictures of the board's cells and of the hand.</summary>
static class TableArt
{
    /// <summary>
    /// Three shifted layers make the hollow look sunk: the glow shows 2 units below the dark layer,
    /// and the dark layer 5 units above the shade. The glow ends at 66, one past the half height of
    /// 65, so it needs the bleed.
    /// </summary>
    public static readonly Sprite Hollow = Sprite.Centred(new(98, 130), bleed: 3, painter =>
    {
        var teal = Ramp.Teal;
        painter.Fill(new Rect(-49, -63, 98, 129), 14, teal.Glow.WithAlpha(.55f));
        painter.Fill(new Rect(-49, -65, 98, 129), 14, Colour.Hex(0x06626C));
        painter.Fill(new Rect(-49, -60, 98, 124), 14, teal.Shade);
        painter.Fill(Shape.Flower(0, 2, 22, 8, .2f), teal.Base.WithAlpha(.5f));
        painter.Circle(0, 2, 7, teal.Shade);
    });

    /// <summary>
    /// The glow reaches 110 from the middle, 60 beyond the half width of 50, and the bleed must
    /// cover that.
    /// </summary>
    public static readonly Sprite Aim = Sprite.Centred(new(100, 130), bleed: 60, painter =>
    {
        var box = new Rect(-50, -65, 100, 130);
        painter.Glow(Vector2.Zero, 110, Ramp.Gold.Light.WithAlpha(.6f));
        painter.Fill(box, 14, Colour.Hex(0xFFE27A, .55f));
        painter.Stroke(box, 14, Colour.White, 5, dash: 10, gap: 11.8f);
    });

    public static readonly Sprite Ping = Sprite.Centred(new(96), bleed: 2, painter =>
    {
        var gold = Ramp.Gold;
        painter.Stroke(Shape.Flower(0, 0, 44, 12, .1f), gold.Light.WithAlpha(.55f), 4);
        painter.Fill(Shape.Flower(0, 0, 29, 9, .14f), Brush.Vertical(gold.Light, gold.Base), gold.Deep, 3);
        painter.Circle(0, 0, 9, gold.Glow);
    });

    public static readonly Sprite LastCard = Sprite.Centred(new(106, 142), bleed: 2, painter =>
        painter.Fill(Shape.Rectangle(new Rect(-53, -71, 106, 142), 16), Ramp.Pink.Light, Ramp.Pink.Deep, 3));

    public static readonly Sprite EmptySlot = Sprite.Centred(new(84, 120), bleed: 2, painter =>
        painter.Stroke(new Rect(-42, -60, 84, 120), 10, Colour.White.WithAlpha(.4f), 3, dash: 8, gap: 9.8f));

    /// <summary>Only a rim, since it lies over the card that it points out.</summary>
    public static readonly Sprite SlotMark = Sprite.Centred(new(92, 128), bleed: 6, painter =>
    {
        // The dark stroke reaches 5.5 outside the rim, within the bleed of 6. The light one leaves
        // 2.5 of it on either side.
        var rim = new Rect(-46, -64, 92, 128);
        painter.Stroke(rim, 10, Ramp.Gold.Deep, 11);
        painter.Stroke(rim, 10, Ramp.Gold.Light, 6);
    });

    public static readonly Sprite Tray = Sprite.Drawn(new Vector2(416, 170), painter =>
        painter.Fill(new Rect(0, 0, 416, 170), 22, Palette.Shadow.WithAlpha(.35f)));

    public static readonly Sprite Rail = Sprite.Centred(new(416, 48), Surfaces.SlabBleed, painter =>
    {
        painter.Slab(new Rect(-208, -24, 416, 48), Ramp.Wood, radius: 18, lip: 9);
        // Flowers stand at -153, -51, 51 and 153. The start is fixed for four slots, so another
        // count would put them off centre.
        for (int slot = 0; slot < HandHolder.Slots; slot++)
            painter.Fill(Shape.Flower(-153 + slot * 102, -4, 10, 8, .2f), Ramp.Wood.Shade);
    });

    /// <summary>Paints ahead what first shows in the middle of play.</summary>
    public static void Warm(params ReadOnlySpan<float> cardWidths)
    {
        // Values 2 to 14, thirteen faces for each suit.
        var faces = Enum.GetValues<Suit>().SelectMany(_ => Enumerable.Range(2, 13), CardArt.SimpleFace);
        Sprite[] pack = [.. faces, CardArt.Back(), CardArt.Shadow, CardArt.Veil];
        foreach (float width in cardWidths)
            Sprite.Warm(pack, CardArt.Size * width / CardArt.Size.X);
        Sprite.Warm([Hollow, Aim, Ping, LastCard]);
        // Uses the size that GhostHint gives its PointingHand, so the two stay equal.
        Sprite.Warm([Signs.Hand], new Vector2(GhostHint.HandSize));
    }
}

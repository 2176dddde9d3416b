/*
 * Paints ornaments in layers from back to front, as extensions of Painter with y growing
 * downwards. The larger ones are built from the smaller: Garland from Leaf and Marigold, Wreath
 * from Marigold, Night from Lattice, FlowerStand from Rays. Nothing is kept between calls, and
 * moves, scales and clips end with their using scope.
 */
namespace Tavo.Platform;

/// <summary>Flowers and lights. They draw outlines: for use in every frame, keep them in a sprite.</summary>
public static class Ornaments
{
    /// <summary>
    /// The Medal node picks its lettering by this same limit, so face and text change style
    /// together.
    /// </summary>
    internal const float LargeMedal = 48;

    /// <summary>
    /// LatticeFlower and the dots are laid out in a tile of 60 with its middle at 30; changing this
    /// means redrawing them.
    /// </summary>
    public const float LatticeTile = 60;

    static readonly Shape LatticeFlower = Shape.Parse("M30 4C37 14 46 23 56 30C46 37 37 46 30 56C23 46 14 37 4 30C14 23 23 14 30 4Z");
    /// <summary>
    /// 100 long from the stalk at the origin, which is why Leaf scales by length / 100.
    /// </summary>
    static readonly Shape UnitLeaf = Shape.Parse("M0 0C-34 25 -26 70 0 100C26 70 34 25 0 0Z");

    /// <summary>Orange unless a ramp is given.</summary>
    public static void Marigold(this Painter painter, float x, float y, float radius, Ramp? ramp = null)
    {
        ramp ??= Ramp.Orange;
        using (painter.At(x, y))
        {
            // Each smaller flower sits a little higher, which leaves the dark rim thicker below:
            // at radius 10 about 2 against .8 above.
            painter.Fill(Shape.Flower(0, 0, radius, 9, .16f), ramp.Shade);
            painter.Fill(Shape.Flower(0, -radius * .06f, radius * .86f, 9, .16f), ramp.Base);
            painter.Fill(Shape.Flower(0, -radius * .1f, radius * .58f, 7, .18f), ramp.Light);
            painter.Circle(0, -radius * .12f, radius * .2f, ramp.Shade);
        }
    }

    /// <summary>Hangs down from its stalk.</summary>
    public static void Leaf(this Painter painter, float x, float y, float length, float degrees = 0)
    {
        using (painter.At(x, y, length / 100, degrees))
        {
            painter.Fill(UnitLeaf, Brush.Vertical(Ramp.Green.Base, Ramp.Green.Shade));
            // The width is scaled with the leaf, so 120 / length holds the vein at 1.2 on leaves
            // shorter than 20; a leaf of 50 gets 6 * .5 = 3.
            painter.Line(0, 12, 0, 80, Ramp.Green.Light.WithAlpha(.7f), MathF.Max(120 / length, 6));
        }
    }

    /// <summary>Swags of marigolds that hang from the height <paramref name="y"/>.</summary>
    public static void Garland(
        this Painter painter, float left, float right, float y, int swags = 5, float sag = 22, float radius = 8.4f)
    {
        float span = (right - left) / swags;
        // Leaves go first so that the flowers cover their stalks; there is one hook more than
        // there are swags.
        for (int hook = 0; hook <= swags; hook++)
        {
            float x = left + hook * span;
            painter.Leaf(x - radius * .7f, y + 2, radius * 3, 22);
            painter.Leaf(x + radius * .7f, y + 2, radius * 3, -22);
            painter.Leaf(x, y + 4, radius * 3.5f);
        }

        // Flowers stand about 1.62 radii apart: a span of 148.8 at radius 8.4 gives 10.9, so 11
        // steps and 10 flowers, as both ends belong to the hooks.
        int steps = Math.Max(3, (int)MathF.Round(span / (radius * 1.62f)));
        for (int swag = 0; swag < swags; swag++)
        {
            for (int step = 1; step < steps; step++)
            {
                float along = (float)step / steps;
                var (size, ramp) = step % 2 == 1 ? (radius * .92f, Ramp.Gold) : (radius, Ramp.Orange);
                // A parabola: 0 at both hooks and, as 4 * .5 * .5 = 1, the full sag halfway.
                painter.Marigold(left + (swag + along) * span, y + 4 * sag * along * (1 - along), size, ramp);
            }
        }

        for (int hook = 0; hook <= swags; hook++)
            painter.Marigold(left + hook * span, y, radius * 1.45f);
    }

    /// <summary>Marigolds with their middles on a circle, gold and orange in turn.</summary>
    public static void Wreath(this Painter painter, Vector2 centre, float radius, int flowers = 20)
    {
        // Sizes follow the count so that neighbours overlap a little: 20 on a radius of 100 have a
        // radius of 17.6 and stand 31 apart. An odd count puts two golden ones side by side.
        for (int index = 0; index < flowers; index++)
        {
            var point = centre + Direction(360f * index / flowers) * radius;
            painter.Marigold(point.X, point.Y, radius * 3.52f / flowers, index % 2 == 0 ? Ramp.Gold : Ramp.Orange);
        }
    }

    /// <summary>The house texture over a box, its tiles counted from the box's corner.</summary>
    public static void Lattice(this Painter painter, Rect box, Colour colour, float tile = LatticeTile)
    {
        using var saved = painter.Save();
        painter.Clip(box);
        // Runs half a tile past the far edges so that a tile starting right on one still gives its
        // corner dots; the clip cuts the rest. The tile must be above zero for the loops to end.
        for (float y = box.Y; y < box.Bottom + tile / 2; y += tile)
        {
            for (float x = box.X; x < box.Right + tile / 2; x += tile)
            {
                using var cell = painter.At(x, y, tile / LatticeTile);
                painter.Stroke(LatticeFlower, colour, 2.4f);
                painter.Circle(30, 30, 4, colour);
                painter.Circle(0, 0, 3, colour);
            }
        }
    }

    /// <summary>The evening sky with its lattice.</summary>
    public static void Night(this Painter painter, Rect box)
    {
        painter.Fill(box, Brush.Vertical((0, Colour.Hex(0x157691)), (.38f, Colour.Hex(0x0E4E71)), (1, Colour.Hex(0x082A4E))));
        painter.Lattice(box, Colour.Hex(0x9FF3EE, .06f));
    }

    /// <summary>A soft light that keeps nearly its full strength over the share <paramref name="core"/> of its radius.</summary>
    public static void Glow(this Painter painter, Vector2 centre, float radius, Colour colour, float core = 0) => painter.Circle(
        centre,
        radius,
        core > 0 ? Brush.Radial((0, colour), (core, colour.WithAlpha(colour.A * .9f)), (1, colour.WithAlpha(0))) : Brush.Glow(colour));

    /// <summary>Wedges of light that fade to nothing at the radius.</summary>
    public static void Rays(this Painter painter, Vector2 centre, float radius, Colour colour, int count = 14, float degrees = 0)
    {
        // Reaches nothing at .97, just inside the edge, so that no rim shows.
        var light = Brush.Radial((0, colour), (.35f, colour.WithAlpha(colour.A * .9f)), (.97f, colour.WithAlpha(0)));
        for (int ray = 0; ray < count; ray++)
            painter.Sector(centre, radius, 90 + degrees + 360f * ray / count, 180f / count, light);
    }

    /// <summary>The flower as a medal; a large one has more petals, an inner ring and a shadow.</summary>
    public static void Medal(this Painter painter, Vector2 centre, float radius, Ramp ramp)
    {
        if (radius < LargeMedal)
        {
            var face = Brush.Vertical(ramp.Glow, ramp.Light);
            painter.Fill(Shape.Flower(centre.X, centre.Y, radius, 10, .12f), face, ramp.Deep, MathF.Min(4, radius * .145f));
            return;
        }

        var flower = Shape.Flower(centre.X, centre.Y, radius, 16, .08f);
        painter.Fill(flower.Moved(0, 6), Colour.Hex(0xB98550, .35f));
        painter.Fill(flower, Brush.Vertical(ramp.Glow, ramp.Light, ramp.Base), ramp.Deep, 5);
        painter.Ring(centre, radius * .75f, ramp.Shade.WithAlpha(.7f), 3);
    }

    /// <summary>The great flower on which a game's toys stand in its menu. Its light reaches 1.42 radii.</summary>
    public static void FlowerStand(this Painter painter, Vector2 centre, float radius, Ramp ramp)
    {
        var light = ramp.Light;
        var halo = Brush.Radial((0, light.WithAlpha(.55f)), (.62f, light.WithAlpha(.3f)), (1, light.WithAlpha(0)));
        // The FlowerStand node's bleed, .21 of its width, is the .42 radii that this reaches
        // beyond the flower; change both together.
        painter.Circle(centre, radius * 1.42f, halo);
        // Shadow first, then the flower 12 lower as the thickness, then the face; the copies that
        // are 5 and 4 larger show as contours.
        painter.Fill(Petals(lower: 20, larger: 2), Palette.Shadow.WithAlpha(.38f));
        painter.Fill(Petals(lower: 12, larger: 5), ramp.Deep);
        painter.Fill(Petals(lower: 12, larger: 0), ramp.Shade);
        painter.Fill(Petals(lower: 0, larger: 4), ramp.Deep);
        painter.Fill(Petals(lower: 0, larger: 0), Brush.Vertical(light, ramp.Base));

        float disc = radius * .88f;
        painter.Circle(centre, disc, Brush.Vertical(ramp.Shade, ramp.Base));
        // The rays reach past the disc, so they are clipped to it; the scope must close before the
        // dots at .94, which the clip would hide.
        using (painter.Save())
        {
            painter.Clip(Shape.Circle(centre.X, centre.Y, disc));
            painter.Rays(centre, radius * .95f, ramp.Glow.WithAlpha(.26f), 16, 6);
        }

        painter.Ring(centre, disc, ramp.Glow.WithAlpha(.75f), 3.5f);
        for (int dot = 0; dot < 24; dot++)
            painter.Circle(centre + Direction(dot * 15 + 7.5f) * radius * .94f, radius * .018f, ramp.Glow.WithAlpha(.9f));

        Shape Petals(float lower, float larger) => Shape.Flower(centre.X, centre.Y + lower, radius + larger, 24, .07f);
    }

    /// <summary>
    /// On a painter 0 points right and 90 down.
    /// </summary>
    internal static Vector2 Direction(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));
}

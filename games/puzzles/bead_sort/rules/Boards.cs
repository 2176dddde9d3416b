/*
 * Turns a board's name into a level whose holders have a type, a place and a label, but still the
 * default colour and no beads. Named picks one of three builders, Dish, Boxes or Bowls, which
 * reckon from the tray's middle; Holder and Spoke then add MiddleOf, so a builder must not add it
 * itself. LevelText.Read gives colours and beads to the holders by position, so the order in which
 * a builder lists them is the order of a level's lines.
 */
using static BeadSort.BeadHolderType;

namespace BeadSort;

/// <summary>The ways in which holders, their labels and the dividers stand on a tray, as levels that have no beads yet.</summary>
static class Boards
{
    /// <summary>
    /// Spoke divides by DividerLength, so a divider of 6 gets a z scale of about 1.38.
    /// </summary>
    public const float DishRadius = 4.25f, DividerLength = 4.35f;

    /// <summary>A slice's own origin lies this far from the middle of its dish.</summary>
    public const float SliceMiddle = DishRadius * .57f;

    /// <summary>
    /// Beside and Behind are measured from the tray's middle, BowlsApart from one bowl's middle to
    /// the next.
    /// </summary>
    const float LabelHeight = 1.1f, Beside = 2.17f, Behind = 3.14f, BowlsApart = 4.44f;

    public static LevelData Named(string name) => name switch
    {
        "halves" => Dish(180, circleHalf, circleHalf),
        "slanted-halves" => Dish(135, circleHalf, circleHalf),
        "thirds" => Dish(150, circleOneThird, circleOneThird, circleOneThird),
        "half-and-quarters" => Dish(90, circleHalf, circleOneForth, circleOneForth),
        "quarters" => Dish(135, circleOneForth, circleOneForth, circleOneForth, circleOneForth),
        "columns" => Boxes(Tray.Square, squareHalf, 0, [new(-Beside, 0), new(Beside, 0)], [(90, 4.1f), (270, 4.1f)]),
        "rows" => Boxes(Tray.Square, squareHalf, 90, [new(0, Beside), new(0, -Beside)], [(0, 4.1f), (180, 4.1f)]),
        "boxes" => Boxes(
            Tray.Long,
            squareOneForth,
            0,
            [new(-Beside, Behind), new(Beside, Behind), new(-Beside, -Behind), new(Beside, -Behind)],
            [(0, 4.15f), (90, 6), (180, 4.15f), (270, 6)]),
        "two-bowls" => Bowls(Tray.Round, 2, 135),
        "three-bowls" => Bowls(Tray.Round, 3, 150),
        "four-bowls" => Bowls(Tray.Square, 4, 135),
        _ => throw new FormatException($"No board is called '{name}'"),
    };

    public static Vector2 MiddleOf(Tray tray) => new(0, tray == Tray.Long ? -.5f : -1.8f);

    /// <summary>The degrees of a dish that a slice takes.</summary>
    public static float Sweep(BeadHolderType slice) => slice switch { circleHalf => 180, circleOneThird => 120, _ => 90 };

    /// <summary>Anticlockwise from the right, seen from above.</summary>
    public static Vector2 Way(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

    /// <summary>The slices follow each other clockwise; the first points to <paramref name="degrees"/>.</summary>
    static LevelData Dish(float degrees, params BeadHolderType[] slices)
    {
        var (holders, dividers) = (new List<BeadHolderData>(), new List<TransFormData>());
        // Starts at the first slice's anticlockwise border. For "halves" that is 180 + 90 = 270:
        // the first slice points to 180, its divider to 270, and the next border is 90.
        float edge = degrees + Sweep(slices[0]) / 2;
        foreach (var slice in slices)
        {
            var way = Way(edge - Sweep(slice) / 2);
            // LabelWay only bends the direction; normalizing it again puts each label .4 beyond
            // the rim. A slice straight to the left, (-1, 0), gets its label along (-1, -2).
            var label = Vector2.Normalize(LabelWay(way)) * (DishRadius + .4f);
            holders.Add(Holder(Tray.Round, slice, way * SliceMiddle, Maths3.Facing(way.AtHeight(0)), label));
            dividers.Add(Spoke(Tray.Round, edge, DividerLength));
            edge -= Sweep(slice);
        }
        return new(Tray.Round, holders, dividers);

        // Clear of the screen's sides, and of the far middle, where the head waits.
        static Vector2 LabelWay(Vector2 slice) =>
            Math.Abs(slice.Y) < .1f ? new(slice.X, -2) : slice.Y > .9f ? Way(125) : slice with { Y = slice.Y * 1.7f };
    }

    static LevelData Boxes(Tray tray, BeadHolderType type, float turn, Vector2[] places, (float Degrees, float Length)[] spokes)
    {
        float edge = tray == Tray.Long ? 6.15f : 4.25f;
        return new(
            tray,
            [.. places.Select(place => Holder(tray, type, place, Maths3.Euler(0, turn, 0), LabelOf(place)))],
            [.. spokes.Select(spoke => Spoke(tray, spoke.Degrees, spoke.Length))]);

        // Boxes side by side both have Y = 0, so both labels go to the near edge. Boxes in rows
        // have X = 0 and borrow -Y: the far one at (0, 2.17) is labelled at (-2.17, 4.25), the
        // near one at (2.17, -4.25).
        Vector2 LabelOf(Vector2 box) => new(box.X != 0 ? box.X : -box.Y, box.Y > 0 ? edge : -edge);
    }

    static LevelData Bowls(Tray tray, int count, float degrees)
    {
        // The radius of a ring on which neighbours stand BowlsApart from each other: 2.22 for two
        // bowls, about 2.56 for three, 3.14 for four.
        var places = Enumerable.Range(0, count).Select(i => Way(degrees - 360f * i / count) * BowlsApart / 2 / float.SinPi(1f / count));
        return new(tray, [.. places.Select(place => Holder(tray, bati, place, Quaternion.Identity, LabelOf(place)))], []);

        static Vector2 LabelOf(Vector2 bowl) => new(bowl.X * 1.2f, bowl.Y + MathF.CopySign(2.25f, bowl.Y));
    }

    static BeadHolderData Holder(Tray tray, BeadHolderType type, Vector2 place, Quaternion turn, Vector2 label) => new(
        (MiddleOf(tray) + place).AtHeight(0), turn, new((MiddleOf(tray) + label).AtHeight(LabelHeight), Quaternion.Identity, Vector3.One), type);

    static TransFormData Spoke(Tray tray, float degrees, float length) =>
        new(MiddleOf(tray).AtHeight(0), Maths3.Facing(Way(degrees).AtHeight(0)), new(1, 1, length / DividerLength));
}

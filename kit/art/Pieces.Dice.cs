namespace Tavo.Kit;

public static partial class Pieces
{
    public const float DieRollFramesPerSecond = 30;

    const int DieRollFrames = 16;
    const float DieContour = 5;

    static readonly Vector2 DieSize = new(120);

    // Each side by the direction it faces and the direction of its top edge; opposite sides add up to seven.
    static readonly (int Face, Vector3 Normal, Vector3 Along)[] dieSides =
    [
        (1, Vector3.UnitZ, Vector3.UnitX), (6, -Vector3.UnitZ, Vector3.UnitX),
        (2, Vector3.UnitX, Vector3.UnitY), (5, -Vector3.UnitX, Vector3.UnitY),
        (3, Vector3.UnitY, Vector3.UnitZ), (4, -Vector3.UnitY, Vector3.UnitZ),
    ];

    /// <summary>A die at rest that shows 1 to 6, with pips in a player's colour or red.</summary>
    public static Sprite Die(int face, Ramp? pips = null) =>
        Sprite.Drawn((Face: face, Pips: pips ?? Ramp.Red), DieSize, static (painter, die) =>
        {
            var body = new Rect(-50, -50, 100, 110);
            painter.Translate(60, 55);
            painter.Fill(body.Grown(DieContour), 24 + DieContour, Palette.BlackSuit);
            painter.Fill(body, 24, Ramp.Cream.Shade);
            painter.Fill(body with { Height = 100 }, 24, Brush.Vertical(Colour.White, Ramp.Cream.Base));
            PaintPips(painter, die.Face, die.Pips);
        });

    /// <summary>One whole tumble, which loops; it has the size of <see cref="Die"/>.</summary>
    public static IReadOnlyList<Sprite> DieRoll(Ramp? pips = null) =>
    [
        .. Enumerable.Range(0, DieRollFrames).Select(frame => Sprite.Drawn(
            (Frame: frame, Pips: pips ?? Ramp.Red),
            DieSize,
            static (painter, die) => PaintTumblingDie(painter, (die.Frame + .5f) / DieRollFrames * MathF.Tau, die.Pips),
            bleed: 20)),
    ];

    static void PaintTumblingDie(Painter painter, float angle, Ramp pips)
    {
        const float Half = 46;
        const float Rounding = 17;
        var turn = Quaternion.CreateFromYawPitchRoll(angle + .5f, 2 * angle + .4f, .3f);
        var sides = dieSides
            .Select(side => (side.Face, Normal: Vector3.Transform(side.Normal, turn), Along: Vector3.Transform(side.Along, turn)))
            .Where(side => side.Normal.Z > 0)
            .Select(side => (side.Face, side.Normal, Plane: PlaneOf(side.Normal, side.Along)))
            .ToList();
        painter.Translate(DieSize / 2);

        // A smaller sharp cube, drawn with a thick round pen, has just the outline of a rounded one.
        var square = Shape.Rectangle(new Rect(-1, -1, 2, 2));
        var core = sides.ConvertAll(side => square.Transformed(side.Plane).Scaled(Half - Rounding));
        core.ForEach(side => painter.Stroke(side, Palette.BlackSuit, 2 * (Rounding + DieContour)));
        core.ForEach(side => painter.Fill(side, Ramp.Cream.Shade, Ramp.Cream.Shade, 2 * Rounding));

        var lamp = Vector3.Normalize(new Vector3(-.3f, -.6f, .75f));
        foreach (var (face, normal, plane) in sides.Where(side => side.Normal.Z > .15f))
        {
            using var onSide = painter.Save();
            painter.Transform(Matrix3x2.CreateScale(.8f / 50) * plane * Matrix3x2.CreateScale(Half - 1));
            float light = Math.Clamp(.35f + Vector3.Dot(normal, lamp), .2f, 1);
            painter.Fill(new Rect(-50, -50, 100, 100), 26, Colour.Lerp(Ramp.Cream.Shade, Ramp.Cream.Light, light));
            painter.Scale(1.08f);
            PaintPips(painter, face, pips);
        }
    }

    /// <summary>Maps the square from -1 to 1 onto a side of the cube from -1 to 1, as it is seen from the front.</summary>
    static Matrix3x2 PlaneOf(Vector3 normal, Vector3 along)
    {
        var across = Vector3.Cross(normal, along);
        return new Matrix3x2(along.X, along.Y, across.X, across.Y, normal.X, normal.Y);
    }

    static void PaintPips(Painter painter, int face, Ramp ramp)
    {
        const float Step = 27;
        ReadOnlySpan<Vector2> pairs = [new(Step, Step), new(Step, -Step), new(Step, 0)];
        foreach (var place in pairs[..(face / 2)])
        {
            PaintPip(place, 10.5f);
            PaintPip(-place, 10.5f);
        }
        if (face % 2 == 1)
            PaintPip(Vector2.Zero, face == 1 ? 15 : 10.5f);

        // A pip is a hollow: dark under its upper edge, lit at its foot.
        void PaintPip(Vector2 centre, float radius) =>
            painter.Circle(centre, radius, Brush.Vertical((.3f, ramp.Shade), (1, ramp.Base)));
    }
}

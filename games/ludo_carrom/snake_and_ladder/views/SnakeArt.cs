/*
 * Turns a few points into a painted snake body, and two end points into a painted ladder. Spine
 * samples a smooth curve, Body reads direction and breadth off those samples and builds closed
 * stripes, and PaintBody stacks the stripes from shadow to highlight. SnakeLayout also uses Spine
 * and RungCount to place the stops of a moving pawn, so a change to either shifts the pawns' ways
 * as well as the picture.
 */
namespace SnakeLudo;

/// <summary>Paints the bodies of snakes, and ladders.</summary>
static class SnakeArt
{
    /// <summary>
    /// A step adds at most one spine point, so the spacing of width / 10 holds only while a bend is
    /// shorter than about 40 such gaps: 88 units for a width of 22.
    /// </summary>
    const int StepsPerBend = 40;
    const float Roundness = .58f, RungGap = .72f;

    /// <summary>Points a tenth of the width apart on a round curve through the given ones.</summary>
    public static List<Vector2> Spine(IReadOnlyList<Vector2> curve, float width)
    {
        List<Vector2> spine = [curve[0]];
        var (last, run) = (curve[0], 0f);
        for (int bend = 0; bend < curve.Count - 1; bend++)
        {
            var (from, to) = (curve[bend], curve[bend + 1]);
            var leaving = (to - curve[Math.Max(0, bend - 1)]) * Roundness;
            var arriving = (curve[Math.Min(curve.Count - 1, bend + 2)] - from) * Roundness;
            // Coefficients of a cubic that leaves from along leaving and reaches to along
            // arriving; at share 1 the terms add up to exactly to. Neighbouring bends use the same
            // tangent at their common point, so no kink shows there.
            var (square, cube) = (3 * (to - from) - 2 * leaving - arriving, 2 * (from - to) + leaving + arriving);
            for (int step = 1; step <= StepsPerBend; step++)
            {
                float share = (float)step / StepsPerBend;
                var point = from + share * (leaving + share * (square + share * cube));
                (run, last) = (run + Vector2.Distance(last, point), point);
                if (run < width / 10)
                    continue;

                spine.Add(point);
                // Carries the remainder over, so that overshooting a gap doesn't stretch the next
                // one.
                run -= width / 10;
            }
        }

        return spine;
    }

    /// <summary>Without its head, which lies on the first point. It tapers from the middle.</summary>
    public static void PaintBody(Painter painter, IReadOnlyList<Vector2> curve, float width, Ramp ramp, SnakeSkin skin)
    {
        var body = new Body(Spine(curve, width), width);
        var whole = body.Band(1);
        painter.Fill(whole.Moved(width * .2f, width * .34f), Palette.Shadow.WithAlpha(.24f));
        painter.Stroke(whole, ramp.Deep, width * .23f);
        painter.Fill(whole, ramp.Shade);

        // The clip holds to the end of the method: shifted stripes, overhanging marks and the
        // outer half of the last dark stroke are cut off at the body's edge.
        using var clipped = painter.Save();
        painter.Clip(whole);
        painter.Fill(body.Band(.86f, new(-.1f, -.24f)), ramp.Base);
        painter.Fill(body.Band(.5f, new(-.16f, -.36f)), ramp.Light.WithAlpha(.85f));
        // Samples lie a tenth of the width apart, so marks begin 1.2 widths from the head's point
        // and repeat every .7 width for spots, every full width otherwise.
        for (int index = 12, number = 0; index < body.Spine.Count - 5; index += skin == SnakeSkin.Spots ? 7 : 10, number++)
        {
            var way = body.Direction(index);
            using var placed = painter.At(body.Spine[index], degrees: way.Degrees());
            PaintMark(painter, skin, ramp, width, body.HalfWidth(index), isOdd: number % 2 == 1);
        }

        painter.Stroke(whole, ramp.Shade.WithAlpha(.45f), width * .16f);
        painter.Fill(body.Band(.09f, new(-.34f, -.56f), skip: 6, share: .86f), Colour.White.WithAlpha(.5f));
    }

    /// <summary>The number of gaps between its rungs.</summary>
    public static int RungCount(float length, float width) => Math.Max(2, (int)MathF.Round(length / (width * RungGap)));

    /// <param name="width">Between the rails.</param>
    public static void PaintLadder(Painter painter, Vector2 foot, Vector2 top, float width)
    {
        var gold = Ramp.Gold;
        float length = Vector2.Distance(foot, top), bar = width * .24f, overhang = width * .36f;
        // The ladder is drawn upright with its foot at the origin, then turned. Here y grows
        // downwards, hence foot.Y - top.Y: from (226, 790) to (300, 350) gives atan2(74, 440),
        // about 9.5 degrees.
        float degrees = float.RadiansToDegrees(MathF.Atan2(top.X - foot.X, foot.Y - top.Y));
        int count = RungCount(length, width);
        float[] rungs = [.. Enumerable.Range(0, count + 1).Select(rung => -length * rung / count)];
        float[] rails = [-width / 2, width / 2];

        // The offset is added to the foot and not turned with the ladder, so the shadow falls the
        // same way however the ladder leans.
        using (painter.At(foot + new Vector2(.14f, .22f) * width, degrees: degrees))
        using (painter.Group(new Rect(-width, -length - width, 2 * width, length + 2 * width), .22f))
        {
            Rungs(Palette.Shadow, 1.5f);
            Rails(Palette.Shadow, 1.5f);
        }

        using var placed = painter.At(foot, degrees: degrees);
        Rungs(gold.Deep, 1.5f);
        Rungs(gold.Shade, .85f);
        Rungs(gold.Light, .5f, shift: -.17f);
        Rails(gold.Deep, 1.7f);
        Rails(gold.Base, 1);
        Rails(gold.Glow, .3f, shift: -.2f);
        foreach (var nail in rails.SelectMany(x => rungs.Select(y => new Vector2(x, y))))
            painter.Circle(nail, bar * .2f, gold.Deep);

        void Rungs(Colour colour, float bars, float shift = 0) =>
            Array.ForEach(rungs, y => painter.Line(rails[0], y + shift * bar, rails[1], y + shift * bar, colour, bars * bar));

        void Rails(Colour colour, float bars, float shift = 0) =>
            Array.ForEach(rails, x => painter.Line(x + shift * bar, overhang, x + shift * bar, -length - overhang, colour, bars * bar));
    }

    static void PaintMark(Painter painter, SnakeSkin skin, Ramp ramp, float width, float half, bool isOdd)
    {
        var ink = ramp == Ramp.Purple || ramp == Ramp.Red ? Ramp.Gold.Light : Colour.Hex(ramp == Ramp.Green ? 0xF4FFB8 : 0xFFF8E0);
        switch (skin)
        {
            case SnakeSkin.Bands:
                painter.Stroke(Shape.Parse("M-.3 -1.1Q.5 0 -.3 1.1").Scaled(half), ink.WithAlpha(.92f), width * .24f);
                break;
            case SnakeSkin.Spots:
                painter.Fill(Shape.Circle(0, half * (isOdd ? -.26f : .26f), half * (isOdd ? .4f : .3f)), ink, ramp.Shade, width * .04f);
                break;
            case SnakeSkin.Diamonds:
                var (along, across) = (new Vector2(width * .38f, 0), new Vector2(0, half * .66f));
                painter.Fill(Shape.Polygon(-along, -across, along, across), ink, ramp.Deep, width * .05f);
                painter.Circle(0, 0, half * .17f, ramp.Shade);
                break;
        }
    }

    readonly record struct Body(List<Vector2> Spine, float Width)
    {
        /// <summary>
        /// Looks two samples either way, clamped at the ends, to even out wobbles. The spine needs
        /// two distinct points, since normalising a zero vector gives NaN.
        /// </summary>
        public Vector2 Direction(int index) =>
            Vector2.Normalize(Spine[Math.Min(Spine.Count - 1, index + 2)] - Spine[Math.Max(0, index - 2)]);

        public float HalfWidth(int index)
        {
            float along = (float)index / (Spine.Count - 1);
            // The neck widens from .8 to full at a sixth of the length; the tail narrows from the
            // middle to .14 at the tip. At along .75 the tail is 1 - .86 * .5^1.9, about .77.
            float neck = MathF.Min(1, .8f + along * 1.2f), tail = along < .5f ? 1 : 1 - .86f * MathF.Pow(2 * along - 1, 1.9f);
            return Width / 2 * neck * tail;
        }

        /// <summary>A stripe along the body; its breadth and its shift towards the light are shares of the half width.</summary>
        public Shape Band(float breadth, Vector2 shift = default, int skip = 0, float share = 1)
        {
            // Lambdas and local functions in a struct can't capture this, so they use a copy.
            var body = this;
            var stretch = Enumerable.Range(skip, (int)(Spine.Count * share) - skip).ToList();
            return Shape.Polygon([.. stretch.Select(index => Edge(index, -1)), .. stretch.Select(index => Edge(index, 1)).Reverse()]);

            Vector2 Edge(int index, int side)
            {
                var way = body.Direction(index);
                // The shift isn't turned with the body, so a highlight keeps to the same side of
                // the screen round every bend.
                return body.Spine[index] + (new Vector2(-way.Y, way.X) * side * breadth + shift) * body.HalfWidth(index);
            }
        }
    }
}

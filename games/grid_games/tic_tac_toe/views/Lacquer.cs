namespace TicTacToe;

/// <summary>One stroke of a sign, as thick as a finger: a straight one, or an arc round the origin that starts at the top.</summary>
readonly struct Lacquer
{
    static readonly Colour ShadowOnCream = Colour.Hex(0x9A6A35, .28f);

    readonly Vector2 from, to;
    readonly float radius, sweep;

    Lacquer(Vector2 from, Vector2 to, float radius, float sweep) =>
        (this.from, this.to, this.radius, this.sweep) = (from, to, radius, sweep);

    /// <summary>Where the brush is now.</summary>
    public Vector2 Tip => radius > 0 ? radius * new Vector2(float.SinPi(sweep / 180), -float.CosPi(sweep / 180)) : to;

    public static Lacquer Line(Vector2 from, Vector2 to, float share = 1) => new(from, Vector2.Lerp(from, to, share), 0, 0);

    public static Lacquer Ring(float radius, float share = 1) => new(default, default, radius, 360 * share);

    /// <summary>Shadow, contour, lip and face. <paramref name="down"/> is where the screen's foot lies for the painter.</summary>
    public void Paint(Painter painter, Ramp ramp, Brush face, float width, Vector2 down)
    {
        Trace(painter, ShadowOnCream, width * 1.25f, down * width * .36f);
        Trace(painter, ramp.Deep, width * 1.36f);
        Trace(painter, ramp.Deep, width * 1.36f, down * width * .146f);
        Trace(painter, ramp.Shade, width, down * width * .125f);
        Trace(painter, face, width);
    }

    public void Trace(Painter painter, Brush brush, float width, Vector2 offset = default)
    {
        if (radius == 0)
            painter.Line(from + offset, to + offset, brush, width);
        else if (sweep < 360)
            painter.Arc(offset, radius, 0, sweep, brush, width);
        else
            painter.Ring(offset, radius, brush, width);
    }
}

using Stop = (float At, Tavo.Platform.Colour Colour);

namespace Tavo.Platform;

/// <summary>
/// What a shape is filled or stroked with: a colour, or a gradient laid over the shape's box,
/// where (0, 0) is the upper left corner and (1, 1) the lower right. Cheap to make in every frame.
/// </summary>
public readonly record struct Brush
{
    static readonly Vector2 Middle = new(.5f);

    Brush(Colour colour, Gradient? gradient = null) => (Colour, Gradient) = (colour, gradient);

    /// <summary>The colour, or what the gradient is multiplied with.</summary>
    internal Colour Colour { get; private init; }

    internal Gradient? Gradient { get; }

    /// <summary>The box that the gradient spans, when it is not the shape's own.</summary>
    internal Rect? Box { get; private init; }

    public static implicit operator Brush(Colour colour) => new(colour);

    public static Brush Vertical(params ReadOnlySpan<Colour> colours) => Linear(Vector2.Zero, Vector2.UnitY, colours);

    public static Brush Vertical(params ReadOnlySpan<Stop> stops) => Linear(Vector2.Zero, Vector2.UnitY, stops);

    public static Brush Horizontal(params ReadOnlySpan<Colour> colours) => Linear(Vector2.Zero, Vector2.UnitX, colours);

    public static Brush Horizontal(params ReadOnlySpan<Stop> stops) => Linear(Vector2.Zero, Vector2.UnitX, stops);

    public static Brush Linear(Vector2 from, Vector2 to, params ReadOnlySpan<Colour> colours) =>
        Linear(from, to, Spread(colours, stackalloc Stop[colours.Length]));

    public static Brush Linear(Vector2 from, Vector2 to, params ReadOnlySpan<Stop> stops) =>
        new(Colour.White, Gradient.Of(from, to, radius: 0, stops));

    /// <summary>From the middle of the box to its edges.</summary>
    public static Brush Radial(params ReadOnlySpan<Colour> colours) => Radial(Middle, .5f, colours);

    public static Brush Radial(params ReadOnlySpan<Stop> stops) => Radial(Middle, .5f, stops);

    public static Brush Radial(Vector2 centre, float radius, params ReadOnlySpan<Colour> colours) =>
        Radial(centre, radius, Spread(colours, stackalloc Stop[colours.Length]));

    public static Brush Radial(Vector2 centre, float radius, params ReadOnlySpan<Stop> stops) =>
        new(Colour.White, Gradient.Of(centre, centre, radius, stops));

    /// <summary>A soft light: the colour in the middle, nothing at the edge.</summary>
    public static Brush Glow(Colour colour) => Radial(colour, colour.WithAlpha(0));

    /// <summary>The same gradient fixed to a box, so that several shapes can share it.</summary>
    public Brush Over(Rect box) => this with { Box = box };

    public Brush Faded(float opacity) => this with { Colour = Colour.WithAlpha(Colour.A * opacity) };

    static ReadOnlySpan<Stop> Spread(ReadOnlySpan<Colour> colours, Span<Stop> stops)
    {
        for (int i = 0; i < colours.Length; i++)
            stops[i] = (i / Math.Max(1f, colours.Length - 1), colours[i]);
        return stops;
    }
}

using SkiaSharp;
using Stop = (float At, Tavo.Platform.Colour Colour);

namespace Tavo.Platform;

/// <summary>A run of colours in the unit square: round when it has a radius, else straight. Equal ones are one object.</summary>
sealed class Gradient
{
    static readonly RecentCache<int, Gradient> known = new(512);
    static readonly RecentCache<(Gradient Gradient, Rect Box), SKShader> shaders = new(512);

    readonly (Vector2 From, Vector2 To, float Radius) course;
    readonly Stop[] stops;

    Gradient((Vector2, Vector2, float) course, Stop[] stops) => (this.course, this.stops) = (course, stops);

    public static Gradient Of(Vector2 from, Vector2 to, float radius, ReadOnlySpan<Stop> stops)
    {
        var course = (from, to, radius);
        int hash = course.GetHashCode();
        foreach (var stop in stops)
            hash = HashCode.Combine(hash, stop);

        if (known.TryGet(hash, out var gradient) && gradient.course == course && stops.SequenceEqual(gradient.stops))
            return gradient;
        return known.Add(hash, new Gradient(course, stops.ToArray()));
    }

    public SKShader ShaderOver(Rect box) => shaders.Get((this, box), static key => key.Gradient.MakeShader(key.Box));

    SKShader MakeShader(Rect box)
    {
        // A level or upright line has a box without area, which could not be mapped.
        var matrix = SKMatrix.CreateScaleTranslation(Math.Max(box.Width, .001f), Math.Max(box.Height, .001f), box.X, box.Y);
        var colours = Array.ConvertAll(stops, stop => stop.Colour.ToSkia());
        var places = Array.ConvertAll(stops, stop => stop.At);
        var (from, to, radius) = course;
        return radius > 0
            ? SKShader.CreateRadialGradient(from.ToSkia(), radius, colours, places, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateLinearGradient(from.ToSkia(), to.ToSkia(), colours, places, SKShaderTileMode.Clamp, matrix);
    }
}

using SkiaSharp;

namespace Tavo.Platform;

/// <summary>
/// Draws into the window, a picture or a sprite alike. Origin at the upper left, y down, degrees clockwise.
/// Transforms, opacity, tint and clips last until the end of the enclosing <c>using (painter.Save())</c>.
/// </summary>
public sealed partial class Painter
{
    static readonly RecentCache<uint, SKColorFilter> tints = new(256);

    readonly SKPaint paint = new();
    readonly SKPathBuilder builder = new();
    readonly SKRoundRect roundRect = new();
    readonly List<State> saved = [];
    readonly SKCanvas canvas;
    State state = new() { Matrix = Matrix3x2.Identity, Tint = Colour.White, RestScale = 1 };

    internal Painter(SKCanvas canvas, SpriteMode mode) => (this.canvas, Mode) = (canvas, mode);

    /// <summary>How many pixels one unit covers here.</summary>
    public float PixelsPerUnit => Math.Max(AxisScales.X, AxisScales.Y);

    internal SpriteMode Mode { get; }

    Vector2 AxisScales => new(float.Hypot(state.Matrix.M11, state.Matrix.M12), float.Hypot(state.Matrix.M21, state.Matrix.M22));

    public Scope Save()
    {
        canvas.Save();
        return Push();
    }

    /// <summary>Saves, then moves the origin to a point, turned and scaled around it.</summary>
    public Scope At(float x, float y, float scale = 1, float degrees = 0)
    {
        var scope = Save();
        Transform(Matrix3x2.CreateScale(scale) * Rotation(degrees) * Matrix3x2.CreateTranslation(x, y));
        return scope;
    }

    public Scope At(Vector2 point, float scale = 1, float degrees = 0) => At(point.X, point.Y, scale, degrees);

    /// <summary>
    /// Saves, and fades all that follows as one picture, so that overlapping parts don't show through each other.
    /// Dearer than <see cref="Fade"/>: keep the bounds tight.
    /// </summary>
    public Scope Group(Rect bounds, float opacity = 1)
    {
        Note(bounds);
        canvas.SaveLayer(bounds.ToSkia(), UseTint(opacity));
        var scope = Push();
        state.Tint = Colour.White;
        state.Additive = false;
        return scope;
    }

    public void Translate(float x, float y) => Transform(Matrix3x2.CreateTranslation(x, y));

    public void Translate(Vector2 offset) => Translate(offset.X, offset.Y);

    public void Rotate(float degrees) => Transform(Rotation(degrees));

    public void Scale(float factor) => Scale(factor, factor);

    public void Scale(float x, float y) => Transform(Matrix3x2.CreateScale(x, y));

    public void Transform(Matrix3x2 matrix)
    {
        state.Matrix = matrix * state.Matrix;
        canvas.Concat(matrix.ToSkia());
    }

    /// <summary>Turns what follows around the upright line through a point, seen from <paramref name="distance"/>.</summary>
    public void Flip(Vector2 centre, float degrees, float distance = 900)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        NoteState();
        Note(centre.X, centre.Y, degrees, distance);
        canvas.Translate(centre.X, centre.Y);
        canvas.Concat(new SKMatrix(cos, 0, 0, 0, 1, 0, sin / distance, 0, 1));
        canvas.Translate(-centre.X, -centre.Y);
        state.InPerspective = true;
    }

    /// <summary>Multiplies the opacity of each thing that follows.</summary>
    public void Fade(float opacity) => state.Tint = state.Tint.WithAlpha(state.Tint.A * opacity);

    /// <summary>Multiplies the colours of all that follows.</summary>
    public void Tint(Colour colour) => state.Tint *= colour;

    /// <summary>What follows adds its light to what is there: sparks, glows.</summary>
    public void AddLight() => state.Additive = true;

    public void Clip(Rect rect, float radius = 0)
    {
        NoteState();
        Note(rect, radius);
        if (radius <= 0)
        {
            // A hard upright edge is a scissor test and costs nothing.
            canvas.ClipRect(rect.ToSkia(), antialias: !IsUpright);
            return;
        }
        roundRect.SetRect(rect.ToSkia(), radius, radius);
        canvas.ClipRoundRect(roundRect, antialias: true);
    }

    public void Clip(Shape shape)
    {
        NoteState();
        NoteIdentity(shape);
        Note(shape.Bounds);
        canvas.ClipPath(shape.Path, antialias: true);
    }

    /// <summary>Lets only a slice of the circle show; 0 degrees is at the top.</summary>
    public void ClipSector(Vector2 centre, float radius, float from, float sweep)
    {
        if (Math.Abs(sweep) >= 360)
            return;
        NoteState();
        Note(centre.X, centre.Y, radius, from, sweep);
        builder.MoveTo(centre.ToSkia());
        builder.ArcTo(Square(centre, radius).ToSkia(), from - 90, sweep, forceMoveTo: false);
        using var sector = builder.Detach();
        canvas.ClipPath(sector, antialias: true);
    }

    /// <summary>False when nothing inside the rectangle could show.</summary>
    public bool IsVisible(Rect rect) => !canvas.QuickReject(rect.ToSkia());

    /// <summary>Tells that what follows is shrunk by a factor that may well grow to 1, so sprites are made large enough.</summary>
    internal void ExpectGrowth(float from) => state.RestScale /= from;

    bool IsUpright => !state.InPerspective && Math.Abs(state.Matrix.M12) + Math.Abs(state.Matrix.M21) < 1e-5f;

    Scope Push()
    {
        saved.Add(state);
        return new Scope(this, saved.Count - 1);
    }

    void RestoreTo(int depth)
    {
        while (saved.Count > depth)
        {
            state = saved[^1];
            saved.RemoveAt(saved.Count - 1);
            canvas.Restore();
            Note(depth);
        }
    }

    /// <summary>The one paint, set to fill with a brush; with a width, to stroke.</summary>
    SKPaint Use(in Brush brush, Rect box, float width = 0)
    {
        Note(box, width);
        var shader = brush.Gradient?.ShaderOver(brush.Box ?? box);
        Use(brush.Colour, shader, filtered: shader != null);
        if (width > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
        }
        return paint;
    }

    /// <summary>The one paint, set for things that bring their own colours: pictures, layers, meshes.</summary>
    SKPaint UseTint(float opacity = 1, SKShader? shader = null) => Use(Colour.White.WithAlpha(opacity), shader, filtered: true);

    SKPaint Use(Colour colour, SKShader? shader, bool filtered)
    {
        var tinted = (colour * state.Tint).ToSkia();
        NoteState();
        NoteBits((uint)tinted);
        NoteIdentity(shader);
        paint.Reset();
        paint.IsAntialias = true;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.Color = filtered ? SKColors.White.WithAlpha(tinted.Alpha) : tinted;
        if (shader != null)
            paint.Shader = shader;
        if (state.Additive)
            paint.BlendMode = SKBlendMode.Plus;
        if (filtered && tinted.WithAlpha(255) is var tint && tint != SKColors.White)
            paint.ColorFilter = tints.Get((uint)tint, static tint => SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate));
        return paint;
    }

    static Matrix3x2 Rotation(float degrees) => Matrix3x2.CreateRotation(float.DegreesToRadians(degrees));

    static Rect Square(Vector2 centre, float radius) => Rect.Around(centre, new Vector2(2 * radius));

    /// <summary>Puts the painter back as it was when the scope began.</summary>
    public readonly struct Scope : IDisposable
    {
        readonly Painter? painter;
        readonly int depth;

        internal Scope(Painter painter, int depth) => (this.painter, this.depth) = (painter, depth);

        public void Dispose() => painter?.RestoreTo(depth);
    }

    struct State
    {
        /// <summary>From units to pixels, leaving out flips.</summary>
        public Matrix3x2 Matrix;
        public Colour Tint;
        public float RestScale;
        public bool InPerspective;
        public bool Additive;
    }
}

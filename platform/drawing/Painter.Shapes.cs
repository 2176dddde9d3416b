using SkiaSharp;

namespace Tavo.Platform;

// Strokes lie on the middle of their line and have round ends and corners.
// With a dash they alternate between that much line and the gap; a tiny dash gives dots.
public sealed partial class Painter
{
    const float ShiftSteps = 24;

    static readonly RecentCache<(float Dash, float Gap, float Shift), SKPathEffect> dashes = new(128);

    public void Fill(Rect rect, Brush brush) => canvas.DrawRect(rect.ToSkia(), Use(brush, rect));

    public void Fill(Rect rect, float radius, Brush brush)
    {
        Note(radius);
        canvas.DrawRoundRect(rect.ToSkia(), radius, radius, Use(brush, rect));
    }

    public void Fill(Shape shape, Brush brush)
    {
        NoteIdentity(shape);
        canvas.DrawPath(shape.Path, Use(brush, shape.Bounds));
    }

    /// <summary>Fills a shape and draws its contour on top.</summary>
    public void Fill(Shape shape, Brush brush, Brush contour, float width)
    {
        Fill(shape, brush);
        Stroke(shape, contour, width);
    }

    public void Stroke(Rect rect, float radius, Brush brush, float width, float dash = 0, float gap = 0)
    {
        Note(radius);
        if (width > 0)
            canvas.DrawRoundRect(rect.ToSkia(), radius, radius, UseLine(brush, rect, width, dash, gap));
    }

    /// <param name="shift">Moves the dashes along the line, by this share of a dash and its gap.</param>
    public void Stroke(Shape shape, Brush brush, float width, float dash = 0, float gap = 0, float shift = 0)
    {
        NoteIdentity(shape);
        if (width > 0)
            canvas.DrawPath(shape.Path, UseLine(brush, shape.Bounds, width, dash, gap, shift));
    }

    public void Circle(float x, float y, float radius, Brush brush) => Circle(new Vector2(x, y), radius, brush);

    public void Circle(Vector2 centre, float radius, Brush brush)
    {
        Note(radius, radius);
        canvas.DrawCircle(centre.X, centre.Y, radius, Use(brush, Square(centre, radius)));
    }

    public void Ring(float x, float y, float radius, Brush brush, float width) => Ring(new Vector2(x, y), radius, brush, width);

    public void Ring(Vector2 centre, float radius, Brush brush, float width, float dash = 0, float gap = 0)
    {
        if (width > 0)
            canvas.DrawCircle(centre.X, centre.Y, radius, UseLine(brush, Square(centre, radius), width, dash, gap));
    }

    public void Ellipse(float x, float y, float radiusX, float radiusY, Brush brush) =>
        Ellipse(new Rect(x - radiusX, y - radiusY, 2 * radiusX, 2 * radiusY), brush);

    public void Ellipse(Rect box, Brush brush)
    {
        Note(box.Width, box.Height);
        canvas.DrawOval(box.ToSkia(), Use(brush, box));
    }

    /// <summary>A part of a ring, clockwise; 0 degrees is at the top.</summary>
    public void Arc(Vector2 centre, float radius, float from, float sweep, Brush brush, float width, bool roundEnds = true)
    {
        if (width <= 0)
            return;
        var box = Square(centre, radius);
        Note(from, sweep, roundEnds ? 1 : 0);
        Use(brush, box, width).StrokeCap = roundEnds ? SKStrokeCap.Round : SKStrokeCap.Butt;
        canvas.DrawArc(box.ToSkia(), from - 90, sweep, useCenter: false, paint);
    }

    /// <summary>A slice of a disc, clockwise; 0 degrees is at the top.</summary>
    public void Sector(Vector2 centre, float radius, float from, float sweep, Brush brush)
    {
        var box = Square(centre, radius);
        Note(from, sweep, radius);
        canvas.DrawArc(box.ToSkia(), from - 90, sweep, useCenter: true, Use(brush, box));
    }

    public void Line(float fromX, float fromY, float toX, float toY, Brush brush, float width) =>
        Line(new Vector2(fromX, fromY), new Vector2(toX, toY), brush, width);

    public void Line(Vector2 from, Vector2 to, Brush brush, float width, float dash = 0, float gap = 0)
    {
        if (width <= 0)
            return;
        var box = Rect.Around((from + to) / 2, Vector2.Abs(to - from));
        Note(from.X, from.Y);
        canvas.DrawLine(from.ToSkia(), to.ToSkia(), UseLine(brush, box, width, dash, gap));
    }

    SKPaint UseLine(in Brush brush, Rect box, float width, float dash, float gap, float shift = 0)
    {
        Use(brush, box, width);
        // In steps, so that moving dashes go through a few kept effects.
        shift = MathF.Floor((shift - MathF.Floor(shift)) * ShiftSteps) / ShiftSteps;
        Note(dash, gap, shift);
        if (dash > 0)
            paint.PathEffect = dashes.Get(
                (dash, gap > 0 ? gap : dash, shift),
                static key => SKPathEffect.CreateDash([key.Dash, key.Gap], -key.Shift * (key.Dash + key.Gap)));
        return paint;
    }
}

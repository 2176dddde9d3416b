/*
 * Converts between the two sets of value types, minding where their layouts differ.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>Our plain values as Skia's, and back.</summary>
static class SkiaValues
{
    public static SKColor ToSkia(this Colour colour) => new(Level(colour.R), Level(colour.G), Level(colour.B), Level(colour.A));

    public static SKRect ToSkia(this Rect rect) => new(rect.X, rect.Y, rect.Right, rect.Bottom);

    public static SKPoint ToSkia(this Vector2 point) => new(point.X, point.Y);

    /// <summary>
    /// Reinterprets the memory without copying, relying on both types being two floats, x first.
    /// </summary>
    public static ReadOnlySpan<SKPoint> ToSkia(this ReadOnlySpan<Vector2> points) => MemoryMarshal.Cast<Vector2, SKPoint>(points);

    /// <summary>
    /// Matrix3x2 keeps its translation in the third row, Skia in the third column, hence the
    /// transposed order.
    /// </summary>
    public static SKMatrix ToSkia(this Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);

    public static Rect ToRect(this SKRect rect) => new(rect.Left, rect.Top, rect.Width, rect.Height);

    public static Colour ToColour(this SKColor colour) =>
        new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f, colour.Alpha / 255f);

    /// <summary>
    /// Adding a half rounds to nearest: .5 becomes 128.
    /// </summary>
    static byte Level(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + .5f);
}

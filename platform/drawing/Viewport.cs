namespace Tavo.Platform;

/// <summary>Where the screen lies in a picture or window of some size: as large as fits, in the middle, on whole pixels.</summary>
public readonly record struct Viewport(Vector2 Corner, float Scale)
{
    public static Viewport Fit(Vector2 pixels)
    {
        float scale = Math.Min(pixels.X / Screen.Size.X, pixels.Y / Screen.Size.Y);
        return new Viewport(Vector2.Round((pixels - Screen.Size * scale) / 2), scale);
    }

    /// <summary>From a pixel, counted from the upper left, to a screen point, counted from the lower left.</summary>
    public Vector2 ToScreen(Vector2 pixel) => Upended((pixel - Corner) / Scale);

    public Vector2 ToPixel(Vector2 screenPoint) => Corner + Upended(screenPoint) * Scale;

    static Vector2 Upended(Vector2 point) => point with { Y = Screen.Size.Y - point.Y };
}

using SkiaSharp;

namespace Tavo.Platform;

/// <summary>
/// Copies the small pictures that stay on the screen onto shared pages. Neighbours from one page are a single call to the
/// graphics card, and with a software renderer those calls are half of a crowded frame's cost.
/// </summary>
static class Atlas
{
    const int PageSide = 1024;
    const int LongestSide = 256;
    const int MostPages = 6;
    const int FramesBetweenRounds = 45;
    const int FewestWorthAPage = 12;

    static readonly List<SKImage> pages = [];
    static readonly List<Raster> loose = [];
    static long nextRound;
    static int madeByLastRound;

    public static int PageCount => pages.Count;

    /// <summary>Now and then, packs one page with what the last frame showed and the round before knew already.</summary>
    public static void Tend(List<Raster> rasters, long frame)
    {
        if (frame < nextRound)
            return;
        foreach (var raster in rasters)
        {
            if (raster is { Page: null, IsOpaque: false, Size: { X: <= LongestSide, Y: <= LongestSide } }
                && raster.Number <= madeByLastRound && raster.LastFrame >= frame - 1)
                loose.Add(raster);
        }
        if (loose.Count >= FewestWorthAPage && PageCount < MostPages)
            PackPage();
        loose.Clear();
        (nextRound, madeByLastRound) = (frame + FramesBetweenRounds, RasterStore.Made);
    }

    public static void Clear(List<Raster> rasters)
    {
        rasters.ForEach(static raster => raster.Page = null);
        pages.ForEach(static page => page.Dispose());
        pages.Clear();
    }

    /// <summary>In shelves, the tallest first; what finds no room waits for the next page.</summary>
    static void PackPage()
    {
        loose.Sort(static (left, right) => right.Size.Y.CompareTo(left.Size.Y));
        var places = new List<Vector2>();
        var next = Vector2.Zero;
        float bottom = 0;
        foreach (var raster in loose)
        {
            if (next.X + raster.Size.X > PageSide)
                next = new Vector2(0, bottom);
            if (next.Y + raster.Size.Y > PageSide)
                break;
            places.Add(next);
            bottom = Math.Max(bottom, next.Y + raster.Size.Y);
            next.X += raster.Size.X;
        }

        using var surface = SKSurface.Create(new SKImageInfo(PageSide, (int)bottom, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (int i = 0; i < places.Count; i++)
            surface.Canvas.DrawImage(loose[i].Image, places[i].ToSkia(), SKSamplingOptions.Default);
        pages.Add(surface.Snapshot());
        for (int i = 0; i < places.Count; i++)
            loose[i].Page = (pages[^1], new Rect(loose[i].Size).Moved(places[i].X, places[i].Y).ToSkia());
    }
}

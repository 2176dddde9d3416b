using SkiaSharp;

namespace Tavo.Platform;

/// <summary>
/// Copies the small pictures that stay on the screen onto shared pages. Neighbours from one page are a single call to the
/// graphics card, and with a software renderer those calls are half of a crowded frame's cost.
/// </summary>
static class Atlas
{
    const int PageSide = 1020;
    const int LongestSide = 256;
    const int MostPages = 6;
    const int FramesBetweenRounds = 45;
    const int FewestWorthAPage = 12;

    static readonly List<SKImage> pages = [];
    static readonly List<Raster> loose = [];

    // What goes onto the page that another thread is making.
    static readonly Dictionary<Raster, Vector2> places = [];
    static Task<SKImage>? packing;
    static long nextRound;
    static int madeByLastRound;

    public static int PageCount => pages.Count;

    /// <summary>Now and then, packs one page with what the last frame showed and the round before knew already.</summary>
    public static void Tend(List<Raster> rasters, long frame)
    {
        if (packing is { IsCompleted: true })
            TakePage();
        if (frame < nextRound || packing != null)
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

    /// <summary>Returns when the picture's pixels are no longer being read, so that they can be freed.</summary>
    public static void LetGo(Raster raster)
    {
        if (places.ContainsKey(raster))
            TakePage();
    }

    public static void Clear(List<Raster> rasters)
    {
        TakePage();
        rasters.ForEach(static raster => raster.Page = null);
        pages.ForEach(static page => page.Dispose());
        pages.Clear();
    }

    /// <summary>In shelves, the tallest first; what finds no room waits for the next page.</summary>
    static void PackPage()
    {
        loose.Sort(static (left, right) => right.Size.Y.CompareTo(left.Size.Y));
        var next = Vector2.Zero;
        float bottom = 0;
        foreach (var raster in loose)
        {
            if (next.X + raster.Size.X > PageSide)
                next = new Vector2(0, bottom);
            if (next.Y + raster.Size.Y > PageSide)
                break;
            places[raster] = next;
            bottom = Math.Max(bottom, next.Y + raster.Size.Y);
            next.X += raster.Size.X;
        }

        packing = Task.Run(() => PaintPage(Raster.OffPowerOfTwo((int)bottom)));
        if (!Desktop.HasWindow)
            TakePage();
    }

    static SKImage PaintPage(int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(PageSide, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        foreach (var (raster, place) in places)
            surface.Canvas.DrawImage(raster.Image, place.ToSkia(), SKSamplingOptions.Default);
        return surface.Snapshot();
    }

    /// <summary>Waits for the page that is being made, if there is one.</summary>
    static void TakePage()
    {
        if (packing?.Result is not { } page)
            return;

        packing = null;
        pages.Add(page);
        foreach (var (raster, place) in places)
            raster.Page = (page, new Rect(raster.Size).Moved(place.X, place.Y).ToSkia());
        places.Clear();
    }
}

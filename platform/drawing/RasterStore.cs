using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tavo.Platform;

/// <summary>
/// Decides at which sizes sprites get pixels, and how long those are kept. A sprite whose size is changing is
/// stretched from the nearest picture it has; once its size has stood for a moment, it gets an exact one.
/// </summary>
static class RasterStore
{
    const long LeastRoom = 160 << 20;
    const int ScreensOfRoom = 12;
    const int MostRasters = 4096;
    const int FramesToSettle = 5;
    const int ScenesKept = 2;
    const int MostBytesSharpenedAtOnce = 128 * 128 * 4;
    const float MostStretch = 1.35f;
    const float JustOutgrown = 1.6f;
    const float LongestGuess = 2560;
    static readonly TimeSpan SharpeningPerFrame = TimeSpan.FromMilliseconds(3);
    static readonly TimeSpan TracingPerFrame = TimeSpan.FromMilliseconds(5);

    static readonly List<Raster> all = [];
    static readonly ConcurrentQueue<Raster> warmed = new();
    static readonly HashSet<(Sprite Sprite, Vector2 Scale)> rehearsed = [];
    static readonly HashSet<Sprite> sharpening = [];
    static readonly List<Task> painting = [];
    static readonly List<(Sprite Sprite, Vector2 Stretch)> toWarm = [];
    static readonly Queue<(Sprite Sprite, Vector2 Scale)> toTrace = [];
    static Dictionary<(Sprite, Vector2), int> waiting = [];
    static Dictionary<(Sprite, Vector2), int> waitedBefore = [];
    static TimeSpan spentThisFrame;
    static long frame;
    static int scene;

    /// <summary>Counts the scenes that were drawn.</summary>
    public static int Scene => scene;

    public static long Bytes { get; private set; }

    /// <summary>How many pictures were ever made.</summary>
    public static int Made { get; private set; }

    public static void BeginFrame(Vector2 pixels)
    {
        frame++;
        spentThisFrame = TimeSpan.Zero;
        (waiting, waitedBefore) = (waitedBefore, waiting);
        waiting.Clear();
        while (warmed.TryDequeue(out var raster))
            sharpening.Remove(Keep(raster).Sprite);
        painting.RemoveAll(static task => task.IsCompleted);

        // A table and its deck take some six screens of pixels, whatever the display.
        long room = Math.Max(LeastRoom, ScreensOfRoom * 4L * (long)(pixels.X * pixels.Y));
        if (Bytes > room || all.Count > MostRasters)
            DropOldest(room);
        Atlas.Tend(all, frame);
    }

    /// <summary>Lets go of what the last few scenes did not show.</summary>
    public static void BeginScene()
    {
        scene++;
        toTrace.Clear();
        Atlas.Clear(all);
        Drop(static raster => scene - raster.LastScene > ScenesKept);
    }

    /// <summary>The picture to draw a sprite with; <paramref name="restScale"/> says how much larger it may soon be.</summary>
    public static Raster? Find(Sprite sprite, Vector2 scale, float restScale, SpriteMode mode)
    {
        scale = Raster.Limit(sprite, scale);
        var nearest = Nearest(sprite, scale);
        if (nearest != null && nearest.Fits(scale))
            return Touch(nearest);
        if (mode == SpriteMode.Still)
            return Make(sprite, scale);

        if (nearest != null && scale / nearest.Scale is { X: <= MostStretch, Y: <= MostStretch })
            return HasSettled(sprite, scale) && mode == SpriteMode.Moving ? Sharpen(nearest, scale) : Touch(nearest);

        // What pops up from nothing gets its full size at once; what has just outgrown its picture gets room to grow on.
        bool outgrown = nearest != null && scale / nearest.Scale is { X: < JustOutgrown, Y: < JustOutgrown };
        float growth = Math.Max(restScale, outgrown ? MostStretch : 1);
        if (scale * growth * sprite.Size is { X: > LongestGuess } or { Y: > LongestGuess })
            growth = 1;
        var roomy = Raster.Limit(sprite, scale * growth);
        if (mode == SpriteMode.Moving)
            return outgrown ? Sharpen(nearest!, roomy) : Make(sprite, roomy);
        rehearsed.Add((sprite, roomy));
        return null;
    }

    /// <summary>Makes what a rehearsal found missing, on all cores.</summary>
    public static void MakeRehearsed()
    {
        if (rehearsed.Count > 0)
            MakeInParallel([.. Distinct(rehearsed).Where(TraceIfMissing)]);
        rehearsed.Clear();
    }

    /// <summary>As <see cref="MakeRehearsed"/>, without waiting for it.</summary>
    public static void WarmRehearsed()
    {
        QueueForTracing(rehearsed);
        rehearsed.Clear();
    }

    /// <summary>The wishes wait for a frame: while a scene is built, the window has not yet turned its way.</summary>
    public static void Warm(IEnumerable<(Sprite Sprite, Vector2 Stretch)> sprites) => toWarm.AddRange(sprites);

    /// <summary>
    /// Hands wishes to other threads, for a screen with so many pixels to a unit. Their drawing code runs on this thread first,
    /// which for a deck of cards takes several frames' time, so each frame does a share.
    /// </summary>
    public static void BeginWarming(float zoom)
    {
        if (toWarm.Count > 0)
            QueueForTracing(WishesAt(zoom));
        toWarm.Clear();
        if (toTrace.Count == 0)
            return;

        long start = Stopwatch.GetTimestamp();
        List<(Sprite, Vector2)> traced = [];
        while (Stopwatch.GetElapsedTime(start) < TracingPerFrame && toTrace.TryDequeue(out var wish))
        {
            if (TraceIfMissing(wish))
                traced.Add(wish);
        }
        MakeInBackground(traced);
    }

    /// <summary>Waits for what other threads are painting; the next frame has it.</summary>
    public static void AwaitPainting() => Task.WaitAll(painting);

    /// <summary>Frees the pixels of a sprite that won't be drawn again.</summary>
    public static void Release(Sprite? sprite)
    {
        while (sprite?.Rasters is [.., var raster])
        {
            all.Remove(raster);
            Free(raster);
        }
    }

    /// <summary>One that fits; else the smallest that is large enough; else the largest.</summary>
    static Raster? Nearest(Sprite sprite, Vector2 scale)
    {
        Raster? best = null;
        float bestCost = float.MaxValue;
        foreach (var raster in sprite.Rasters)
        {
            if (raster.Fits(scale))
                return raster;
            var ratio = raster.Scale / scale;
            float least = Math.Min(ratio.X, ratio.Y);
            float cost = least >= 1 ? least : 4 / (least * least * least);
            if (least < 1 / MostStretch)
                cost += 1e6f;
            if (cost < bestCost)
                (best, bestCost) = (raster, cost);
        }
        return best;
    }

    static bool HasSettled(Sprite sprite, Vector2 scale)
    {
        // Fine enough that even a slow tween changes it from frame to frame.
        var key = (sprite, Vector2.Round(scale * sprite.Size * 64));
        int frames = waiting[key] = waitedBefore.GetValueOrDefault(key) + 1;
        return frames >= FramesToSettle && spentThisFrame < SharpeningPerFrame;
    }

    static IEnumerable<(Sprite Sprite, Vector2 Scale)> Distinct(IEnumerable<(Sprite Sprite, Vector2 Scale)> wishes) =>
        wishes.DistinctBy(wish => (wish.Sprite, Vector2.Round(wish.Scale * wish.Sprite.Size)));

    static void QueueForTracing(IEnumerable<(Sprite Sprite, Vector2 Scale)> wishes)
    {
        foreach (var wish in Distinct(wishes))
            toTrace.Enqueue(wish);
    }

    static bool TraceIfMissing((Sprite Sprite, Vector2 Scale) wish)
    {
        if (Nearest(wish.Sprite, wish.Scale) is { } raster && raster.Fits(wish.Scale))
        {
            Touch(raster);
            return false;
        }
        wish.Sprite.TraceOnThisThread();
        return true;
    }

    static List<(Sprite Sprite, Vector2 Scale)> WishesAt(float zoom) =>
        toWarm.ConvertAll(wish => (wish.Sprite, Raster.Limit(wish.Sprite, wish.Stretch * zoom)));

    static void MakeInBackground(List<(Sprite Sprite, Vector2 Scale)> wishes) => painting.Add(Task.Run(() => MakeInParallel(wishes)));

    static void MakeInParallel(List<(Sprite Sprite, Vector2 Scale)> wishes) =>
        Parallel.ForEach(wishes, wish => Log.Contain(() => warmed.Enqueue(new Raster(wish.Sprite, wish.Scale))));

    /// <summary>A large picture would hold up the frame, so the stretched one serves until another thread has made it.</summary>
    static Raster Sharpen(Raster stretched, Vector2 scale)
    {
        var sprite = stretched.Sprite;
        if (!Desktop.HasWindow || stretched.Bytes <= MostBytesSharpenedAtOnce)
            return Make(sprite, scale);
        if (sharpening.Add(sprite))
            MakeInBackground([(sprite, scale)]);
        return Touch(stretched);
    }

    static Raster Make(Sprite sprite, Vector2 scale)
    {
        long start = Stopwatch.GetTimestamp();
        var raster = Keep(new Raster(sprite, scale));
        spentThisFrame += Stopwatch.GetElapsedTime(start);
        return raster;
    }

    static Raster Keep(Raster raster)
    {
        all.Add(raster);
        raster.Sprite.Rasters.Add(raster);
        Bytes += raster.Bytes;
        raster.Number = ++Made;
        return Touch(raster);
    }

    static Raster Touch(Raster raster)
    {
        raster.LastFrame = frame;
        raster.LastScene = scene;
        return raster;
    }

    /// <summary>Makes a quarter of the room free, but never at the cost of what the last frame showed.</summary>
    static void DropOldest(long room)
    {
        all.Sort(static (left, right) => right.LastFrame.CompareTo(left.LastFrame));
        while ((Bytes > room * 3 / 4 || all.Count > MostRasters * 3 / 4) && all[^1].LastFrame < frame - 1)
        {
            Free(all[^1]);
            all.RemoveAt(all.Count - 1);
        }
    }

    static void Drop(Predicate<Raster> isStale)
    {
        all.FindAll(isStale).ForEach(Free);
        all.RemoveAll(isStale);
    }

    static void Free(Raster raster)
    {
        raster.Sprite.Rasters.Remove(raster);
        Bytes -= raster.Bytes;
        Atlas.LetGo(raster);
        raster.Image.Dispose();
    }
}

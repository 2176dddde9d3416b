namespace Tavo.Platform;

/// <summary>The one source of chance, for the main thread. Rules take <see cref="Source"/> as a parameter.</summary>
public static class Chance
{
    public static Random Source { get; private set; } = new();

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Range(0f, 1f);

    public static void Seed(int seed) => Source = new Random(seed);

    /// <summary>The upper end is excluded; an empty range gives <paramref name="from"/>.</summary>
    public static int Range(int from, int to) => Source.Range(from, to);

    /// <summary>Both ends are included.</summary>
    public static float Range(float from, float to) => Source.Range(from, to);

    public static T Pick<T>(IReadOnlyList<T> items) => Source.Pick(items);

    public static int Range(this Random source, int from, int to) => from <= to ? source.Next(from, to) : source.Next(to, from) + 1;

    public static float Range(this Random source, float from, float to)
    {
        const int Steps = 1 << 24;
        return float.Lerp(from, to, source.Next(Steps + 1) / (float)Steps);
    }

    public static T Pick<T>(this Random source, IReadOnlyList<T> items) => items[source.Next(items.Count)];

    /// <summary>Shuffles in place, and so that no item keeps its place.</summary>
    public static void Derange<T>(this Random source, IList<T> items)
    {
        for (int last = items.Count - 1; last > 0; last--)
        {
            int other = source.Range(0, last);
            (items[last], items[other]) = (items[other], items[last]);
        }
    }
}

using System.Collections.Concurrent;

namespace QV;

/// <summary>Values that last for the run. Safe on any thread.</summary>
public static class InMemCacheHandler
{
    static readonly PerRun<ConcurrentDictionary<string, object?>> cacheDict = new(() => new());

    public static object? GetCachedData(string key) => cacheDict.Value.GetValueOrDefault(key);

    public static void SetCachedData(string key, object? value) => cacheDict.Value[key] = value;
}

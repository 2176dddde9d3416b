using System.Collections.Concurrent;

namespace QV;

/// <summary>The rows of one disk period. Only the newest queue receives rows; the others are closed.</summary>
public sealed class CounterQueue
{
    public bool isAddedToFile;
    public string? filePath;
    public bool isUploadedToServer;
    public readonly ConcurrentQueue<StatsBase> cQueue = new();

    /// <summary>The batch text, made once after the queue was closed.</summary>
    public string? serializeData;
}

using System.Collections.Concurrent;

namespace mg.common;

/// <summary>The envelope of every message between a mini-game and its server.</summary>
public class Message
{
    const int MaxBases = 10;

    static readonly ConcurrentDictionary<Type, string[]> baseTypesCache = new();
    static long currentSeq;

    public string type;
    public string src;
    public string? gameId;

    /// <summary>The class name, then those of its base classes below <see cref="Message"/>, nearest first.</summary>
    public string[] bases;

    /// <summary>Milliseconds since 1970.</summary>
    public long sendTime = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <summary>Numbers the messages made in this process; a received message does not keep the sender's.</summary>
    public readonly long seq = Interlocked.Increment(ref currentSeq) - 1;

    public Message(string src, string? gameId)
    {
        this.src = src;
        this.gameId = gameId;
        type = GetType().Name;
        bases = baseTypesCache.GetOrAdd(GetType(), static own => [.. Lineage(own).Take(MaxBases)]);
    }

    static IEnumerable<string> Lineage(Type own)
    {
        for (var current = own; current != typeof(Message); current = current.BaseType!)
            yield return current.Name;
    }
}

public static class SrcConst
{
    public const string SRC_CLIENT = "C";
    public const string SRC_SERVER = "S";
}

public class UDPMessage(string src, string? gameId) : Message(src, gameId);

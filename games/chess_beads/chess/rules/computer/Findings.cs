using System.Buffers;

namespace ChessGame.Computer;

enum Bound : byte { Exact, AtLeast, AtMost }

readonly record struct Finding(ulong Key, Move Best, short Score, byte Depth, Bound Bound);

/// <summary>What one search has learnt about the positions that it met; the newest takes a contested place.</summary>
sealed class Findings : IDisposable
{
    const int Fewest = 1 << 10, Most = 1 << 18;

    // Borrowed: megabytes of garbage at each move would make the collector stop the window's thread too.
    static readonly ArrayPool<Finding> pool = ArrayPool<Finding>.Create(Most, maxArraysPerBucket: 2);

    readonly Finding[] places;
    readonly ulong mask;

    public Findings(int positions)
    {
        uint count = BitOperations.RoundUpToPowerOf2((uint)Math.Clamp(positions, Fewest, Most));
        places = pool.Rent((int)count);
        mask = count - 1;
    }

    public Finding? Recall(ulong key) => places[key & mask].Key == key ? places[key & mask] : null;

    public void Note(Finding finding) => places[finding.Key & mask] = finding;

    public void Dispose() => pool.Return(places, clearArray: true);
}

using System.Collections;

namespace Tavo.Platform;

/// <summary>The last hundred things that a stand-in was asked to do, oldest first. Safe for any thread.</summary>
public sealed class Recent<T> : IEnumerable<T>
{
    const int Capacity = 100;

    readonly Queue<T> items = new();

    public IEnumerator<T> GetEnumerator()
    {
        lock (items)
            return items.ToList().GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(T item)
    {
        lock (items)
        {
            if (items.Count == Capacity)
                items.Dequeue();
            items.Enqueue(item);
        }
    }
}

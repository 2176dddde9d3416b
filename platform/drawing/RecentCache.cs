/*
 * Two generations of entries stand in for tracking each one's age. New entries go into the young
 * dictionary, and a hit in the old one moves back to it. When the young one is full it becomes the
 * old one, and whatever was left there is forgotten.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tavo.Platform;

/// <summary>Keeps what was asked for lately: at least <paramref name="capacity"/> entries, at most twice as many.</summary>
sealed class RecentCache<TKey, TValue>(int capacity) where TKey : notnull
{
    readonly Lock gate = new();
    Dictionary<TKey, TValue> young = [];
    Dictionary<TKey, TValue> old = [];

    /// <summary>
    /// The factory runs outside the lock, so two threads missing one key may both call it, and the
    /// later value stays.
    /// </summary>
    public TValue Get(TKey key, Func<TKey, TValue> make) => TryGet(key, out var value) ? value : Add(key, make(key));

    public bool TryGet(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        lock (gate)
        {
            if (young.TryGetValue(key, out value))
                return true;
            if (!old.Remove(key, out value))
                return false;
            // Lock lets the same thread enter again, so Add may be called here.
            Add(key, value);
            return true;
        }
    }

    public TValue Add(TKey key, TValue value)
    {
        lock (gate)
        {
            if (young.Count >= capacity)
            {
                (young, old) = (old, young);
                young.Clear();
            }
            return young[key] = value;
        }
    }
}

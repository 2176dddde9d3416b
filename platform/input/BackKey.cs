namespace Tavo.Platform;

/// <summary>Who is asked first when the back key is pressed.</summary>
public enum BackRank { Shell, Scene, Dialog }

/// <summary>
/// Hands each press of the back key (Escape) to one taker: of the highest rank, then on the highest layer, then the one that
/// became active last. A taker counts while its owner is active, and is forgotten when its owner is destroyed.
/// </summary>
public static class BackKey
{
    sealed class Taker(SceneObject owner, BackRank rank, Action take, Func<bool>? when)
    {
        public SceneObject Owner => owner;
        public BackRank Rank => rank;
        public Layer? Layer => owner.Holder.FindAbove<Canvas>()?.Layer;
        public Action Take => take;
        public bool IsWilling => owner.IsActiveInScene && (when == null || when());
    }

    static readonly List<Taker> takers = [];

    /// <summary>Tells of every press, once its taker is chosen and before that acts.</summary>
    public static event Action? Pressed;

    /// <summary>
    /// Registers the owner, in place of what it had registered at this rank. It takes the key only while
    /// <paramref name="when"/> holds. A dialog that must ignore the key registers an action that does nothing.
    /// </summary>
    public static void Register(SceneObject owner, BackRank rank, Action take, Func<bool>? when = null)
    {
        takers.RemoveAll(taker => !taker.Owner.IsAlive || (taker.Owner == owner && taker.Rank == rank));
        takers.Add(new(owner, rank, take, when));
    }

    public static void Unregister(SceneObject owner) => takers.RemoveAll(taker => taker.Owner == owner);

    internal static void Press()
    {
        var first = takers.Where(taker => taker.IsWilling).Reverse().MaxBy(taker => (taker.Rank, taker.Layer));
        Log.Contain(Pressed);
        Log.Contain(first?.Take);
    }

    /// <summary>A dialog shown again lies above those shown before it, whenever it registered.</summary>
    internal static void NoteEnabled(SceneObject owner)
    {
        for (int index = takers.Count - 1; index >= 0; index--)
        {
            var taker = takers[index];
            if (taker.Owner != owner)
                continue;

            takers.RemoveAt(index);
            takers.Add(taker);
        }
    }

    internal static void Reset() => takers.Clear();
}

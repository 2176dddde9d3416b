namespace TavoKit.Utility;

public static class Utilities
{
    /// <summary>In place, with the shared source of chance; every order is equally likely.</summary>
    public static void Shuffle<T>(IList<T> ts)
    {
        for (int index = 0; index < ts.Count - 1; index++)
        {
            int other = Chance.Range(index, ts.Count);
            (ts[index], ts[other]) = (ts[other], ts[index]);
        }
    }

    public static List<T> Clone<T>(IEnumerable<T> listToClone) where T : ICloneable =>
        [.. listToClone.Select(item => (T)item.Clone())];
}

public static class Util
{
    /// <summary>Shuffles in place, and so that no element stays where it was.</summary>
    public static void Shuffle<T>(IList<T> list) => Chance.Source.Derange(list);

    public static void Swap<T>(ref T element1, ref T element2) => (element1, element2) = (element2, element1);
}

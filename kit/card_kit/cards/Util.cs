public static class Util
{
    /// <summary>Shuffles in place, and so that no element stays where it was.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var partner = Chance.Range(0, last);
            (list[last], list[partner]) = (list[partner], list[last]);
        }
    }

    public static void Swap<T>(ref T element1, ref T element2) => (element1, element2) = (element2, element1);
}

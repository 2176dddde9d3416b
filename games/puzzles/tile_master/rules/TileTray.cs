namespace TileMaster;

/// <summary>The icons in the tray from left to right. Equal ones stand together.</summary>
sealed class TileTray
{
    public const int Capacity = 8, Triple = 3;

    readonly List<int> icons = [];

    public IReadOnlyList<int> Icons => icons;

    public bool IsFull => icons.Count >= Capacity;

    public bool HasOnePlaceLeft => icons.Count == Capacity - 1;

    /// <summary>Right after the group of its own icon, or at the end.</summary>
    public int GetChildIndex(int icon) => icons.LastIndexOf(icon) is >= 0 and var last ? last + 1 : icons.Count;

    /// <summary>Answers the place that it took.</summary>
    public int Add(int icon)
    {
        int place = GetChildIndex(icon);
        icons.Insert(place, icon);
        return place;
    }

    /// <summary>Removes the three that end at this place, if they are equal.</summary>
    public bool TakeTriple(int last)
    {
        int first = last - Triple + 1;
        if (first < 0 || icons[first] != icons[last])
            return false;

        icons.RemoveRange(first, Triple);
        return true;
    }
}

namespace VELTO_KIT.Patience;

/// <summary>The cards of one place, the lowest first. These lists are the truth; the faces on the screen follow them.</summary>
/// <param name="number">Among its kind, from 1 at the left; -1 for a pile that is alone of its kind.</param>
public sealed class Pile(string name, int number = -1) : List<PatienceCard>
{
    public string Name => name;

    public int Number => number;

    public bool IsEmpty => Count == 0;

    public PatienceCard? Top => IsEmpty ? null : this[^1];

    public int TopIndex => Count - 1;

    public static Pile[] Row(string name, int count) => [.. Enumerable.Range(1, count).Select(number => new Pile(name + number, number))];

    /// <summary>Puts the card at <paramref name="index"/> and all above it on another pile, in their order.</summary>
    public void Pass(int index, Pile target)
    {
        target.AddRange(this[index..]);
        RemoveRange(index, Count - index);
    }

    public void PassTop(Pile target) => Pass(TopIndex, target);

    /// <summary>Each card above <paramref name="index"/> may lie on the one below it, whichever side is up.</summary>
    public bool IsInOrderFrom(int index, Func<PatienceCard, PatienceCard, bool> takes) =>
        this.Skip(index).Zip(this.Skip(index + 1), takes).All(fits => fits);

    /// <summary>Where the longest face-up run that ends at the top begins; <see cref="List{T}.Count"/> if there is none.</summary>
    /// <param name="takes">Whether the second card may lie on the first.</param>
    public int RunStart(Func<PatienceCard, PatienceCard, bool> takes)
    {
        var start = Count;
        while (start > 0 && this[start - 1].FaceUp && (start == Count || takes(this[start - 1], this[start])))
            start--;
        return start;
    }
}

namespace VELTO_KIT.Patience;

/// <summary>A pile that lies in stacks of equal size, side by side and centred on its place.</summary>
/// <param name="step">From one stack to the next, y up.</param>
public sealed class StacksView(Pile pile, float x, float top, float width, int stackSize, Vector2 step) : PileView(pile, x, top, width)
{
    /// <summary>The stacks lie as if the pile held at least so many cards.</summary>
    public int RoomFor { get; set; }

    public override Spot SpotOf(int index)
    {
        var lastStack = Math.Max(index, Math.Max(Pile.Count, RoomFor) - 1) / stackSize;
        return Base with { Position = Position + step * (index / stackSize - lastStack / 2f) };
    }
}

namespace BubbleShooter;

/// <summary>The colours of the shot in the launcher and of the one that waits: always colours that are still on the grid.</summary>
sealed class ShotColors(BubbleField grid, Random chance)
{
    public BubbleColor Current { get; set; }

    public BubbleColor Next { get; private set; }

    public void Swap() => (Current, Next) = (Next, Current);

    /// <summary>The waiting shot moves up and another takes its place. False when no colour is left to take.</summary>
    public bool Advance()
    {
        if (grid.StoreExistingColors() == 0)
            return false;

        Current = grid.State.existingColors.Contains(Next) ? Next : GetRandomBubbleColor();
        Next = GetRandomBubbleColor();
        return true;
    }

    BubbleColor GetRandomBubbleColor() => chance.Pick(grid.State.existingColors);
}

namespace BubbleShooter;

/// <summary>Plays as a fair player would: one shot ahead, with one bounce at most. The levels are tuned with it.</summary>
sealed class ShotPlanner(BubbleField grid)
{
    /// <summary>A shot worth less pops nothing.</summary>
    public const float PopWorth = BubbleCell.SmallestMatch;

    const float WidestDegrees = 76, StepDegrees = 1, AimDistance = 2.4f;

    readonly ShotPath path = new(grid);

    /// <summary>The point to aim at with a colour, and what that shot is worth.</summary>
    public (Vector2 Aim, float Worth) Best(BubbleColor color) => Landings()
        .Select(landing => (landing.Aim, Worth: Worth(landing.Cell, color)))
        .DefaultIfEmpty((Aim: AimPoint(0), Worth: 0))
        .MaxBy(shot => shot.Worth);

    public static Vector2 AimPoint(float degreesFromUp) =>
        ShotPath.Muzzle + AimDistance * new Vector2(float.SinPi(degreesFromUp / 180), float.CosPi(degreesFromUp / 180));

    /// <summary>Each cell within reach, with the middle one of the aims that lead there.</summary>
    IEnumerable<(BubbleCell Cell, Vector2 Aim)> Landings()
    {
        List<(BubbleCell Cell, Vector2 Aim)> found = [];
        for (float degrees = -WidestDegrees; degrees <= WidestDegrees; degrees += StepDegrees)
        {
            path.AimAt(AimPoint(degrees));
            if (path.Dots.Count <= 3 && (path.Touched ?? grid[0, 0]).NearestEmpty(path.Dots[^1], path.EndsAtTop) is { } cell)
                found.Add((cell, AimPoint(degrees)));
        }
        return found.GroupBy(landing => landing.Cell).Select(aims => aims.ElementAt(aims.Count() / 2));
    }

    static bool OutlastsAMatch(BubbleType type) => type is BubbleType.CHAINED or BubbleType.DOUBLE_CHAINED or BubbleType.WATER_BUBBLE;

    float Worth(BubbleCell landing, BubbleColor color)
    {
        // Better to lose a useless shot than to cover something with it.
        if (landing.BlackHoleBeside != null)
            return 0;

        bool Matches(BubbleCell cell) => cell.Bubble is { Active: true, HasColor: true } && cell.Bubble.Has(color);
        bool starts = landing.Neighbours.Any(cell => Matches(cell) && cell.Bubble.bubbleType != BubbleType.SLIME);
        var group = starts ? HelperMethods.Spread([landing], Matches) : [];
        if (group.Count < BubbleCell.SmallestMatch)
            return (landing.Neighbours.Any(Matches) ? 2 : 0) - .1f * landing.Neighbours.Count(cell => cell.IsOccupied) - .01f * landing.Row;

        bool Stays(BubbleCell cell) => cell.IsOccupied && (!group.Contains(cell) || OutlastsAMatch(cell.Bubble.bubbleType));
        int gone = grid.State.activeBubbleList.Count - HelperMethods.Spread(grid.State.topBubbles.Where(Stays), Stays).Count;
        return PopWorth + gone + .3f * group.Count;
    }
}

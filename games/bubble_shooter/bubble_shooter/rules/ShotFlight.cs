namespace BubbleShooter;

enum FlightState { Flying, Stopped, BurntOut, Falling }

/// <summary>A fired shot, point by point along its path, and what it touches there.</summary>
sealed class ShotFlight
{
    /// <summary>A bubble catches a shot only this near to the end of its path.</summary>
    const int CatchingPoints = 4;

    /// <summary>The path ends exactly where the shot touches; rounding must not let it miss.</summary>
    const float Tolerance = .002f;

    readonly BubbleField grid;
    readonly BubbleColor color;
    readonly List<Vector2> FollowPoints;
    readonly HashSet<BubbleCell> burnt = [];
    int index = -1;

    /// <summary>Spends a shot.</summary>
    public ShotFlight(BubbleField grid, List<Vector2> points, BubbleColor color)
    {
        (this.grid, this.color) = (grid, color);

        // Half a step beyond the end is its last chance to touch something.
        FollowPoints = [.. points, points[^1] + new Vector2(0, Vector2.Distance(points[^2], points[^1]) / 2)];
        State.currentLevelBubbleCounter--;
        State.isShotingDone = State.readyForShoot = false;
        State.totalDestroyedBubblesForCurrentShoot = 0;
        State.matchingBubbles.Clear();
    }

    public Vector2 Position => FollowPoints[Math.Max(0, index)];

    public Vector2 NextPoint => FollowPoints[Math.Min(index + 1, FollowPoints.Count - 1)];

    /// <summary>The cell that took the stopped shot; none if there was no room.</summary>
    public BubbleCell? Placed { get; private set; }

    Database State => grid.State;

    bool HasOvershot => index == FollowPoints.Count - 1;

    /// <summary>Arrives at the next point.</summary>
    public FlightState OnKeepMoving()
    {
        index++;
        State.defIndexAndFollowPointCount = Math.Max(0, FollowPoints.Count - 2 - index);
        return State.shootBubbleType == ShootBubbleType.FIRE ? Burn() : Touch();
    }

    FlightState Burn()
    {
        foreach (var cell in Contacts())
        {
            if (burnt.Add(cell) && !cell.Burn())
                return FlightState.BurntOut;
        }
        return State.defIndexAndFollowPointCount == 0 ? FlightState.BurntOut : FlightState.Flying;
    }

    FlightState Touch()
    {
        if (State.defIndexAndFollowPointCount <= CatchingPoints && State._canCollideWithBubble && Contacts() is [var touched, ..])
        {
            State._canCollideWithBubble = false;
            Placed = touched.SetNearestBubble(color, Position, isTop: false);
            return FlightState.Stopped;
        }
        if (Position.Y >= grid.MarkY - ShotPath.CeilingGap - Tolerance)
        {
            Placed = grid.FromPositionToBubbleCell(Position).SetNearestBubble(color, Position, isTop: true);
            return FlightState.Stopped;
        }
        return HasOvershot ? FlightState.Falling : FlightState.Flying;
    }

    /// <summary>Nearest first.</summary>
    List<BubbleCell> Contacts()
    {
        var here = grid.FromPositionToBubbleCell(Position);
        return
        [
            .. here.NeighbourGroupIndexList(addSelected: true)
                .Where(cell => cell.IsOccupied && Vector2.Distance(cell.Position, Position) <= BubbleField.TouchDistance + Tolerance)
                .OrderBy(cell => Vector2.DistanceSquared(cell.Position, Position)),
        ];
    }
}

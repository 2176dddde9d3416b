namespace Tavo.Platform;

/// <summary>Finds ways over square cells. Steps go to the eight neighbours and cut no corner of a closed cell.</summary>
public sealed class PathGrid
{
    /// <summary>Just enough that of two equal ways the one with fewer bends wins.</summary>
    const float BendCost = .01f;

    static readonly (int X, int Y)[] Steps = [(1, 0), (0, 1), (-1, 0), (0, -1), (1, 1), (-1, 1), (-1, -1), (1, -1)];

    readonly Vector2 corner;
    readonly float cellSize;
    readonly int columns, rows;
    readonly bool[] open, settled;
    readonly float[] penalties, costs;
    readonly int[] cameFrom;
    readonly PriorityQueue<int, float> frontier = new();

    /// <param name="isOpen">Asked once about the middle of each cell.</param>
    public PathGrid(Rect area, float cellSize, Func<Vector2, bool> isOpen)
    {
        (corner, this.cellSize) = (area.Min, cellSize);
        (columns, rows) = (Math.Max(1, (int)MathF.Round(area.Width / cellSize)), Math.Max(1, (int)MathF.Round(area.Height / cellSize)));
        int count = columns * rows;
        (settled, penalties, costs, cameFrom) = (new bool[count], new float[count], new float[count], new int[count]);
        open = [.. Enumerable.Range(0, count).Select(cell => isOpen(MiddleOf(cell)))];
    }

    /// <summary>The middle of the open cell that is nearest to a point.</summary>
    public Vector2 Nearest(Vector2 point) => MiddleOf(NearestCell(point));

    /// <summary>Makes entering the nearest cell as dear as so many more steps.</summary>
    public void SetPenalty(Vector2 point, float penalty) => penalties[NearestCell(point)] = MathF.Max(0, penalty);

    public bool Connects(Vector2 from, Vector2 to) => Search(NearestCell(from), NearestCell(to)) == NearestCell(to);

    /// <summary>
    /// The start itself, then the middle of each further cell. A goal that can't be reached gives the way to the nearest cell that can.
    /// </summary>
    /// <param name="endsAtPoint">Goes on to the point of the last cell that is closest to the goal, instead of its middle.</param>
    public List<Vector2> FindPath(Vector2 from, Vector2 to, bool endsAtPoint = false)
    {
        int start = NearestCell(from), end = Search(start, NearestCell(to));
        List<Vector2> path = [];
        for (int cell = end; cell != start; cell = cameFrom[cell])
            path.Add(MiddleOf(cell));
        path.Add(from);
        path.Reverse();

        if (endsAtPoint)
        {
            if (path.Count > 1)
                path.RemoveAt(path.Count - 1);
            var half = new Vector2(cellSize / 2);
            path.Add(Vector2.Clamp(to, MiddleOf(end) - half, MiddleOf(end) + half));
        }
        return path;
    }

    /// <returns>The goal, or else the reached cell that is nearest to it.</returns>
    int Search(int start, int goal)
    {
        Array.Fill(costs, float.PositiveInfinity);
        Array.Clear(settled);
        frontier.Clear();
        (costs[start], cameFrom[start]) = (0, start);
        frontier.Enqueue(start, 0);

        int best = start;
        while (best != goal && frontier.TryDequeue(out int cell, out _))
        {
            if (settled[cell])
                continue;
            settled[cell] = true;
            if (StepsBetween(cell, goal) < StepsBetween(best, goal))
                best = cell;
            Expand(cell, goal);
        }
        return best;
    }

    void Expand(int cell, int goal)
    {
        var (row, column) = Math.DivRem(cell, columns);
        foreach (var (x, y) in Steps)
        {
            if (!IsOpen(column + x, row + y) || !IsOpen(column + x, row) || !IsOpen(column, row + y))
                continue;
            int next = cell + y * columns + x;
            float bend = next - cell == cell - cameFrom[cell] ? 0 : BendCost;
            float cost = costs[cell] + StepsBetween(cell, next) + penalties[next] + bend;
            if (settled[next] || cost >= costs[next])
                continue;
            (costs[next], cameFrom[next]) = (cost, cell);
            frontier.Enqueue(next, cost + StepsBetween(next, goal));
        }
    }

    /// <summary>The length of the shortest way on an empty grid.</summary>
    float StepsBetween(int one, int other)
    {
        int across = Math.Abs(one % columns - other % columns), along = Math.Abs(one / columns - other / columns);
        return Math.Max(across, along) + (MathF.Sqrt(2) - 1) * Math.Min(across, along);
    }

    int NearestCell(Vector2 point)
    {
        var place = (point - corner) / cellSize;
        int nearest = Math.Clamp((int)place.Y, 0, rows - 1) * columns + Math.Clamp((int)place.X, 0, columns - 1);
        if (open[nearest])
            return nearest;

        float least = float.PositiveInfinity;
        for (int cell = 0; cell < open.Length; cell++)
        {
            if (open[cell] && Vector2.DistanceSquared(point, MiddleOf(cell)) is var distance && distance < least)
                (nearest, least) = (cell, distance);
        }
        return nearest;
    }

    bool IsOpen(int column, int row) => column >= 0 && column < columns && row >= 0 && row < rows && open[row * columns + column];

    Vector2 MiddleOf(int cell) => corner + new Vector2(cell % columns + .5f, cell / columns + .5f) * cellSize;
}

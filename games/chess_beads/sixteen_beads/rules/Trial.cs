namespace SixteenBeads.tenzo_16AI;

/// <summary>Changes to the live board that are taken back when the trial is disposed, also where a cell changed twice.</summary>
sealed class Trial : IDisposable
{
    readonly Stack<(int Point, int Cell)> before = new();

    public Trial Put(int point, int cell)
    {
        before.Push((point, Database.board[point]));
        Database.board[point] = cell;
        return this;
    }

    public Trial Lift(int point) => Put(point, Data.Empty);

    public Trial Move(int from, int to, int bead, bool captures)
    {
        Lift(from).Put(to, bead);
        return captures ? Lift(MathAI.CutBeadIndex(from, to)) : this;
    }

    public void Dispose()
    {
        while (before.TryPop(out var change))
            Database.board[change.Point] = change.Cell;
    }
}

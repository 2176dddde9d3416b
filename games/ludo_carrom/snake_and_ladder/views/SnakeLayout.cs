using TavoUI;

namespace SnakeLudo;

enum SnakeSkin { Bands, Spots, Diamonds }

/// <param name="Bends">The curve between head and tail, in squares from the board's lower left corner.</param>
sealed record SnakeLook(Ramp Ramp, SnakeSkin Skin, (float X, float Y)[] Bends);

/// <summary>Where squares, snakes and ladders lie, from the board's middle with y up.</summary>
static class SnakeLayout
{
    public const int Columns = 10;
    public const float Square = RaceTable.BoardSide / Columns, SnakeWidth = 22, LadderWidth = 26;

    const int SnakeWaypoints = 10;

    /// <summary>So far above a rung or a snake's back the middle of a pawn is when its foot stands there.</summary>
    static readonly Vector2 OnFoot = new(0, 10);

    /// <summary>By the square of the head.</summary>
    public static readonly Dictionary<int, SnakeLook> Snakes = new()
    {
        [17] = new(Ramp.Orange, SnakeSkin.Bands, [(4.3f, 1.45f), (5.05f, 1.68f), (5.65f, 1.3f), (5.55f, .68f), (5, .36f)]),
        [33] = new(Ramp.Blue, SnakeSkin.Spots, [(8.3f, 3.38f), (9.1f, 3.6f), (9.6f, 3.1f), (9.3f, 2.35f), (9.55f, 1.65f), (9.1f, 1.28f)]),
        [48] = new(Ramp.Purple, SnakeSkin.Diamonds, [(7.3f, 3.95f), (6.65f, 3.85f), (6.05f, 3.2f), (5.75f, 2.55f), (6.05f, 2.2f)]),
        [56] = new(Ramp.Pink, SnakeSkin.Bands,
            [(4.35f, 4.88f), (3.8f, 4.42f), (3.35f, 3.7f), (3.65f, 2.85f), (4.55f, 2.6f), (5.15f, 2.95f)]),
        [66] = new(Ramp.Teal, SnakeSkin.Spots, [(6.15f, 6.25f), (6.55f, 5.7f), (6.15f, 5.22f), (5.4f, 5.12f), (4.95f, 4.7f)]),
        [74] = new(Ramp.Red, SnakeSkin.Diamonds,
            [(7.2f, 7.38f), (7.85f, 7.3f), (8.15f, 6.7f), (7.95f, 6.05f), (7.5f, 5.65f), (7.62f, 5.24f), (8.1f, 5.2f)]),
        [87] = new(Ramp.Green, SnakeSkin.Spots,
        [
            (5.8f, 8.35f), (5.1f, 8.55f), (4.62f, 8.1f), (4.7f, 7.35f), (4.2f, 6.92f), (3.4f, 6.98f),
            (2.65f, 7.25f), (1.85f, 7.2f), (1.1f, 7.15f), (.55f, 6.6f), (.6f, 5.8f), (1, 5.38f),
        ]),
        [93] = new(Ramp.Purple, SnakeSkin.Bands,
            [(8.2f, 9.38f), (8.7f, 9.05f), (8.4f, 8.5f), (8.4f, 7.95f), (8.85f, 7.45f), (8.88f, 6.8f), (9.15f, 6.42f)]),
        [98] = new(Ramp.Blue, SnakeSkin.Diamonds, [(3.2f, 9.42f), (3.9f, 9.4f), (3.95f, 8.8f), (3.3f, 8.55f), (2.82f, 8.15f), (3, 7.68f)]),
    };

    /// <summary>The rows alternate in direction.</summary>
    public static Vector2 Middle(int square)
    {
        var (row, step) = Math.DivRem(square - 1, Columns);
        return OnBoard((row % 2 == 0 ? step : Columns - 1 - step) + .5f, row + .5f);
    }

    /// <summary>From the head, which leaves the number of its square in sight, to the tail.</summary>
    public static Vector2[] SnakeCurve(int head, int tail) =>
        [Middle(head) + new Vector2(4, -13), .. Snakes[head].Bends.Select(bend => OnBoard(bend.X, bend.Y)), Middle(tail)];

    /// <summary>Two of the ladders are shifted to clear their neighbours.</summary>
    public static (Vector2 Foot, Vector2 Top) LadderEnds(int foot, int top)
    {
        var (footShift, topShift) = foot switch { 43 => (-8, -9), 36 => (3, 13), _ => (3, 3) };
        return (Middle(foot) + new Vector2(footShift, -5), Middle(top) + new Vector2(topShift, -9));
    }

    public static Vector2[] Waypoints(int from, int to)
    {
        if (to > from)
        {
            var (foot, top) = LadderEnds(from, to);
            int rungs = SnakeArt.RungCount(Vector2.Distance(foot, top), LadderWidth);
            return [.. Enumerable.Range(1, rungs - 1).Select(rung => Vector2.Lerp(foot, top, (float)rung / rungs) + OnFoot), Middle(to)];
        }

        var spine = SnakeArt.Spine(SnakeCurve(from, to), SnakeWidth);
        return [.. Enumerable.Range(1, SnakeWaypoints - 1).Select(step => spine[spine.Count * step / SnakeWaypoints] + OnFoot), Middle(to)];
    }

    static Vector2 OnBoard(float column, float row) => new Vector2(column - Columns / 2, row - Columns / 2) * Square;
}

namespace SnakeLudo;

/// <summary>The hundred squares, numbered from 1, with their snakes and ladders.</summary>
sealed class SnakeLudoBoard
{
    public const int LastSquare = 100;

    /// <summary>From the foot to the top.</summary>
    public static readonly (int From, int To)[] Ladders =
        [(3, 22), (8, 29), (20, 41), (28, 46), (36, 57), (43, 64), (51, 68), (63, 82), (71, 90)];

    /// <summary>From the head to the tail.</summary>
    public static readonly (int From, int To)[] Snakes =
        [(17, 5), (33, 12), (48, 27), (56, 35), (66, 45), (74, 52), (87, 59), (93, 70), (98, 77)];

    readonly SnakeLudoPoint[] points = [.. Enumerable.Range(1, LastSquare).Select(square => new SnakeLudoPoint(square, EndOf(square)))];

    public SnakeLudoPoint this[int square] => points[square - 1];

    static int EndOf(int square) => Ladders.Concat(Snakes).Where(way => way.From == square).Select(way => way.To).FirstOrDefault(square);
}

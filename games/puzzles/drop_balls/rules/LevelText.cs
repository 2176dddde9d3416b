/*
 * Turns the text into levels line by line. A line that starts with "level" opens a new one, and
 * Add puts each other line into the latest, chosen by its keyword and number of words. Points are
 * read in canvas units and brought into the plane by InLevel. Wall templates are shared by all
 * levels of one reading, and a line of no known form throws a FormatException.
 */
using Tavo.Kit;

namespace DropBalls;

/// <summary>Reads the levels' text, whose first lines explain it.</summary>
static class LevelText
{
    /// <summary>Canvas units to one unit in the plane of play.</summary>
    public const float Unit = 204.2f;

    const float VesselRounding = 84, WallRounding = 26;

    /// <summary>
    /// Must stay above Shipped: static fields are set in the order of the text, and reading the
    /// levels already needs this point.
    /// </summary>
    static readonly Vector2 Middle = new(360, 640);

    public static readonly IReadOnlyList<LevelDataHolderScript> Shipped = Read(Assets.Text("games/puzzles/drop_balls/levels/levels.txt"));

    public static List<LevelDataHolderScript> Read(string text)
    {
        List<LevelDataHolderScript> levels = [];
        Dictionary<string, Shape> shapes = [];
        foreach (string line in LevelFile.Lines(text))
        {
            if (line.StartsWith("level"))
                levels.Add(new());
            else
                Add(levels[^1], LevelFile.Words(line), shapes);
        }
        return levels;
    }

    static void Add(LevelDataHolderScript level, string[] words, Dictionary<string, Shape> shapes)
    {
        switch (words)
        {
            case ["vessel", .. var corners]:
                // Only one half of the vessel is written down. The other is its mirror about x =
                // 360, so a corner at x = 100 gets a partner at 620.
                var left = Outlines.Softened([.. corners.Select(Point)], VesselRounding);
                AddWall(left);
                AddWall(Mirrored(left));
                // The mirrored half runs backwards, so that the outline goes down one side and up
                // the other without crossing itself.
                level.Pane = [.. left, .. Mirrored(left).Reverse()];
                break;
            case ["wall", .. var corners]:
                AddWall(Outlines.Softened([.. corners.Select(Point)], WallRounding));
                break;
            case ["pane", .. var corners]:
                level.Pane = Outlines.Softened([.. corners.Select(Point)], WallRounding);
                break;
            case ["pin", var ring, var tip]:
                // From tip to ring is the pin's +x, the way it is pulled. A ring at 564.2,640 and
                // a tip at 360,640 give (1, 0): no turn and a length of 1.
                var way = Place(ring) - Place(tip);
                level.PinInfos.Add(new(Place(ring), way.Degrees(), way.Length()));
                break;
            case [var kind and ("colour" or "grey"), var count, var place]:
                (kind == "grey" ? level.GreyBallSpawnInfo : level.ColoredBallSpawnInfo).Add(new(Place(place), int.Parse(count)));
                level.TotalBallCount += int.Parse(count);
                break;
            case ["big", var place]:
                level.BigBallSpawnInfo.Add(new(Place(place)));
                // A big ball counts as the balls it holds, as the pot's percentage is measured
                // against this total.
                level.TotalBallCount += DB_BigBall.BallPositions.Length;
                break;
            case ["spike", var place]:
                level.SpikeInfos.Add(new(Place(place)));
                break;
            case ["bomb", var place]:
                level.BombSpawnPosition.Add(new(Place(place), 0));
                break;
            case ["pull", .. var pins]:
                // The text numbers pins from 1 and the list from 0, so "pull 2 1" becomes 1, 0.
                level.Solution = [.. pins.Select(pin => int.Parse(pin) - 1)];
                break;
            default:
                throw new FormatException($"Not part of a level: {string.Join(' ', words)}");
        }

        // Levels with the same wall share its template, and so its mesh.
        void AddWall(Vector2[] line)
        {
            // The text of the points is the key because two Shape records with separate lists are
            // unequal even when their points agree.
            string key = string.Join(' ', line);
            shapes.TryAdd(key, new([.. line.Select(InLevel)], shapes.Count));
            level.BlockInfos.Add(new(shapes[key]));
        }
    }

    static Vector2[] Mirrored(Vector2[] line) => [.. line.Select(point => point with { X = 2 * Middle.X - point.X })];

    static Vector2 Point(string word) => word.Split(',') is [var x, var y] ? new(float.Parse(x), float.Parse(y)) : throw new FormatException(word);

    static Vector2 Place(string word) => InLevel(Point(word));

    /// <summary>
    /// Canvas y grows downwards, so it is flipped. Taking the offset away cancels the builder's
    /// later shift: the canvas middle becomes (0, .5) here and ends at (0, 0).
    /// </summary>
    static Vector2 InLevel(Vector2 canvas) => (canvas - Middle) * new Vector2(1, -1) / Unit - LevelDataHolderScript.Offset;
}

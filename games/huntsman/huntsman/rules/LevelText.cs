/*
 * Parses drawn levels into LevelCreationData. Each paragraph is one level: a head line with the
 * name, the ground and the weather, then rows of two-character signs parted by spaces. ReadLevel
 * turns the rows so that the lowest comes first, and ReadCell places what each sign stands for,
 * joining neighbouring wall signs into one obstacle. Made and Lesson are read once, when the class
 * is initialised.
 */
using Tavo.Kit;
using static Huntsman2D.LevelCreationData;

namespace Huntsman2D;

/// <summary>Reads levels drawn as text; the head of levels.txt explains the signs.</summary>
static class LevelText
{
    const string Folder = "games/huntsman/huntsman/levels/";
    const string GuardColours = "gyr", Headings = ">^<v";
    /// <summary>
    /// These are indices into PropsData.obstacle_SmallPrefabs, so the order there must match.
    /// </summary>
    const int LevelWall = 0, UprightWall = 1, Crate = 2, Fountain = 3;

    /// <summary>
    /// The position of a sign is its index in PropsData.decorativeItems. The array must stay above
    /// Made and Lesson: static initialisers run in the order of the text, and reading those levels
    /// uses it.
    /// </summary>
    static readonly string[] Decorations = ["**", "~~", "%%", "::"];

    public static IReadOnlyList<LevelCreationData> Made { get; } = Read(Assets.Text(Folder + "levels.txt"));

    public static LevelCreationData Lesson { get; } = Read(Assets.Text(Folder + "lesson.txt"))[0];

    public static List<LevelCreationData> Read(string text) => [.. LevelFile.Paragraphs(text).Select(ReadLevel)];

    static LevelCreationData ReadLevel(string[] lines)
    {
        var head = LevelFile.Words(lines[0], ',');
        // Reversed, so that row 0 is the bottom line of the drawing and rows count upwards as y
        // does. The bottom line also sets the width of the level.
        string[][] cells = [.. lines.Skip(1).Reverse().Select(line => line.Split(' '))];
        var level = new LevelCreationData
        {
            levelName = head[0],
            groundSpriteIndex = int.Parse(head[1]["ground".Length..]),
            hasRain = head.Contains("rain"),
            hasCloud = head.Contains("clouds"),
            levelWidth = new(cells[0].Length, cells.Length),
        };
        for (int row = cells.Length - 1; row >= 0; row--)
        {
            for (int column = 0; column < cells[row].Length; column++)
                ReadCell(level, cells, column, row);
        }
        return level;
    }

    static void ReadCell(LevelCreationData level, string[][] cells, int column, int row)
    {
        // In a level 8 wide, column 0 of row 0 has its middle at (-3.5, .5), which RoundTransform
        // brings to (-3.25, .25).
        var middle = new Vector2(column + .5f - level.levelWidth.X / 2, row + .5f);
        var place = MathHelpers.RoundTransform(middle);
        string sign = cells[row][column];
        switch (sign)
        {
            case "..":
                break;
            case "==":
                // Only the leftmost sign of a run adds the wall. Three signs from column 2 in a
                // level 8 wide start at -1.5, so the wall is 3 long with its middle at -.5.
                if (At(column - 1, row) != sign && Run(1, 0) is var width)
                    AddObstacle(LevelWall, new(middle.X + (width - 1) / 2f, place.Y), new(width, Terrain.WallThickness));
                break;
            case "||":
                // The lowest sign of a column adds the whole wall, which is measured upwards from
                // there.
                if (At(column, row - 1) != sign && Run(0, 1) is var length)
                    AddObstacle(UprightWall, new(place.X, middle.Y + (length - 1) / 2f), new(Terrain.WallThickness, length));
                break;
            case "[]":
                AddObstacle(Crate, middle, PropsData.obstacle_SmallPrefabs[Crate].Size);
                break;
            case "()":
                AddObstacle(Fountain, middle, PropsData.obstacle_SmallPrefabs[Fountain].Size);
                break;
            case "PP":
                level.playerSpawnPosition = place;
                break;
            case "FF":
                (level.hasPowerup, level.powerupEntity) = (true, new(0, place));
                break;
            case ['@', var letter]:
                level.marks[letter] = place;
                break;
            case [var colour, var heading] when GuardColours.Contains(colour) && Headings.Contains(heading):
                // The colour's index follows the order of EnemyType. Headings go in quarter turns:
                // > is 0 degrees, ^ is 90, < is 180 and v is 270.
                level.enemyData.Add(new(GuardColours.IndexOf(colour), place, 90 * Headings.IndexOf(heading)));
                break;
            case var _ when Array.IndexOf(Decorations, sign) is >= 0 and var decoration:
                level.decorativeItems.Add(new(decoration, middle, size: Vector2.One));
                break;
            default:
                throw new FormatException($"{level.levelName}: \"{sign}\" is no sign of a level");
        }

        void AddObstacle(int type, Vector2 at, Vector2 size) => level.obstacleDataList.Add(new PropEntityData(type, at, 0, true, size));

        // Outside the drawing this gives null, which equals no sign and so ends a run at the edge.
        string? At(int x, int y) => cells.ElementAtOrDefault(y)?.ElementAtOrDefault(x);

        // Counts this cell too: a sign with no equal neighbour in that direction gives 1.
        int Run(int x, int y) => Enumerable.Range(1, int.MaxValue).First(step => At(column + x * step, row + y * step) != sign);
    }
}

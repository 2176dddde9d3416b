/*
 * Turns level text into LevelData records, once for the shipped levels.txt and on demand for other
 * text. A header line opens a record and the rows after it append cells to that record, so the
 * order of lines carries meaning. A cell's colours, type and counter go into three parallel lists
 * that grow together. When the text is used up, the records are padded with empty cells.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Reads levels that are written as text. The head of levels.txt explains the signs.</summary>
static class LevelText
{
    /// <summary>
    /// A letter's index is its BubbleColor value: the space fills 0, so r is 1 and s is 6.
    /// </summary>
    const string ColorLetters = " rgbyps";
    const int Columns = BubbleField.numberofColoumn;

    public static IReadOnlyList<LevelData> AllLevels { get; } =
        ReadAll(Assets.Text("games/bubble_shooter/bubble_shooter/levels/levels.txt"));

    /// <exception cref="FormatException">A line or a cell can't be read.</exception>
    public static List<LevelData> ReadAll(string text)
    {
        List<LevelData> levels = [];
        foreach (string line in LevelFile.Lines(text, comment: "//"))
        {
            switch (LevelFile.Words(line))
            {
                case ["level", _, "shots", var shots, "stars", var one, var two, var three, "full", var full]:
                    levels.Add(new LevelData
                    {
                        totalBubblesToShoot = int.Parse(shots),
                        scoreToStarValues = [int.Parse(one), int.Parse(two), int.Parse(three)],
                        maxPointsForLevelCompletion = int.Parse(full),
                    });
                    break;
                // A row ahead of the first header has no record to join, so it falls through to
                // the exception.
                case { Length: Columns } cells when levels.Count > 0:
                    Array.ForEach(cells, cell => AddCell(levels[^1], cell));
                    break;
                default:
                    throw new FormatException($"Neither a level nor a row of {Columns}: {line}");
            }
        }
        // Padding waits until all lines are read, because blanks added sooner would come before
        // rows still to be read.
        levels.ForEach(AddRoomForShots);
        return levels;
    }

    /// <summary>A shot lands only in a row of the record, and each may begin a new one.</summary>
    static void AddRoomForShots(LevelData level)
    {
        // A record of 5 rows with 3 shots grows to 8 rows, or to MostRows if that is lower.
        int cells = Math.Min(level.colors.Count + level.totalBubblesToShoot * Columns, BubbleField.MostRows * Columns);
        while (level.colors.Count < cells)
            AddCell(level, ".");
    }

    static void AddCell(LevelData level, string cell)
    {
        BubbleColor[] colors = [.. cell.TakeWhile(ColorLetters.Contains).Select(letter => (BubbleColor)ColorLetters.IndexOf(letter))];
        int count = 0;
        // The number of leading colour letters and the remaining text decide together: "rg" is a
        // NORMAL bubble of two colours, "r5" a counter at 5, and three letters match no arm and
        // throw.
        var type = (colors.Length, cell[colors.Length..]) switch
        {
            (0, ".") or (1 or 2, "") => BubbleType.NORMAL,
            (0, "O") => BubbleType.STONE,
            (0, "D") => BubbleType.DIAMOND,
            (0, "@") => BubbleType.BLACK_HOLE,
            (1 or 2, "-") => BubbleType.CHAINED,
            (1 or 2, "=") => BubbleType.DOUBLE_CHAINED,
            (1 or 2, "~") => BubbleType.WATER_BUBBLE,
            (1 or 2, "%") => BubbleType.SLIME,
            (1 or 2, "*") => BubbleType.ICE,
            (1 or 2, var number) when int.TryParse(number, out count) => BubbleType.COUNTER_BUBBLE,
            _ => throw new FormatException($"Not a bubble: {cell}"),
        };
        // A colour that was not given is passed as value 0.
        level.colors.Add(LevelData.Encode(colors.ElementAtOrDefault(0), colors.ElementAtOrDefault(1)));
        level.types.Add((int)type);
        level.counterBubbleCount.Add(count);
    }
}

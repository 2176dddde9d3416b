/*
 * Parses written levels into level data. Each section has a head line, whose items after the colon
 * give difficulty, budget, drops and goals, then a map and perhaps a lesson line starting with
 * '>'. ReadLevel sorts these out, ReadGrid turns the map's letters into cells and portals, and
 * ReadPack turns a counted item into a goal.
 */
using System.Globalization;
using CandyMatchLevelEditor;
using Tavo.Kit;
using Grid = CandyMatchLevelEditor.Board;

namespace CandyMatch;

/// <summary>Reads levels as they are written down; the head of the shipped file tells how.</summary>
static class LevelText
{
    /// <summary>In the order of <see cref="TileType"/>.</summary>
    const string TileLetters = ".-JILCM";
    /// <summary>
    /// Marks a plain tile that is also an end position, so it needs no tile type of its own.
    /// </summary>
    const char WayOut = 'v';

    /// <summary>
    /// Read at first use and then kept. Lazy also keeps an exception, so a text that fails to parse
    /// fails again at each use.
    /// </summary>
    static readonly Lazy<List<CCLevelData>> shipped = new(() => Read(Assets.Text("games/match3/candy_match/levels/levels.txt")));

    public static IReadOnlyList<CCLevelData> Shipped => shipped.Value;

    public static List<CCLevelData> Read(string text) => [.. LevelFile.Sections(text, "=").Select(ReadLevel)];

    static CCLevelData ReadLevel(string[] lines)
    {
        // The map is written from the top down, but row 0 is the bottom one, towards which candies
        // fall; hence the reversal. Spaces between letters are only for the eye.
        var grid = ReadGrid([.. lines.Skip(1).Where(line => line[0] != '>').Select(line => line.Replace(" ", "")).Reverse()]);
        List<ChallengePack> packs = [];
        foreach (string item in LevelFile.Words(lines[0].Split(':')[1], ','))
        {
            // The order matters: the last case fits any item, so "20 moves" must be caught before
            // it is taken for a goal.
            switch (item.Split(' '))
            {
                case ["difficulty", var rating]:
                    grid.LevelDifficulty = float.Parse(rating, CultureInfo.InvariantCulture);
                    break;
                case [var count, "moves"]:
                    grid.BaseChallengeInfo = new(ChallengeBase.MOVE, NumberOfMoves: int.Parse(count));
                    break;
                case [var count, "minute" or "minutes"]:
                    grid.BaseChallengeInfo = new(ChallengeBase.TIME, TimeInMinutes: int.Parse(count));
                    break;
                case ["drops", var count, "swirls"]:
                    grid.LiquoriceSwirlNum = int.Parse(count);
                    break;
                case [var count, .. var what]:
                    packs.Add(ReadPack(int.Parse(count), what));
                    break;
            }
        }

        grid.SetChallenges(packs);
        var level = grid.ToLevel();
        // Only the first '>' line becomes the lesson, though all of them are kept out of the map.
        level.Lesson = Array.Find(lines, line => line[0] == '>')?[1..].Trim() ?? "";
        return level;
    }

    /// <param name="rows">From the bottom.</param>
    static Grid ReadGrid(string[] rows)
    {
        // The bottom row sets the width for the whole map.
        var grid = new Grid { ROW = rows.Length, COL = rows[0].Length };
        grid.Init();
        // Sorting by mark makes the pairs: with 1, 2, a and b on the map, 1 leads to a and 2 to b,
        // wherever they stand. A mark used twice makes Add throw.
        SortedList<char, int> entries = [], exits = [];
        foreach (var (row, letters) in rows.Index())
        {
            foreach (var (column, letter) in letters.Index())
            {
                // A letter's place in TileLetters is its tile type, so J at 2 is JELLY. Any other
                // letter is a portal: a digit for an entry, anything else for an exit.
                var type = letter == WayOut ? TileType.NONE
                    : TileLetters.Contains(letter) ? (TileType)TileLetters.IndexOf(letter)
                    : TileType.PORTAL;
                grid.SetCell(row, column, type, isEndPos: letter == WayOut);
                if (type == TileType.PORTAL)
                    (char.IsDigit(letter) ? entries : exits).Add(letter, grid.IndexOf(row, column));
            }
        }

        grid.AllPortalData.PortalHead.AddRange(entries.Values);
        grid.AllPortalData.PortalEnd.AddRange(exits.Values);
        return grid;
    }

    static ChallengePack ReadPack(int count, string[] what)
    {
        // A single word that is no known goal must be a colour: "30 red" asks for 30 normal red
        // candies. Enum.Parse throws on an unknown name; no word or several unknown ones reach the
        // FormatException.
        return what switch
        {
            ["points"] => new(Challenges.SCORE) { TargetScore = count },
            ["jelly"] => Tiles(TileType.JELLY),
            ["icing"] => Tiles(TileType.REGULAR_ICING),
            ["locks"] => Tiles(TileType.LIQUORICE_LOCK),
            ["chocolate"] => Tiles(TileType.CHOCOLATE),
            ["marmalade"] => Tiles(TileType.MARMALADE),
            ["cherry" or "cherries"] => Collectables(CandyType.CHERRY),
            ["hazelnut" or "hazelnuts"] => Collectables(CandyType.HAZELNUT),
            ["swirls"] => Candies(CandyType.LIQUORICE_SWIRL, CandyColor.NO_COLOR),
            [var color] => Candies(CandyType.NORMAL, Enum.Parse<CandyColor>(color, ignoreCase: true)),
            _ => throw new FormatException($"Not a goal: {string.Join(' ', what)}"),
        };

        ChallengePack Tiles(TileType type) => new(Challenges.CLEAR_TILE) { TileToClear = type, NumberOfTiles = count };

        ChallengePack Collectables(CandyType type) => new(Challenges.POSITION) { CandyToSetInPos = type, NumberOfPosCandy = count };

        // Swirls are asked for with NO_COLOR because that is the colour they carry, and Counts
        // compares colours for them.
        ChallengePack Candies(CandyType type, CandyColor color) =>
            new(Challenges.CLEAR_CANDY) { CandyToClear = type, ColorOfCandy = color, NumberOfCandies = count };
    }
}

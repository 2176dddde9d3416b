/*
 * Turns level text into LevelData. ReadAll cuts the text into sections, and Read takes the board
 * from a section's first line and one holder from each further line, paired by order with the
 * board's holders. Wrong counts, colours or board names throw instead of giving a partial level.
 */
using Tavo.Kit;

namespace BeadSort;

/// <summary>Reads levels as levels.txt describes them.</summary>
static class LevelText
{
    /// <summary>One letter for each <see cref="BeadType"/>, in its order.</summary>
    const string Letters = "rgbcwypk";

    public static IReadOnlyList<LevelData> Shipped { get; } = ReadAll(Assets.Text("games/puzzles/bead_sort/levels/levels.txt"));

    public static List<LevelData> ReadAll(string text) => [.. LevelFile.Sections(text, "level ").Select(Read)];

    static LevelData Read(string[] section)
    {
        string[][] lines = [.. section.Select(line => LevelFile.Words(line))];
        var board = Boards.Named(lines[0][1]);
        // The words after the colour are joined, so spaces do not break a run: "rr rg" rains as
        // three red and one green.
        var holders = lines[1..].Select(words => (Colour: Enum.Parse<BeadType>(words[0]), Rain: string.Concat(words[1..]))).ToList();
        if (holders.Count != board.allHolderData.Count)
            throw new FormatException($"Level {lines[0][0]} does not fill its board");

        return board with
        {
            allHolderData =
            [
                .. board.allHolderData.Zip(holders, (place, holder) => place with
                {
                    beadType = holder.Colour,
                    maxBeadCount = ShareOf(holder.Colour),
                    allSpawnDivisions = [.. Divisions(holder.Rain)],
                }),
            ],
        };

        // Whole-number division: 25 beads for two holders make 12 each. The divisor is at least 1,
        // as only colours of listed holders are asked for.
        int ShareOf(BeadType colour) =>
            holders.Sum(holder => holder.Rain.Count(letter => letter == Letters[(int)colour])) / holders.Count(holder => holder.Colour == colour);
    }

    static IEnumerable<BeadSpawnDivision> Divisions(string rain)
    {
        // A run counts its own first letter, so it is at least 1 and the loop moves on.
        for (int first = 0, run; first < rain.Length; first += run)
        {
            char letter = rain[first];
            run = rain.Skip(first).TakeWhile(next => next == letter).Count();
            yield return new(Letters.Contains(letter) ? (BeadType)Letters.IndexOf(letter) : throw new FormatException($"No colour is '{letter}'"), run);
        }
    }
}

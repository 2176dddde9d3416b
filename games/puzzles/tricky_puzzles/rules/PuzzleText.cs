using Tavo.Kit;

namespace TrickyPuzzle;

/// <summary>
/// Puzzles as they are written down, with an empty line between them: first the values and the answer, as in
/// "kite 7, lamp 4, answer 11", then the lines, as in "kite + lamp = ?". A line that begins with "#" is a comment.
/// </summary>
static class PuzzleText
{
    public static IReadOnlyList<Puzzle> Made { get; } = Read(Assets.Text("games/puzzles/tricky_puzzles/levels/puzzles.txt"));

    public static IReadOnlyList<Puzzle> Read(string text) => [.. LevelFile.Paragraphs(text).Select(ReadPuzzle)];

    static Puzzle ReadPuzzle(string[] lines)
    {
        var named = LevelFile.Words(lines[0], ',')
            .Select(entry => entry.Split(' '))
            .ToDictionary(entry => entry[0], entry => new PuzzleElementData(entry[0], int.Parse(entry[1])));
        return new([.. lines.Skip(1).Select(ReadLine)], named["answer"].value);

        PuzzleLine ReadLine(string line) => new([.. LevelFile.Words(line.TrimEnd('?')).Chunk(2).Select(ReadRelation)]);

        PuzzleElemRelation ReadRelation(string[] words) =>
            new(named.GetValueOrDefault(words[0]) ?? new("", int.Parse(words[0])), ReadSign(words.ElementAtOrDefault(1)));
    }

    static Arithmetics ReadSign(string? sign) => sign switch
    {
        null => Arithmetics.NONE,
        "+" => Arithmetics.PLUS,
        "-" => Arithmetics.MINUS,
        "/" => Arithmetics.DIVISION,
        "x" => Arithmetics.MULTIPLICATION,
        "=" => Arithmetics.EQUAL,
        _ => throw new FormatException($"Not a sign: {sign}"),
    };
}

namespace Tavo.Kit;

/// <summary>Cuts a text of levels into its pieces; what they mean is each game's own. No piece is empty or has blanks round it.</summary>
public static class LevelFile
{
    const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;

    public static string[] Words(string line, char separator = ' ') => line.Split(separator, Tidy);

    /// <param name="comment">Lines that begin with it are left out.</param>
    public static string[] Lines(string text, string comment = "#") =>
        [.. text.Split('\n', Tidy).Where(line => !line.StartsWith(comment, StringComparison.Ordinal))];

    /// <summary>The lines of each level, where empty lines part the levels.</summary>
    public static IEnumerable<string[]> Paragraphs(string text) =>
        text.ReplaceLineEndings("\n").Split("\n\n").Select(paragraph => Lines(paragraph)).Where(lines => lines.Length > 0);

    /// <summary>
    /// The lines of each level, where a line that begins with <paramref name="heading"/> opens one; its first is the rest
    /// of that line. What stands before the first level explains the file.
    /// </summary>
    public static IEnumerable<string[]> Sections(string text, string heading, string comment = "#") =>
        ("\n" + text).Split("\n" + heading).Skip(1).Select(section => Lines(section, comment));
}

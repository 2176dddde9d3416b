/*
 * Finds a face for a character: Own gives a built-in one by weight, and Fallback searches the
 * machine's font files. File names decide the order, and files are opened in that order only until
 * one has the character. The file list, the opened faces and the answers, failures included, are
 * kept while the program runs.
 */
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>The four faces that ship with the program, and the machine's own for names and chat in other scripts.</summary>
static class FontStore
{
    const int FirstEmoji = 0x1F000;

    /// <summary>
    /// Indexed by the weight's number, which works while FontWeight counts up from 0 without gaps.
    /// </summary>
    static readonly Face[] own = Array.ConvertAll(Enum.GetValues<FontWeight>(), ReadOwn);
    static readonly Lazy<string[]> systemFiles = new(FindSystemFiles);
    static readonly Dictionary<string, Face?> opened = [];
    static readonly Dictionary<(int Character, bool Bold), Face?> fallbacks = [];

    public static Face Own(FontWeight weight) => own[(int)weight];

    /// <summary>A face of the machine's that has the character, if there is one.</summary>
    public static Face? Fallback(int character, FontWeight weight)
    {
        bool bold = weight >= FontWeight.Bold;
        if (fallbacks.TryGetValue((character, bold), out var known))
            return known;

        // The sort is stable and opening is lazy: equal scores keep the path order, and files
        // after the first match are not tried. A null is stored too, so a character that no file
        // has is not searched for again.
        return fallbacks[(character, bold)] = systemFiles.Value
            .OrderBy(file => Unsuitability(Path.GetFileName(file), character, bold))
            .Select(Open)
            .FirstOrDefault(face => face != null && face.Has(character));
    }

    static int Unsuitability(string name, int character, bool bold)
    {
        bool Says(string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);

        // Lower is better, and each penalty outweighs all later ones together (16 against 8 + 4 +
        // 2 + 1). For a bold Hebrew letter, Sans-Bold.ttf scores 0 and Serif-Regular.ttf 4 + 2 =
        // 6.
        return (character >= FirstEmoji == Says("Emoji") ? 0 : 16)
            + (Says("Italic") || Says("Oblique") || Says("Condensed") || Says("Light") || Says("Thin") ? 8 : 0)
            + (Says("Serif") || Says("Mono") ? 4 : 0)
            + (bold == Says("Bold") ? 0 : 2)
            + (Says("Regular") || Says("-Bold.") ? 0 : 1);
    }

    static Face? Open(string file)
    {
        if (!opened.TryGetValue(file, out var face))
            opened[file] = face = SKTypeface.FromFile(file) is { } typeface ? new Face(typeface) : null;
        return face;
    }

    static Face ReadOwn(FontWeight weight)
    {
        // The resource is named after the enum member, so the two must be renamed together.
        using var stream = typeof(FontStore).Assembly.GetManifestResourceStream($"font/{weight}")!;
        return new Face(SKTypeface.FromData(SKData.Create(stream)));
    }

    static string[] FindSystemFiles()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders =
        [
            "/usr/share/fonts", "/usr/local/share/fonts", $"{home}/.local/share/fonts", $"{home}/.fonts",
            "/System/Library/Fonts", Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        ];
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        // Folders that this machine lacks are dropped first, because enumerating one throws.
        return
        [
            .. folders.Where(Directory.Exists)
                .SelectMany(folder => Directory.EnumerateFiles(folder, "*", everywhere))
                .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
                .Order(StringComparer.Ordinal),
        ];
    }
}

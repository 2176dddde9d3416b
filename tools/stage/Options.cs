/*
 * Turns command-line words into named values; numbers are parsed only when read, so a bad one
 * throws there.
 */
namespace Tavo.Stage;

/// <summary>The "--name value" pairs of a command line.</summary>
sealed class Options
{
    readonly Dictionary<string, string> values = [];

    public Options(string[] words, params string[] known)
    {
        foreach (var pair in words.Chunk(2))
        {
            // A last name without its value makes a chunk of one and is refused too.
            if (pair is not [['-', '-', .. var name], var value] || !known.Contains(name))
                throw new ArgumentException($"Not understood: {string.Join(' ', pair)}");
            // Of a repeated name, the last value counts.
            values[name] = value;
        }
    }

    public int Seed => int.Parse(this["seed"] ?? "1");

    public int? Level => Number("level");

    public int? Scene => Number("scene");

    public string? this[string name] => values.GetValueOrDefault(name);

    public int? Number(string name) => this[name] is { } text ? int.Parse(text) : null;
}

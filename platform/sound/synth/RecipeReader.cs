using System.Globalization;

namespace Tavo.Platform;

/// <summary>
/// Reads the text of a .sound file.
/// <code>
/// sound chime                     # begins a recipe
///   level -3                      # decibels from ordinary loudness, to which every sound is brought
///   variants 0 .5 -.5             # one variant for each tuning, in semitones
///   loop 2                        # makes a seamless loop of that many seconds
///   bell C5 E5 G5 every=.08 ring=.6
///   noise 900>3000 at=.1 attack=.02 ring=.1 gain=.3
/// </code>
/// Any other line is an <see cref="Instrument"/>, its notes (names, hertz, or sweeps from>to) and settings:
/// at, attack, hold, ring (until silent) and every (from note to note) in seconds; gain; times (repeats the notes);
/// rise (semitones) and swell (factor), both reached at the last note; scatter (0 to 1: unevenness of time, pitch and
/// strength); vibrato (semitones) at rate (hertz); focus (how narrow a noise is: .5 wide, 10 whistling).
/// </summary>
static class RecipeReader
{
    const string Scale = "C D EF G A B";
    const float ConcertPitch = 440;
    const int ConcertPitchKey = 4 * 12 + 9;

    public static List<Recipe> Read(string text, string source)
    {
        var recipes = new List<Recipe>();
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
                .TakeWhile(word => word[0] != '#').ToArray();
            try
            {
                if (words is ["sound", var taken] && recipes.Exists(recipe => recipe.Name == taken))
                    throw new FormatException("the name is taken");
                if (words is ["sound", var name])
                    recipes.Add(new Recipe(name));
                else if (words.Length > 0)
                    ReadLine(recipes.LastOrDefault() ?? throw new FormatException("no sound has begun"), words);
            }
            catch (FormatException error)
            {
                throw new FormatException($"{source}, line {index + 1}: {error.Message}");
            }
        }

        if (recipes.Find(recipe => recipe.Parts.Count == 0) is { } empty)
            throw new FormatException($"{source}: nothing plays in {empty.Name}");
        return recipes;
    }

    static void ReadLine(Recipe recipe, string[] words)
    {
        switch (words)
        {
            case ["level", var level]:
                recipe.Level = Number(level);
                break;
            case ["loop", var seconds]:
                recipe.LoopLength = Positive(seconds);
                break;
            case ["variants", _, ..]:
                recipe.Variants = [.. words[1..].Select(Number)];
                break;
            default:
                recipe.Parts.Add(ReadPart(words));
                break;
        }
    }

    static Recipe.Part ReadPart(string[] words)
    {
        var part = new Recipe.Part(Instrument.Named(words[0]) ?? throw new FormatException($"{words[0]} is no instrument"));
        foreach (var word in words[1..])
        {
            if (word.Split('=') is [var setting, var value])
                Set(part, setting, value);
            else
                part.Notes.Add(word.Split('>') is [var from, var to] ? (Hertz(from), Hertz(to)) : (Hertz(word), Hertz(word)));
        }
        return part.Count > 0 ? part : throw new FormatException("there is no note");
    }

    static void Set(Recipe.Part part, string setting, string value) => _ = setting switch
    {
        "at" => part.At = NotNegative(value),
        "attack" => part.Attack = Positive(value),
        "hold" => part.Hold = NotNegative(value),
        "ring" => part.Ring = Positive(value),
        "every" => part.Every = NotNegative(value),
        "gain" => part.Gain = Positive(value),
        "times" => part.Times = (int)Positive(value),
        "rise" => part.Rise = Number(value),
        "swell" => part.Swell = Positive(value),
        "scatter" => part.Scatter = MathF.Min(NotNegative(value), 1),
        "vibrato" => part.Vibrato = Number(value),
        "rate" => part.VibratoRate = Positive(value),
        "focus" => part.Focus = Positive(value),
        _ => throw new FormatException($"{setting} is no setting"),
    };

    static float Hertz(string note)
    {
        var step = note == "" ? -1 : Scale.IndexOf(note[0]);
        if (step < 0)
            return Positive(note);

        var accidental = note.Contains('#') ? 1 : note.Contains('b') ? -1 : 0;
        var octave = Number(note[(accidental == 0 ? 1 : 2)..]);
        return ConcertPitch * Synth.Ratio(octave * 12 + step + accidental - ConcertPitchKey);
    }

    static float Number(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);

    static float Positive(string word) =>
        Number(word) is > 0 and var number ? number : throw new FormatException($"{word} is not above 0");

    static float NotNegative(string word) =>
        Number(word) is >= 0 and var number ? number : throw new FormatException($"{word} is below 0");
}

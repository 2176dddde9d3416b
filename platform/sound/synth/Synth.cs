namespace Tavo.Platform;

/// <summary>Turns recipes into samples: the same each time, evenly loud, and with room to overlap.</summary>
public static class Synth
{
    public const int Rate = 44_100;

    /// <summary>No sample is larger, so that two sounds at their peaks do not clip.</summary>
    public const float Ceiling = .5f;

    const float OrdinaryDecibels = -21;
    const int LoudnessWindow = Rate / 10;
    const float RumbleHertz = 45;
    const int LastFade = Rate / 200;

    /// <summary>The factor on a frequency, or on a voice's pitch, that moves it by so many semitones.</summary>
    public static float Ratio(float semitones) => MathF.Pow(2, semitones / 12);

    /// <summary>The root mean square of the loudest tenth of a second, in decibels below full scale.</summary>
    public static float Loudness(ReadOnlySpan<float> samples)
    {
        double energy = 0, most = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var leaving = i < LoudnessWindow ? 0 : samples[i - LoudnessWindow];
            energy += samples[i] * samples[i] - leaving * leaving;
            most = Math.Max(most, energy);
        }
        return (float)(10 * Math.Log10(most / LoudnessWindow));
    }

    internal static float[] Render(Recipe recipe, int variant, float semitones)
    {
        var random = new Random(recipe.Name.Aggregate(variant, (seed, letter) => unchecked(seed * 31 + letter)));
        var sound = new float[(int)(recipe.Parts.Max(part => part.End) * Rate) + 1];
        foreach (var part in recipe.Parts)
            Play(part, recipe.Variants[variant] + semitones, sound, random);

        RemoveRumble(sound);
        if (recipe.LoopLength > 0)
            sound = Fold(sound, (int)(recipe.LoopLength * Rate));
        SetLevel(sound, OrdinaryDecibels + recipe.Level);
        return sound;
    }

    static void Play(Recipe.Part part, float tuning, float[] sound, Random random)
    {
        for (var index = 0; index < part.Count; index++)
        {
            var progress = index / MathF.Max(1, part.Count - 1);
            var (from, to) = part.Notes[index % part.Notes.Count];
            var pitch = Ratio(tuning + part.Rise * progress + 6 * (Stray() - part.Scatter / 2));
            var gain = part.Gain * MathF.Pow(part.Swell, progress) * (1 - Stray() * .7f);

            // Scattered notes come early, never late, so all variants are equally long.
            var start = part.At + MathF.Max(0, index - Stray()) * part.Every;
            new Note(part, from * pitch, to * pitch, gain, random).AddTo(sound.AsSpan((int)(start * Rate)));
        }

        float Stray() => random.NextSingle() * part.Scatter;
    }

    static void RemoveRumble(float[] sound)
    {
        var rumble = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            rumble += (sound[i] - rumble) * MathF.Tau * RumbleHertz / Rate;
            sound[i] = (sound[i] - rumble) * MathF.Min(1, (sound.Length - 1f - i) / LastFade);
        }
    }

    static float[] Fold(float[] sound, int length)
    {
        var loop = new float[length];
        for (var i = 0; i < sound.Length; i++)
            loop[i % length] += sound[i];
        return loop;
    }

    static void SetLevel(float[] sound, float decibels)
    {
        var peak = sound.Max(MathF.Abs);
        if (peak == 0)
            return;

        var gain = MathF.Min(MathF.Pow(10, (decibels - Loudness(sound)) / 20), Ceiling / peak);
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= gain;
    }
}

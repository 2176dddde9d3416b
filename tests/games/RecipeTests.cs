/*
 * Renders each variant of each clip in the shipped sound files and collects its faults as text, so
 * that a failure lists all of them at once. `Faults` judges loudness, peaks and low rumble for all
 * clips, then the seam of looping ones or the length and ends of the rest.
 */
namespace Tavo.Tests;

/// <summary>Listens to every recipe that ships, the games' own included.</summary>
public sealed class RecipeTests
{
    public static TheoryData<string> Files => [.. Assets.List("").Where(path => path.EndsWith(".sound"))];

    [Theory]
    [MemberData(nameof(Files))]
    public void NothingClicksClipsOrHums(string file)
    {
        var faults =
            from clip in SoundClip.LoadAll(file)
            from variant in Enumerable.Range(0, clip.VariantCount)
            from fault in Faults(clip, clip.Samples(variant).ToArray())
            select $"{clip.Name} {fault}";

        Assert.Empty(faults);
    }

    static IEnumerable<string> Faults(SoundClip clip, float[] samples)
    {
        // The limits themselves fail, so exactly -38 or -15 dB is already a fault.
        var loudness = Synth.Loudness(samples);
        if (loudness is not (> -38 and < -15))
            yield return $"is too loud or too quiet: {loudness:0} dB";
        if (samples.Max(MathF.Abs) > .9f)
            yield return "clips";
        // What lies low must stay at least 15 dB under the whole: a clip at -20 dB hums once its
        // low part is louder than -35.
        if (Synth.Loudness(BelowHertz(60, samples)) > loudness - 15)
            yield return "hums";

        if (clip.IsSeamless)
        {
            // The jump from the last sample back to the first may be no larger than the largest
            // step inside the clip.
            if (MathF.Abs(samples[0] - samples[^1]) > samples.Zip(samples[1..], (one, next) => MathF.Abs(next - one)).Max())
                yield return "clicks where it loops";
            // A loop may be long and need not begin or end in silence, so the checks below are not
            // for it.
            yield break;
        }

        if (clip.Length >= 2)
            yield return $"lasts {clip.Length} s";
        // Looks at the first 2 and the last 40 samples, so a sharp attack is allowed right after
        // the start while the end must have died away.
        if (samples[..2].Concat(samples[^40..]).Max(MathF.Abs) > .01f)
            yield return "clicks at an end";
    }

    /// <summary>
    /// Runs a simple one-pole low-pass three times, as a single pass would let too much of the
    /// higher sound through.
    /// </summary>
    static float[] BelowHertz(float hertz, float[] samples)
    {
        for (var pass = 0; pass < 3; pass++)
        {
            var smooth = 0f;
            // Each output moves a fraction towards the input; for 60 Hz at a rate of 44100 that
            // would be about .0085. The spread fills the array at once, so each pass finishes
            // before `smooth` starts again from 0.
            samples = [.. samples.Select(sample => smooth += (sample - smooth) * MathF.Tau * hertz / Synth.Rate)];
        }
        return samples;
    }
}

namespace Tavo.Platform;

/// <summary>One note of a recipe's part, with its final pitch and strength. It begins and ends in silence.</summary>
sealed class Note(Recipe.Part part, float from, float to, float gain, Random random)
{
    const float Step = 1f / Synth.Rate;
    const float HighestHertz = 14_000;

    // A note has fallen by 52 dB at the end of its ring; a short fade takes the rest.
    const float Fall = 6;
    const float FadeShare = .15f;

    const float StrikeSeconds = .012f;
    const float StrikeRatio = 3;
    const int GrainSamples = 90;

    readonly int length = (int)(part.NoteLength * Synth.Rate);

    public void AddTo(Span<float> sound)
    {
        var instrument = part.Instrument;
        var hertz = PitchCurve();
        var note = new float[length];
        foreach (var mode in instrument.Modes)
            AddMode(note, hertz, mode);
        if (instrument.Noise > 0)
            AddNoise(note, hertz, ratio: 1, instrument.Noise, part.Focus, FallPerSample(1), part.Attack + part.Hold);
        if (instrument.Strike > 0)
            AddNoise(note, hertz, StrikeRatio, instrument.Strike, focus: .8f, MathF.Exp(-Fall * Step / StrikeSeconds), part.Attack);

        for (var i = 0; i < Math.Min(length, sound.Length); i++)
        {
            var edge = MathF.Min(i * Step / part.Attack, (length - 1 - i) * Step / (part.Ring * FadeShare));
            sound[i] += note[i] * gain * (edge >= 1 ? 1 : edge * edge * (3 - 2 * edge));
        }
    }

    float FallPerSample(float damping) => MathF.Exp(-Fall * damping * Step / part.Ring);

    float[] PitchCurve()
    {
        // A sweep is over while the note can still be heard well.
        var sweepSeconds = part.Attack + part.Hold + part.Ring / 2;
        var hertz = new float[length];
        Array.Fill(hertz, from);
        if (from == to && part.Vibrato == 0)
            return hertz;

        for (var i = 0; i < length; i++)
        {
            var time = i * Step;
            hertz[i] *= MathF.Pow(to / from, MathF.Min(time / sweepSeconds, 1))
                * Synth.Ratio(part.Vibrato * MathF.Sin(MathF.Tau * part.VibratoRate * time));
        }
        return hertz;
    }

    void AddMode(float[] note, float[] hertz, Mode mode)
    {
        if (MathF.Max(from, to) * mode.Ratio > HighestHertz)
            return;

        var ringStart = (int)((part.Attack + part.Hold) * Synth.Rate);
        var fall = FallPerSample(mode.Damping);
        var strength = mode.Gain;
        var turns = 0.0;
        for (var i = 0; i < length && strength > 1e-5f; i++)
        {
            note[i] += strength * MathF.Sin(MathF.Tau * (float)(turns - Math.Floor(turns)));
            turns += hertz[i] * mode.Ratio * Step;
            if (i > ringStart)
                strength *= fall;
        }
    }

    void AddNoise(float[] note, float[] hertz, float ratio, float strength, float focus, float fall, float ringStart)
    {
        var (first, second) = (new BandPass(), new BandPass());
        var grain = 1f;
        var crackle = 1f;
        for (var i = 0; i < length && strength > 1e-5f; i++)
        {
            if (i % GrainSamples == 0)
                crackle = float.Lerp(1, 3 * MathF.Pow(random.NextSingle(), 2), part.Instrument.Grain);
            grain += (crackle - grain) * .1f;

            var centre = MathF.Min(hertz[i] * ratio, HighestHertz);
            var tuning = MathF.Tan(MathF.PI * centre * Step);
            var band = second.Pass(first.Pass((random.NextSingle() * 2 - 1) * grain, tuning, focus), tuning, focus);

            // A narrow or low band lets less through; this keeps a gain of 1 about as loud as a tone.
            note[i] += strength * band * MathF.Sqrt(Synth.Rate * focus / centre);
            if (i * Step > ringStart)
                strength *= fall;
        }
    }

    /// <summary>A state-variable filter, which stays stable while it is swept.</summary>
    struct BandPass
    {
        float band, low;

        public float Pass(float input, float tuning, float focus)
        {
            var output = (band + tuning * (input - low)) / (1 + tuning * (tuning + 1 / focus));
            band = 2 * output - band;
            low += 2 * tuning * output;
            return output / focus;
        }
    }
}

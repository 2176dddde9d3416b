namespace Tavo.Platform;

/// <summary>A way in which a body swings: its frequency and damping as multiples of the note's.</summary>
readonly record struct Mode(float Ratio, float Gain, float Damping = 1);

/// <summary>What a note is made of: modes that ring, noise round the note's frequency, or both.</summary>
sealed record Instrument(float Attack, params Mode[] Modes)
{
    static readonly Dictionary<string, Instrument> all = new()
    {
        ["sine"] = new(.004f, new Mode(1, 1)),
        ["triangle"] = new(.004f, Harmonics(step: 2, number => 1f / (number * number))),
        ["square"] = new(.004f, Harmonics(step: 2, number => 1f / number)),
        ["saw"] = new(.004f, Harmonics(step: 1, number => 1f / number)),

        // A plucked string loses its brightness first.
        ["pluck"] = new(.002f, [.. Enumerable.Range(1, 9).Select(number =>
            new Mode(number, MathF.Pow(number, -1.3f), .6f + .4f * number))]),
        ["reed"] = new(.015f, new(1, 1), new(2, .55f), new(3, .6f, 1.2f), new(4, .25f, 1.4f), new(5, .14f, 1.7f), new(6, .05f, 2)),

        // A solid block, and a tuned bar under a soft mallet.
        ["wood"] = new(.0008f, new(1, 1), new(1.58f, .5f, 1.4f), new(2.57f, .38f, 1.9f), new(3.91f, .18f, 2.8f), new(5.6f, .07f, 4))
            { Strike = .5f },
        ["bar"] = new(.002f, new(1, 1), new(3.98f, .22f, 3.2f), new(9.6f, .04f, 8)) { Strike = .06f },

        // Close pairs of modes beat against each other, which makes metal and glass shimmer.
        ["bell"] = new(.0015f, new(1, 1), new(1.003f, .3f), new(2.01f, .3f, 1.5f), new(2.76f, .2f, 2.2f), new(4.07f, .09f, 3.2f),
            new(5.43f, .05f, 4.5f)) { Strike = .04f },
        ["glass"] = new(.0008f, new(1, 1), new(1.006f, .4f, 1.1f), new(2.32f, .32f, 1.8f), new(4.25f, .12f, 3)) { Strike = .08f },
        ["drum"] = new(.0015f, new(1, 1), new(1.59f, .5f, 1.7f), new(2.14f, .38f, 2.2f), new(2.65f, .22f, 2.8f),
            new(3.5f, .14f, 3.6f), new(4.6f, .07f, 5)) { Strike = .45f },

        ["noise"] = new(.004f) { Noise = 1 },
        ["paper"] = new(.003f) { Noise = 1, Grain = .8f },
    };

    /// <summary>The strength of the few milliseconds of noise with which the note is hit.</summary>
    public float Strike { get; init; }

    /// <summary>The strength of the noise that lasts as long as the note.</summary>
    public float Noise { get; init; }

    /// <summary>0 to 1: how much the noise crackles.</summary>
    public float Grain { get; init; }

    public static Instrument? Named(string name) => all.GetValueOrDefault(name);

    static Mode[] Harmonics(int step, Func<int, float> gain) =>
        [.. Enumerable.Range(0, 10).Select(index => 1 + index * step).Select(number => new Mode(number, gain(number)))];
}

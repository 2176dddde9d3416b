namespace Tavo.Platform;

/// <summary>A sound on paper.</summary>
sealed class Recipe(string name)
{
    public string Name => name;

    public List<Part> Parts { get; } = [];

    /// <summary>The loudness of its loudest moment, in decibels from that of an ordinary sound.</summary>
    public float Level { get; set; }

    /// <summary>How each variant is tuned, in semitones. Each also has noise and scatter of its own.</summary>
    public float[] Variants { get; set; } = [0];

    /// <summary>Above 0, what rings on after this many seconds is folded into the start.</summary>
    public float LoopLength { get; set; }

    public float Length => LoopLength > 0 ? LoopLength : Parts.Max(part => part.End);

    /// <summary>One line: an instrument playing its notes. Times are seconds.</summary>
    public sealed class Part(Instrument instrument)
    {
        public readonly List<(float From, float To)> Notes = [];
        public float At;
        public float Attack = instrument.Attack;
        public float Hold;
        public float Ring = .3f;
        public float Gain = 1;
        public float Every = .1f;
        public int Times = 1;
        public float Rise;
        public float Swell = 1;
        public float Scatter;
        public float Vibrato;
        public float VibratoRate = 6;
        public float Focus = 1;

        public Instrument Instrument => instrument;

        public int Count => Notes.Count * Times;

        public float NoteLength => Attack + Hold + Ring;

        public float End => At + (Count - 1) * Every + NoteLength;
    }
}

namespace Tavo.Platform;

/// <summary>One playing of a clip. It follows the clock's real time, whether or not anybody can hear it.</summary>
public sealed class Voice
{
    const float LowestPitch = .1f;
    const float HighestPitch = 8;

    float position;

    internal Voice(SoundClip clip, float volume, float pitch, bool loops) =>
        (Clip, Volume, Pitch, Loops) = (clip, volume, pitch, loops);

    public SoundClip Clip { get; }

    public bool Loops { get; }

    /// <summary>Heard also while <see cref="SoundPlayer.Muted"/> is set.</summary>
    public bool IgnoresMute { get; internal init; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set => field = value > 0 ? MathF.Min(value, 1) : 0; }

    /// <summary>2 is an octave up, in half the time.</summary>
    public float Pitch { get; set => field = value > LowestPitch ? MathF.Min(value, HighestPitch) : LowestPitch; }

    public bool IsPlaying => !WasStopped && (Loops || position < Clip.Length);

    internal bool WasStopped { get; private set; }

    public void Stop() => WasStopped = true;

    internal void Advance(float seconds) => position += seconds * Pitch;
}

/*
 * Writes a RIFF header and then the samples, replacing a file already at the path; BinaryWriter
 * gives the little-endian numbers the format needs.
 */
namespace Tavo.Platform;

public static class WavFile
{
    /// <summary>Writes mono samples at the synthesiser's rate as 16-bit PCM.</summary>
    public static void Write(string path, ReadOnlySpan<float> samples)
    {
        // 4 for WAVE, 8 + 16 for the format chunk and 8 for the data chunk's head.
        const int HeaderBytesAfterSize = 36;
        const int FormatBytes = 16;
        const short Pcm = 1;
        const short Channels = 1;

        var dataBytes = samples.Length * sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(HeaderBytesAfterSize + dataBytes);
        file.Write("WAVEfmt "u8);
        file.Write(FormatBytes);
        file.Write(Pcm);
        file.Write(Channels);
        file.Write(Synth.Rate);
        file.Write(Synth.Rate * sizeof(short));
        file.Write((short)sizeof(short));
        file.Write((short)(8 * sizeof(short)));
        file.Write("data"u8);
        file.Write(dataBytes);
        // Clamping keeps louder samples from wrapping round: 1.5 becomes 32767, just as 1 does.
        foreach (var sample in samples)
            file.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}

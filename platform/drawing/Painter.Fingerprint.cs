using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tavo.Platform;

// Every call that reaches the canvas notes all that decides its pixels. Taking the paint notes the painter's state.
public sealed partial class Painter
{
    /// <summary>Equal for two frames that look the same.</summary>
    internal ulong Fingerprint { get; private set; }

    /// <summary>Begins a frame.</summary>
    internal void Clear(Colour colour)
    {
        Fingerprint = 0;
        canvas.Clear(colour.ToSkia());
    }

    void Note(params ReadOnlySpan<float> values)
    {
        foreach (uint bits in MemoryMarshal.Cast<float, uint>(values))
            NoteBits(bits);
    }

    void Note(Rect rect, float detail = 0) => Note(rect.X, rect.Y, rect.Width, rect.Height, detail);

    void NoteIdentity(object? unchanging) => NoteBits((uint)RuntimeHelpers.GetHashCode(unchanging));

    void NoteState()
    {
        var matrix = state.Matrix;
        Note(saved.Count, matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M31, matrix.M32, state.Additive ? 1 : 0);
    }

    void NoteBits(uint bits) => Fingerprint = Mix(Fingerprint, bits);

    internal static ulong Mix(ulong hash, uint bits) => (BitOperations.RotateLeft(hash, 23) ^ bits) * 0x9E3779B97F4A7C15 + 1;
}

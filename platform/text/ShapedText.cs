using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>Text as glyphs and widths, not yet broken into lines. All arrays run parallel to <see cref="Text"/>.</summary>
sealed class ShapedText
{
    public ShapedText(IReadOnlyList<TextRun> runs, float spacing)
    {
        Text = string.Concat(runs.Select(run => run.Text));
        Advances = new float[Text.Length];
        Sizes = new float[Text.Length];
        Glyphs = new List<Glyph>?[Text.Length];

        int start = 0;
        foreach (var run in runs)
        {
            Sizes.AsSpan(start, run.Text.Length).Fill(run.Size);
            AddRun(run, start, spacing);
            start += run.Text.Length;
        }
    }

    public string Text { get; }

    /// <summary>Characters that form one sign together have its whole width on the first of them.</summary>
    public float[] Advances { get; }

    public float[] Sizes { get; }

    public List<Glyph>?[] Glyphs { get; }

    public static bool IsRightToLeft(char character) =>
        character is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC'
        && !char.IsDigit(character);

    /// <summary>Arabic and the scripts of South Asia, up to Myanmar's: a letter's form depends on its neighbours.</summary>
    public static bool Joins(char character) => character is >= '\u0600' and <= '\u109F';

    /// <summary>False for a letter that has merged into the one before it.</summary>
    public bool BeginsSign(int index) => Advances[index] > 0 || !Joins(Text[index]);

    public float Width(int start, int end)
    {
        float width = 0;
        for (int i = start; i < end; i++)
            width += Advances[i];
        return width;
    }

    /// <summary>Cuts a run where its face or direction changes.</summary>
    void AddRun(TextRun run, int offset, float spacing)
    {
        var own = FontStore.Own(run.Weight);
        var piece = (Face: own, RightToLeft: false);
        int start = 0;
        for (int i = 0; i < run.Text.Length; i += StringInfo.GetNextTextElementLength(run.Text, i))
        {
            Rune.DecodeFromUtf16(run.Text.AsSpan(i), out var rune, out _);
            var face = Rune.IsControl(rune) || own.Has(rune.Value) ? own
                : piece.Face.Has(rune.Value) ? piece.Face
                : FontStore.Fallback(rune.Value, run.Weight) ?? own;
            var next = (face, IsRightToLeft(run.Text[i]));
            if (next == piece)
                continue;
            AddPiece(run, piece.Face, offset + start, offset + i, spacing);
            (piece, start) = (next, i);
        }
        AddPiece(run, piece.Face, offset + start, offset + run.Text.Length, spacing);
    }

    void AddPiece(TextRun run, Face face, int start, int end, float spacing)
    {
        if (start == end)
            return;
        var font = face.Sized(run.Size);
        foreach (var shaped in face.Shape(Text.AsSpan(start..end), run.Size))
        {
            int index = start + shaped.Index;
            if (char.IsControl(Text[index]))
            {
                Advances[index] = Text[index] == '\t' ? run.Size : 0;
                continue;
            }

            // The sign for a letter that no face has is blank, and a name made of such letters would vanish.
            ushort id = shaped.Id == 0 ? font.GetGlyph('?') : shaped.Id;
            (Glyphs[index] ??= []).Add(new Glyph(id, font, shaped.Offset + new Vector2(Advances[index], 0), run.Colour));
            Advances[index] += shaped.Advance + (shaped.Advance > 0 ? spacing * run.Size : 0);
        }
    }

    /// <summary>A glyph, placed from the start of its character on the baseline.</summary>
    public readonly record struct Glyph(ushort Id, SKFont Font, Vector2 Offset, Colour? Colour);
}

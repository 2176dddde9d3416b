using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tavo.Platform;

public sealed partial class Painter
{
    public void Fill(Rect rect, CornerColours corners) => Draw(corners.Over(rect));

    public void Draw(FlatMesh mesh)
    {
        if (mesh.Count < 3)
            return;
        NoteIdentity(mesh.Vertices);
        canvas.DrawVertices(mesh.Vertices, SKBlendMode.Modulate, UseTint());
    }

    /// <summary>Draws all copies in a batch with one call.</summary>
    public void Draw(ParticleBatch batch)
    {
        if (batch.Count == 0)
            return;

        // Sizes come in steps of two, so a changing largest particle makes no new pictures.
        float pixels = Math.Clamp(batch.LargestSize * PixelsPerUnit, 8, 512);
        float scale = BitOperations.RoundUpToPowerOf2((uint)pixels) / Math.Max(batch.Sprite.Size.X, batch.Sprite.Size.Y);
        var raster = RasterStore.Find(batch.Sprite, new Vector2(scale), restScale: 1, SpriteMode.Still)!;
        var (sources, places, colours) = batch.Arrange(raster);
        NoteBits((uint)raster.Number);
        Note(MemoryMarshal.Cast<SKRotationScaleMatrix, float>(places));
        Note(MemoryMarshal.Cast<SKColor, float>(colours));
        canvas.DrawAtlas(raster.Image, sources, places, colours, SKBlendMode.Modulate, Smooth, UseTint());
    }
}

/*
 * Caches what one view needs on the card, so that meshes are cut and sprites painted only on first
 * request. Small sprites become layers of one shared array texture, which lets solids with
 * different decals go into one draw call; large ones get an array texture of a single layer.
 * DecalOf may bind textures while it paints, so call Bind after it and before drawing. Dispose
 * empties the caches, and later requests fill them again.
 */
using Silk.NET.OpenGL;

namespace Tavo.Platform;

/// <summary>The meshes and decals of one view on the graphics card. Each is made when first needed.</summary>
sealed unsafe class GlStore(GL gl) : IDisposable
{
    const int SmallSprite = 128, LayerSide = 96, Layers = 128, Levels = 3;
    const float LongestSide = 2048;

    // A view that shows level after level starts afresh when it has gathered so much.
    const int MostMeshes = 400, MostLargeDecals = 24;

    readonly Dictionary<(Mesh3, MeshDetail), GlMesh> meshes = [];
    readonly Dictionary<Sprite, int> layers = [];
    readonly Dictionary<Sprite, uint> large = [];
    uint shared;

    /// <summary>
    /// Only reports; the caller decides when to dispose. Layers count as crowded from 97 sprites
    /// on, well before the 127 places run out.
    /// </summary>
    public bool IsCrowded => meshes.Count > MostMeshes || large.Count > MostLargeDecals || layers.Count > Layers * 3 / 4;

    public GlMesh MeshOf(Mesh3 mesh, MeshDetail detail) =>
        meshes.TryGetValue((mesh, detail), out var known) ? known : meshes[(mesh, detail)] = new GlMesh(gl, mesh.Cut(detail));

    /// <summary>Layer 0 of the shared texture is clear.</summary>
    public (uint Texture, int Layer) DecalOf(Sprite? sprite, bool mustShare)
    {
        // Either side above 128 makes a sprite large: 200 by 50 is, 128 by 128 is not. With
        // mustShare even a large one is squeezed into a layer.
        if (sprite != null && !mustShare && sprite.Size is { X: > SmallSprite } or { Y: > SmallSprite })
        {
            if (!large.TryGetValue(sprite, out uint own))
            {
                // Shrinks to fit but never enlarges: 4096 by 1024 becomes 2048 by 512.
                var size = Vector2.Round(sprite.Size * Math.Min(1, LongestSide / Math.Max(sprite.Size.X, sprite.Size.Y)));
                Paint(own = large[sprite] = NewTexture(size, 1), size, 0, sprite);
            }
            return (own, 0);
        }

        // New texture memory has undefined contents, so layer 0 is painted empty at once.
        if (shared == 0)
            Paint(shared = NewTexture(new(LayerSide), Layers), new(LayerSide), 0, null);
        int layer = 0;
        // A miss leaves layer at 0. The count is read before the entry is added, so the first
        // sprite gets layer 1; once 127 are taken, a new sprite stays on the clear layer and does
        // not show.
        if (sprite != null && !layers.TryGetValue(sprite, out layer) && layers.Count < Layers - 1)
            Paint(shared, new(LayerSide), layer = layers[sprite] = layers.Count + 1, sprite);
        return (shared, layer);
    }

    public void Bind(uint decals)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + SolidShaders.DecalUnit);
        gl.BindTexture(TextureTarget.Texture2DArray, decals);
    }

    /// <summary>Frees everything; it can be used on.</summary>
    public void Dispose()
    {
        foreach (var mesh in meshes.Values)
            mesh.Dispose();
        // Textures, layers and meshes handed out earlier are invalid from here on.
        gl.DeleteTextures([shared, .. large.Values]);
        meshes.Clear();
        layers.Clear();
        large.Clear();
        shared = 0;
    }

    uint NewTexture(Vector2 size, uint depth)
    {
        const TextureTarget Target = TextureTarget.Texture2DArray;
        uint texture = gl.GenTexture();
        Bind(texture);
        for (int level = 0; level < Levels; level++)
        {
            var (width, height) = SizeAt(size, level);
            gl.TexImage3D(Target, level, InternalFormat.Rgba8, width, height, depth, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        }
        // Without this limit GL would expect levels down to a single pixel and treat the texture
        // as incomplete.
        gl.TexParameter(Target, TextureParameterName.TextureMaxLevel, Levels - 1);
        gl.SetSampling(Target, GLEnum.LinearMipmapNearest);
        return texture;
    }

    void Paint(uint texture, Vector2 size, int layer, Sprite? sprite)
    {
        Bind(texture);
        // Each level is painted from the sprite itself, stretched over the whole layer whatever
        // its proportions.
        for (int level = 0; level < Levels; level++)
        {
            var (width, height) = SizeAt(size, level);
            using var picture = new ImageTarget((int)width, (int)height);
            if (sprite != null)
                picture.Painter.DrawPart(sprite, new Rect(sprite.Size), new Rect(picture.Size));
            gl.TexSubImage3D(
                TextureTarget.Texture2DArray, level, 0, 0, layer, width, height, 1, PixelFormat.Rgba, PixelType.UnsignedByte, picture.Pixels);
        }
    }

    /// <summary>
    /// A side never falls below 1: 100 by 3 gives 50 by 1, then 25 by 1.
    /// </summary>
    static (uint Width, uint Height) SizeAt(Vector2 size, int level) => (Math.Max(1, (uint)size.X >> level), Math.Max(1, (uint)size.Y >> level));
}

static class GlTextures
{
    public static void SetSampling(this GL gl, TextureTarget target, GLEnum shrunk = GLEnum.Linear)
    {
        // Acts on the texture bound to the active unit. GL's default filter for shrinking needs
        // mip levels, so a texture with one level must have this set.
        gl.TexParameter(target, TextureParameterName.TextureMinFilter, (int)shrunk);
        gl.TexParameter(target, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(target, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(target, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
    }
}

/*
 * Holds the off-screen targets that solids are drawn into: a colour picture for the painter and a
 * depth map for the sun's shadows. Both make their GL objects in the first Begin, where a texture
 * of 0 means not made yet. A picture is drawn between Begin and End, and only End brings its Image
 * up to date. A shadow map has no End: after drawing, Bind puts it where the shader reads it. Each
 * Begin sets its own framebuffer and viewport and leaves them set.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Tavo.Platform;

/// <summary>A picture that solids are drawn into and a painter then shows. Its buffers are made when first used.</summary>
/// <param name="skia">The window's context, which shows the texture itself; without one the pixels are read back.</param>
sealed unsafe class GlPicture(GL gl, GRContext? skia, Vector2 pixels, uint samples) : IDisposable
{
    readonly int width = (int)pixels.X, height = (int)pixels.Y;
    uint texture, finished, sampled, colours, depths;

    public SKImage? Image { get; private set; }

    /// <summary>Of what it shows.</summary>
    public ulong? Hash { get; set; }

    /// <summary>Clears it; what is drawn next goes into it.</summary>
    public void Begin()
    {
        if (texture == 0)
            Make();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, samples > 0 ? sampled : finished);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.ClearColor(0, 0, 0, 0);
        // Clearing obeys GL's write masks, so depth and colour writing must be on by now.
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public void End()
    {
        if (samples > 0)
        {
            // Only the draw side is rebound: the blit reads from the sampled buffer that Begin
            // bound, so no other framebuffer may be bound in between. It merges the samples of
            // each pixel into the texture.
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, finished);
            gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }
        if (skia != null)
        {
            // One wrapping is enough, as the image refers to the texture and not to a copy of its
            // pixels.
            Image ??= Wrap(skia);
            return;
        }
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, finished);
        // Row 0 comes first and becomes the top row, as in Wrap, so what is drawn at clip y -1
        // shows at the top.
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)bitmap.GetPixels());
        // Without a context each End replaces the image, so nobody may hold on to the one before.
        Image?.Dispose();
        Image = SKImage.FromBitmap(bitmap);
    }

    public void Dispose()
    {
        // The image only borrows the texture, so it goes first. GL ignores names that are 0, so an
        // unused picture can be disposed of too.
        Image?.Dispose();
        gl.DeleteFramebuffers([finished, sampled]);
        gl.DeleteRenderbuffers([colours, depths]);
        gl.DeleteTexture(texture);
    }

    SKImage Wrap(GRContext context)
    {
        using var backend = new GRBackendTexture(width, height, false, new GRGlTextureInfo((uint)GLEnum.Texture2D, texture, (uint)GLEnum.Rgba8));
        return SKImage.FromTexture(context, backend, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    void Make()
    {
        // Decals use the array target of this unit, so a flat texture bound here displaces neither
        // them nor the shadow map on its own unit.
        gl.ActiveTexture(TextureUnit.Texture0 + SolidShaders.DecalUnit);
        gl.BindTexture(TextureTarget.Texture2D, texture = gl.GenTexture());
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.SetSampling(TextureTarget.Texture2D);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, finished = gl.GenFramebuffer());
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        if (samples > 0)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampled = gl.GenFramebuffer());
            colours = Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        }
        // Attach works on the framebuffer bound last: the sampled one if there are samples,
        // otherwise the finished one. Depth is thus always where the drawing goes.
        depths = Attach(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24);
    }

    uint Attach(FramebufferAttachment role, InternalFormat format)
    {
        uint buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, role, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }
}

/// <summary>How far the sun's light gets among the still things.</summary>
sealed unsafe class GlShadowMap(GL gl) : IDisposable
{
    const uint Side = 2048;

    uint texture, frame;

    /// <summary>Clears it; what is drawn next goes into it.</summary>
    public void Begin()
    {
        if (texture == 0)
            Make();
        // A texture must not be readable by the shader while it is being drawn into, so it leaves
        // its unit until Bind is called.
        Bind(0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, Side, Side);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void Bind() => Bind(texture);

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        gl.DeleteTexture(texture);
    }

    void Bind(uint map)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + SolidShaders.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, map);
    }

    void Make()
    {
        const TextureTarget Target = TextureTarget.Texture2D;
        Bind(texture = gl.GenTexture());
        gl.TexImage2D(Target, 0, InternalFormat.DepthComponent24, Side, Side, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        gl.SetSampling(Target);
        // The shader's lookup now yields the outcome of a depth comparison instead of the depth
        // itself.
        gl.TexParameter(Target, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame = gl.GenFramebuffer());
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, Target, texture, 0);
        // There is no colour attachment, so colour output and reading are switched off for this
        // framebuffer.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }
}

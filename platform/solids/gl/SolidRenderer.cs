/*
 * Turns a view into two GL pictures, one of its still things and one of its moving things, each
 * drawn again when its hash changes. Prepare must come first, since it makes the layers that
 * Render draws into. Render takes the context over, gathers solids into batches, draws these step
 * by step and hands the context back. The still picture also fills the shadow map that the moving
 * one reads, so it is drawn first. The batches serve all views and are emptied by drawing, so what
 * is gathered must be drawn before the next picture begins.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>Draws the two pictures of each view with the current GL context, and only when what they show has changed.</summary>
sealed class SolidRenderer : IDisposable
{
    const uint Samples = 4;

    static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render", "Software"];

    /// <summary>
    /// The context must already be current here, because SDL looks up the functions and the
    /// constructor reads the renderer's name from it.
    /// </summary>
    readonly GL gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
    readonly GRContext? skia;
    readonly SolidShaders shaders;
    readonly bool isSoftware;
    readonly List<SolidLayers> held = [];
    /// <summary>
    /// Kept between pictures to spare allocations. Depth carries a minus sign for things that must
    /// go far to near.
    /// </summary>
    readonly List<(float Depth, int Index)> farToNear = [];

    // The steps of a picture, in the order in which they are drawn.
    readonly SolidBatches casters, hiders, flatShadows, bodies, contours, balls, glass;

    /// <param name="skia">The painter's context, if it shares this one.</param>
    public SolidRenderer(GRContext? skia)
    {
        this.skia = skia;
        shaders = new SolidShaders(gl);
        (casters, hiders, flatShadows, bodies) = (new(shaders), new(shaders), new(shaders), new(shaders));
        (contours, balls, glass) = (new(shaders), new(shaders), new(shaders));
        isSoftware = SoftwareRenderers.Any(gl.GetStringS(StringName.Renderer).Contains);
    }

    /// <summary>A view's first frame also draws all that is hidden, unseen, so that nothing is compiled or cut during play.</summary>
    public void Prepare(SolidView view, Vector2 pixels)
    {
        if (view.Layers is { } old && old.Owner == this && old.Pixels == pixels)
            return;
        // Read before Dispose, which sets view.Layers to null. A mere change of size therefore
        // skips the full drawing below.
        bool isNew = view.Layers == null;
        view.Layers?.Dispose();
        held.Add(view.Layers = new SolidLayers(this, view, pixels)
        {
            Store = new(gl),
            Shadows = new(gl),
            Back = new(gl, skia, pixels, Samples),
            Front = new(gl, skia, pixels, isSoftware && !view.SmoothsInSoftware ? 0 : Samples),
        });
        if (isNew && skia != null)
            Render(view, view.Look(everything: true));
    }

    public SolidLayers Render(SolidView view, Sight sight)
    {
        var layers = view.Layers!;
        // A matching MovingHash ends the call before StillHash is compared, so still things are
        // redrawn only in a call where the moving hash differs too.
        if (layers.Front.Hash == sight.MovingHash)
            return layers;

        // A view 400 units high on 800 pixels has .5 units to a pixel.
        var lighting = new SolidLighting(view, view.Size.Y / layers.Pixels.Y);
        TakeOver();
        // The hashes are stored only after both drawings, so an exception leaves the old ones and
        // the next call draws again. The context is handed back either way.
        try
        {
            if (sight.Still.Count > 0 && layers.Back.Hash != sight.StillHash)
                DrawStill(sight, layers, lighting);
            if (sight.Moving.Count > 0)
                DrawMoving(sight, layers, lighting);
            (layers.Back.Hash, layers.Front.Hash) = (sight.StillHash, sight.MovingHash);
        }
        finally
        {
            HandBack();
        }
        return layers;
    }

    public void Forget(SolidLayers layers)
    {
        held.Remove(layers);
        HandBack();
    }

    public void Dispose()
    {
        // Each Dispose calls Forget, which takes the layers out of this list, so the loop always
        // looks at the last one left. Layers go before the shaders and gl, which they still need
        // in order to delete their own things.
        while (held is [.., var layers])
            layers.Dispose();
        shaders.Dispose();
        gl.Dispose();
    }

    void DrawStill(Sight sight, SolidLayers layers, in SolidLighting lighting)
    {
        var store = layers.Store;
        // The store may be emptied only here, before this picture asks it for a mesh, since the
        // batches hold on to the meshes they are given.
        if (store.IsCrowded)
            store.Dispose();
        float pixelsPerUnit = PixelsPerUnit(lighting);
        foreach (ref readonly var shown in CollectionsMarshal.AsSpan(sight.Still))
        {
            var mesh = MeshOf(shown, store, pixelsPerUnit, lean: false);
            var solid = Gather(shown, mesh, Shading.Soft, store, lighting.View);
            if (Casts(shown.Solid))
                casters.Add(Shading.Sunward, mesh, 0, solid);
        }

        layers.Shadows.Begin();
        // Both faces cast. A sheet has only one, which may look away from the sun, and SunMap
        // mirrors y, which reverses the winding.
        gl.Disable(EnableCap.CullFace);
        casters.Draw(lighting, store);
        gl.Enable(EnableCap.CullFace);
        layers.Back.Begin();
        DrawGathered(layers, lighting);
        layers.Back.End();
    }

    void DrawMoving(Sight sight, SolidLayers layers, in SolidLighting lighting)
    {
        GatherMoving(sight, layers.Store, lighting);
        layers.Front.Begin();
        // The still things leave only their depth in the front picture. They hide what moves
        // behind them, while their own pixels stay clear for the back picture to show through.
        gl.ColorMask(false, false, false, false);
        hiders.Draw(lighting, layers.Store);
        gl.ColorMask(true, true, true, true);

        // Without blending or depth, shadows that overlap are no darker.
        gl.DepthMask(false);
        flatShadows.Draw(lighting, layers.Store);
        // Bodies need depth writes to hide one another, so these must be on again before the rest
        // is drawn.
        gl.DepthMask(true);
        DrawGathered(layers, lighting);
        layers.Front.End();
    }

    void GatherMoving(Sight sight, GlStore store, in SolidLighting lighting)
    {
        var view = lighting.View;
        float pixelsPerUnit = PixelsPerUnit(lighting);
        foreach (ref readonly var shown in CollectionsMarshal.AsSpan(sight.Still))
        {
            // Backdrops and clear solids hide nothing. With a floor, so do things that do not rise
            // above it; flat shadows lie in that plane and could otherwise lose the depth test.
            if (shown.IsBackdrop || IsClear(shown.Solid))
                continue;
            var mesh = MeshOf(shown, store, pixelsPerUnit, lean: true);
            if (view.Floor is not { } floor || mesh.RisesAbove(floor, shown.Place))
                hiders.Add(Shading.Hiding, mesh, 0, new GlSolid(shown, 0, 0));
        }

        // Balls blend their edges, and near things spare the pixels of far ones.
        var moving = CollectionsMarshal.AsSpan(sight.Moving);
        var ahead = view.Camera.Ahead;
        farToNear.Clear();
        // Sorting upwards puts solid things at depths 3 and 8 in the order 3, 8, but balls at the
        // same depths become -8 and -3, so the far one goes first. The two kinds land in different
        // batches, so mixing them in one list does no harm.
        for (int i = 0; i < moving.Length; i++)
            farToNear.Add((Vector3.Dot(moving[i].Place.Translation, ahead) * (IsBall(moving[i]) || IsClear(moving[i].Solid) ? -1 : 1), i));
        farToNear.Sort();

        // Only still things are drawn into the shadow map, so without any there is nothing to read
        // from it.
        var shadowed = sight.Still.Count > 0 ? Shading.Shadowed : Shading.None;
        foreach (var (_, index) in farToNear)
        {
            ref readonly var shown = ref moving[index];
            var ball = IsBall(shown) ? Shading.Ball : Shading.None;
            var mesh = ball != Shading.None ? store.MeshOf(Mesh3.BallSquare, default) : MeshOf(shown, store, pixelsPerUnit, lean: true);
            var solid = Gather(shown, mesh, shadowed | ball, store, view);
            if (view.Floor != null && Casts(shown.Solid))
                flatShadows.Add(Shading.Flat | ball, mesh, 0, solid);
        }
    }

    /// <summary>Puts a solid's body and contour into their steps.</summary>
    GlSolid Gather(in ShownSolid shown, GlMesh mesh, Shading shading, GlStore store, SolidView view)
    {
        var look = shown.Solid;
        bool isBall = (shading & Shading.Ball) != 0;
        // A ball asks for a decal layer even when it has no decal. Batches are split by texture,
        // and only balls in the same batch keep their order from far to near.
        var (decals, layer) = isBall || look.Decal != null ? store.DecalOf(look.Decal, mustShare: isBall) : default;
        float contour = IsClear(look) ? 0 : look.Contour * view.ContourWidth;
        var solid = new GlSolid(shown, contour, layer);
        // Catch goes to the bodies although it is clear, so it is drawn without blending and its
        // pixels replace what was there.
        shading |= (decals != 0 ? Shading.Decal : Shading.None) | look.Finish switch
        {
            SolidFinish.Facets => Shading.Facets,
            SolidFinish.Glow => Shading.Glow,
            SolidFinish.Glass => Shading.Glass,
            SolidFinish.Catch => Shading.Catch,
            SolidFinish.Lamplit => Shading.Lamplit,
            _ => Shading.None,
        };
        (isBall ? balls : look.Finish == SolidFinish.Glass ? glass : bodies).Add(shading, mesh, decals, solid);
        // A ball draws its contour in its own fragment shader and needs no hull.
        if (contour > 0 && !isBall)
            contours.Add(Shading.Hull, mesh, 0, solid);
        return solid;
    }

    void DrawGathered(SolidLayers layers, in SolidLighting lighting)
    {
        layers.Shadows.Bind();
        bodies.Draw(lighting, layers.Store);
        // Only the far side of the swollen hull is drawn. The body in front covers its middle,
        // which leaves a rim round the silhouette.
        gl.CullFace(TriangleFace.Front);
        contours.Draw(lighting, layers.Store);
        gl.CullFace(TriangleFace.Back);

        gl.Enable(EnableCap.Blend);
        balls.Draw(lighting, layers.Store);
        // Glass is tested against depth but leaves none, so one pane does not cut out another
        // behind it.
        gl.DepthMask(false);
        glass.Draw(lighting, layers.Store);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Skia leaves the context in any state.</summary>
    void TakeOver()
    {
        foreach (var off in (ReadOnlySpan<EnableCap>)[EnableCap.ScissorTest, EnableCap.StencilTest, EnableCap.Blend])
            gl.Disable(off);
        foreach (var on in (ReadOnlySpan<EnableCap>)[EnableCap.DepthTest, EnableCap.CullFace, EnableCap.Multisample])
            gl.Enable(on);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Less);
        gl.FrontFace(FrontFaceDirection.Ccw);
        gl.CullFace(TriangleFace.Back);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // The shader has already multiplied colour by cover, hence One for the source.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // A sampler left bound would override the texture's own filtering and comparison.
        gl.BindSampler(SolidShaders.ShadowUnit, 0);
        gl.BindSampler(SolidShaders.DecalUnit, 0);
        // With a buffer left bound here, an upload would take its pointer for an offset into that
        // buffer.
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, 0);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
    }

    void HandBack()
    {
        gl.BindVertexArray(0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        skia?.ResetContext();
    }

    /// <summary>
    /// The scale at the camera's focus, used for all solids wherever they stand: focal length 1000,
    /// focus 10 and .5 units to a pixel give 200 pixels.
    /// </summary>
    static float PixelsPerUnit(in SolidLighting lighting) => lighting.View.Camera.Focal / lighting.View.Camera.Focus / lighting.UnitsPerPixel;

    static GlMesh MeshOf(in ShownSolid shown, GlStore store, float pixelsPerUnit, bool lean) =>
        store.MeshOf(shown.Solid.Mesh, MeshDetail.For(pixelsPerUnit * shown.Place.Stretch().Largest(), lean));

    /// <summary>
    /// The square can only show a true sphere, so the stretches may differ by less than a hundredth
    /// in sum: 2, 2.01, 2 passes, while 2, 2.02, 2.01 is drawn with triangles.
    /// </summary>
    static bool IsBall(in ShownSolid shown) =>
        shown.Solid is { Mesh.BallRadius: > 0, Finish: SolidFinish.Plain }
        && shown.Place.Stretch() is var stretch && Math.Abs(stretch.X - stretch.Y) + Math.Abs(stretch.X - stretch.Z) < .01f * stretch.X;

    /// <summary>
    /// Clear solids cast no shadow, hide nothing and get no contour.
    /// </summary>
    static bool IsClear(Solid solid) => solid.Finish is SolidFinish.Glass or SolidFinish.Catch;

    static bool Casts(Solid solid) => solid.Casts && !IsClear(solid);
}

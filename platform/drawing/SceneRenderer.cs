using SkiaSharp;

namespace Tavo.Platform;

/// <summary>Draws what is on the screen: all canvases from the bottom to the top, letterboxed.</summary>
public static class SceneRenderer
{
    // What appears may be clear or of no size at first.
    const int FramesOfAnEntrance = 3;

    static readonly Painter rehearsal = new(new SKNoDrawCanvas(16384, 16384), SpriteMode.Rehearsal);
    static readonly WeakReference<Scene?> lastScene = new(null);
    static readonly List<Node> toWarm = [];
    static int rehearsalsLeft;

    /// <summary>Moves the picture of the scene and its table panels, in design units. Places and touches stay as they are.</summary>
    public static Matrix3x2 Jolt { get; set; } = Matrix3x2.Identity;

    static Matrix3x2 DesignToPainter => new(1, 0, 0, -1, Screen.Size.X / 2, Screen.Size.Y / 2);

    /// <summary>A picture of the screen, by default at its design size.</summary>
    public static ImageTarget Photograph(Vector2? pixels = null)
    {
        var size = pixels ?? Screen.Size;
        var target = new ImageTarget((int)size.X, (int)size.Y);
        target.Painter.Solids = OffscreenGl.Renderer;
        Draw(target);
        return target;
    }

    public static void Draw(ImageTarget target) => Draw(target.Painter, target.Size);

    /// <summary>
    /// Has the pictures of hidden nodes, such as an end panel, made on other threads, as they would look if shown now.
    /// Their hidden children are left out. Without a window it does nothing.
    /// </summary>
    public static void Warm(params ReadOnlySpan<Node> hidden)
    {
        if (Desktop.HasWindow)
            toWarm.AddRange(hidden);
    }

    /// <summary>As <see cref="Warm"/>, for what is built or dressed only when it shows: look-alikes stand in, hidden in a node.</summary>
    public static void WarmSamples(Node parent, params Node[] samples)
    {
        parent.Add(new Node("Samples") { FillsParent = true, Active = false, Children = samples });
        Warm(samples);
    }

    internal static void Draw(Painter painter, Vector2 pixels)
    {
        lastScene.TryGetTarget(out var before);
        if (before != SceneManager.ActiveScene)
        {
            lastScene.SetTarget(SceneManager.ActiveScene);
            RasterStore.BeginScene();
            ExpectNewPictures();
        }
        if (rehearsalsLeft > 0 && painter.Mode == SpriteMode.Moving)
            Rehearse(pixels);
        RasterStore.BeginFrame(pixels);
        RasterStore.BeginWarming(Viewport.Fit(pixels).Scale);
        RehearseHidden(pixels);
        painter.Clear(Palette.Shadow);
        Surround.Draw(painter, pixels);
        DrawCanvases(painter, pixels);
    }

    /// <summary>Told when nodes have come into sight, such as a whole dialog.</summary>
    internal static void ExpectNewPictures() => rehearsalsLeft = FramesOfAnEntrance;

    /// <summary>Makes all the pictures that a frame lacks side by side, instead of one after the other.</summary>
    static void Rehearse(Vector2 pixels)
    {
        rehearsalsLeft--;
        DrawCanvases(rehearsal, pixels);
        RasterStore.MakeRehearsed();
    }

    /// <summary>One node a frame, since going through it is work for this thread.</summary>
    static void RehearseHidden(Vector2 pixels)
    {
        if (toWarm is not [var node, ..])
            return;

        toWarm.RemoveAt(0);
        var view = Viewport.Fit(pixels);
        rehearsal.ScreenScale = view.Scale;
        using var scope = rehearsal.At(view.Corner, view.Scale);
        if (node.IsAlive)
            node.Render(rehearsal, node.DesignMatrix * DesignToPainter, clipped: false);
        RasterStore.WarmRehearsed();
    }

    static void DrawCanvases(Painter painter, Vector2 pixels)
    {
        var view = Viewport.Fit(pixels);
        painter.ScreenScale = view.Scale;
        using var scope = painter.At(view.Corner, view.Scale);
        painter.Clip(new Rect(Screen.Size));

        for (int i = 0; i < Screen.Canvases.Count; i++)
        {
            var canvas = Screen.Canvases[i];
            if (!canvas.IsActiveInScene)
                continue;
            using var faded = painter.Save();
            for (var above = canvas.Parent; above != null; above = above.Parent)
                painter.Fade(above.Opacity);
            var jolt = canvas.Layer <= Layer.TablePanels ? Jolt : Matrix3x2.Identity;
            canvas.Render(painter, canvas.DesignMatrix * jolt * DesignToPainter, clipped: false);
        }
    }
}

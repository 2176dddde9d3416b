namespace Tavo.Platform;

/// <summary>What lies over what, from the bottom.</summary>
public enum Layer { Scene, TablePanels, Settings, Dialog, Toast, Ad, LoadingOverlay }

/// <summary>
/// A node that covers the screen in either orientation, wherever it hangs. It is drawn and touched by its layer, not by its
/// place in the tree; within a layer the later created lies on top.
/// </summary>
public class Canvas(Layer layer = Layer.Scene, string? name = null) : Node(name)
{
    public Layer Layer => layer;

    /// <summary>The canvas's own units across the screen's shorter side; none means design units.</summary>
    public float? ShortSide { get; init; }

    /// <summary>Design units to one of this canvas.</summary>
    public float Zoom => ShortSide is { } side ? MathF.Min(Screen.Size.X, Screen.Size.Y) / side : 1;

    public override Matrix3x2 DesignMatrix => Matrix3x2.CreateScale(Zoom);

    internal bool IsSceneRoot { get; init; }

    private protected override bool HangsInScene => IsSceneRoot || base.HangsInScene;

    private protected override Vector2? ImposedSize => Screen.Size / Zoom;

    private protected override Vector2 DesignScale => new(Zoom);

    private protected sealed override void Register() => Screen.Add(this);

    private protected sealed override void Unregister() => Screen.Remove(this);
}

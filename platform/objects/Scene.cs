namespace Tavo.Platform;

/// <summary>One screen of the app, written out as a tree in drawing order. Each load makes a new one.</summary>
public abstract class Scene
{
    public string Path { get; internal set; } = "";

    /// <summary>The canvas that the built tree hangs in.</summary>
    public Canvas Root { get; } = new(Layer.Scene, "Scene") { IsSceneRoot = true };

    /// <summary>The screen turns this way before the scene is built; none leaves it as it is.</summary>
    public virtual Orientation? Orientation => Platform.Orientation.Portrait;

    /// <summary>The top node fills the screen.</summary>
    protected abstract Node Build();

    internal void Open()
    {
        Screen.Orientation = Orientation ?? Screen.Orientation;
        var tree = Build();
        tree.FillsParent = true;
        Root.Refresh();
        Root.Add(tree);
    }
}

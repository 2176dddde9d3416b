namespace Tavo.Platform;

/// <summary>The 2D world: below this node, positions and sizes are world units. It belongs in the middle of a scene.</summary>
public sealed class World : Node
{
    public World() => Scale = new(Screen.UnitsPerWorld);
}

namespace Tavo.Platform;

/// <summary>
/// The 2D world: below this node, positions and sizes are world units. It belongs in the middle of a scene.
/// It is its own camera, and the world positions of nodes and of the pointer follow that of the newest world.
/// </summary>
public sealed class World : Node
{
    const float UsualHalfHeight = 5;

    static World? viewed;

    public World() => Aim();

    /// <summary>The point that the middle of the screen shows.</summary>
    public Vector2 Centre
    {
        get;
        set
        {
            field = value;
            Aim();
        }
    }

    /// <summary>World units from the middle of the screen to its top: the fewer, the closer the view.</summary>
    public float HalfHeight
    {
        get;
        set
        {
            field = value;
            Aim();
        }
    } = UsualHalfHeight;

    /// <summary>What the screen shows, in world units.</summary>
    public Rect View => Rect.Around(Centre, Screen.Size / Zoom);

    float Zoom => Screen.UnitsPerWorld * (UsualHalfHeight / HalfHeight);

    internal static Vector2 ToDesign(Vector2 point) =>
        viewed == null ? point * Screen.UnitsPerWorld : (point - viewed.Centre) * viewed.Zoom;

    internal static Vector2 FromDesign(Vector2 point) =>
        viewed == null ? point / Screen.UnitsPerWorld : point / viewed.Zoom + viewed.Centre;

    private protected override void Register() => viewed = this;

    private protected override void Unregister()
    {
        if (viewed == this)
            viewed = null;
    }

    void Aim() => (Scale, Position) = (new(Zoom), -Centre * Zoom);
}

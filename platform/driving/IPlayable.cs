namespace Tavo.Platform;

/// <summary>What a game tells a program that plays it. A node or component of the game's scene implements it.</summary>
public interface IPlayable
{
    /// <summary>The touches that make sense right now, in menus and end panels too; none while the player must wait.</summary>
    IEnumerable<Gesture> SensibleMoves();

    /// <summary>Grows with each move that the game accepts.</summary>
    int Progress { get; }

    /// <summary>How many rounds or levels have ended since this scene was loaded.</summary>
    int RoundsFinished { get; }
}

/// <summary>A press and a release, in design units like <see cref="Node.DesignPosition"/>.</summary>
public readonly record struct Gesture(Vector2 From, Vector2 To)
{
    public static Gesture Tap(Vector2 place) => new(place, place);

    public static Gesture Tap(Node node) => Tap(node.LocalToDesign(node.LocalBounds.Centre));

    public static Gesture Drag(Vector2 from, Vector2 to) => new(from, to);
}

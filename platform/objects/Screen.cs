namespace Tavo.Platform;

public enum Orientation { Portrait, Landscape }

/// <summary>The picture as games see it: one of two design sizes, whatever the window's. Screen points count from the lower left.</summary>
public static class Screen
{
    const float WorldHeight = 10;

    static readonly List<Canvas> canvases = [];

    /// <summary>Applies at once; the window follows.</summary>
    public static Orientation Orientation
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Log.Contain(OrientationChanged);
        }
    }

    public static event Action? OrientationChanged;

    /// <summary>Whether the system is kept from blanking the display until the scene changes.</summary>
    public static bool StaysAwake { get; set; }

    public static bool IsLandscape => Orientation == Orientation.Landscape;

    public static Vector2 Size => IsLandscape ? new(1600, 900) : new(720, 1280);

    public static float UnitsPerWorld => Size.Y / WorldHeight;

    /// <summary>All living canvases, active or not, from the bottom to the top.</summary>
    public static IReadOnlyList<Canvas> Canvases => canvases;

    public static Vector2 ToDesign(Vector2 screenPoint) => screenPoint - Size / 2;

    public static Vector2 FromDesign(Vector2 designPoint) => designPoint + Size / 2;

    public static Vector2 ToWorld(Vector2 screenPoint) => World.FromDesign(ToDesign(screenPoint));

    internal static void Add(Canvas canvas) => canvases.Insert(canvases.FindLastIndex(other => other.Layer <= canvas.Layer) + 1, canvas);

    internal static void Remove(Canvas canvas) => canvases.Remove(canvas);
}

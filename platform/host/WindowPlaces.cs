namespace Tavo.Platform;

/// <summary>Where the window stood in each orientation, so that it returns there instead of wandering over the desktop.</summary>
public sealed class WindowPlaces
{
    readonly Dictionary<Orientation, Rect> left = [];
    Rect? arrived;
    Vector2 centre;
    bool wasMoved;

    /// <summary>The size that the player last had in this orientation.</summary>
    public Vector2? SizeIn(Orientation orientation) => left.TryGetValue(orientation, out var bounds) ? bounds.Size : null;

    public void Leave(Orientation orientation, Rect bounds) =>
        (left[orientation], centre, wasMoved) = (bounds, bounds.Centre, bounds.Min != arrived?.Min);

    /// <summary>The old place; after a move by the player, one round the same centre and within the room.</summary>
    public Rect Enter(Orientation orientation, Vector2 size, Rect room)
    {
        if (!wasMoved && left.TryGetValue(orientation, out var old) && old.Size == size)
            return old;

        var corner = Vector2.Round(Vector2.Max(room.Min, Vector2.Min(centre - size / 2, room.Max - size)));
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }

    /// <summary>Where the system has really put the window, which may differ from what was asked.</summary>
    public void Arrive(Rect bounds) => arrived = bounds;
}

namespace ThreeBeads;

// A point takes the touches for itself and for its bead.
public sealed partial class Point : Pressable
{
    public Point(TBPointAddress address) : base($"point{address.row}{address.col}")
    {
        PointAddress = address;
        Position = new Vector2(address.col - 1, 1 - address.row) * TBArt.Step;
        Size = new(TBArt.Step);
        Silent = true;
        Touch.Pressed += pointer => TBInputManager.instance?.OnPointerDown(this, pointer.World);
        Touch.Released += _ => TBInputManager.instance?.OnPointerUp();
    }

    /// <summary>Whether a touch here would choose a bead or move the chosen one.</summary>
    public bool Invites => TBInputManager.instance is { isInteractive: true } input && (AssignedBead?.IsHighlighted
        ?? input.SelectedPoint is { AssignedBead.IsHighlighted: true } chosen && chosen.NearbyPoints.Contains(this));

    protected override PointerCursor Cursor => Invites ? PointerCursor.Hand : PointerCursor.Arrow;

    public bool MoveBead(SwipeDirection d) => TBGameManager.instance?.TryMove(this, d) == true;
}

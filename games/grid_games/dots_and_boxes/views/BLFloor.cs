namespace BoxLine;

/// <summary>The tray under the boxes. It knows whether the pointer is on it with nothing in between.</summary>
sealed class BLFloor : Picture
{
    public BLFloor()
    {
        Touch.Entered += _ => IsPointedAt = true;
        Touch.Exited += _ => IsPointedAt = false;
    }

    public bool IsPointedAt { get; private set; }

    /// <summary>A click would draw a line.</summary>
    public bool OffersMove { get; set; }

    protected override PointerCursor Cursor => OffersMove ? PointerCursor.Hand : PointerCursor.Arrow;
}

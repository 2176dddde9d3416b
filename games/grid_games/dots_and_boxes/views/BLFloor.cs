namespace BoxLine;

/// <summary>The tray under the boxes.</summary>
sealed class BLFloor : Picture
{
    public BLFloor() => CatchesTouches = true;

    /// <summary>A click would draw a line.</summary>
    public bool OffersMove { get; set; }

    protected override PointerCursor Cursor => OffersMove ? PointerCursor.Hand : PointerCursor.Arrow;
}

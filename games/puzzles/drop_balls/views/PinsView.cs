namespace DropBalls;

/// <summary>The window on the level. Over a pin that can be pulled the pointer becomes a hand.</summary>
sealed class PinsView : SolidView
{
    readonly DB_PinPuller puller;

    public PinsView(DB_PinPuller puller) => (this.puller, CatchesTouches) = (puller, true);

    protected override PointerCursor Cursor => puller.IsOverPin ? PointerCursor.Hand : PointerCursor.Arrow;
}

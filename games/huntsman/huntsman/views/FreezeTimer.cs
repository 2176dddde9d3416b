namespace Huntsman2D;

/// <summary>The bar over the player's head that runs out with the frost.</summary>
sealed class FreezeTimer : Node
{
    static readonly Rect Track = new(-48, -92, 96, 20);

    /// <summary>From 1 to 0.</summary>
    public float Left { get; set; } = 1;

    protected override void Draw(Painter painter)
    {
        painter.Upright(this);
        var room = Track.Grown(-3);
        painter.Fill(Track, 10, Ramp.Blue.Deep);
        painter.Fill(room with { Width = room.Width * Left }, 7, Brush.Vertical(Ramp.Pane.Light, Ramp.Pane.Shade).Over(room));
    }
}

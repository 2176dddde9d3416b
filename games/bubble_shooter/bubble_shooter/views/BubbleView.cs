namespace BubbleShooter;

/// <summary>One bubble away from the grid, as large as the node.</summary>
class BubbleView : Node
{
    public BubbleLook Look { get; set; }

    /// <summary>A plain bubble for decoration, placed as a drawing counts from its parent's pivot.</summary>
    public static BubbleView Toy(BubbleColor color, float x, float y, float radius) =>
        new() { Look = new(BubbleType.NORMAL, color), Place = Place.Centre.Right(x).Down(y), Size = new(radius * 100 / 44) };

    protected override void Draw(Painter painter) => BubbleArt.Draw(painter, Look, Size / 2, Size.X);
}

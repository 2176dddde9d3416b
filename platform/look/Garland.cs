namespace Tavo.Platform;

/// <summary>Swags of marigolds from end to end of a width. It has no height: its place is the line that it hangs from.</summary>
public sealed class Garland : Node
{
    readonly int swags;

    public Garland(float width = 744, int swags = 5)
    {
        this.swags = swags;
        Size = new(width, 0);
    }

    public float Sag { get; init; } = 22;

    public float FlowerRadius { get; init; } = 8.4f;

    protected override void Draw(Painter painter) => painter.Kept(
        new Rect(0, 0, Size.X, Sag + FlowerRadius),
        (Swags: swags, Sag, FlowerRadius),
        bleed: FlowerRadius * 2.4f,
        static (painter, box, look) => painter.Garland(0, box.Width, 0, look.Swags, look.Sag, look.FlowerRadius));
}

namespace Tavo.Platform;

/// <summary>A node that a callback paints: in every frame, or once if it is <see cref="Cached"/>.</summary>
public class Drawing(Action<Painter, Rect> paint, string? name = null) : Node(name)
{
    Sprite? kept;

    public Drawing(Action<Painter> paint, string? name = null) : this((painter, _) => paint(painter), name) { }

    /// <summary>Keeps the picture until the size changes or <see cref="Repaint"/> is called. For all that stands still.</summary>
    public bool Cached { get; set; }

    /// <summary>How far a cached drawing may reach beyond the node's rectangle.</summary>
    public float Bleed { get; set; } = 16;

    public Colour Tint { get; set; } = Colour.White;

    public void Repaint()
    {
        RasterStore.Release(kept);
        kept = null;
    }

    protected override void Draw(Painter painter)
    {
        painter.Tint(Tint);
        if (!Cached || Size.X <= 0 || Size.Y <= 0)
        {
            paint(painter, Area);
            return;
        }
        if (kept?.Size != Size)
            Repaint();
        painter.Draw(kept ??= Sprite.Drawn(Size, PaintArea, Bleed));
    }

    private protected override void Unregister() => Repaint();

    void PaintArea(Painter painter) => paint(painter, Area);
}

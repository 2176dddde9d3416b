namespace Tavo.Platform;

/// <summary>The cream sheet of a panel. It swallows the touches that its children don't take.</summary>
public class Paper : Node
{
    public Paper() => CatchesTouches = true;

    /// <summary>The lighter sheet that a table's button opens: a lower lip and no inner line.</summary>
    public bool Plain { get; set; }

    protected override void Draw(Painter painter) => DrawSheet(painter, Area);

    private protected void DrawSheet(Painter painter, Rect box) => painter.Kept(
        box, Plain, Surfaces.PaperBleed, static (painter, box, plain) => painter.Paper(box, plain ? 30 : 36, plain ? 8 : 12, !plain));
}

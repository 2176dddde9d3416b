namespace Tavo.Platform;

/// <summary>One row of a panel, 74 to 84 high.</summary>
public class PaperRow : Node
{
    public PaperRow() => Size = new(500, 80);

    /// <summary>The player's own row, or the winning one.</summary>
    public bool Gold { get; set; }

    public float Radius { get; set; } = 22;

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Gold, Radius), bleed: 1, static (painter, box, look) => painter.PaperRow(box, look.Gold, look.Radius));
}

namespace Tavo.Platform;

/// <summary>Darkens its whole parent and swallows the touches meant for what lies behind.</summary>
public sealed class Veil : Node
{
    public Veil() => FillsParent = CatchesTouches = true;

    /// <summary>At 0 it only swallows touches.</summary>
    public float Darkness { get; set; } = .62f;

    protected override void Draw(Painter painter)
    {
        if (Darkness > 0)
            painter.Fill(Area, Palette.Shadow.WithAlpha(Darkness));
    }
}

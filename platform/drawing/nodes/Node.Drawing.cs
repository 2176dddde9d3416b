namespace Tavo.Platform;

public partial class Node
{
    // How far contours, shadows and badges may reach out of a node that is culled by its rectangle.
    const float Overhang = 96;

    /// <summary>Children show only inside this node's rectangle; those that lie well outside cost nothing.</summary>
    public bool ClipsChildren { get; set; }

    /// <summary>Rounds the corners of that clip.</summary>
    public float ClipRadius { get; set; }

    /// <summary>Degrees around the upright line through the pivot, in perspective, children included.</summary>
    public float Flip { get; set; }

    /// <summary>Fades the node and its children as one picture, so that they don't show through each other. Dearer.</summary>
    public bool FadesAsOne { get; set; }

    /// <summary>The node's rectangle as <see cref="Draw"/> sees it.</summary>
    protected Rect Area => new(Size);

    /// <summary>From the painter's units in this node to the node's own, which count from the pivot, y up.</summary>
    Matrix3x2 FromPainter => new(1, 0, 0, -1, -Pivot.X * Size.X, (1 - Pivot.Y) * Size.Y);

    Matrix3x2 ToPainter => new(1, 0, 0, -1, Pivot.X * Size.X, (1 - Pivot.Y) * Size.Y);

    /// <summary>Paints the node, under its children. The origin is its upper left corner, y down.</summary>
    protected virtual void Draw(Painter painter) { }

    /// <summary>Paints over the children, outside their clip.</summary>
    protected virtual void DrawOver(Painter painter) { }

    /// <summary>Where a point in the node's own units lies for its painter.</summary>
    protected internal Vector2 PainterPoint(Vector2 local) => Vector2.Transform(local, ToPainter);

    /// <summary>Draws this tree. <paramref name="toPainter"/> leads from the node's own units to the painter's present ones.</summary>
    internal void Render(Painter painter, Matrix3x2 toPainter, bool clipped)
    {
        if (Opacity <= 0 || Scale.X == 0 || Scale.Y == 0)
            return;

        using var scope = painter.Save();
        painter.Transform(FromPainter * toPainter);
        var area = Area;
        if (clipped && area is { Width: > 0, Height: > 0 } && !painter.IsVisible(area.Grown(Overhang)))
            return;

        if (Math.Max(Math.Abs(Scale.X), Math.Abs(Scale.Y)) is < 1 and var shrunk)
            painter.ExpectGrowth(shrunk);
        if (Flip % 360 != 0)
            painter.Flip(PainterPoint(default), Flip, distance: 4 * Math.Max(Math.Max(area.Width, area.Height), 1));
        if (FadesAsOne && Opacity < 1)
            painter.Group(area.Grown(Overhang), Opacity);
        else
            painter.Fade(Math.Min(Opacity, 1));

        Paint(painter, over: false);
        RenderChildren(painter, clipped);
        Paint(painter, over: true);
    }

    void RenderChildren(Painter painter, bool clipped)
    {
        if (children.Count == 0)
            return;

        using var scope = ClipsChildren ? painter.Save() : default;
        if (ClipsChildren)
            painter.Clip(Area, ClipRadius);

        var toPainter = ToPainter;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i] is { Active: true } child and not (Canvas or Node3))
                child.Render(painter, child.LocalMatrix * toPainter, clipped || ClipsChildren);
        }
    }

    void Paint(Painter painter, bool over)
    {
        using var scope = painter.Save();
        try
        {
            if (over)
                DrawOver(painter);
            else
                Draw(painter);
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }
}

namespace Tavo.Platform;

/// <summary>The cream hint under a board: what it is, and what to do.</summary>
public class Bubble : Node, IWorded
{
    const float Radius = 26, TailHalfWidth = 23, TailHeight = 20;

    static readonly Shape Tail = Shape.Polygon(new(-TailHalfWidth, 2), new(0, -TailHeight), new(TailHalfWidth, 2));

    public Bubble(string title = "", string line = "")
    {
        (Title, Line) = (title, line);
        Size = new(672, 84);
    }

    public string Title { get; set; }

    public string Line { get; set; }

    /// <summary>Where the tail points up, from the bubble's middle; none for no tail.</summary>
    public float? TailX { get; set; } = 0;

    /// <summary>Changes the words; new ones come with a small pop.</summary>
    public void Say(string title, string line = "")
    {
        if (title != Title)
            this.Pop(.03f);
        (Title, Line) = (title, line);
    }

    bool IWorded.Reads(string text) => Title == text || Line == text;

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, Radius, bleed: 6, static (painter, box, radius) =>
        {
            painter.Fill(box.Moved(0, 5), radius, Palette.Shadow.WithAlpha(.35f));
            painter.Fill(box, radius, Brush.Vertical(Surfaces.PaperTop, Ramp.Cream.Base));
        });

        var middle = Size / 2;
        if (TailX is { } offset)
        {
            float reach = MathF.Max(0, middle.X - Radius - TailHalfWidth);
            using (painter.At(middle.X + Math.Clamp(offset, -reach, reach), 0))
                painter.Fill(Tail, Surfaces.PaperTop);
        }

        float room = Size.X - 2 * Radius;
        var titleStyle = new TextStyle(25, Palette.BlackSuit, FontWeight.ExtraBold);
        painter.Text(Title, middle.X, middle.Y - (Line.Length > 0 ? 13 : 0), titleStyle, maxWidth: room);
        painter.Text(Line, middle.X, middle.Y + 17, new TextStyle(19, Colour.Hex(0x4C5070), FontWeight.SemiBold), maxWidth: room);
    }
}

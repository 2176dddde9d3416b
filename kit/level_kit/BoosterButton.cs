namespace Tavo.Kit;

/// <summary>What the badge on a booster's corner shows.</summary>
public enum BoosterBadge { None, Count, More, Tick, Lock }

/// <summary>A picture and a word on a slab, in the row at the foot of a level. A locked one is slate.</summary>
public sealed class BoosterButton : Button, IWorded
{
    const float BadgeRadius = 16, Step = 171.3f;

    readonly Ramp ramp;
    readonly Label word;
    string countText = "0";

    /// <param name="art">About 74 across.</param>
    public BoosterButton(string text, Ramp ramp, Node art) : base("", ramp)
    {
        (Name, this.ramp) = (text, ramp);
        (Size, Radius, Lip) = (new(158, 122), 24, 9);
        Art = Face.Add(art);
        art.Place = Place.Top.Down(44);
        word = Face.Add(new Label(text, TextStyle.Outlined(19, ramp)) { Place = Place.Bottom.Up(27) });
        BadgeNode = Face.Add(new Drawing(DrawBadge, "Badge") { Size = new(2 * BadgeRadius), Place = Place.TopRight.Left(8).Down(8) });
    }

    public Node Art { get; }

    public Node BadgeNode { get; }

    public BoosterBadge Badge
    {
        get;
        set
        {
            field = value;
            Ramp = value == BoosterBadge.Lock ? Ramp.Slate : ramp;
            word.Style = TextStyle.Outlined(19, Ramp);
        }
    }

    /// <summary>Setting it shows the number, or below 1 the plus.</summary>
    public int Count
    {
        get;
        set => (field, countText, Badge) = (value, $"{value}", value > 0 ? BoosterBadge.Count : BoosterBadge.More);
    }

    /// <summary>A place in the row of up to four, from the left; in a shorter row the buttons stand round the middle.</summary>
    public static Place Slot(int index, int of = 4) => Place.Bottom.Up(85).Right((index - (of - 1) / 2f) * Step);

    bool IWorded.Reads(string text) => word.Text == text;

    void DrawBadge(Painter painter, Rect area)
    {
        if (Badge == BoosterBadge.None)
            return;

        var tone = Badge switch { BoosterBadge.Count => Ramp.Red, BoosterBadge.Lock => Ramp.Ink, _ => Ramp.Green };
        painter.Kept(area, tone, bleed: 4, static (painter, box, tone) =>
        {
            painter.Circle(box.Centre, BadgeRadius + 3, Colour.White);
            painter.Circle(box.Centre, BadgeRadius, Brush.Vertical(tone.Light, tone.Base, tone.Shade));
        });

        var sign = Badge switch { BoosterBadge.More => Signs.Plus, BoosterBadge.Tick => Signs.Tick, _ => Signs.Lock };
        if (Badge == BoosterBadge.Count)
            painter.Text(countText, area.Centre, new TextStyle(19, Colour.White, FontWeight.ExtraBold), maxWidth: area.Width - 4);
        else
            painter.Sign(sign, area.Centre, 20, tone.Deep);
    }
}

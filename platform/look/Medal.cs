namespace Tavo.Platform;

/// <summary>A rank or a bid on the flower. Gold unless a ramp is given; slate is silver and wood is bronze.</summary>
public class Medal : Node, IWorded
{
    public Medal(string text = "", Ramp? ramp = null, float radius = 24)
    {
        (Text, Ramp) = (text, ramp ?? Ramp.Gold);
        Size = new(2 * radius);
    }

    public string Text { get; set; }

    public Ramp Ramp { get; set; }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        float radius = Size.X / 2;
        var style = radius >= Ornaments.LargeMedal
            ? TextStyle.Outlined(radius * 1.225f, Ramp) with { OutlineWidth = .07f, Drop = .05f, Puff = .03f }
            : new TextStyle(radius, Ramp.Deep, FontWeight.ExtraBold) { Puff = .02f };
        painter.Kept(Area, Ramp, bleed: 8 + radius * .06f,
            static (painter, box, ramp) => painter.Medal(box.Centre, box.Width / 2, ramp));
        painter.Text(Text, Size / 2, style, maxWidth: radius * 1.4f);
    }
}

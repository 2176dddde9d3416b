/*
 * Draws the number of shots left on a round dish. Setting Shots stores the number with its text
 * and plays a pop; Draw paints that text, and IWorded.Reads compares against the same string.
 * DrawDish is static because SwapButton paints its own dish with it.
 */
namespace BubbleShooter;

/// <summary>The shots that are left; the last few are red.</summary>
sealed class ShotCounter : Node, IWorded
{
    const int Few = 5;

    string number = "";

    public ShotCounter() => (Size, Opacity) = (new(86), 0);

    public int Shots
    {
        get;
        set
        {
            (field, number) = (value, $"{value}");
            this.Pop(.1f);
        }
    }

    public static void DrawDish(Painter painter, Rect area, Ramp ramp) => painter.Kept(area, ramp, bleed: 8, static (painter, box, ramp) =>
    {
        painter.Circle(box.Centre + new Vector2(0, 5), box.Width / 2 + 1, Palette.Shadow.WithAlpha(.35f));
        painter.Circle(box.Centre, box.Width / 2, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Ring(box.Centre, box.Width / 2, ramp.Deep, 4);
    });

    bool IWorded.Reads(string text) => number == text;

    protected override void Draw(Painter painter)
    {
        DrawDish(painter, Area, Ramp.Cream);
        // The limit is inclusive: 5 is already in the warning colour, 6 is not.
        painter.Text(number, 43, 34, new TextStyle(37, Shots <= Few ? Palette.Negative : Palette.BlackSuit, FontWeight.ExtraBold));
        painter.Text(Shots == 1 ? "shot" : "shots", 43, 63, new TextStyle(17, Palette.SecondTextOnCream));
    }
}

using Tavo.Kit;

namespace ChessGame;

/// <summary>The row of places for one colour's captured men, on a floor of the other colour.</summary>
public sealed class Tray() : Picture(name: nameof(Tray))
{
    const int Places = 15;
    const float Step = 43, Width = Places * Step + 10, Height = 50;

    /// <summary>Where the foot of a captured man stands, from the tray's middle.</summary>
    public static Vector2 Slot(int number) => new((number - Places / 2) * Step, 7 - Height / 2);

    public static Sprite Floor(bool white) => Sprite.Drawn(white, new Vector2(Width, Height), Paint, bleed: 30);

    public void Expect(bool white) => Sprite = Floor(white);

    static void Paint(Painter painter, bool white)
    {
        var floor = new Rect(0, 0, Width, Height);
        Grounds.PaintFrame(painter, floor, radius: 11, rim: 11);
        var (top, bottom) = white ? (ChessArt.Dark, ChessArt.PaleDark) : (ChessArt.Light, ChessArt.PaleLight);
        painter.Fill(floor, 9, Brush.Vertical(top, bottom));
        painter.Line(9, 3, Width - 9, 3, Ramp.Wood.Base.WithAlpha(.3f), 6);

        var ornament = (white ? ChessArt.Light : ChessArt.Dark).WithAlpha(.25f);
        for (int place = 0; place < Places; place++)
            painter.Fill(Shape.Flower(Width / 2 + Slot(place).X, 28, 8, 8, .18f), ornament);
    }
}

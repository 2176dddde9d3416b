using Tavo.Kit;

namespace ParkMaster;

/// <summary>A car's colour as it is shown, and the mark that tells it apart without colour.</summary>
sealed record CarPaint(Ramp Ramp, Sprite Mark)
{
    public static readonly CarPaint Plain = new(Ramp.Slate, Signs.Star);

    public static CarPaint Of(CarColor colour) => colour switch
    {
        CarColor.RED => new(Ramp.Red, Pieces.Mark(PlayerColour.Red)),
        CarColor.GREEN => new(Ramp.Green, Pieces.Mark(PlayerColour.Green)),
        CarColor.BLUE => new(Ramp.Blue, Pieces.Mark(PlayerColour.Blue)),
        _ => new(Ramp.Gold, Pieces.Mark(PlayerColour.Yellow)),
    };

    /// <summary>For pale roofs.</summary>
    public Sprite ColouredMark =>
        Sprite.Drawn(this, new Vector2(100), static (painter, paint) => paint.DrawMark(painter, new(50), 100, paint.Ramp.Base));

    public void DrawMark(Painter painter, Vector2 middle, float size, Colour colour)
    {
        using var tinted = painter.Save();
        painter.Tint(colour);
        painter.Draw(Mark, middle, size);
    }
}

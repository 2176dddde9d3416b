using Tavo.Kit;

namespace Sevens;

/// <summary>A bot's bubble that says that it cannot play. It starts hidden.</summary>
public sealed class PassIcon : Node
{
    /// <param name="tail">From the bubble's middle to the seat's plate.</param>
    public PassIcon(Vector2 tail)
    {
        Active = false;
        Children =
        [
            new Speech { TextSize = 28, Size = new(170, 0), Tail = tail },
            new Drawing(PaintSign) { Size = new(42), Position = new(-46, 0), Cached = true },
            new Label("Pass", TextStyle.OnCream(28, FontWeight.ExtraBold)) { Position = new(22, 0) },
        ];
    }

    static void PaintSign(Painter painter, Rect box)
    {
        painter.Circle(box.Centre, 20.5f, Ramp.Red.Deep);
        painter.Circle(box.Centre, 17.5f, Brush.Vertical(Ramp.Red.Light, Ramp.Red.Base));
        painter.Sign(Signs.Skip, box.Centre + new Vector2(1, -1), 21, Ramp.Red.Deep);
    }
}

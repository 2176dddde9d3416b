/*
 * Draws the clock face and shows the time left as minutes and seconds. Show compares the time with
 * the last one shown and does nothing if it is the same, so it can be called as often as the
 * caller likes and still tick once per change. The face is painted apart from the digits, which
 * are labels in a node of their own so that they can pulse together.
 */
using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>The clock in the middle of the ring. In its last seconds it turns red, pulses and ticks.</summary>
sealed class RushDial : Node
{
    const int LastSeconds = 10;
    const float ColonX = -10, DigitGap = 9;

    static readonly Colour Urgent = Colour.Hex(0xFF5A4A);

    /// <summary>
    /// The minutes end at -19 and the seconds begin at -1, on either side of the colon at -10, so a
    /// change in their width does not push the colon about.
    /// </summary>
    readonly Label minutes = new() { Pivot = new(1, .5f), Position = new(ColonX - DigitGap, 0) };
    readonly Label colon = new(":") { Position = new(ColonX, 3) };
    readonly Label seconds = new() { Pivot = new(0, .5f), Position = new(ColonX + DigitGap, 0) };
    readonly Node digits;
    (int Minutes, int Seconds)? shown;

    public RushDial()
    {
        Size = new(170);
        digits = Add(new Node("Digits") { Position = new(0, -8), Children = [minutes, colon, seconds] });
    }

    public void Show(int minutesLeft, int secondsLeft)
    {
        if (shown == (minutesLeft, secondsLeft))
            return;

        shown = (minutesLeft, secondsLeft);
        // 0:10 is the first urgent time and 0:11 is not; 1:05 is not either, because the minutes
        // must be zero. The pulse and tick also come at 0:00.
        bool isUrgent = minutesLeft == 0 && secondsLeft <= LastSeconds;
        (minutes.Text, seconds.Text) = ($"{minutesLeft}", $"{secondsLeft:00}");
        minutes.Style = colon.Style = seconds.Style = TextStyle.Number(37) with { Colour = isUrgent ? Urgent : Palette.LiveNumber };
        if (!isUrgent)
            return;

        digits.Pop(.18f);
        Sounds.ClockTick.Play();
    }

    protected override void Draw(Painter painter) => painter.Kept(Area, Ramp.Orange, bleed: 10, static (painter, box, ramp) =>
    {
        painter.Translate(box.Centre);
        painter.Fill(Shape.Flower(0, 6, 85, 16, .07f), Palette.Shadow.WithAlpha(.35f));
        painter.Fill(Shape.Flower(0, 0, 83, 16, .07f), Brush.Vertical(ramp.Light, ramp.Base, ramp.Shade), ramp.Deep, 4);
        painter.Fill(Shape.Circle(0, 0, 68), Brush.Vertical(Palette.Track, Colour.Hex(0x0E4E71)), ramp.Deep, 4);
        painter.Tinted(Signs.Clock, new(0, -34), 26, Palette.SecondText);
        // The turns add up, so the same short line at the top becomes twelve marks 30 degrees
        // apart.
        for (int hour = 0; hour < 12; hour++)
        {
            painter.Line(0, -62, 0, -57, Palette.RimLine.WithAlpha(.7f), 3);
            painter.Rotate(30);
        }
    });
}

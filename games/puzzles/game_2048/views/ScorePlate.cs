using Tavo.Kit;

namespace Two048;

/// <summary>A live number under its caption, beside an emblem.</summary>
sealed class ScorePlate : LevelPlate
{
    const float TextX = 203;

    readonly Label figure = new("", TextStyle.Number(44)) { Size = new(220, 60), Place = Place.At(TextX, 69) };

    RisingPoints? gain;

    public ScorePlate(string caption, Sprite emblem) => Children =
    [
        new Picture(emblem) { Size = new(76), Place = Place.LeftEdge.Right(58) },
        new Label(caption, TextStyle.Second(22, FontWeight.Bold)) { Place = Place.At(TextX, 27) },
        figure,
    ];

    public void Show(int number)
    {
        string text = Numbers.Grouped(number);
        if (figure.Text != "" && figure.Text != text)
            figure.Pop();
        figure.Text = text;
    }

    /// <summary>Takes the place of the gain before it, which quick moves would pile up.</summary>
    public void ShowGain(int points)
    {
        gain?.Destroy();
        gain = Add(new RisingPoints(points, Ramp.Orange, 34) { Place = Place.TopRight.Left(46).Down(26) });
    }
}

namespace Tavo.Kit;

/// <summary>A row of an end panel: emblem and caption at the left, a figure at the right.</summary>
public sealed class FigureRow : PaperRow
{
    public readonly Label Figure = new("", TextStyle.OnCream(37, FontWeight.ExtraBold))
    {
        Pivot = new(1, .5f),
        Place = Place.RightEdge.Left(24).Down(1),
    };

    readonly Pill record = new("NEW", Ramp.Red) { Size = new(84, 38), Place = Place.LeftEdge.Right(290), Active = false };

    public FigureRow(Sprite emblem, string caption) => Children =
    [
        new Picture(emblem) { Size = new(56), Place = Place.LeftEdge.Right(50).Down(1) },
        new Label(caption, TextStyle.OnCream(27)) { Pivot = new(0, .5f), Place = Place.LeftEdge.Right(96).Down(1) },
        Figure,
        record,
    ];

    /// <summary>Says that the figure is a record which has just been set.</summary>
    public void MarkAsNew(float delay = 0) => record.PopIn().SetDelay(delay);
}

namespace VELTO_KIT.Patience;

/// <summary>Figures over their captions on a panel's paper, three to a row.</summary>
public sealed class FigureCells : Node
{
    public const float CellHeight = 92, Gap = 12;

    const int Columns = 3;

    public FigureCells(float width, params (string Caption, string Figure)[] cells)
    {
        var cellWidth = (width - (Columns - 1) * Gap) / Columns;
        var rows = (cells.Length + Columns - 1) / Columns;
        Size = new(width, rows * (CellHeight + Gap) - Gap);
        foreach (var (index, (caption, figure)) in cells.Index())
        {
            Add(new PaperRow
            {
                Box = new(index % Columns * (cellWidth + Gap), index / Columns * (CellHeight + Gap), cellWidth, CellHeight),
                Children =
                [
                    new Label(figure, TextStyle.OnCream(31, FontWeight.ExtraBold)) { Box = new(8, 16, cellWidth - 16, 40) },
                    new Label(caption, TextStyle.Caption(21)) { Box = new(8, 55, cellWidth - 16, 28) },
                ],
            });
        }
    }
}

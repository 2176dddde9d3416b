/*
 * Lays out one paper cell per caption, filling rows from the left, and sizes itself to fit them.
 * Captions are fixed at construction, and their order is the index by which Fill and the indexer
 * reach the figures.
 */
namespace VELTO_KIT.Patience;

/// <summary>Figures over their captions on a panel's paper, three to a row.</summary>
public sealed class FigureCells : Node
{
    public const float CellHeight = 92, Gap = 12;

    const int Columns = 3;

    readonly List<Label> figures = [];

    public FigureCells(float width, params string[] captions)
    {
        var cellWidth = (width - (Columns - 1) * Gap) / Columns;
        // Rounds up: 3 captions give 1 row, 4 give 2, and the height then drops the gap after the
        // last row.
        var rows = (captions.Length + Columns - 1) / Columns;
        Size = new(width, rows * (CellHeight + Gap) - Gap);
        foreach (var (index, caption) in captions.Index())
        {
            figures.Add(new Label("", TextStyle.OnCream(31, FontWeight.ExtraBold)) { Box = new(8, 16, cellWidth - 16, 40) });
            Add(new PaperRow
            {
                Box = new(index % Columns * (cellWidth + Gap), index / Columns * (CellHeight + Gap), cellWidth, CellHeight),
                Children = [figures[index], new Label(caption, TextStyle.Caption(21)) { Box = new(8, 55, cellWidth - 16, 28) }],
            });
        }
    }

    public Label this[int index] => figures[index];

    /// <summary>One text for each caption.</summary>
    public void Fill(params string[] texts)
    {
        // Pairing stops at the shorter list, so surplus texts are dropped and figures without one
        // keep their old text.
        foreach (var (figure, text) in figures.Zip(texts))
            figure.Text = text;
    }
}

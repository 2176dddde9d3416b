namespace CandyMatch;

/// <summary>The pink box, cut to the level's outline, with its chequered floor and the jelly on it.</summary>
sealed class SweetBox : Node
{
    const float RimWidth = 19;

    static readonly Colour[] Squares = [Colour.Hex(0x37317F), Colour.Hex(0x2B2668)];

    readonly Board board;
    readonly BoardView view;

    public SweetBox(Board board, BoardView view)
    {
        (this.board, this.view, FillsParent) = (board, view, true);
        Add(new Drawing(PaintBox) { FillsParent = true, Cached = true, Bleed = 2 * RimWidth + 2 });
    }

    protected override void DrawOver(Painter painter)
    {
        foreach (var floor in board.AllBackgroundTile)
        {
            if (floor.Tile.m_Type == TileType.JELLY)
                TileLayer.DrawTile(painter, floor.Tile, view);
        }
    }

    void PaintBox(Painter painter, Rect area)
    {
        var (pink, gold) = (Ramp.Pink, Ramp.Gold);
        using (painter.Group(area.Grown(2 * RimWidth + 2), .4f))
            Layer(RimWidth, lower: 20, Palette.Shadow);
        Layer(RimWidth, lower: 9, pink.Deep);
        Layer(RimWidth, lower: 0, pink.Deep);
        Layer(16, lower: 9, pink.Shade);
        Layer(16, lower: 0, pink.Glow);
        Layer(15.5f, lower: 2, Brush.Vertical(pink.Light, pink.Base).Over(area));
        Layer(7, lower: 0, gold.Deep);
        Layer(5.5f, lower: 0, gold.Light);
        Layer(2, lower: 0, Colour.Hex(0x1B1747));
        foreach (var floor in board.AllBackgroundTile)
            painter.Fill(SquareOf(floor).Grown(-1.2f), view.Cell * .13f, Squares[floor.Image]);

        // Each cell reaches over to its neighbours, so that the round corners show only on the outline.
        void Layer(float margin, float lower, Brush brush)
        {
            foreach (var floor in board.AllBackgroundTile)
            {
                var square = SquareOf(floor).Grown(margin).Moved(0, lower);
                painter.Fill(square with { Width = square.Width + (floor.Joins(1, 0) ? view.Cell : 0) }, margin + 10, brush);
                painter.Fill(square with { Height = square.Height + (floor.Joins(0, -1) ? view.Cell : 0) }, margin + 10, brush);
            }
        }
    }

    Rect SquareOf(BackgroundTile floor) => Rect.Around(view.PointOf(floor.Tile), new(view.Cell));
}

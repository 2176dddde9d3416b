/*
 * Draws the box that the sweets lie in. The box itself doesn't change during play, so PaintBox
 * paints it into a sprite, and Draw puts down that sprite and then the jelly, which it reads from
 * the live board each time. PaintBox needs just the level's data: it sets up a board of its own to
 * learn which cells exist and how they join.
 */
using CCLevelData = CandyMatchLevelEditor.CCLevelData;

namespace CandyMatch;

/// <summary>The pink box, cut to the level's outline, with its chequered floor and the jelly on it.</summary>
sealed class SweetBox : Node
{
    /// <summary>
    /// How far the picture may spill over the cells, here 40. The shadow reaches furthest, 19 of
    /// rim plus 20 of drop, so a larger rim or drop in PaintBox needs room here.
    /// </summary>
    const float RimWidth = 19, Bleed = 2 * RimWidth + 2;

    static readonly Colour[] Squares = [Colour.Hex(0x37317F), Colour.Hex(0x2B2668)];

    readonly Board board;
    readonly BoardView view;
    readonly Sprite picture;

    public SweetBox(CCLevelData level, Board board, BoardView view) =>
        (picture, this.board, this.view, FillsParent) = (PictureOf(level), board, view, true);

    /// <summary>It needs no level in play, so it can be made while the map shows.</summary>
    public static Sprite PictureOf(CCLevelData level) =>
        Sprite.Drawn(level, CameraScalar.CellOf(level.COL, level.ROW) * new Vector2(level.COL, level.ROW), PaintBox, Bleed);

    protected override void Draw(Painter painter)
    {
        painter.Draw(picture);
        foreach (var floor in board.AllBackgroundTile)
        {
            // TileLayer draws the other types and skips jelly, so a floor tile is drawn by one of
            // the two.
            if (floor.Tile.m_Type == TileType.JELLY)
                TileLayer.DrawTile(painter, floor.Tile, view);
        }
    }

    static void PaintBox(Painter painter, CCLevelData level)
    {
        var board = new Board([level], Chance.Source, after: (_, _) => { });
        board.LevelManager.LoadLevel(0);
        board.SetupBoard();

        float cell = CameraScalar.CellOf(board.Width, board.Height);
        var area = new Rect(cell * new Vector2(board.Width, board.Height));
        var (pink, gold) = (Ramp.Pink, Ramp.Gold);
        // The squares of the shadow overlap; as a group they are faded once, together, instead of
        // growing darker where they meet.
        using (painter.Group(area.Grown(Bleed), .4f))
            Layer(RimWidth, lower: 20, Palette.Shadow);
        // From the back to the front with shrinking margins, so each layer leaves a band of the
        // one before in view. Layers with a larger lower form the box's thickness.
        Layer(RimWidth, lower: 9, pink.Deep);
        Layer(RimWidth, lower: 0, pink.Deep);
        Layer(16, lower: 9, pink.Shade);
        Layer(16, lower: 0, pink.Glow);
        Layer(15.5f, lower: 2, Brush.Vertical(pink.Light, pink.Base).Over(area));
        Layer(7, lower: 0, gold.Deep);
        Layer(5.5f, lower: 0, gold.Light);
        Layer(2, lower: 0, Colour.Hex(0x1B1747));
        // Each square is 1.2 smaller on every side, which lets the dark layer below show as a
        // grid. Image picks the colour and has to be 0 or 1.
        foreach (var floor in board.AllBackgroundTile)
            painter.Fill(SquareOf(floor).Grown(-1.2f), cell * .13f, Squares[floor.Image]);

        // Each cell reaches over to its neighbours, so that the round corners show only on the outline.
        void Layer(float margin, float lower, Brush brush)
        {
            foreach (var floor in board.AllBackgroundTile)
            {
                var square = SquareOf(floor).Grown(margin).Moved(0, lower);
                painter.Fill(square with { Width = square.Width + (floor.Joins(1, 0) ? cell : 0) }, margin + 10, brush);
                // Rows count up from the foot, so the neighbour at row - 1 lies below on the
                // screen, and the square grows downwards to meet it.
                painter.Fill(square with { Height = square.Height + (floor.Joins(0, -1) ? cell : 0) }, margin + 10, brush);
            }
        }

        Rect SquareOf(BackgroundTile floor) => new(floor.Tile.column * cell, (board.Height - 1 - floor.Tile.row) * cell, cell, cell);
    }
}

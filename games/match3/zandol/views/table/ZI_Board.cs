/*
 * Runs the board: an array of cells, one layer with the card faces, and a CardGrid that knows
 * which places are open, closed or on the edge. CreateCells must come before anything that looks
 * up a cell; then InitBoardWith4Cards lays the opening and SetCard plays each card. SetCard starts
 * the flight, and on landing updates Grid, tells the observers and runs the caller's callback.
 * Questions about places and moves go to Grid, and its answers are turned back into cells.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The teal board: it makes the cells, lays cards into them and keeps its <see cref="Grid"/> in step.</summary>
public sealed class ZI_Board : Node
{
    const float CellWidth = 154.2f, CellHeight = 194.8f, Rim = 18, OpeningSeconds = .4f;
    const string LogName = "ZM3Board";

    /// <summary>
    /// Rows are counted along x and columns along y, upwards. The defaults make a board 5 cells
    /// wide and 8 high, and row 2, column 0 is the third cell from the left at the bottom.
    /// </summary>
    public int m_Rows = 5;
    public int m_Columns = 8;
    public float m_ManualCellScale = 1;

    readonly Node cellLayer = new("Cells"), CardParentTrans = new("Cards");

    public ZI_Board(float width)
    {
        Size = new(width);
        Children = [cellLayer, CardParentTrans];
    }

    /// <summary>A played card has landed.</summary>
    public event Action<ZI_Cell>? _OnCardPlacedObservers;

    public int Rows => m_Rows;

    public int Columns => m_Columns;

    public CardGrid Grid { get; private set; } = new(1, 1);

    /// <summary>
    /// Entries are null until CreateCells fills them. The indexer only silences the compiler about
    /// that; it does not check.
    /// </summary>
    public ZI_Cell?[,] Cells { get; private set; } = new ZI_Cell?[1, 1];

    public IEnumerable<ZI_Cell> OpenCells => Grid.OpenCells.Select(place => this[place]);

    public IEnumerable<ZI_Cell> CloseCells => Grid.CloseCells.Select(place => this[place]);

    public IEnumerable<ZI_Cell> EdgeCells => Grid.EdgeCells.Select(place => this[place]);

    public ZI_Cell this[M3_CELLS place] => Cells[place.row, place.column]!;

    /// <summary>
    /// Both are replaced together, so that a place in Grid is also a valid index into Cells.
    /// </summary>
    public void ClearCellArray() => (Cells, Grid) = (new ZI_Cell?[m_Rows, m_Columns], new CardGrid(m_Rows, m_Columns));

    /// <summary>The cells grow in a wave towards the upper right corner, which is the last to finish.</summary>
    public void CreateCells(Action? _finishCallback)
    {
        ClearCellArray();
        ZM3Console.Out(LogName, "CreateCells()");
        Sounds.Sort.Play();
        var step = Size / new Vector2(m_Rows, m_Columns);
        Tween? growth = null;
        foreach (var place in Grid.OpenCells)
        {
            var cell = Cells[place.row, place.column] = cellLayer.Add(new ZI_Cell(place, CardParentTrans) { Scale = Vector2.Zero });
            // Counts from the middle of the board: with 5 rows and a step of 100, row 0 lies at 50
            // - 250 = -200 and row 4 at 200.
            cell.Position = step * new Vector2(place.row + .5f, place.column + .5f) - Size / 2;
            // On a board of 5 by 8 the far corner takes 28 / 24.5 + .01, about 1.15 seconds, while
            // row 0 and column 0 take .01.
            growth = cell.ScaleTo(m_ManualCellScale, place.row * place.column / 24.5f + .01f);
        }
        growth?.OnComplete(_finishCallback);
    }

    public void InitBoardWith4Cards(ZI_Deck _deck, Action? _finishCallback)
    {
        ZM3Console.Out(LogName, "InitBoardWith4Cards()");
        ZI_SoundUtility.PlayCardPass();
        var cards = _deck.Get4RandomCards();
        ZM3Console.Out(LogName, $"InitBoardWith4Cards(){cards.Count}");
        Tween? growth = null;
        foreach (var (card, place) in cards.Zip(CardGrid.Opening))
        {
            var data = ZI_CardData.Build(card);
            this[place].SetCardData(data, null, _noAnimation: true);
            // Goes straight to Grid, so the opening cards do not reach the observers of played
            // cards.
            Grid.Place(place, card);
            // Must follow SetCardData, which grows the face to full size; the pop then starts from
            // nothing.
            data.Node.Scale = Vector2.Zero;
            growth = data.Node.ScaleTo(1, OpeningSeconds).SetEase(Ease.OutBack);
        }
        // These tweens start together and last equally long, so the end of the last one stands for
        // all.
        growth?.OnComplete(_finishCallback);
    }

    /// <summary>The cell must be empty.</summary>
    public void SetCard(int _row, int _column, ZI_CardData _cardData, Action? _finishCallback, bool _noAnimation = false)
    {
        var place = new M3_CELLS(_row, _column);
        // Checked before the sound and the flight, so a refused place changes nothing.
        if (!Grid.Holds(place))
            throw new InvalidOperationException("Game Aborted!");
        ZI_SoundUtility.PlayCardPass();
        // The cell has its card at once, but Grid learns of it on landing. Until the callback
        // runs, open cells, edges and lines are still those from before the move.
        this[place].SetCardData(_cardData, () =>
        {
            Grid.Place(place, _cardData.Card);
            // Before the turn goes on, so that nobody takes the next turn's hint for this one's.
            Log.Contain(_OnCardPlacedObservers, this[place]);
            _finishCallback?.Invoke();
        }, _noAnimation);
    }

    public void UpdateEdgeCells(int _row, int _column) => Grid.UpdateEdgeCells(new(_row, _column));

    /// <param name="_ignoreZero">Lists the lines without points too.</param>
    public List<Matches> GetPossibleMatches(int _row, int _column, bool _ignoreZero) => Grid.LinesThrough(new(_row, _column), _ignoreZero);

    public (ZI_Cell? Cell, int Points) GetHighestBonusEdgeCell(ZI_CardData _cardData)
    {
        var (place, points) = Grid.BestEdgeCell(_cardData.Card);
        return (place == null ? null : this[place.Value], points);
    }

    /// <summary>What the computer would do with a hand.</summary>
    public Placement? BestPlacement(IReadOnlyList<ZI_CardData> hand, Random chance)
    {
        if (hand.Count == 0 || Grid.EdgeCells.Count == 0)
            return null;
        // The bot sees bare cards, so its choice is matched back to the first entry in the hand
        // with an equal card.
        var (card, place) = ZandolBot.Choose([.. hand.Select(data => data.Card)], Grid, chance);
        return new(hand.First(data => data.Card == card), this[place]);
    }

    public ZI_Cell? GetNerestCell(ZI_CardData _cardData) => Nearest(OpenCells, _cardData);

    public ZI_Cell? GetNerestEdgeCell(ZI_CardData _cardData) => Nearest(EdgeCells, _cardData);

    public bool IsBoardFull() => Grid.IsFull;

    public bool IsCardInside(ZI_CardData _cardData) => Holds(_cardData.Node.WorldPosition);

    public void ResetCellsHighlight()
    {
        foreach (var cell in Cells)
            cell?.Highlight.Active = false;
    }

    protected override void OnCreated()
    {
        // Waits until here because m_Rows and m_Columns can be changed after the constructor has
        // run. A width of 771 with 5 rows and 8 columns gives a height of 1558.4.
        Size = Size with { Y = Size.X * (m_Columns * CellHeight) / (m_Rows * CellWidth) };
        CardParentTrans.Scale = new(m_ManualCellScale);
    }

    protected override void Draw(Painter painter) =>
        painter.Kept(new Rect(-Rim, -Rim, Size.X + 2 * Rim, Size.Y + 2 * Rim + 12), (Size, Rows, Columns), Surfaces.SlabBleed, PaintSlab);

    /// <summary>With a flower where each cell will grow, so that it never stands bare.</summary>
    static void PaintSlab(Painter painter, Rect box, (Vector2 Size, int Rows, int Columns) board)
    {
        painter.Slab(box, Ramp.Teal, radius: 34, lip: 14);
        painter.Highlight(26, 11, 16);
        var step = board.Size / new Vector2(board.Rows, board.Columns);
        for (int cell = 0; cell < board.Rows * board.Columns; cell++)
        {
            // Rim skips the border, as the slab's corner lies that far outside the cells. With 5
            // rows, cell 7 is at 2 across and 1 down.
            var middle = new Vector2(Rim) + step * new Vector2(cell % board.Rows + .5f, cell / board.Rows + .5f);
            painter.Fill(Shape.Flower(middle.X, middle.Y + 2, 22, 8, .2f), Ramp.Teal.Shade.WithAlpha(.45f));
        }
    }

    /// <summary>
    /// Compares design positions, since cells and cards hang under different parents. With no cells
    /// the answer is null; of equally near ones the first wins.
    /// </summary>
    static ZI_Cell? Nearest(IEnumerable<ZI_Cell> cells, ZI_CardData card) =>
        cells.MinBy(cell => Vector2.DistanceSquared(cell.DesignPosition, card.Node.DesignPosition));
}

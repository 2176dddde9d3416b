namespace TicTacToe;

/// <summary>Lays a button over every cell of the board and reports which one was touched.</summary>
sealed class TTTInputManager(Node elementsParent) : Component
{
    /// <summary>Tints the buttons, to check where they lie.</summary>
    public bool visualizeButtons = false;

    readonly TTTPool<TTTCellButton> buttons = new(elementsParent, () => new TTTCellButton());

    /// <summary>With row and column.</summary>
    public event Action<int, int>? OnInputObservers;

    /// <summary>Whether somebody at the screen is to move.</summary>
    public bool IsOffering => buttons.Live.Exists(button => button.Offered != SYMBOLS.NOT_ANYTHING);

    /// <summary>Also drops the subscribers.</summary>
    public void Init(int rows, int columns)
    {
        ClearObservers();
        ClearInputElements();
        CreateInputElements(rows, columns);
    }

    public void ClearObservers() => OnInputObservers = null;

    public void ClearInputElements() => buttons.Clear(button =>
    {
        button.RemoveAllListeners();
        button.Active = false;
    });

    public void CreateInputElements(int rows, int columns)
    {
        var grid = new BoardGrid(elementsParent.Size, rows, columns);
        foreach (var cell in TTTUtility.Cells(rows, columns))
        {
            float share = (float)(cell.Row * cell.Column) / (rows * columns);
            var button = buttons.Take();
            button.Name = $"InElm_{cell.Row}_{cell.Column}";
            button.Cell = cell;
            button.Size = grid.CellSize;
            button.Position = grid.CentreOf(cell);
            button.Tint = visualizeButtons ? new Colour(share, 1 - share, 1, .2f) : Colour.Clear;
            button.Offered = SYMBOLS.NOT_ANYTHING;
            button.Clicked += () => OnInput(cell.Row, cell.Column);
        }
    }

    public void OnInput(int row, int column) => OnInputObservers?.Invoke(row, column);

    public TTTCellButton ButtonAt(Cell cell) => buttons.Live.First(button => button.Cell == cell);

    /// <summary>Lets the free cells hint at this symbol under the pointer.</summary>
    public void Offer(SYMBOLS symbol, Predicate<Cell> isFree)
    {
        foreach (var button in buttons.Live)
            button.Offered = isFree(button.Cell) ? symbol : SYMBOLS.NOT_ANYTHING;
    }

    public void WithdrawOffer() => Offer(SYMBOLS.NOT_ANYTHING, _ => false);
}

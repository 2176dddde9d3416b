namespace Connect4;

/// <summary>What a cell shows.</summary>
enum C4Symble { EMPTY, PLAYER, OPPONENT }

/// <summary>The discs in the board: it drops the new ones and marks a winning line.</summary>
sealed class C4BoardVisual(C4Layout layout, C4Sides sides) : Node
{
    const float DropSeconds = .4f, HitSoundDelay = .1f;
    const float MarkGapSeconds = .08f, MarkSeconds = .26f, DimSeconds = .3f;
    const float GlowDegreesPerSecond = 100;
    const float Dimmed = 1 / 1.2f;

    public required C4Tray tray;

    /// <summary>Lies above the board's face and has its size.</summary>
    public required Node winMarkParent;

    readonly C4Symble[,] c4BoardCells = new C4Symble[layout.rows, layout.columns];
    readonly Picture?[,] gamePiecess = new Picture?[layout.rows, layout.columns];
    readonly List<Node> winMarks = [];

    public void Init(C4Sides chosenSides)
    {
        sides = chosenSides;
        CleanUp();
    }

    /// <summary>Takes note of a position; <see cref="SyncVisual"/> shows it.</summary>
    public void UpdateVisual(int[,] board, int rows, int colums)
    {
        if (rows != layout.rows || colums != layout.columns)
        {
            Log.Error("UpdateVisual: Rows, Columns miss matched, Fix it real quick!");
            return;
        }

        foreach (var (row, column) in layout.AllCells())
        {
            c4BoardCells[row, column] = board[row, column] switch
            {
                0 => C4Symble.PLAYER,
                1 => C4Symble.OPPONENT,
                _ => C4Symble.EMPTY,
            };
        }
    }

    /// <param name="finishCallback">Runs when a piece that is new in this pass has landed.</param>
    public void SyncVisual(Action? finishCallback, IReadOnlyList<C4Cell>? winning_array, bool markWining)
    {
        foreach (var cell in layout.AllCells())
        {
            ref var piece = ref gamePiecess[cell.row, cell.column];
            if (c4BoardCells[cell.row, cell.column] != C4Symble.EMPTY)
            {
                piece ??= Drop(cell, finishCallback);
                continue;
            }
            piece?.Destroy();
            piece = null;
        }

        tray.Show(0, sides.playerColor, played: Count(C4Symble.PLAYER));
        tray.Show(1, sides.opponentColor, played: Count(C4Symble.OPPONENT));
        if (markWining && winning_array != null && winMarks.Count == 0)
            MarkLine(winning_array);
    }

    public void CleanUp()
    {
        Array.Clear(c4BoardCells);
        SyncVisual(null, null, markWining: false);
        winMarkParent.DestroyChildren();
        winMarks.Clear();
    }

    int Count(C4Symble symbol) => c4BoardCells.Cast<C4Symble>().Count(shown => shown == symbol);

    Picture Disc(C4Cell cell)
    {
        bool isPlayers = c4BoardCells[cell.row, cell.column] == C4Symble.PLAYER;
        return new Picture(isPlayers ? sides.playerSymSprt : sides.opponentSymSprt, "Disc") { Size = new(C4Layout.DiscSize) };
    }

    Picture Drop(C4Cell cell, Action? landed)
    {
        var piece = Add(Disc(cell));
        piece.Place = layout.PlaceAbove(cell.column);
        piece.MoveAnchoredTo(layout.PlaceOf(cell).Offset, DropSeconds).SetEase(Ease.OutBounce).OnComplete(landed);
        C4SoundFx.instance?.InvokedPlay(sounds => sounds.PlayPieceHit(), HitSoundDelay);
        return piece;
    }

    /// <summary>Waits for the winning piece to land, then lights the line from one end to the other.</summary>
    void MarkLine(IReadOnlyList<C4Cell> line)
    {
        foreach (var (row, column) in layout.AllCells().Except(line))
            gamePiecess[row, column]?.TintTo(new Colour(Dimmed, Dimmed, Dimmed, Dimmed), DimSeconds).SetDelay(DropSeconds);

        foreach (var (index, cell) in line.Index())
            winMarks.Add(Mark(cell, delay: DropSeconds + index * MarkGapSeconds));
    }

    /// <summary>The mark brings a disc of its own, which stays bright when the board is veiled.</summary>
    Node Mark(C4Cell cell, float delay)
    {
        var glow = new Picture(C4Art.WinGlow, "Glow") { Opacity = .8f };
        var mark = new Node("WinMark") { Children = [Disc(cell), new Picture(C4Art.WinMark)] };
        foreach (var part in (Node[])[glow, mark])
        {
            part.Place = layout.PlaceOf(cell);
            part.Scale = Vector2.Zero;
            winMarkParent.Add(part).ScaleTo(1, MarkSeconds).SetEase(Ease.OutBack).SetDelay(delay);
        }

        // Behind all marks, so that its light never washes over a neighbour.
        glow.SendToBack();
        glow.RotateBy(GlowDegreesPerSecond, 1).SetEase(Ease.Linear).SetLoops(Tween.Forever, LoopType.Incremental);
        return mark;
    }
}
